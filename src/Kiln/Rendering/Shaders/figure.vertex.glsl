layout(location = 0) in vec3 position;
layout(location = 1) in vec4 normal;
layout(location = 2) in vec4 strand;
layout(location = 4) in vec2 second;
layout(location = 5) in vec4 bones;
layout(location = 6) in vec4 weights;
layout(location = 7) in vec4 more;               // light, bend, edge, part
layout(std140) uniform Bones { vec4 middle; vec4 rows[240]; };   // rows lead to places around the middle
uniform mat4 toScreen;
uniform float grow, back, shells;

out vec3 place, rest, strandway;
out vec2 uv, uv2;
out float skyLight, edge, bent, shell;
flat out int part;
#ifdef SIMPLE
out vec3 lamplight;
#endif

void main()
{
    // Bytes don't add up to 1: far from the origin that would be centimetres.
    vec4 x = vec4(0), y = vec4(0), z = vec4(0), share = weights / dot(weights, vec4(1));
    for (int i = 0; i < 4; i++)
    {
        int bone = int(bones[i]) * 3;
        x += rows[bone] * share[i];
        y += rows[bone + 1] * share[i];
        z += rows[bone + 2] * share[i];
    }
    part = int(more.w * 255.0 + 0.5);
    vec4 p = vec4(position, 1.0), last = looks[part * 5 + 4];
    vec3 inside = vec3(dot(x, p), dot(y, p), dot(z, p));
    facing = normalize(vec3(dot(x.xyz, normal.xyz), dot(y.xyz, normal.xyz), dot(z.xyz, normal.xyz)));
    shell = shells > 0.0 ? float(gl_InstanceID) / shells : 0.0;
    float fur = shells > 0.0 ? looks[part * 5 + 3].y * length(x.xyz) : 0.0;
    inside += facing * (grow + fur * shell) + vec3(0.0, -0.35 * fur * shell * shell, 0.0);
    place = inside + middle.xyz;
#ifndef DEPTH
    bend(place);
    inside += place - (inside + middle.xyz);
    strandway = vec3(dot(x.xyz, strand.xyz), dot(y.xyz, strand.xyz), dot(z.xyz, strand.xyz));
    rest = position;
#ifdef SIMPLE
    lamplight = lamps(place, facing);
#endif
    uv = cloth;
    uv2 = second;
    skyLight = more.x;
    bent = more.y;
    edge = more.z > 0.998 ? 1.0 : more.z * 0.0612;
    gl_ClipDistance[0] = dot(clipAt, vec4(place, 1.0));
#endif
    vec3 away = back > 0.0 ? normalize(place - cameraAt.xyz) * back : vec3(0.0);
    gl_Position = last.y > 0.5 ? vec4(2.0, 2.0, 2.0, 1.0) : toScreen * vec4(inside + away, 0.0) + toScreen * vec4(middle.xyz, 1.0);   // hidden parts fall outside
}
