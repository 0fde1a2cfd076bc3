#pragma shader "Unlit/Transparent Colored And Text" SourceAlpha OneMinusSourceAlpha

uniform sampler2D letters;

// uv2.x is 1 for text and 0 for images.
vec4 shade() { return (uv2.x > 0.5 ? texel(letters, uv) : texel(uv)) * color * _Color; }
