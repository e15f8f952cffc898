// The sky picture reaches from 8 degrees below the horizon to 64 above; a zoom shows it smaller and repeats it.
in vec3 away;
uniform sampler2D _MainTex;
uniform float zoom;
uniform vec3 tint;
out vec4 pixel;

void main()
{
    float high = degrees(atan(away.y, length(away.xz))) * zoom;
    vec2 at = vec2(atan(-away.x, away.z) / 6.2831853 * zoom, clamp((high + 8.0) / 72.0, 0.002, 0.998));
    pixel = vec4(textureLod(_MainTex, at, 0.0).rgb * tint, 1.0);
}
