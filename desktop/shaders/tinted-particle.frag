#pragma shader "TtP/Add" SourceAlpha One STRENGTH=2.0
#pragma shader "TtP/Alpha" SourceAlpha OneMinusSourceAlpha STRENGTH=1.0

uniform vec4 _TintColor = vec4(0.5);

vec4 shade() { return texel(uv) * color * _TintColor * STRENGTH; }
