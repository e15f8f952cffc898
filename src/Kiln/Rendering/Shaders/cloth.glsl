in vec3 place, facing, rest, strandway;
in vec2 uv, uv2;
in float skyLight, edge, bent, shell;
flat in int part;
#ifdef SIMPLE
in vec3 lamplight;
#endif

// Patterns, weaves and folds, computed from the cloth's own coordinates in metres.
float random(vec3 p)
{
    p = fract(p * vec3(0.1031, 0.1030, 0.0973));
    p += dot(p, p.yxz + 33.33);
    return fract((p.x + p.y) * p.z);
}

float noise(vec2 p)
{
    vec2 i = floor(p), f = fract(p);
    f = f * f * (3.0 - 2.0 * f);
    return mix(mix(random(vec3(i, 1)), random(vec3(i + vec2(1, 0), 1)), f.x), mix(random(vec3(i + vec2(0, 1), 1)), random(vec3(i + vec2(1, 1), 1)), f.x), f.y);
}

float within(float d) { float w = fwidth(d); return ramp(-w, w, d); }

const int Stripes = 1, Dots = 2, Gingham = 3, Tartan = 4, Hearts = 5, Flowers = 6, Stars = 7;
const int Knit = 1, Rib = 2, Denim = 3, Satin = 4, Quilt = 5, Wool = 6, Sequins = 7;

// How much of the second colour shows; centre: the middle of a flower.
float pattern(int kind, float size, out float centre)
{
    vec2 p = uv / size;
    centre = 0.0;
    if (kind == Stripes) return within(abs(fract(p.y) - 0.5) - 0.25);
    if (kind == Gingham) return 0.5 * within(abs(fract(p.x) - 0.5) - 0.25) + 0.5 * within(abs(fract(p.y) - 0.5) - 0.25);
    if (kind == Tartan)
    {
        vec2 q = abs(fract(p) - 0.5), line = abs(fract(p + 0.5) - 0.5);
        return clamp(0.40 * (within(q.x - 0.30) + within(q.y - 0.30)) + 0.55 * (within(0.025 - line.x) + within(0.025 - line.y)), 0.0, 1.0);
    }
    p.x += 0.5 * mod(floor(p.y), 2.0);
    vec2 cell = floor(p), q = fract(p) - 0.5;
    float turn = mod(cell.y, 2.0) > 0.5 && cell.x < 0.5 ? 0.0 : 6.28 * random(vec3(cell, 7));   // upright where the pattern is mirrored
    vec2 r = mat2(cos(turn), -sin(turn), sin(turn), cos(turn)) * q;
    float a = atan(r.x, r.y), far = length(q);
    if (kind == Dots) return within(0.24 - far);
    if (kind == Hearts)
    {
        q *= 3.2;
        q.y += 0.10;
        q.x = abs(q.x);
        q.y -= 0.62 * q.x;
        return within(0.62 - length(q * vec2(1, 1.1)));
    }
    if (kind == Flowers)
    {
        centre = within(0.085 - far);
        return within(0.25 + 0.085 * cos(5.0 * a) - far);
    }
    if (kind == Stars)
    {
        float s = abs(mod(a, 1.2566) - 0.6283);
        return within(0.135 - far * cos(s - 0.10) * (0.62 + 0.55 * (0.6283 - s)));
    }
    float arm = abs(mod(a, 1.0472) - 0.5236);   // snow crystals
    return within(0.028 - min(far * sin(0.5236 - arm) + step(0.30, far), abs(far * cos(0.5236 - arm) - 0.17) + max(0.0, far * sin(0.5236 - arm) - 0.07)));
}

// Height of the cloth's fine relief in metres; it fades where a pixel covers too much of it.
float relief(int weave, float size)
{
    vec2 p = uv / size;
    float h = 0.0, fine = clamp(1.5 - 3.6 * max(fwidth(p.x), fwidth(p.y)), 0.0, 1.0);
    if (weave == Knit)
    {
        float x = abs(fract(p.x) - 0.5);
        h = 0.16 * size * sqrt(abs(sin(3.1416 * (p.y + 1.1 * x)))) * ramp(0.5, 0.30, x) * ramp(-0.10, 0.10, x);
    }
    if (weave == Rib) h = 0.22 * size * sqrt(abs(sin(3.1416 * p.x)));
    if (weave == Denim) h = 0.05 * size * sin(6.2832 * (p.x * 1.6 + p.y * 2.6));
    if (weave == Quilt) h = 0.17 * size * pow(abs(sin(3.1416 * p.y)), 0.45) * (0.92 + 0.16 * noise(uv * vec2(90, 130)));
    if (weave == Wool) h = 0.0006 * noise(uv * 560.0) + 0.0005 * noise(uv * 240.0);
    return h * fine;
}

// Soft waves across sleeves, legs and waist where the cloth has to bend.
float folds(float amount)
{
    float drift = noise(uv * vec2(16, 20));
    float wave = sin((uv.y + 0.45 * (drift - 0.5) * 0.09 + uv.x * 0.30) * 230.0);
    float strength = ramp(0.05, 0.42, bent) * (0.35 + 0.65 * noise(uv * vec2(25, 40) + 7.0));
    return amount * (0.0020 * strength * (wave * 0.5 + 0.5) + 0.0016 * noise(uv * vec2(30, 14) + 3.0));
}

vec3 bump(vec3 n, float h)
{
    vec3 x = dFdx(place), y = dFdy(place), a = cross(y, n), b = cross(n, x);
    float area = dot(x, a);
    return normalize(abs(area) * n - sign(area) * (dFdx(h) * a + dFdy(h) * b));
}

// Colour and normal of woven, knitted or sewn cloth.
void weaveCloth(inout vec3 base, inout vec3 n, vec3 second, vec4 thread, int kind, float kindSize, int weave, float weaveSize, float foldAmount)
{
    if (kind > 0)
    {
        float centre, on = pattern(kind, kindSize, centre);
        base = mix(mix(base, second, on), vec3(1.0, 0.72, 0.20), centre);
    }
    float h = relief(weave, weaveSize);
    if (weave == Denim)
        base *= 0.86 + 0.30 * noise(uv * vec2(22, 16)) + 0.05 * sin(6.2832 * (uv.x * 1.6 + uv.y * 2.6) / weaveSize) * clamp(1.5 - fwidth(uv.y) / weaveSize * 3.0, 0.0, 1.0);
    if (weave == Knit || weave == Rib || weave == Quilt)
        base *= 0.72 + 0.28 * clamp(h / (0.14 * weaveSize), 0.0, 1.0) + 0.26 * (1.0 - clamp(1.5 - 3.6 * max(fwidth(uv.x), fwidth(uv.y)) / weaveSize, 0.0, 1.0));
#ifndef SIMPLE
    if (foldAmount > 0.0) h += folds(foldAmount);
    n = bump(n, h);
#endif
    if (thread.a > 0.0)   // a seam: pressed line and thread
    {
        float w = max(0.0008, 0.7 * fwidth(edge)), at = abs(edge - 0.0075);
        float line = ramp(2.0 * w, 0.6 * w, at), dash = ramp(0.25, 0.35, abs(fract((uv.x + uv.y) / 0.0085) - 0.5) * 2.0);
        base *= 1.0 - 0.22 * ramp(5.0 * w, 0.0, at);
        base = mix(base, thread.rgb * thread.rgb, line * mix(dash, 0.55, clamp(fwidth(uv.x + uv.y) / 0.006, 0.0, 1.0)) * 0.9 * min(1.0, 0.0010 / w));
    }
}

// Every sequin is tilted a little differently.
vec3 sequins(vec3 c, vec3 base, vec3 n, vec3 h, float size)
{
    vec2 p = uv / size;
    p.x += 0.5 * mod(floor(p.y), 2.0);
    vec3 tilt = vec3(random(vec3(floor(p), 2)), random(vec3(floor(p), 4)), random(vec3(floor(p), 6))) - 0.5;
    float disc = ramp(0.50, 0.42, length(fract(p) - 0.5));
    return c * (0.80 + 0.30 * disc) + (base + 0.25) * disc * pow(max(dot(normalize(n + 0.75 * tilt), h), 0.0), 24.0) * 1.6;
}
