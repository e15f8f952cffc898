//! name: Clear
//! queue: 3000
