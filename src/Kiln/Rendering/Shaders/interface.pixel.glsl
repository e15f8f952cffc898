// Widgets with up to eight textures in one call; unit 8 is plain colour. Colours are premultiplied.
uniform sampler2D pictures[8];
in vec2 uv;
in vec2 at;
in vec4 tint;
flat in int unit;
out vec4 pixel;

#ifdef SIMPLE   // one texture a call: without a graphics card all eight would be read for every pixel
void main() { pixel = unit == 8 ? tint : texture(pictures[0], uv) * tint; }
#else
void main()
{
    vec4 color = vec4(1.0);
    switch (unit)
    {
        case 0: color = texture(pictures[0], uv); break;
        case 1: color = texture(pictures[1], uv); break;
        case 2: color = texture(pictures[2], uv); break;
        case 3: color = texture(pictures[3], uv); break;
        case 4: color = texture(pictures[4], uv); break;
        case 5: color = texture(pictures[5], uv); break;
        case 6: color = texture(pictures[6], uv); break;
        case 7: color = texture(pictures[7], uv); break;
    }
    pixel = color * tint;
}
#endif
