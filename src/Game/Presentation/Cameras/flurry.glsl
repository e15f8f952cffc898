//! name: Flurry
//! draws: screen
// A flurry passes from above, and behind it the new picture is there.
uniform sampler2D _tex1;
uniform float _startTime = 0.0;
uniform float _endTime = 1.0;
uniform float _now = 1.0;

vec4 effect(vec2 uv)
{
    float way = clamp((_now - _startTime) / max(_endTime - _startTime, 0.001), 0.0, 1.0);
    vec2 cell = floor(uv * vec2(64.0, 36.0));
    float flake = fract(sin(dot(cell, vec2(12.9898, 78.233))) * 43758.5453);
    float passed = way * 1.6 - (1.0 - uv.y) - flake * 0.35;
    vec3 picture = mix(texture(_tex1, uv).rgb, texture(_MainTex, uv).rgb, smoothstep(0.0, 0.25, passed));
    float snow = smoothstep(0.0, 0.1, passed) * smoothstep(0.25, 0.12, passed) * smoothstep(0.5, 0.3, length(fract(uv * vec2(64.0, 36.0)) - 0.5));
    return vec4(mix(picture, vec3(1.0), snow * 0.8), 1.0);
}
