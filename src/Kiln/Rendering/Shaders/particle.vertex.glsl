layout(location = 0) in vec4 placeAndSize;
layout(location = 1) in vec4 color;
layout(location = 2) in vec4 turn;
uniform mat4 toScreen;
uniform vec3 right, up;
out vec2 corner;
out vec4 shade;

void main()
{
    corner = vec2(gl_VertexID & 1, gl_VertexID >> 1) * 2.0 - 1.0;
    vec2 turned = vec2(corner.x * turn.x - corner.y * turn.y, corner.x * turn.y + corner.y * turn.x) * placeAndSize.w;
    vec3 place = placeAndSize.xyz + right * turned.x + up * turned.y;
    bend(place);
    shade = color;
    gl_Position = toScreen * vec4(place, 1.0);
}
