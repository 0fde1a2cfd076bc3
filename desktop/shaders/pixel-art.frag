#pragma shader "Unlit/UseRGBTexture" One Zero

uniform sampler2D behind;
uniform sampler2D _PaletteTex; // the steps of each colour channel, from dark to light; the last one is only for full strength

float stepOf(float part)
{
    int last = textureSize(_PaletteTex, 0).x - 1;
    return texelFetch(_PaletteTex, ivec2(int(part * float(last)), 0), 0).r;
}

vec4 shade()
{
    vec3 seen = texelFetch(behind, ivec2(gl_FragCoord.xy), 0).rgb;
    return vec4(stepOf(seen.r), stepOf(seen.g), stepOf(seen.b), 1);
}
