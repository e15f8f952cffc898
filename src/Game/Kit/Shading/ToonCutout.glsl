//! name: CUSTOM/Toon/Transparent_Cutout
//! queue: 2450
#define CUTOUT
uniform float _Cutoff = 0.5;
