#pragma shader "Unlit/Transparent Colored And Text" SourceAlpha OneMinusSourceAlpha

uniform sampler2D letters;

// The second coordinates tell text from pictures.
vec4 shade() { return (uv2.x > 0.5 ? texel(letters, uv) : texel(uv)) * color * _Color; }
