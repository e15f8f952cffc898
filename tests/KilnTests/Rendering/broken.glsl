//! name: Test/Broken
void surface(inout Surface s) { s.color = nonsense; }
