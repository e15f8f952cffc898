// A triangle as large as the screen; each corner knows the way it looks.
uniform mat4 fromScreen;
out vec3 away;

void main()
{
    vec2 corner = vec2((gl_VertexID << 1) & 2, gl_VertexID & 2) * 2.0 - 1.0;
    vec4 far = fromScreen * vec4(corner, 1.0, 1.0);
    away = far.xyz / far.w - cameraAt.xyz;
    gl_Position = vec4(corner, 0.99999, 1.0);
}
