//! name: Curved
//! draws: still
// The ski course falls away before the runner, and sways a little: so new parts appear behind the horizon.
uniform vec4 _QOffset = vec4(0.0, 0.001, 0.0, 0.0);
uniform float _Dist = 1.0;

void bend(inout vec3 place)
{
#ifndef DEPTH   // shadows are looked up on the straight course
    float ahead = max(place.z - cameraAt.z, 0.0) / _Dist;
    place += vec3(_QOffset.x, -_QOffset.y, 0.0) * ahead * ahead;
#endif
}
