// Corners of widgets, already on the screen.
layout(location = 0) in vec4 place;
layout(location = 1) in vec2 cornerUv;
layout(location = 2) in vec2 cornerAt;
layout(location = 3) in vec4 cornerTint;
layout(location = 4) in float cornerUnit;
out vec2 uv;
out vec2 at;
out vec4 tint;
flat out int unit;

void main()
{
    uv = cornerUv;
    at = cornerAt;
    tint = cornerTint;
    unit = int(cornerUnit);
    gl_Position = place;
}
