layout(location = 0) in vec3 position;
layout(location = 1) in vec4 normal;
layout(location = 2) in vec4 color;
layout(location = 3) in vec4 finish;
layout(location = 4) in vec2 uv;
layout(location = 5) in vec4 placeX;
layout(location = 6) in vec4 placeY;
layout(location = 7) in vec4 placeZ;
layout(location = 8) in vec4 tint;
uniform mat4 toScreen;

#ifdef DEPTH
void main()
{
    vec4 p = vec4(position, 1.0);
    vec3 place = vec3(dot(placeX, p), dot(placeY, p), dot(placeZ, p));   // shadows fall in the unbent world
    gl_Position = toScreen * vec4(place, 1.0);
}
#elif defined(BYVERTEX)   // without a graphics card
out vec3 dim, sunny, stillPlace;
out vec4 air;
out vec3 where;   // z: whether the picture shows

void main()
{
    vec4 p = vec4(position, 1.0);
    vec3 place = vec3(dot(placeX, p), dot(placeY, p), dot(placeZ, p));
    vec3 n = normalize(vec3(dot(placeX.xyz, normal.xyz), dot(placeY.xyz, normal.xyz), dot(placeZ.xyz, normal.xyz)));
    vec3 base = color.rgb * mix(tint.rgb, vec3(1.0), finish.a > 0.0 ? 0.0 : uv.x) * _Color.rgb;
    base *= base;
    stillPlace = onMap(toStill, place + n * 0.05 + lightFrom.xyz * 0.03);
    vec3 light = mix(lightBounce.rgb, lightSky.rgb, n.y * 0.5 + 0.5) * mix(vec3(0.34, 0.26, 0.33), vec3(1.0), color.a) + lamps(place, n) * color.a;
    bend(place);
    float front = max(dot(n, normalize(cameraAt.xyz - place)), 0.0), edge = (1.0 - front) * (1.0 - front) * (1.0 - front);
    dim = mix(base * (light + 0.10 * front) + lightSky.rgb * (edge * 0.16 * color.a), base * 1.25, finish.g);
    sunny = base * lightSun.rgb * clamp(dot(n, lightFrom.xyz) * 0.85 + 0.15, 0.0, 1.0) * (1.0 - finish.g);
    where = vec3(uv + _MainTex_Offset, step(0.75, finish.a));
    air = airAt(place);
    gl_ClipDistance[0] = dot(clipAt, vec4(place, 1.0));
    gl_Position = toScreen * vec4(place, 1.0);
}
#else
out vec3 place, facing, stillPlace, movingPlace, base, lamplight;
out vec4 surfaceFinish, air;
out vec2 where;
out float skyLight, cover;

void main()
{
    vec4 p = vec4(position, 1.0);
    place = vec3(dot(placeX, p), dot(placeY, p), dot(placeZ, p));
    facing = normalize(vec3(dot(placeX.xyz, normal.xyz), dot(placeY.xyz, normal.xyz), dot(placeZ.xyz, normal.xyz)));
    // Plain vertices with uv.x = 1 keep their own colour, whatever tint the copy has.
    base = color.rgb * mix(tint.rgb, vec3(1.0), finish.a > 0.0 ? 0.0 : uv.x);
    base *= base;
    cover = tint.a;
    skyLight = color.a;
    surfaceFinish = finish;
    where = uv;
    stillPlace = onMap(toStill, place + facing * 0.05 + lightFrom.xyz * 0.03);
    movingPlace = onMap(toMoving, place + lightFrom.xyz * 0.012);
    lamplight = lamps(place, facing);
    bend(place);
    air = airAt(place);
    gl_ClipDistance[0] = dot(clipAt, vec4(place, 1.0));
    gl_Position = toScreen * vec4(place, 1.0);
}
#endif
