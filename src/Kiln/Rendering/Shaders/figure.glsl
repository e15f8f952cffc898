//! name: Figure
//! draws: figure
