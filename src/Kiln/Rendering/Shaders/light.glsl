// Shared by still things and figures: one light, one haze, one grading.
layout(std140) uniform Light
{
    mat4 toStill, toMoving;              // world to the two halves of the shadow map
    vec4 lightFrom, lightSun;            // lightSun.w: how dark still things shade figures
    vec4 lightSky, lightBounce;          // w: where the view begins in the target, x and y
    vec4 airColor, airRange;             // airColor.w: warmth towards the sun; airRange: start, length, most
    vec4 cameraAt;                       // w: seconds, for waves and flags
    vec4 lampAt[8], lampColor[8];        // lampAt.w: reach
    vec4 contactAt[24];                  // soft dark below feet, w: radius
    vec4 clipAt;                         // plane of the mirror being drawn
    ivec4 counts;                        // lamps, contacts
};
uniform sampler2DShadow shadowMap;

// As smoothstep, but also falling: from 1 at the first number down to 0 at the second.
float ramp(float from, float to, float x)
{
    float t = clamp((x - from) / (to - from), 0.0, 1.0);
    return t * t * (3.0 - 2.0 * t);
}

// Warm lamps near the action.
vec3 lamps(vec3 place, vec3 n)
{
    vec3 sum = vec3(0.0);
    for (int i = 0; i < counts.x; i++)
    {
        vec3 to = lampAt[i].xyz - place;
        float far = length(to), near = clamp(1.0 - far / lampAt[i].w, 0.0, 1.0);
        sum += lampColor[i].rgb * near * near * clamp(dot(n, to / far) * 0.7 + 0.3, 0.0, 1.0);
    }
    return sum;
}

// Place on the shadow map; still things find theirs by vertex.
vec3 onMap(mat4 to, vec3 place)
{
    vec3 p = (to * vec4(place, 1.0)).xyz * 0.5 + 0.5;
    return vec3(p.xy, p.z - 0.0006);
}

// Colour of the haze and how much of it lies before a place.
vec4 airAt(vec3 place)
{
    vec3 away = place - cameraAt.xyz;
    float far = length(away), sunwards = max(dot(away / far, normalize(vec3(lightFrom.x, 0.12, lightFrom.z))), 0.0);
    vec3 color = mix(airColor.rgb, vec3(1.0, 0.90, 0.78), airColor.a * pow(sunwards, 6.0));
    return vec4(color, airRange.z * (1.0 - exp(-max(far - airRange.x, 0.0) / airRange.y)));
}

// Soft shoulder, root, a little more colour: the last step of every lit surface.
vec3 grade(vec3 lit)
{
    vec3 bright = max(lit - 0.75, 0.0);
    lit = min(lit, vec3(0.75)) + bright / (1.0 + 2.4 * bright);
    vec3 shown = sqrt(max(lit, 0.0));
    return mix(vec3(dot(shown, vec3(0.3, 0.55, 0.15))), shown, 1.12);
}

#ifdef PIXELS
bool outside(vec3 p) { return any(lessThan(p, vec3(0.002))) || any(greaterThan(p, vec3(0.998))); }

float tap(vec3 p, float side, vec2 shift)
{
    return texture(shadowMap, vec3((clamp(p.x + shift.x, 0.002, 0.998) + side) * 0.5, p.y + shift.y, p.z));
}

// Shadow of still things: the left half of the map.
float stillShadow(vec3 p)
{
    if (outside(p)) return 1.0;
#ifdef SIMPLE
    return tap(p, 0.0, vec2(0.0));
#else
    const float t = 1.0 / 2048.0;
    return 0.25 * (tap(p, 0.0, vec2(-t, -t * 0.4)) + tap(p, 0.0, vec2(t * 0.4, -t)) + tap(p, 0.0, vec2(t, t * 0.4)) + tap(p, 0.0, vec2(-t * 0.4, t)));
#endif
}

// Shadow of whatever moves, the right half: a small disc of samples, turned per pixel.
float movingShadow(vec3 p, int samples, float size)
{
    if (outside(p)) return 1.0;
    float sum = 0.0, turn = 6.28 * fract(52.98 * fract(dot(gl_FragCoord.xy, vec2(0.0671, 0.00584))));
    for (int i = 0; i < samples; i++)
    {
        float a = turn + 2.4 * float(i), r = sqrt((float(i) + 0.5) / float(samples)) * size;
        sum += tap(p, 1.0, vec2(cos(a), sin(a)) * r);
    }
    return sum / float(samples);
}

// Soft dark where figures touch something; they are never far from their shadow map.
float contact(vec3 place, vec3 p)
{
    float open = 1.0;
    if (outside(p)) return open;
    for (int i = 0; i < counts.y; i++)
    {
        vec3 d = (place - contactAt[i].xyz) / contactAt[i].w;
        open *= 1.0 - 0.62 * exp(-2.2 * dot(d, d * vec3(1.0, 2.5, 1.0)));
    }
    return open;
}
#endif
