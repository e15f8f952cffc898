//! name: Particle
//! draws: particle
//! queue: 3000
