//! name: Grey
//! draws: interface
// For pictures that can't be used yet.
uniform float _Amount = 1.0;

void paint(inout vec4 color)
{
    float light = dot(color.rgb, vec3(0.3, 0.59, 0.11));
    color.rgb = mix(color.rgb, vec3(light), _Amount);
}
