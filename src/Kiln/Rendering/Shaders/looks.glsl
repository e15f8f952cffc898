layout(std140) uniform Looks { vec4 looks[320]; };   // 5 a part: see FigureTable
