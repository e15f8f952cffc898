//! name: Fever
//! draws: figure
//! queue: 3000
#define COAT
//! pixels
void surface(inout Surface s)
{
    vec4 red = texture(_MainTex, s.uv);
    s.color = red.rgb / max(red.a, 0.004);
    s.color *= s.color;
    s.alpha = red.a * _Color.a;
    if (s.alpha < 0.004) discard;
}
