layout(std140) uniform Looks { vec4 looks[320]; };   // 5 a part: see FigureTable
uniform sampler2D _LayerTex1, _LayerTex2;            // on a face: make-up, eye make-up
#ifndef PIXELS   // a shader's own bend() may look at them
layout(location = 3) in vec2 cloth;
out vec3 facing;
#endif
