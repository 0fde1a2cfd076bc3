#pragma shader "VJ/Effect/CustomBlur" SourceAlpha OneMinusSourceAlpha

#include "effect.glsl"

uniform sampler2D behind;
uniform bool SEPIA;
uniform bool MONOCHROME;

const int Taps = 8;

// Shows a blurred image of what is behind the widget, distorted by the effect's texture. The texture's red also selects the opacity, between two limits.
vec4 shade()
{
    vec4 effect = texel(_Effect, effectUv());
    vec2 size = vec2(textureSize(behind, 0)), middle = gl_FragCoord.xy / size + (effect.rg - 0.5) * _Distortion.xy;
    vec3 seen = vec3(0);
    for (int i = 0; i < Taps; i++)
    {
        float angle = 6.2831853 * float(i) / float(Taps);
        seen += texture(behind, middle + vec2(cos(angle), sin(angle)) * 3.0 / size).rgb / float(Taps);
    }
    float grey = dot(seen, vec3(0.299, 0.587, 0.114));
    if (SEPIA) seen = grey * vec3(1.07, 0.87, 0.65);
    if (MONOCHROME) seen = vec3(grey);
    return vec4(seen, mix(_Distortion.w, _Distortion.z, effect.r) * color.a * effectOpacity(texel(_Mask, maskUv()).b));
}
