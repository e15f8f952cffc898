//! name: Test/Negative
//! draws: screen
uniform float _Strength = 1.0;

vec4 effect(vec2 uv)
{
    vec4 seen = texture(_MainTex, uv);
    return vec4(mix(seen.rgb, seen.a - seen.rgb, _Strength), seen.a);
}
