//! name: Still
