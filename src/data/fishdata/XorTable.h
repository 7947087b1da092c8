#pragma once

#include <array>
#include <cstdint>
#include <string>
#include <string_view>

// Scrambles the texts of the fish data: each byte is combined with the next entry, from the first again after an "@";
// in some texts only after one that follows a ")".
struct XorTable {
  std::array<uint8_t, 256> entries{};

  static XorTable FromHex(std::string_view digits);  // throws unless there are 512

  std::string Scramble(std::string text) const { return Apply(std::move(text), true, true); }
  std::string Unscramble(std::string bytes, bool everyAtRestarts = true) const {
    return Apply(std::move(bytes), false, everyAtRestarts);
  }

 private:
  std::string Apply(std::string bytes, bool fromPlain, bool everyAtRestarts) const;
};
