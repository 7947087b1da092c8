#include "data/fishdata/XorTable.h"

#include <charconv>
#include <stdexcept>

XorTable XorTable::FromHex(std::string_view digits) {
  XorTable table;
  if (digits.size() != 2 * table.entries.size()) throw std::invalid_argument("a scrambling table has 256 bytes");
  const char* at = digits.data();
  for (uint8_t& entry : table.entries) {
    if (std::from_chars(at, at + 2, entry, 16).ptr != at + 2) throw std::invalid_argument("a table is written in hex");
    at += 2;
  }
  return table;
}

std::string XorTable::Apply(std::string bytes, bool fromPlain) const {
  uint8_t index = 0;
  for (char& byte : bytes) {
    const char before = byte;
    byte ^= entries[index++];
    if ((fromPlain ? before : byte) == '@') index = 0;
  }
  return bytes;
}
