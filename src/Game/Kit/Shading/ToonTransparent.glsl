//! name: CUSTOM/Toon/Transparent
//! queue: 3000
#define SEETHROUGH
