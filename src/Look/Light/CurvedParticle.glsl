//! name: Curved Particle
//! draws: particle
//! queue: 3000
// Glows and steam that stay with what stands along the curved course.
uniform vec4 _QOffset = vec4(0.0, 0.001, 0.0, 0.0);
uniform float _Dist = 1.0;

void bend(inout vec3 place)
{
    float ahead = max(place.z - cameraAt.z, 0.0) / _Dist;
    place += vec3(_QOffset.x, -_QOffset.y, 0.0) * ahead * ahead;
}
