#pragma shader "Custom/Orvane5_Old/Mix" SourceAlpha OneMinusSourceAlpha
#pragma shader "Custom/Orvane5_Old/Add" SourceAlpha One
#pragma shader "Custom/Orvane5_Old/Sub" Zero OneMinusSourceColor
#pragma shader "Custom/Orvane5_Old/Mul" Zero SourceColor

// uv2 contains the opacity, and the operation that combines texture and vertex colour.
vec4 shade()
{
    vec4 picture = texel(uv);
    vec3 tint = color.rgb, joined = picture.rgb;
    int operation = int(uv2.y + 0.5); // rounded, because some cards pass on slightly smaller numbers
    if (operation == 1) joined = mix(joined, tint, color.a);
    else if (operation == 2) joined += tint * color.a;
    else if (operation == 3) joined -= tint * color.a;
    else if (operation == 4) joined *= mix(vec3(1), tint, color.a);
    return vec4(max(joined, 0.0) * _Color.rgb, picture.a * uv2.x * _Color.a);
}
