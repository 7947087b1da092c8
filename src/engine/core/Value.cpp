/*
 * Tells what a value holds, reads it, compares it and writes it as text. The typed reads of the
 * header end in the private readers here, which check the stored alternative, convert only between
 * integers and numbers, and throw on a mismatch. A reference whose object is gone counts as
 * nothing, so a value can change its kind without being written to.
 */
#include "engine/core/Value.h"

#include <fmt/format.h>

#include <stdexcept>

#include "engine/core/Maths.h"
#include "engine/core/Strings.h"

Value::Kind Value::GetKind() const {
  // The kinds must stand in the same order as the alternatives of `Data`, since the index is cast
  // straight to a kind.
  const auto kind = static_cast<Kind>(data_.index());
  return kind == Kind::Object && !PeekObject() ? Kind::Nothing : kind;
}

const Value::List& Value::Items() const {
  // Static, because the caller gets a reference that must outlive the call.
  static const List kNone;
  if (const auto* list = std::get_if<List>(&data_)) return *list;
  if (!IsNothing()) ThrowMismatch(typeid(List));
  return kNone;
}

std::string Value::ToString() const {
  switch (GetKind()) {
    case Kind::Nothing:
      return "";
    case Kind::Bool:
      return ReadBool() ? "true" : "false";
    case Kind::Integer:
      return std::to_string(ReadInteger());
    case Kind::Number:
      return fmt::to_string(ReadNumber());
    case Kind::Text:
      return ReadText();
    case Kind::List: {
      std::vector<std::string> items;
      for (const Value& item : Items()) items.push_back(item.ToString());
      return "[" + str::Join(items, ", ") + "]";
    }
    case Kind::Object: {
      const Object& object = *PeekObject();
      return TypeName(typeid(object));
    }
    case Kind::Box:
      return TypeName(*GetBox()->type);
  }
}

bool Value::operator==(const Value& other) const {
  // Makes a dead reference equal to an empty value and to another dead one, though the variants
  // may differ.
  if (IsNothing() || other.IsNothing()) return IsNothing() == other.IsNothing();
  // Different alternatives are never equal, so the integer 1 differs from the number 1.0.
  return data_ == other.data_;
}

bool Value::ReadBool() const {
  if (const auto* flag = std::get_if<bool>(&data_)) return *flag;
  ThrowMismatch(typeid(bool));
}

int64_t Value::ReadInteger() const {
  if (const auto* integer = std::get_if<int64_t>(&data_)) return *integer;
  if (const auto* number = std::get_if<double>(&data_)) return ToInt64(*number);
  ThrowMismatch(typeid(int));
}

double Value::ReadNumber() const {
  if (const auto* number = std::get_if<double>(&data_)) return *number;
  if (const auto* integer = std::get_if<int64_t>(&data_)) return *integer;
  ThrowMismatch(typeid(double));
}

const std::string& Value::ReadText() const {
  static const std::string kNone;
  if (const auto* text = std::get_if<std::string>(&data_)) return *text;
  if (!IsNothing()) ThrowMismatch(typeid(std::string));
  return kNone;
}

Object* Value::PeekObject() const {
  const auto* object = std::get_if<Ref<Object>>(&data_);
  return object ? object->Get() : nullptr;
}

// Names the kind only, since the value may be a secret.
void Value::ThrowMismatch(const std::type_info& wanted) const {
  constexpr const char* kPlainKinds[] = {"nothing", "a bool", "an integer", "a number", "a text", "a list"};
  const Kind kind = GetKind();
  // The array covers the kinds before `Object`; the others are described by `ToString`, which
  // gives their type name.
  const std::string found = kind < Kind::Object ? kPlainKinds[static_cast<int>(kind)] : ToString();
  throw std::runtime_error(fmt::format("expected {}, found {}", TypeName(wanted), found));
}
