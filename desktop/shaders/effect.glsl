// Shared code for the layers of an effect over a widget.

uniform sampler2D _Mask;
uniform sampler2D _Effect;
uniform vec4 _UVTrans = vec4(1, 1, 0, 0);  // the effect's scale and offset
uniform vec4 _UVScroll = vec4(0, 0, 0, 1); // its movement, then the sine and cosine of its rotation
uniform vec4 _Clip = vec4(1, 1, 0, 0);     // scale and offset of the mask
uniform vec4 _Border = vec4(1, 1, 0, 0);   // scale and offset for the area without the insets
uniform vec4 _Blink;
uniform vec4 _Distortion;
uniform bool UV_POLAR;

vec2 maskUv() { return uv * _Clip.xy + _Clip.zw; }

vec2 withinBorder() { return (uv - _Border.zw) * _Border.xy; }

vec2 effectUv()
{
    vec2 fromCenter = withinBorder() - 0.5;
    if (UV_POLAR) fromCenter = vec2(atan(fromCenter.y, fromCenter.x) / 6.2831853, length(fromCenter) * 2.0 - 0.5);
    float sine = _UVScroll.z, cosine = _UVScroll.w;
    vec2 turned = vec2(fromCenter.x * cosine - fromCenter.y * sine, fromCenter.x * sine + fromCenter.y * cosine) + 0.5;
    return turned * _UVTrans.xy + _UVTrans.zw + _UVScroll.xy;
}

float effectOpacity(float mask)
{
    vec2 at = withinBorder();
    bool isWithin = all(greaterThanEqual(at, vec2(0))) && all(lessThanEqual(at, vec2(1)));
    return isWithin ? mask * (1.0 - _Blink.x) : 0.0;
}
