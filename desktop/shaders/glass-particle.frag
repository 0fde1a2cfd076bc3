#pragma shader "TtP/Blur" SourceAlpha OneMinusSourceAlpha

uniform sampler2D behind;
uniform sampler2D _BumpMap; // how the glass shifts what is behind: red horizontally, green vertically; 0.5 is no shift
uniform vec4 _BumpAmt;      // the largest shift, in pixels

vec4 shade()
{
    vec4 bump = texel(_BumpMap, uv);
    vec2 bent = (bump.rg * 2.0 - 1.0) * _BumpAmt.x;
    ivec2 seen = clamp(ivec2(gl_FragCoord.xy + bent), ivec2(0), textureSize(behind, 0) - 1); // pixels outside are undefined
    return vec4(texelFetch(behind, seen, 0).rgb, bump.a * color.a);
}
