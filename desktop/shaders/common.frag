// This code precedes every shader of this folder. The first lines of a shader define its names, each with the blend factors for its colour and for what is
// behind. With _Name=Factor, a material's value of that name can replace the factor. A material's values, textures and keywords are passed to the uniforms
// (vec4, sampler2D, bool) of the same names. Values that it doesn't set have the default given here.

noperspective in vec2 uv;
noperspective in vec2 uv2;
noperspective in vec4 color;

uniform sampler2D mainTexture;
uniform vec4 _Color = vec4(1);

uniform float neutral; // the colour that doesn't change what is behind

out vec4 result;

/// Returns the colour and opacity of this pixel.
vec4 shade();

/// Returns a texture's colour at a point, counted from its lower left corner.
vec4 texel(sampler2D from, vec2 at) { return texture(from, vec2(at.x, 1.0 - at.y)); }

vec4 texel(vec2 at)
{
    vec4 found = texel(mainTexture, at);
#ifdef TARGET
    if (found.a > 0.0) found.rgb /= found.a; // a camera has drawn the texture, so its colours are already multiplied by their opacity
#endif
    return found;
}

#if CLIPS > 0
noperspective in vec2 fromCenter[CLIPS];
uniform vec4 clipEdges[CLIPS]; // half of each region's size, then the reciprocal width of its soft edge

float clipOpacity()
{
    float opacity = 1.0;
    for (int i = 0; i < CLIPS; i++)
    {
        vec2 inside = clamp((clipEdges[i].xy - abs(fromCenter[i])) * clipEdges[i].zw, 0.0, 1.0);
        opacity *= inside.x * inside.y;
    }
    return opacity;
}
#else
float clipOpacity() { return 1.0; }
#endif

void main()
{
    vec4 drawn = shade();
    float opacity = clamp(drawn.a, 0.0, 1.0) * clipOpacity();
    result = vec4(mix(vec3(neutral), drawn.rgb, opacity), opacity);
}
