#pragma shader "Unlit/Transparent Colored" SourceAlpha OneMinusSourceAlpha
#pragma shader "UnlitPMA/Transparent Colored" SourceAlpha OneMinusSourceAlpha
#pragma shader "Sprites/Default" SourceAlpha OneMinusSourceAlpha
#pragma shader "Custom/PolyLine" SourceAlpha OneMinusSourceAlpha
#pragma shader "Custom/SumiLine" SourceAlpha OneMinusSourceAlpha
#pragma shader "VJ/Custom/VertexColorMix" SourceAlpha OneMinusSourceAlpha
#pragma shader "VJ/Custom/ParticleVtxColor" SourceAlpha _DstBlend=One
#pragma shader "Custom/VJ/AddTexColor" SourceAlpha One
#pragma shader "Unlit/Additive Vertex Colored" SourceAlpha One
#pragma shader "Unlit/Subtraction Vertex Colored" Zero OneMinusSourceColor

vec4 shade() { return texel(uv) * color * _Color; }
