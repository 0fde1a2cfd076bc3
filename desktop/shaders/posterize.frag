#pragma shader "Retro/Posterize" One Zero

uniform vec4 _Red;
uniform vec4 _Green;
uniform vec4 _Blue;

// So many steps of each colour; 0 leaves it as it is, and of a single one nothing but its middle is left.
vec4 shade()
{
    vec3 picture = texel(uv).rgb, levels = vec3(_Red.x, _Green.x, _Blue.x);
    vec3 stepped = mix(round(picture * (levels - 1.0)) / max(levels - 1.0, 1.0), vec3(0.5), equal(levels, vec3(1)));
    return vec4(mix(stepped, picture, equal(levels, vec3(0))), 1);
}
