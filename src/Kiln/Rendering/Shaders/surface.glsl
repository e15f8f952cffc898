// What a feature's own text may change before light falls on it. Colour is already squared.
struct Surface { vec3 color; float alpha; vec3 normal; float shine, glow; vec2 uv; vec3 place; };
uniform sampler2D _MainTex;
uniform vec2 _MainTex_Offset = vec2(0.0);
uniform vec4 _Color = vec4(1.0);
