#pragma shader "VJ/Effect/CustomEffectR" _SrcFactor=SourceAlpha _DstFactor=OneMinusSourceAlpha MASK=r
#pragma shader "VJ/Effect/CustomEffectG" _SrcFactor=SourceAlpha _DstFactor=OneMinusSourceAlpha MASK=g
#pragma shader "VJ/Effect/CustomEffectA" _SrcFactor=SourceAlpha _DstFactor=OneMinusSourceAlpha MASK=a

#include "effect.glsl"

uniform sampler2D _BlurEf;
uniform bool UV_BLUR;

uniform vec4 _Color1 = vec4(1); // replaces white
uniform vec4 _Color2 = vec4(0); // replaces black

// An animated texture over a widget. One channel of the mask is the opacity of this layer.
vec4 shade()
{
    vec2 at = effectUv();
    if (UV_BLUR) at += (texel(_BlurEf, uv).rg - 0.5) * _Distortion.xy;
    vec4 effect = mix(_Color2, _Color1, texel(_Effect, at));
    return vec4(effect.rgb * color.rgb, effect.a * color.a * effectOpacity(texel(_Mask, maskUv()).MASK));
}
