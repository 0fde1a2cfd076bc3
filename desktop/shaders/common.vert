layout(location = 0) in vec3 vertexPosition;
layout(location = 1) in vec2 vertexUv;
layout(location = 2) in vec2 vertexUv2;
layout(location = 3) in vec4 vertexColor;

uniform vec4 placement[2];     // rows of the matrix from the geometry's space to the image
uniform vec4 textureTransform; // scale, then offset

noperspective out vec2 uv;
noperspective out vec2 uv2;
noperspective out vec4 color;

#if CLIPS > 0
uniform vec4 clipRows[2 * CLIPS]; // two rows for each region, from the geometry's space to one around the region's centre
noperspective out vec2 fromCenter[CLIPS];
#endif

void main()
{
    uv = vertexUv * textureTransform.xy + textureTransform.zw;
    uv2 = vertexUv2;
    color = vertexColor;
    vec4 place = vec4(vertexPosition, 1);
#if CLIPS > 0
    for (int i = 0; i < CLIPS; i++) fromCenter[i] = vec2(dot(clipRows[2 * i], place), dot(clipRows[2 * i + 1], place));
#endif
    gl_Position = vec4(dot(placement[0], place), dot(placement[1], place), 0, 1);
}
