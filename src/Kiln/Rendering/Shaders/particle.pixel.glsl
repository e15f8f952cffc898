in vec2 corner;
in vec4 shade;
uniform int dotKind;   // 0: a picture, 1: a soft dot, 2: a glow that fades out widely
out vec4 pixel;

void main()
{
    if (dotKind > 0)
    {
        float near = max(1.0 - length(corner) * length(corner), 0.0);
        pixel = shade * vec4(1.0, 1.0, 1.0, dotKind == 2 ? near * near * near : min(near * 2.5, 1.0) * min(1.0, near * 1.6));
        return;
    }
    vec4 drawn = texture(_MainTex, corner * 0.5 + 0.5);
    pixel = vec4(drawn.rgb / max(drawn.a, 0.004), drawn.a) * shade;
}
