//! name: Screen
//! draws: screen
vec4 effect(vec2 uv) { return texture(_MainTex, uv); }
