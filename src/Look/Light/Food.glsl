//! name: Food
//! draws: still
// Things to eat: light goes a little way into them, wet ones mirror a window, and no surface is quite even. What is piped appears
// along its length (uv.y from 0 to 1), and what lies behind a blade moves aside.
uniform float _Wet = 0.0, _Soft = 0.5, _Relief = 0.0, _ReliefSize = 4.0;
uniform float _Cutoff = 0.0, _Piped = 0.0;
uniform vec4 _Through = vec4(1.0, 0.62, 0.30, 1.0);
uniform vec4 _Blade = vec4(0.0);   // where it is (x, z), and which way it rolls
uniform vec2 _Apart = vec2(0.0);

void bend(inout vec3 place)
{
    place.xz += _Apart * clamp(dot(_Blade.xy - place.xz, _Blade.zw) / 30.0, 0.0, 1.0);
}
//! pixels
float foodRandom(vec2 p)
{
    vec3 q = fract(vec3(p.xyx) * 0.1031);
    q += dot(q, q.yzx + 33.33);
    return fract((q.x + q.y) * q.z);
}

float foodNoise(vec2 p)
{
    vec2 i = floor(p), f = fract(p);
    f = f * f * (3.0 - 2.0 * f);
    return mix(mix(foodRandom(i), foodRandom(i + vec2(1, 0)), f.x), mix(foodRandom(i + vec2(0, 1)), foodRandom(i + vec2(1, 1)), f.x), f.y);
}

// The relief is as fine as the thing's own units, however small it lies on her plate.
vec3 uneven(vec3 n, vec3 place, vec2 uv)
{
    vec2 p = uv / _ReliefSize;
    float size = length(fwidth(place)) / max(length(fwidth(uv)), 1e-5);
    float h = min(size, 1.0) * _Relief * (foodNoise(p) + 0.5 * foodNoise(p * 2.3 + 7.0));
    vec3 x = dFdx(place), y = dFdy(place), a = cross(y, n), b = cross(n, x);
    float area = dot(x, a);
    return normalize(abs(area) * n - sign(area) * (dFdx(h) * a + dFdy(h) * b));
}

// A window with four panes, from where the light comes.
float windowIn(vec3 n, vec3 v)
{
    vec3 w = lightFrom.xyz, side = normalize(cross(vec3(0, 1, 0), w)), up = cross(w, side), r = reflect(-v, n);
    vec2 q = abs(vec2(dot(r, side), dot(r, up))) / max(dot(r, w), 0.05) / 0.30;
    return ramp(1.0, 0.8, q.x) * ramp(1.2, 1.0, q.y) * ramp(0.05, 0.14, q.x) * ramp(0.05, 0.14, q.y) * step(0.05, dot(r, w));
}

void surface(inout Surface s)
{
    if (_Piped > 0.5 && 1.0 - s.uv.y < _Cutoff) discard;
    vec3 n = _Relief > 0.0 ? uneven(s.normal, s.place, s.uv) : s.normal;
    s.color *= mix(vec3(1.0), _Through.rgb * 1.15, _Soft * ramp(0.75, -0.25, dot(n, lightFrom.xyz)));   // warm before it is dark
    s.glow = max(s.glow, _Soft * 0.30);
    s.normal = n;
    if (_Wet <= 0.0) return;
    vec3 v = normalize(cameraAt.xyz - s.place);
    float edge = pow(1.0 - max(dot(n, v), 0.0), 3.0), seen = _Wet * (windowIn(n, v) * (0.55 + 0.45 * edge) + 0.22 * edge);
    s.color = mix(s.color, vec3(1.0), seen);
    s.glow = max(s.glow, seen);
}
