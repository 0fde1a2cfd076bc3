#pragma shader "Unlit/Texture" SourceAlpha OneMinusSourceAlpha

// The texture has no holes, but it can still be faded as a whole.
vec4 shade() { return vec4(texel(uv).rgb, 1) * color * _Color; }
