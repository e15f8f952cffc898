uniform bool layered;
out vec4 pixel;

const int Skin = 0, Cloth = 1, Hair = 2, Eye = 3, Shiny = 5, Mouth = 6, Fur = 7, Tulle = 8;

#ifdef SIMPLE
float shadow()
{
    vec3 at = onMap(toMoving, place + facing * 0.006 + lightFrom.xyz * 0.006);
    return outside(at) ? 1.0 : 0.5 * (tap(at, 1.0, vec2(-0.0010, -0.0005)) + tap(at, 1.0, vec2(0.0010, 0.0005)));
}
#else
float shadow()
{
    vec3 at = place + normalize(facing) * 0.006;
    float still = lightSun.w > 0.0 ? mix(1.0, stillShadow(onMap(toStill, at + lightFrom.xyz * 0.04)), lightSun.w) : 1.0;
    return min(movingShadow(onMap(toMoving, at + lightFrom.xyz * 0.006), 12, 0.0030), still);
}
#endif

// Face colour below two see-through layers of make-up. Blush lies on the picture of the skin itself, whose alpha sinks to a half below
// full paint. Thin blush takes the colour of the skin; a star on it doesn't.
vec3 face(vec3 base, int kind, out float gloss, out float painted)
{
    vec4 skin = texture(_MainTex, uv), makeup = texture(_LayerTex1, uv), eyes = texture(_LayerTex2, uv2);
    float blush = kind == Skin ? 2.0 * (1.0 - skin.a) : 0.0;
    float thick = blush * blush * blush;
    skin.rgb /= 1.0 - 0.5 * blush;
    base = base * skin.rgb + (1.0 - base) * thick * max(skin.rgb - 1.0 + blush, 0.0);
    base = base * (1.0 - makeup.a) + makeup.rgb;
    gloss = makeup.a;
    painted = max(max(thick, eyes.a), ramp(0.70, 1.0, makeup.a));                                         // natural lips are thinner
    return base * (1.0 - eyes.a) + eyes.rgb;
}

// Paint lies on a picture that is wrapped round the head. Its edge follows the strands, which keep their light and their lighter tips.
vec3 paintedHair(vec3 base, vec3 natural)
{
    const vec3 grey = vec3(0.30, 0.59, 0.11);
    vec2 at = vec2(atan(rest.x, rest.z) / 6.2831853 + 0.5, (rest.y - 0.70) / 0.64);
    vec4 dye = textureLod(_LayerTex1, at, 0.0);
    dye.rgb /= max(dye.a, 0.004);
    float strand = noise(vec2(uv.x * 30.0 + floor(at.x * 40.0) * 7.0, uv.y * 3.0));
    float share = ramp(0.18, 0.62, dye.a + 0.34 * (strand - 0.5) * step(0.02, dye.a));
    return mix(base, dye.rgb * dye.rgb * (dot(base, grey) / max(dot(natural, grey), 0.02)), share);
}

// Thin shells; each strand grows thinner towards its tip.
vec3 fur(vec3 base, float pile)
{
    vec3 p = rest * 620.0, cell = floor(p);
    float strand = random(cell), thick = length(fract(p) - 0.5 - 0.3 * (vec3(random(cell + 3.0), random(cell + 5.0), random(cell + 9.0)) - 0.5));
    if (shell > 0.0 && (strand < shell * 0.85 || thick > 0.75 - 0.45 * shell)) discard;
    float deep = clamp(pile / 0.010, 0.25, 1.0);                          // short pile casts less shade on itself
    return mix(base * (1.0 - 0.38 * deep), base * 1.06, shell) * (1.0 - 0.10 * deep + 0.16 * deep * strand);
}

void main()
{
    int at = part * 5;
    vec3 plain = looks[at].rgb, second = looks[at + 1].rgb * looks[at + 1].rgb;
#ifdef KIND   // without a graphics card every branch costs, taken or not: there each kind of surface has a program of its own
    const int kind = KIND, weave = WEAVE, print = PATTERN;
#else
    int kind = int(looks[at].w), weave = int(looks[at + 3].z), print = int(looks[at + 3].x);
#endif
    float ownGloss = looks[at + 1].w, weaveSize = looks[at + 3].w;
    vec4 thread = looks[at + 2];

#ifdef COAT   // something that lies on the skin: it has no colour of hers
    plain = vec3(1.0);
    thread = vec4(0.0);
#endif

    vec3 n = normalize(facing), v = normalize(cameraAt.xyz - place), l = lightFrom.xyz;
    bool inside = dot(n, v) < -0.2 || (kind != Hair && !gl_FrontFacing && dot(n, v) < 0.0);
    if (inside) n = -n;
    vec3 base = plain, glow = vec3(0.0);
    float coverage = 1.0, open = skyLight, gloss = ownGloss, painted = 0.0;
    if (layered && kind != Hair) base = face(base, kind, gloss, painted);
    if (kind == Skin) base *= mix(vec3(1), vec3(1.0, 0.905, 0.88), ramp(0.1, 0.8, bent));           // rosy elbows, knees and knuckles
    base *= base;
    if (kind == Skin && thread.a > 0.0)                                                                   // fine single hairs below the hairline
    {
        float strand = noise(vec2(atan(rest.x, rest.z) * 70.0, 5.0));
        base = mix(base, thread.rgb * thread.rgb * 0.50, 0.96 * ramp(1.0, 0.1, (edge - 0.030) / (0.0055 + 0.0030 * strand)));
    }
    if (kind == Cloth || kind == Shiny || kind == Tulle)
    {
        weaveCloth(base, n, second, thread, print, looks[at + 3].y, weave, weaveSize, looks[at + 4].x);
        if (inside && kind != Tulle) open *= 0.45;
    }
    if (kind == Fur) base = fur(base, looks[at + 3].y);
    if (kind == Tulle)
    {
        float net = 0.5 + 0.5 * sin(uv.x * 2600.0) * sin(uv.y * 2600.0);
        coverage = clamp(0.46 + 0.10 * net * clamp(1.2 - fwidth(uv.x) * 900.0, 0.0, 1.0) + 0.5 * pow(1.0 - abs(dot(n, v)), 1.5), 0.0, 1.0);
    }
    bool curly = kind == Hair && dot(strandway, strandway) < 0.01;
    if (curly)                                                                                            // small coils instead of straight strands
    {
        vec3 p = rest * 95.0;
        p += 1.3 * sin(p.yzx * 1.1 + 1.0) + 0.8 * sin(p.zxy * 2.3);
        float coil = sqrt(abs(sin(p.x + p.y) * 0.6 + sin(p.z - p.y) * 0.4));
        n = bump(n, 0.0042 * coil);
        open *= 0.45 + 0.55 * coil;
    }
    float fine = 0.0, broad = 0.0, deep = 0.0;                                                            // deep blue holds so little light that its strands need some of another colour
    if (kind == Hair)                                                                                     // uv.x runs across the lock, uv.y from root to tip
    {
        fine = noise(vec2(uv.x * 46.0, uv.y * 2.2));
        broad = noise(vec2(uv.x * 13.0 + 5.0, uv.y * 1.3));
        base = mix(base * 0.90, second, ramp(0.10, 1.0, uv.y)) * (0.80 + 0.26 * fine + 0.18 * broad);
        if (layered) base = paintedHair(base, plain * plain);
        deep = clamp(base.b - max(base.r, base.g), 0.0, 0.6);
        base += deep * (0.4 * fine + 0.7 * broad - 0.45) * vec3(0.20, 0.26, 0.08);
    }

    Surface s = Surface(base, coverage, n, gloss, 0.0, uv, place);
    surface(s);
    base = s.color;
    coverage = s.alpha;
    n = s.normal;
    gloss = s.shine;

    float ndl = dot(n, l), ndv = clamp(dot(n, v), 0.0, 1.0);
    float wrap = kind == Skin ? 0.62 : kind == Fur ? 0.6 : 0.32;                                          // skin and fur let light creep further round
    float direct = ramp(-wrap, 0.95, ndl), shade = mix(1.0, shadow(), ramp(-0.05, 0.25, ndl));
    float lit = direct * mix(kind == Skin ? 0.22 : 0.15, 1.0, shade);
    if (kind == Eye)
    {
        base = eyeColor(second, n, v, glow);
        lit = mix(lit, 0.95, 0.70);
        open = 1.0;
        n = normalize(mix(n, v, 0.4));
    }
    if (kind == Mouth)
    {
        base = mouthColor();
        lit = 0.80;
    }

    // Faces keep little of the shade's colour: blue suits snow, not skin.
    float calm = kind == Skin || kind == Eye ? 0.62 : 0.25;
    vec3 sky = mix(lightSky.rgb, vec3(dot(lightSky.rgb, vec3(0.33))), calm) / 0.68, ground = mix(lightBounce.rgb, vec3(dot(lightBounce.rgb, vec3(0.33))), calm) / 0.68;
    if (kind == Skin)
    {
        sky *= vec3(1.05, 0.99, 0.97);
        ground *= vec3(1.16, 1.0, 0.94);
    }
    vec3 hidden = kind == Skin ? vec3(0.64, 0.41, 0.38) : vec3(0.42, 0.30, 0.36);                          // creases stay warm
    vec3 ambient = mix(ground, sky, n.y * 0.5 + 0.5) * 0.68 * mix(hidden, vec3(1), open);
    float behind = ramp(-0.1, 0.9, dot(n, normalize(vec3(-l.x * 1.5, 0.45, -l.z))));
#ifndef SIMPLE
    vec3 lamplight = lamps(place, n);
#endif
    vec3 light = ambient + lightSun.rgb * lit * mix(0.55, 1.0, open) + (lightSky.rgb * 0.42 * behind + lamplight + 0.10 * ndv) * open;

    // A portrait's light goes with the viewer, not the place: warm from the upper left where the place leaves her grey, cool along the other edge.
    vec3 left = normalize(vec3(v.z, 0.0, -v.x) + vec3(1e-5));
    float key = ramp(-0.35, 0.95, dot(n, normalize(v + 0.75 * left + vec3(0.0, 0.6, 0.0))));
    float missing = clamp(1.25 - dot(light, vec3(0.33)), 0.0, 1.0);
    light += vec3(0.62, 0.43, 0.28) * (kind == Skin || kind == Eye ? 1.0 : 0.45) * key * missing * open;
    light += vec3(0.16, 0.26, 0.46) * pow(1.0 - ndv, 2.5) * clamp(dot(n, -left), 0.0, 1.0) * open;

    float dark = 0.0;
    if (kind == Skin)
    {
        // Blood shines through at the edge of light and shadow.
        light += vec3(0.13, 0.024, 0.010) * (ramp(0.0, 0.35, direct) * ramp(0.95, 0.35, direct) + 1.6 * shade * (1.0 - shade));
        // Every skin has light and shade of its own hue.
        vec3 bare = plain * plain, own = bare / max(bare.r, 0.05);
        dark = ramp(0.80, 0.12, dot(bare, vec3(0.30, 0.59, 0.11))) * (1.0 - painted);                      // paint looks alike on everybody
        base = mix(vec3(dot(base, vec3(0.30, 0.59, 0.11))), base, mix(1.16, 0.74, dark)) * mix(vec3(1), vec3(0.86, 0.98, 0.94), dark);
        light = pow(light, vec3(1.0 + 0.45 * dark));
        float shadowed = 1.0 - clamp(dot(light, vec3(0.33)), 0.0, 1.0);
        light *= mix(vec3(1), mix(vec3(1), own, 0.50) * vec3(1.10, 1.0, 1.16), shadowed * (0.35 + 0.45 * dark));
    }

    vec3 c = base * light, h = normalize(l + v);
    float rim = pow(1.0 - ndv, 3.0) * (0.35 + 0.65 * max(0.0, dot(n, normalize(vec3(-l.x, 0.35, -l.z)))));
    if (kind == Skin)
    {
        float shine = max(dot(n, h), 0.0);
        c += mix(vec3(1.0, 0.74, 0.64), vec3(0.80, 0.62, 0.62), dark) * rim * 0.24 * open + (0.050 + 0.10 * gloss) * pow(shine, 20.0 + 30.0 * gloss) * lit;
        c += dark * (base * 1.2 + vec3(0.045, 0.036, 0.030)) * (0.60 * pow(shine, 6.0) + 0.50 * pow(shine, 34.0)) * lit * open;
    }
    if (kind == Cloth || kind == Shiny || kind == Fur || kind == Tulle)
    {
        c += (base * 0.7 + 0.10) * rim * (weave == Wool || kind == Fur ? 0.9 : 0.45) * open;               // soft fibres catch light at the edge
        c += ownGloss * pow(max(dot(n, h), 0.0), kind == Shiny ? 60.0 : 22.0) * lit;
        if (kind == Shiny) c += ownGloss * 0.25 * ramp(0.1, 0.75, reflect(-v, n).y) * (0.3 + 0.7 * (1.0 - ndv));
        if (weave == Satin) c += (base * 0.9 + 0.08) * (0.75 * pow(max(dot(n, h), 0.0), 9.0) * lit + 0.55 * ramp(0.25, 0.9, reflect(-v, n).y) * (0.25 + pow(1.0 - ndv, 2.0))) * open;
        if (weave == Sequins) c = sequins(c, base, n, h, weaveSize);
    }
    if (kind == Hair)                                                                                      // light runs across the strands: a ring around the head
    {
        vec3 t = normalize(strandway + vec3(1e-5) + n * (0.16 * (fine - 0.5) + 0.16 * (broad - 0.5) - 0.05));
        float across = dot(t, h), sheen = sqrt(max(0.0, 1.0 - across * across));
        if (curly) sheen = pow(max(dot(n, h), 0.0), 0.35);
        c += (base * 1.5 + 0.05 + 0.3 * deep) * (0.50 * pow(sheen, 110.0) + 0.26 * pow(sheen, 18.0)) * ramp(-0.1, 0.6, dot(n, h)) * (0.25 + 0.75 * lit) * open * open;
        c += (base * 1.3 + 0.05) * rim * 0.70 * open;
    }
    vec4 air = airAt(place);
    pixel = vec4(grade(mix(c + glow, air.rgb, air.a)), coverage);
}
