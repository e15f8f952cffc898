//! name: FX/BlurEffect
//! draws: screen
// Speed: what is far from the point ahead streams outwards.
uniform float _Strength = 0.0;
uniform vec4 _Center = vec4(0.5, 0.5, 0.0, 0.0);
// The runner: place, and size of the picture by its height.
uniform vec4 _Runner = vec4(0.5, 0.3, 1.78, 1.0);
uniform float _Way = 0.0;

// Grain instead of steps between the samples.
float grain(vec2 pixel)
{
    return fract(52.9829189 * fract(dot(pixel, vec2(0.06711056, 0.00583715))));
}

// Snow that shoots past: a few thin lines, each on a ray of its own. White, and blue around it to be seen before snow.
vec2 streaks(vec2 ahead)
{
    float ray = atan(ahead.y, ahead.x) * 9.0;
    float chance = fract(sin(floor(ray) * 12.9898) * 43758.5453);
    float far = length(ahead);
    float along = fract(far * 0.7 - _Way * (0.7 + 0.6 * chance) + chance * 7.0);
    float aside = abs(fract(ray) - 0.5) * 9.0 * far;
    float seen = smoothstep(0.0, 0.4, along) * smoothstep(0.5, 0.42, along) * step(0.45, chance) * smoothstep(0.45, 0.75, far);
    return seen * vec2(smoothstep(0.6, 0.2, aside), smoothstep(1.5, 0.4, aside));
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
    vec2 snow = streaks(ahead * _Runner.zw) * min(_Strength * 170.0, 0.9);
    vec3 picture = mix(sum.rgb / 8.0, vec3(0.62, 0.79, 1.0), snow.y * 0.55);
    return vec4(mix(picture, vec3(1.0), snow.x), 1.0);
}
