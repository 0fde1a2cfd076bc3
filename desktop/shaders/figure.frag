#pragma shader "Figure/Mix" SourceAlpha OneMinusSourceAlpha
#pragma shader "Figure/Add" SourceAlpha One
#pragma shader "Figure/Subtract" Zero OneMinusSourceColor
#pragma shader "Figure/Multiply" Zero SourceColor

uniform vec4 _Addition = vec4(0);
uniform vec4 _UVOffset = vec4(0);

// The part's colour is blended over the texture by its alpha. uv2 contains the opacity and the remaining share of the texture's colour.
vec4 shade()
{
    vec4 picture = texel(uv + _UVOffset.xy);
    vec3 blended = picture.rgb * uv2.y + color.rgb * color.a;
    return vec4(blended * _Color.rgb + _Addition.rgb * _Addition.a, picture.a * uv2.x * _Color.a);
}
