#pragma shader "Custom/VJ/MinusAddBlend Colored" SourceAlpha One

// Lies over a copy of itself: black glows fully, and every other colour takes its own part away from the glow.
vec4 shade()
{
    vec4 picture = texel(uv);
    return vec4(max(picture.rgb - color.rgb, 0.0), picture.a * color.a * _Color.a);
}
