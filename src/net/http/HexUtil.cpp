#include "net/http/HexUtil.h"

#include <stdexcept>

#include "engine/core/Hashes.h"
#include "engine/core/Log.h"
#include "engine/core/Strings.h"

uint8_t HexText::ToDigit(char ch) {
  const size_t value = digits.find(ch);
  return value == digits.npos ? 0 : value;
}

std::string HexText::EncodeHex(const std::string& str) { return hex::EncodeUpper(str); }

std::string HexText::DecodeHex(const std::string& str) {
  const std::string upper = str::Upper(str);
  if (upper.size() % 2 != 0) {
    Log::Error("decode hex: {}", upper);
    return "";
  }
  std::string text;
  for (size_t i = 0; i < upper.size(); i += 2)
    text += static_cast<char>(ToDigit(upper[i]) * 16 + ToDigit(upper[i + 1]));
  return text;
}

Bytes HexText::Sealed(ILogicDataPack* head, IAesDec* cipher, Bytes record, int type) {
  if (!head || !cipher) throw std::logic_error("HexUtil has no head or cipher stage yet");
  head->Pack(record, type);
  return cipher->Encrypt(std::move(record));
}

std::string HexText::AsHex(IHttpDataPack* text, const Bytes& bytes) {
  if (!text) throw std::logic_error("HexUtil has no text stage yet");
  return text->Pack(bytes);
}
