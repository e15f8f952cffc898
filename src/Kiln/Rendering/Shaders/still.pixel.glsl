#ifdef BYVERTEX
in vec3 dim, sunny, stillPlace;
in vec4 air;
in vec3 where;
out vec4 pixel;

void main()
{
    vec3 lit = dim + sunny * stillShadow(stillPlace);
#ifdef PICTURE
    vec4 drawn = texture(_MainTex, where.xy);
    lit *= mix(vec3(1.0), drawn.rgb * drawn.rgb, where.z);
#endif
    pixel = vec4(grade(mix(lit, air.rgb, air.a)), 1.0);
}
#else
in vec3 place, facing, stillPlace, movingPlace, base, lamplight;
in vec4 surfaceFinish, air;
in vec2 where;
in float skyLight, cover;
uniform sampler2D mirror;
out vec4 pixel;

const vec3 DeepShade = vec3(0.34, 0.26, 0.33);   // corners without sky turn plum, never black

// Grains of snow that flash while the camera moves.
float sparkle(vec3 toEye)
{
    vec3 cell = floor(place * 9.0);
    float seed = fract(sin(dot(cell, vec3(12.99, 78.23, 37.72))) * 43758.5);
    float wink = fract(seed * 37.0 + dot(toEye, vec3(3.1, 2.3, 4.7)));
    return step(0.955, seed) * ramp(0.34, 0.05, length(fract(place * 9.0) - 0.5)) * ramp(0.35, 0.8, wink);
}

float sunlight()
{
#ifdef SIMPLE   // moving shadows are laid over the picture
    return stillShadow(stillPlace);
#else
    return min(stillShadow(stillPlace), movingShadow(movingPlace, 8, 0.0045));
#endif
}

void main()
{
    vec3 toEye = cameraAt.xyz - place;
    float far = length(toEye);
    toEye /= far;

    Surface s = Surface(base, cover, normalize(facing), surfaceFinish.r, surfaceFinish.g, where, place);
    if (surfaceFinish.a > 0.75)
    {
        vec4 drawn = texture(_MainTex, where + _MainTex_Offset);
        drawn.rgb /= max(drawn.a, 0.004);
        s.color *= drawn.rgb * drawn.rgb;
        s.alpha *= drawn.a;
    }
    else if (surfaceFinish.a > 0.25)   // half a picture is a mirror: it shows what the mirrored camera sees at the same spot of the screen
    {
        vec3 seen = texture(mirror, (gl_FragCoord.xy - vec2(lightSky.w, lightBounce.w)) / vec2(textureSize(mirror, 0))).rgb;
        s.color *= seen * seen;
    }
    s.color *= _Color.rgb * _Color.rgb;
    s.alpha *= _Color.a;
    surface(s);
#ifdef CUTOUT
    if (s.alpha < _Cutoff) discard;
#endif

    vec3 sun = lightSun.rgb, sky = lightSky.rgb, n = s.normal;
    float lean = dot(n, lightFrom.xyz);
    float direct = clamp(lean * 0.85 + 0.15, 0.0, 1.0) * (lean > -0.2 ? sunlight() : 0.0);
#ifdef GLASS
    float open = 1.0;
#else
    float open = skyLight;
#ifndef SIMPLE
    open *= contact(place, movingPlace);
#endif
#endif
    float front = max(dot(n, toEye), 0.0), edge = pow(1.0 - front, 3.0);
    vec3 around = (mix(lightBounce.rgb, sky, n.y * 0.5 + 0.5) + 0.10 * front) * mix(DeepShade, vec3(1.0), open);
    vec3 lit = s.color * (around + sun * direct + lamplight * open) + sky * (edge * 0.16 * open);

    float shine = 0.0;
    if (s.shine > 0.0)
    {
        shine = pow(max(dot(n, normalize(lightFrom.xyz + toEye)), 0.0), 48.0) * s.shine;
        lit += (sun * direct * 1.3 + 0.12) * shine + sky * (edge * s.shine * 0.5 * open);
    }
    lit = mix(lit, s.color * 1.25, s.glow);
#ifndef SIMPLE
    if (surfaceFinish.b > 0.0 && far < 45.0) lit += sparkle(toEye) * direct * surfaceFinish.b * 1.4;
#endif
    vec3 shown = grade(mix(lit, air.rgb, air.a));
#ifdef GLASS
    s.alpha *= clamp(skyLight + shine + edge * 0.5, 0.0, 1.0);
#endif
#ifdef SEETHROUGH
    pixel = vec4(shown, s.alpha);
#else
    pixel = vec4(shown, 1.0);
#endif
}
#endif
