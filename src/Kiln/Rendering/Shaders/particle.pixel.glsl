in vec2 corner;
in vec4 shade;
uniform bool soft;
out vec4 pixel;

void main()
{
    if (soft)
    {
        float near = max(1.0 - dot(corner, corner), 0.0);
        pixel = shade * vec4(1.0, 1.0, 1.0, min(near * 2.5, 1.0) * min(1.0, near * 1.6));
        return;
    }
    vec4 drawn = texture(_MainTex, corner * 0.5 + 0.5);
    pixel = vec4(drawn.rgb / max(drawn.a, 0.004), drawn.a) * shade;
}
