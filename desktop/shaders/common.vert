layout(location = 0) in vec3 vertexPosition;
layout(location = 1) in vec2 vertexUv;
layout(location = 2) in vec2 vertexUv2;
layout(location = 3) in vec4 vertexColor;

uniform vec4 placement[2];     // the rows that lead from the geometry's space to the picture
uniform vec4 textureTransform; // scale, then offset

out vec2 uv;
out vec2 uv2;
out vec4 color;

#ifdef CLIPPED
out vec3 point;
#endif

void main()
{
#ifdef CLIPPED
    point = vertexPosition;
#endif
    uv = vertexUv * textureTransform.xy + textureTransform.zw;
    uv2 = vertexUv2;
    color = vertexColor;
    vec4 place = vec4(vertexPosition, 1);
    gl_Position = vec4(dot(placement[0], place), dot(placement[1], place), 0, 1);
}
