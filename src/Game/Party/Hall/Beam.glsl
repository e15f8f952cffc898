//! name: Beam
//! draws: still
//! queue: 3000
// A beam of light, flat as a picture: thin along its edges, gone where it ends (uv.y).
//! pixels
void surface(inout Surface s)
{
    s.alpha *= 0.60 * ramp(0.0, 0.55, abs(s.normal.z)) * ramp(1.0, 0.30, s.uv.y);
    s.glow = 1.0;
}
