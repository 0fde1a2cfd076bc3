#pragma shader "VJ/FocusMask" SourceAlpha OneMinusSourceAlpha

uniform vec4 _Focus; // left, bottom, right and top of the hole

vec4 shade()
{
    bool isInHole = all(greaterThan(uv, _Focus.xy)) && all(lessThan(uv, _Focus.zw));
    return isInHole ? vec4(0) : color * _Color;
}
