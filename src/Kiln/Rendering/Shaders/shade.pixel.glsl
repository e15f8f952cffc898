// Darkens what stands in the picture already where the shadows of figures and moving things fall.
uniform sampler2D depths;
uniform mat4 fromScreen;      // to places around the eye
uniform vec3 sunless, below;  // what is left of sunny ground without the sun, and just below a foot
out vec4 pixel;

void main()
{
    float depth = texelFetch(depths, ivec2(gl_FragCoord.xy), 0).r;
    vec4 p = fromScreen * vec4(gl_FragCoord.xy, depth, 1.0);
    vec3 place = p.xyz / p.w + cameraAt.xyz;
    vec3 at = onMap(toMoving, place + lightFrom.xyz * 0.012);
    float still = tap(onMap(toStill, place + lightFrom.xyz * 0.08), 0.0, vec2(0.0));
    float moving = outside(at) ? 1.0 : 0.5 * (tap(at, 1.0, vec2(-0.0010, -0.0005)) + tap(at, 1.0, vec2(0.0010, 0.0005)));
    float near = 2.0;
    for (int i = 0; i < 4; i++)   // two girls; a fixed number is faster, and unused ones lie far away
    {
        vec2 away = (place - contactAt[i].xyz).xz / contactAt[i].w;
        near = min(near, dot(away, away));
    }
    pixel = vec4(mix(vec3(1.0), sunless, max(still - moving, 0.0)) * mix(below, vec3(1.0), 0.5 * near), 1.0);
}
