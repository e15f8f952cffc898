in vec3 place;
flat in int part;
out vec4 pixel;

void main()
{
    vec4 look = looks[part * 5];
    vec3 own = look.w < 0.5 ? looks[part * 5 + 1].rgb : look.rgb;
    vec3 ink = own * own * vec3(0.42, 0.26, 0.30) * min(lightSky.rgb + lightSun.rgb * 0.6, 1.0);
#ifdef SIMPLE
    ink = mix(ink, look.rgb * look.rgb, 0.35);   // the line is wider there, so on skin it mustn't be paler than hers
#endif
    vec4 air = airAt(place);
    pixel = vec4(grade(mix(ink, air.rgb, air.a)), 1.0);
}
