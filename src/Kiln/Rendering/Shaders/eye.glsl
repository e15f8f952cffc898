// An eye: white, deep iris, shadow of the lid, fixed sparkles. The iris lies below the surface and follows the gaze.
uniform vec2 gaze;
uniform vec3 faceRight;   // what lies to the right for someone who looks at the face

vec3 eyeColor(vec3 iris0, vec3 n, vec3 v, out vec3 glow)
{
    const float size = 0.208;
    vec2 e = (uv - 0.5) * 0.7;
    vec3 right = normalize(faceRight - n * dot(faceRight, n)), up = cross(right, n);
    vec2 i = e - gaze * 0.65 - vec2(0.020 * sign(rest.x), 0.016);
    float r = length(i) / size;
    vec2 deep = i + vec2(dot(v, right), dot(v, up)) * 0.035 * ramp(1.0, 0.6, r);
    float d = length(deep) / size, w = fwidth(r) * 1.2, a = atan(deep.y, deep.x), high = deep.y / size;

    vec3 white = vec3(0.93, 0.93, 0.96) - vec3(0.10, 0.15, 0.13) * ramp(0.80, 1.6, length(e * vec2(0.9, 1.1)) / size);
    float rays = 0.5 + 0.25 * sin(a * 34.0 + 2.0 * sin(a * 5.0)) + 0.25 * sin(a * 57.0 + 3.0 * sin(a * 3.0));
    vec3 bright = iris0 * 1.40 + 0.025;
    vec3 iris = mix(iris0 * 0.20, bright, ramp(0.75, -0.70, high));                                   // dark above, bright below
    iris += (bright * 0.9 + 0.05) * ramp(0.55, 0.0, length((deep / size - vec2(0.0, -0.62)) * vec2(0.75, 1.25)));
    iris *= 0.84 + 0.34 * rays * ramp(0.36, 0.72, d);
    iris = mix(iris, iris0 * 0.50 + vec3(0.10, 0.05, 0.02), 0.40 * ramp(0.58, 0.42, d));              // warm ring around the pupil
    iris = mix(iris, iris0 * 0.10, 0.92 * ramp(0.78, 0.99, r));
    iris = mix(iris, vec3(0.014, 0.008, 0.018), ramp(0.43 + w, 0.35 - w, d));
    vec3 base = mix(white, iris, ramp(1.0 + 1.5 * w, 1.0 - 1.5 * w, r));
    float lid = ramp(0.03, 0.20, e.y + 0.8 * e.x * e.x);
    base *= mix(vec3(1), vec3(0.46, 0.40, 0.52), lid * 0.80);

    vec2 s = e - gaze * 0.45;
    float big = length((s - vec2(-0.068, 0.080)) * vec2(1.0, 0.84)), small = length(s - vec2(0.076, -0.074)), tiny = length(s - vec2(-0.004, 0.126));
    glow = vec3(1.0) * (ramp(0.062, 0.053, big) + 0.80 * ramp(0.030, 0.022, small) + 0.5 * ramp(0.016, 0.011, tiny));
    return base;
}

// Inside of the mouth: teeth above, tongue below.
vec3 mouthColor()
{
    vec3 base = mix(vec3(0.20, 0.018, 0.03), vec3(0.78, 0.17, 0.18), ramp(0.34, 0.22, length((uv - vec2(0.5, 0.98)) * vec2(0.85, 1.0))));
    float arc = 0.55 - 0.9 * (uv.x - 0.5) * (uv.x - 0.5);
    return mix(base, vec3(0.94, 0.93, 0.91), ramp(arc + 0.012, arc - 0.012, uv.y) * ramp(0.37, 0.25, abs(uv.x - 0.5)));
}
