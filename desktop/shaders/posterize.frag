#pragma shader "Retro/Posterize" One Zero

uniform vec4 _Red;
uniform vec4 _Green;
uniform vec4 _Blue;

// Reduces each colour channel to a number of steps. 0 keeps the channel unchanged; 1 replaces it by its middle value.
vec4 shade()
{
    vec3 picture = texel(uv).rgb, levels = vec3(_Red.x, _Green.x, _Blue.x);
    vec3 stepped = mix(round(picture * (levels - 1.0)) / max(levels - 1.0, 1.0), vec3(0.5), equal(levels, vec3(1)));
    return vec4(mix(stepped, picture, equal(levels, vec3(0))), 1);
}
