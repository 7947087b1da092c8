#pragma once

#include <cstdint>

// Some bits of a record's field, which hold a number of their own.
struct BitField {
  int lowest;
  int width;

  constexpr uint32_t Mask() const { return (1u << width) - 1; }
  // A word that has that number there, and nothing else.
  constexpr uint32_t With(int value) const { return (value & Mask()) << lowest; }
  constexpr int In(uint32_t word) const { return word >> lowest & Mask(); }
};
