// For a widget's own look: a function void paint(inout vec4 color) that changes its premultiplied colour.
// _MainTex is the widget's picture, uv its place in there; at goes from 0 to 1 over the widget, from the lower left.
uniform sampler2D _MainTex;
in vec2 uv;
in vec2 at;
in vec4 tint;
out vec4 pixel;
