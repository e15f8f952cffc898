//! name: Interface
//! draws: interface
void paint(inout vec4 color) { }
