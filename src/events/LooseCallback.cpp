/*
 * Turns loose values into the flags and numbers that a listener's parameters ask for. Flags and
 * integers fall back on AsNumber for kinds they don't treat themselves. A failed conversion throws
 * before the listener is entered.
 */
#include "events/LooseCallback.h"

#include <cmath>
#include <stdexcept>

#include "engine/core/Maths.h"
#include "engine/core/Strings.h"

const Value& LooseCallback::At(std::span<const Value> values, size_t index) {
  // Static, because a reference to it is returned.
  static const Value kMissing;
  return index < values.size() ? values[index] : kMissing;
}

bool LooseCallback::AsBool(const Value& value) {
  if (value.GetKind() != Value::Kind::Text) return AsNumber(value) != 0;
  const std::string word = str::Lower(str::Trim(value.ToString()));
  // Text "1" throws here, though the number 1 counts as true.
  if (word != "true" && word != "false") ThrowMisfit(value, typeid(bool));
  return word == "true";
}

int64_t LooseCallback::AsInteger(const Value& value, int64_t least, int64_t most) {
  const Value::Kind kind = value.GetKind();
  // Integers skip the detour through double, which would turn 9007199254740993 into
  // 9007199254740992. Fractions are rounded, by default with halves to the even side: 2.5 gives 2,
  // 3.5 gives 4.
  const int64_t integer = kind == Value::Kind::Integer ? value.As<int64_t>()
                          : kind == Value::Kind::Text  ? str::Parse<int64_t>(value.ToString())
                                                       : ToInt64(std::nearbyint(AsNumber(value)));
  // 300 for an 8-bit parameter throws and doesn't wrap to 44.
  if (integer < least || integer > most) throw std::range_error("number out of range");
  return integer;
}

double LooseCallback::AsNumber(const Value& value) {
  switch (value.GetKind()) {
    case Value::Kind::Nothing:
      return 0;
    case Value::Kind::Bool:
      return value.As<bool>();
    case Value::Kind::Text:
      return str::Parse<double>(value.ToString());
    default:
      return value.As<double>();
  }
}

void LooseCallback::ThrowMisfit(const Value& value, const std::type_info& parameter) {
  throw std::runtime_error(fmt::format("the listener takes {}, not \"{}\"", TypeName(parameter), value.ToString()));
}
