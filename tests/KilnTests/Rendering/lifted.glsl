//! name: Test/Lifted
uniform float _Height = 2.0;
uniform vec4 _Tint = vec4(0.0, 1.0, 0.0, 1.0);

void bend(inout vec3 place) { place.y += _Height; }

void surface(inout Surface s) { s.color = _Tint.rgb; }
