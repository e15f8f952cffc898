//! name: Spotlight
//! draws: interface
// A veil with a round hole.
uniform vec4 _Hole = vec4(0.0, 0.0, 0.1, 0.01);   // middle, radius and soft edge, in heights of the widget, from its middle
uniform float _Aspect = 1.0;

void paint(inout vec4 color)
{
    float away = length((at - 0.5) * vec2(_Aspect, 1.0) - _Hole.xy) - _Hole.z;
    color *= smoothstep(0.0, _Hole.w, away);
}
