#pragma shader "missing" One Zero

vec4 shade() { return vec4(1, 0, 1, 1); }
