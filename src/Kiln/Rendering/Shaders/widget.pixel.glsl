void main()
{
    vec4 color = texture(_MainTex, uv) * tint;
    paint(color);
    pixel = color;
}
