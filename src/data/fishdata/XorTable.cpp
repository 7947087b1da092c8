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

std::string XorTable::Apply(std::string bytes, bool fromPlain, bool everyAtRestarts) const {
  uint8_t index = 0;
  char before = 0;  // in the plain text
  for (char& byte : bytes) {
    const char given = byte;
    byte ^= entries[index++];
    const char plain = fromPlain ? given : byte;
    if (plain == '@' && (everyAtRestarts || before == ')')) index = 0;
    before = plain;
  }
  return bytes;
}
