in vec2 uv;
uniform sampler2D picture;
out vec4 pixel;

#ifdef SIMPLE   // pictures without samples get their steps blurred along the edge
float light(vec4 color) { return dot(color.rgb, vec3(0.30, 0.59, 0.11)); }

vec4 softened(vec4 middle)
{
    vec2 point = 1.0 / vec2(textureSize(picture, 0));
    float a = light(texture(picture, uv + vec2(-point.x, point.y) * 0.75)), b = light(texture(picture, uv + point * 0.75));
    float c = light(texture(picture, uv - point * 0.75)), d = light(texture(picture, uv + vec2(point.x, -point.y) * 0.75)), m = light(middle);
    float least = min(m, min(min(a, b), min(c, d))), most = max(m, max(max(a, b), max(c, d)));
    if (most - least < max(0.045, most * 0.11)) return middle;

    vec2 along = vec2((c + d) - (a + b), (b + d) - (a + c));
    along = clamp(along / (min(abs(along.x), abs(along.y)) + 0.03), -6.0, 6.0) * point;
    vec4 near = 0.5 * (texture(picture, uv - along / 6.0) + texture(picture, uv + along / 6.0));
    vec4 far = 0.5 * near + 0.25 * (texture(picture, uv - along * 0.5) + texture(picture, uv + along * 0.5));
    float l = light(far);
    return l < least || l > most ? near : far;
}
#else
vec4 softened(vec4 middle) { return middle; }
#endif

void main() { pixel = softened(texture(picture, uv)); }
