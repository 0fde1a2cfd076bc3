#pragma shader "Hidden/VJ/Unlit/FieldSpot" SourceAlpha OneMinusSourceAlpha

uniform vec4 Position; // the circle's centre, as a share of the canvas height from the middle
uniform vec4 Length;   // its radius squared, in the same measure
uniform vec4 Spot;     // the width of its soft edge squared, in canvas pixels
uniform vec4 Alpha;
uniform vec4 UVScale = vec4(1);

const float CanvasHeight = 1334.0;
const float Darkness = 0.55;

vec4 shade()
{
    float radius = sqrt(Length.x), edge = sqrt(Spot.x) / CanvasHeight;
    float fromCenter = distance(uv * UVScale.x, Position.xy);
    return vec4(0, 0, 0, smoothstep(radius, radius + edge, fromCenter) * Alpha.x * Darkness);
}
