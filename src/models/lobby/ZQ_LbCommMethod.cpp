/*
 * Converts times and hexadecimal text for the lobby and draws its random numbers. Both hexadecimal
 * readers end in `HexToByte`; `GetBytes` filters the text first, so stray characters are counted
 * there instead of throwing.
 */
#include "models/lobby/ZQ_LbCommMethod.h"

#include <stdexcept>

#include "app/util/TimeUtil.h"
#include "data/config/Stringutil.h"
#include "engine/core/Hashes.h"
#include "engine/core/Random.h"
#include "engine/core/Strings.h"
#include "engine/reflect/Replaceable.h"

int ZQ_LbCommMethod::Dice::Next(int below) const { return Next(0, below); }
int ZQ_LbCommMethod::Dice::Next(int from, int below) const { return Random::Range(from, below); }

DateTime ZQ_LbCommMethod::GetNoralTime(int iTime) {
  REPLACEABLE(iTime);
  return TimeUtil::TimeStampToDateTime(iTime);
}

int64_t ZQ_LbCommMethod::ConvertDateTime(const DateTime& time) {
  REPLACEABLE(time);
  return time.LocalToUnixMs() / 1000;
}

std::string ZQ_LbCommMethod::ConvertSecondToTime(int seconds) {
  REPLACEABLE(seconds);
  return Stringutil::secondToStr(seconds);
}

Bytes ZQ_LbCommMethod::GetBytes(const std::string& hexString, int& discarded) {
  REPLACEABLE(hexString, discarded);
  std::string digits = hexString;
  // Taken as `unsigned char`, since `std::isxdigit` is undefined for negative values, which the
  // bytes of non-ASCII text can be.
  std::erase_if(digits, [](unsigned char character) { return !std::isxdigit(character); });
  const Bytes bytes = HexToByte(digits);
  // For "12 34-5" the five digits make two bytes, so 7 - 4 = 3 characters are discarded: the
  // space, the dash and the odd 5.
  discarded = str::Length(hexString) - 2 * bytes.size();
  return bytes;
}

Bytes ZQ_LbCommMethod::HexToByte(const std::string& hexString) {
  REPLACEABLE(hexString);
  // Rounds the length down to an even number, which drops an odd last character unread.
  const auto bytes = hex::Decode(std::string_view(hexString).substr(0, hexString.size() / 2 * 2));
  if (!bytes) throw std::invalid_argument("a text isn't hexadecimal");
  return CopyOf(AsBytes(*bytes));
}
