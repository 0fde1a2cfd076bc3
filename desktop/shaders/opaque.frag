#pragma shader "Unlit/Texture" SourceAlpha OneMinusSourceAlpha

// Ignores the texture's alpha, but the widget can still be faded.
vec4 shade() { return vec4(texel(uv).rgb, 1) * color * _Color; }
