/*
 * Converts table values to and from bytes. Reads go through Take, which checks the bounds and
 * advances the position, while writes append and leave the position alone, so a new buffer can be
 * filled and then read from its start.
 */
#include "data/tables/ByteBuf.h"

#include <algorithm>
#include <bit>
#include <cstring>
#include <stdexcept>

namespace {

constexpr int kMostFollowingBytes = 4;
constexpr uint8_t kLeadMarks[] = {0x00, 0x80, 0xC0, 0xE0, 0xF0};  // by the number of following bytes

}  // namespace

void ByteBuf::Seek(int position) {
  if (position < 0 || position > std::ssize(bytes_)) throw std::out_of_range("an offset lies outside the table");
  position_ = position;
}

std::string_view ByteBuf::Take(size_t count) {
  if (count > Remaining()) throw std::out_of_range("the table is cut short");
  // Moves only after the check, so a failed Take leaves the position where it was.
  position_ += count;
  return std::string_view(bytes_).substr(position_ - count, count);
}

void ByteBuf::Read(int& value) {
  const uint8_t lead = Take(1).front();
  // The cap keeps a first byte of 0xF8 or more within kLeadMarks.
  const int following = std::min(std::countl_one(lead), kMostFollowingBytes);
  // The first byte holds the highest bits. When four bytes follow, they shift these out again.
  uint32_t bits = lead & ~kLeadMarks[following];
  for (const uint8_t byte : Take(following)) bits = bits << 8 | byte;
  value = bits;
}

void ByteBuf::Read(bool& value) { value = Take(1).front() != 0; }

void ByteBuf::Read(float& value) { std::memcpy(&value, Take(sizeof value).data(), sizeof value); }

void ByteBuf::Read(std::string& value) { value = Take(std::max(Read<int>(), 0)); }

void ByteBuf::Write(int value) {
  // Widened to 64 bits because a negative value needs four following bytes, and the first byte
  // then shifts by 32. 300 becomes 0x81 0x2C.
  const uint64_t bits = static_cast<uint32_t>(value);
  int following = 0;
  while (following < kMostFollowingBytes && bits >> 7 * (following + 1) != 0) ++following;
  bytes_ += static_cast<char>(kLeadMarks[following] | bits >> 8 * following);
  while (following-- > 0) bytes_ += static_cast<char>(bits >> 8 * following);
}

void ByteBuf::Write(bool value) { bytes_ += static_cast<char>(value); }

void ByteBuf::Write(float value) { bytes_.append(reinterpret_cast<const char*>(&value), sizeof value); }

void ByteBuf::Write(const std::string& value) {
  Write(static_cast<int>(value.size()));
  bytes_ += value;
}
