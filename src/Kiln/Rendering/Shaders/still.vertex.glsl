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
