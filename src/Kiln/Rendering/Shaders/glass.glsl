//! name: Glass
//! queue: 3000
#define GLASS
