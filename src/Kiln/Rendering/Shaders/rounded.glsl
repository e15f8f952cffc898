//! name: Rounded
//! draws: interface
// Portraits and photographs: a circle, or a rectangle with round corners.
uniform float _Corner = 0.5;   // share of the smaller side
uniform float _Aspect = 1.0;

void paint(inout vec4 color)
{
    vec2 size = _Aspect > 1.0 ? vec2(_Aspect, 1.0) : vec2(1.0, 1.0 / _Aspect);
    vec2 over = abs(at - 0.5) * size - size * 0.5 + _Corner;
    float away = length(max(over, 0.0)) + min(max(over.x, over.y), 0.0) - _Corner;
    color *= clamp(0.5 - away / fwidth(away), 0.0, 1.0);
}
