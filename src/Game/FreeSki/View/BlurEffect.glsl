//! name: FX/BlurEffect
//! draws: screen
// Speed: what is far from the point ahead streams outwards.
uniform float _Strength = 0.0;
uniform vec4 _Center = vec4(0.5, 0.5, 0.0, 0.0);
// The runner: place, and size of the picture by its height.
uniform vec4 _Runner = vec4(0.5, 0.3, 1.78, 1.0);

vec4 effect(vec2 uv)
{
    vec2 way = (uv - _Center.xy) * _Strength * 2.2;
    way *= smoothstep(0.14, 0.36, length((uv - _Runner.xy) * _Runner.zw));
    vec4 sum = texture(_MainTex, uv) * 2.0;
    for (int i = 1; i <= 6; i++)
        sum += texture(_MainTex, uv - way * float(i));
    return sum / 8.0;
}
