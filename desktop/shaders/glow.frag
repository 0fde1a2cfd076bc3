#pragma shader "Custom/VJ/MinusAddBlend Colored" SourceAlpha One

// Adds the texture, minus the widget's colour, to what is behind. Over a copy of the same image this is a glow: full for black, none for white.
vec4 shade()
{
    vec4 picture = texel(uv);
    return vec4(max(picture.rgb - color.rgb, 0.0), picture.a * color.a * _Color.a);
}
