/*
 * Converts between bytes and hexadecimal text, with one shared encoder for both cases of digits.
 * `Decode` never fails, so a caller that must refuse bad text asks `IsValid` first.
 */
#include "net/Hex.h"

namespace hex {
namespace {

std::string Encode(ByteView bytes, std::string_view digits) {
  std::string text;
  text.reserve(2 * bytes.size());
  for (const uint8_t byte : bytes) text += {digits[byte / 16], digits[byte % 16]};
  return text;
}

int DigitValue(char digit) {
  if (digit >= '0' && digit <= '9') return digit - '0';
  if (digit >= 'A' && digit <= 'F') return digit - 'A' + 10;
  if (digit >= 'a' && digit <= 'f') return digit - 'a' + 10;
  return 0;
}

}  // namespace

std::string Lower(ByteView bytes) { return Encode(bytes, "0123456789abcdef"); }

std::string Upper(ByteView bytes) { return Encode(bytes, "0123456789ABCDEF"); }

Bytes Decode(std::string_view text) {
  Bytes bytes(text.size() / 2);
  // "2f" gives 2 * 16 + 15 = 47.
  for (size_t i = 0; i < bytes.size(); ++i) bytes[i] = DigitValue(text[2 * i]) * 16 + DigitValue(text[2 * i + 1]);
  return bytes;
}

// An empty text is valid.
bool IsValid(std::string_view text) {
  return text.size() % 2 == 0 && text.find_first_not_of("0123456789ABCDEFabcdef") == text.npos;
}

}  // namespace hex
