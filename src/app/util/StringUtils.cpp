/*
 * Converts between text, hex digits and the bytes of records. The hash is taken of the ASCII form,
 * so two texts that differ only in which characters beyond ASCII they hold get the same hash.
 */
#include "app/util/StringUtils.h"

#include "engine/core/Hashes.h"
#include "engine/core/Strings.h"
#include "net/http/HexUtil.h"

std::string StringUtils::ToAscii(const std::string& str) {
  std::string ascii;
  for (const char32_t character : str::Decode(str)) ascii += character > 0x7f ? '?' : static_cast<char>(character);
  return ascii;
}

std::string StringUtils::StrToMD5(const std::string& str) { return hex::Encode(digest::Md5(ToAscii(str))); }

Bytes StringUtils::HexString2Bytes(const std::string& strHex) {
  // Rounds the length down to an even number, since two digits make a byte: "0aFf7" is read as
  // "0aFf".
  const std::string bytes = HexText::DecodeHex(strHex.substr(0, strHex.size() / 2 * 2));
  return {bytes.begin(), bytes.end()};
}

std::string StringUtils::Bytes2HexString(uint8_t bytes) { return fmt::format("{:02X}", bytes); }

std::string StringUtils::GetStringUtf8(const Bytes& bytes) {
  constexpr std::string_view kMark = "\uFEFF";
  std::string text = GetStringUtf8NoBom(bytes, 0);
  // A file that was saved twice may have two.
  for (int i = 0; i < 2 && text.starts_with(kMark); ++i) text.erase(0, kMark.size());
  return text;
}

std::string StringUtils::GetStringUtf8NoBom(const Bytes& bytes, int index) {
  return GetStringUtf8NoBom(bytes, index, std::ssize(bytes) - index);
}

std::string StringUtils::GetStringUtf8NoBom(const Bytes& bytes, int index, int iLen) {
  // Subtracting index from the size, instead of adding iLen to index, keeps a huge iLen from
  // overflowing the sum.
  if (index < 0 || iLen < 0 || iLen > std::ssize(bytes) - index)
    throw std::out_of_range("the bytes end before the text");
  // Decoding and encoding again is what replaces malformed bytes.
  return str::Encode(str::Decode(std::string(bytes.begin() + index, bytes.begin() + index + iLen)));
}
