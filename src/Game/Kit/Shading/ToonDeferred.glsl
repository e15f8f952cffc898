//! name: CUSTOM/Toon/Transparent (Queue Deferred)
//! queue: 3100
#define SEETHROUGH
