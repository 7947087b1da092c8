#pragma once

#include <cstdint>
#include <string>

#include "net/XConvert.h"

class StringUtil {
 public:
  // The text before its first NUL.
  static std::string EraseZeroTail(const std::string& str) { return str.c_str(); }
};

// Texts that come out of binary records.
class StringUtils : public StringUtil {
 public:
  // A "?" for every character outside ASCII.
  static std::string ToAscii(const std::string& str);
  // Of that, in lower-case digits.
  static std::string StrToMD5(const std::string& str);

  // Takes either case. What isn't a digit counts as 0, and a last odd character is dropped.
  static Bytes HexString2Bytes(const std::string& strHex);
  static std::string Bytes2HexString(uint8_t bytes);

  // Bytes that aren't UTF-8 become U+FFFD. The first drops a byte-order mark; the others throw on a range that the
  // bytes don't hold.
  static std::string GetStringUtf8(const Bytes& bytes);
  static std::string GetStringUtf8NoBom(const Bytes& bytes, int index);
  static std::string GetStringUtf8NoBom(const Bytes& bytes, int index, int iLen);
};

namespace PokerUtil {

class StringUtils : public ::StringUtils {
 public:
  template <class T>
  static T HexString2Struct(const std::string& strHex) {
    return XConvert::ToObject<T>(HexString2Bytes(strHex));
  }
};

}  // namespace PokerUtil

namespace Utilities {

class StringUtils : public ::StringUtils {};

}  // namespace Utilities
