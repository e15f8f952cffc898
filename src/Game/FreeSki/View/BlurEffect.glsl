//! name: FX/BlurEffect
//! draws: screen
// Speed: what is far from the point ahead streams outwards.
uniform float _Strength = 0.0;
uniform vec4 _Center = vec4(0.5, 0.5, 0.0, 0.0);
// The runner: place, and size of the picture by its height.
uniform vec4 _Runner = vec4(0.5, 0.3, 1.78, 1.0);

// Grain instead of steps between the samples.
float grain(vec2 pixel)
{
    return fract(52.9829189 * fract(dot(pixel, vec2(0.06711056, 0.00583715))));
}

vec4 effect(vec2 uv)
{
    vec2 ahead = uv - _Center.xy;
    float far = smoothstep(0.4, 0.95, length(ahead * _Runner.zw));
    vec2 way = ahead * _Strength * 1.9 * far;
    way *= smoothstep(0.14, 0.36, length((uv - _Runner.xy) * _Runner.zw));
    float start = grain(gl_FragCoord.xy);
    vec4 sum = vec4(0.0);
    for (int i = 0; i < 8; i++)
        sum += texture(_MainTex, uv - way * (float(i) + start) * 0.75);
    return sum / 8.0;
}
