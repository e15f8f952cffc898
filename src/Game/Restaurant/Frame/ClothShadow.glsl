//! name: ClothShadow
//! draws: still
//! queue: 3000
// Nothing but the shadow that falls on it: the cloth itself belongs to the room behind. It ends softly before the plane does.
uniform float _Strength = 0.3;
//! pixels
void surface(inout Surface s)
{
    float lit = min(stillShadow(onMap(toStill, s.place)), movingShadow(onMap(toMoving, s.place), 8, 0.0045));
    s.alpha = _Strength * (1.0 - lit) * ramp(0.5, 0.35, length(s.uv - 0.5));
    s.color = vec3(0.10, 0.04, 0.09);
    s.glow = 0.8;
}
