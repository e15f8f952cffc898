//! name: Beam
//! draws: still
//! queue: 3000
// A cone of light: thin where it is seen from the side of its skin, gone where it ends (uv.y).
//! pixels
void surface(inout Surface s)
{
    float front = abs(dot(s.normal, normalize(cameraAt.xyz - s.place)));
    s.alpha *= 0.60 * ramp(0.0, 0.55, front) * ramp(1.0, 0.30, s.uv.y);
    s.glow = 1.0;
}
