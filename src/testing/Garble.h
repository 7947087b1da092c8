#pragma once

#include <random>
#include <string>

// The bytes with a few of them changed, and now and then cut short. Every run of a test gets the same ones.
inline std::string Garbled(std::string bytes) {
  static std::mt19937 chance;
  for (int changes = 1 + chance() % 3; changes > 0; --changes) bytes.at(chance() % bytes.size()) = chance();
  if (chance() % 4 == 0) bytes.resize(chance() % bytes.size());
  return bytes;
}
