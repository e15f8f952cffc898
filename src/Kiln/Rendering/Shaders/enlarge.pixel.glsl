// Enlarges a picture that was drawn without samples, and blurs its steps along the edges. The four points around a place serve for both.
in vec2 uv;
uniform sampler2D picture;
out vec4 pixel;

float light(vec4 color) { return dot(color.rgb, vec3(0.30, 0.59, 0.11)); }

void main()
{
    ivec2 last = textureSize(picture, 0) - 1;
    vec2 size = vec2(last + 1), at = uv * size - 0.5, share = fract(at);
    ivec2 low = clamp(ivec2(floor(at)), ivec2(0), last), high = min(low + 1, last);
    vec4 c = texelFetch(picture, low, 0), d = texelFetch(picture, ivec2(high.x, low.y), 0), a = texelFetch(picture, ivec2(low.x, high.y), 0), b = texelFetch(picture, high, 0);
    vec4 middle = mix(mix(c, d, share.x), mix(a, b, share.x), share.y);
    vec4 lights = vec4(light(a), light(b), light(c), light(d));
    float least = min(min(lights.x, lights.y), min(lights.z, lights.w)), most = max(max(lights.x, lights.y), max(lights.z, lights.w));

    vec2 along = vec2((lights.z + lights.w) - (lights.x + lights.y), (lights.y + lights.w) - (lights.x + lights.z));
    along = clamp(along / (min(abs(along.x), abs(along.y)) + 0.03), -6.0, 6.0) * 0.3 / size;
    vec4 soft = 0.5 * (texture(picture, uv - along) + texture(picture, uv + along));
    float l = light(soft);
    pixel = most - least < max(0.045, most * 0.11) ? middle : l < least || l > most ? 0.5 * (middle + soft) : soft;
}
