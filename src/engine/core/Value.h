#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <variant>
#include <vector>

#include "engine/core/Object.h"

namespace type_is {
template <class T, template <class...> class Template>
constexpr bool a = false;
template <template <class...> class Template, class... Args>
constexpr bool a<Template<Args...>, Template> = true;
}  // namespace type_is

// A type that stands in for a value of any type says so, and is then converted instead of being put in a box.
template <class T>
concept ConvertsItself = requires { typename T::ConvertsToAnything; };

// The loose value that passes between strangers: inside messages, event payloads, script arguments.
// An `Object` is held by reference and reads as nothing once it is gone. A record is held in a shared box: the one that
// was given as a `shared_ptr`, else a copy.
class Value {
 public:
  enum class Kind { Nothing, Bool, Integer, Number, Text, List, Object, Box };
  using List = std::vector<Value>;
  struct Box {
    std::shared_ptr<void> data;  // points at the most derived object
    const std::type_info* type = nullptr;
    bool operator==(const Box& other) const { return data == other.data; }
  };

  Value() = default;
  template <class T>
    requires(!std::is_same_v<T, Value> && !ConvertsItself<T>)
  Value(const T& value) : data_(Wrap(value)) {}

  // `Value::ListOf(seat, "text")`
  template <class... Items>
  static Value ListOf(const Items&... items) {
    List list;
    (list.emplace_back(items), ...);
    return list;
  }

  Kind GetKind() const;
  bool IsNothing() const { return GetKind() == Kind::Nothing; }

  // Reads it as a bool, an integer of any width, an enum, a float, a text or a view of it, a vector, a `Ref`, a
  // `shared_ptr` or a copy of a record. Nothing reads as an empty text, list or reference; any other mismatch throws.
  template <class T>
  T As() const;

  // The object or record that it holds, or null when it holds no `T`.
  template <class T>
  T* Peek() const;

  const List& Items() const;
  const Value& operator[](size_t index) const { return Items().at(index); }
  const Box* GetBox() const { return std::get_if<Box>(&data_); }

  std::string ToString() const;
  bool operator==(const Value& other) const;

 private:
  using Data = std::variant<std::monostate, bool, int64_t, double, std::string, List, Ref<Object>, Box>;

  template <class T>
  static Data Wrap(const T& value);

  bool ReadBool() const;
  int64_t ReadInteger() const;
  double ReadNumber() const;
  const std::string& ReadText() const;
  Object* PeekObject() const;
  void* PeekBox(const std::type_info& type) const;
  [[noreturn]] void ThrowMismatch(const std::type_info& wanted) const;

  Data data_;
};

template <class T>
Value::Data Value::Wrap(const T& value) {
  if constexpr (std::is_null_pointer_v<T>) {
    return {};
  } else if constexpr (std::is_same_v<T, bool> || std::is_same_v<T, List> || std::is_same_v<T, Box>) {
    return Data(std::in_place_type<T>, value);
  } else if constexpr (std::is_integral_v<T> || std::is_enum_v<T>) {
    return static_cast<int64_t>(value);
  } else if constexpr (std::is_floating_point_v<T>) {
    return static_cast<double>(value);
  } else if constexpr (std::is_convertible_v<const T&, std::string_view>) {
    return std::string(std::string_view(value));
  } else if constexpr (requires { typename T::StandsFor; }) {
    return Wrap(value.Get());
  } else if constexpr (type_is::a<T, std::vector>) {
    return List(value.begin(), value.end());
  } else if constexpr (type_is::a<T, Ref>) {
    return Wrap(value.Get());
  } else if constexpr (std::is_pointer_v<T>) {
    return Ref<Object>(const_cast<Object*>(dynamic_cast<const Object*>(value)));
  } else if constexpr (std::is_base_of_v<Object, T>) {
    return Wrap(&value);
  } else if constexpr (type_is::a<T, std::shared_ptr>) {
    if (!value) return {};
    const auto& target = *value;
    const void* whole = &target;
    if constexpr (std::is_polymorphic_v<typename T::element_type>) whole = dynamic_cast<const void*>(&target);
    return Box{std::shared_ptr<void>(value, const_cast<void*>(whole)), &typeid(target)};
  } else {
    return Box{std::make_shared<T>(value), &typeid(T)};
  }
}

template <class T>
T* Value::Peek() const {
  if constexpr (std::is_polymorphic_v<T>) {
    if (Object* object = PeekObject()) return dynamic_cast<T*>(object);
  }
  return static_cast<T*>(PeekBox(typeid(T)));
}

template <class T>
T Value::As() const {
  if constexpr (std::is_same_v<T, Value>) {
    return *this;
  } else if constexpr (std::is_same_v<T, bool>) {
    return ReadBool();
  } else if constexpr (std::is_integral_v<T> || std::is_enum_v<T>) {
    return static_cast<T>(ReadInteger());
  } else if constexpr (std::is_floating_point_v<T>) {
    return static_cast<T>(ReadNumber());
  } else if constexpr (std::is_same_v<T, std::string> || std::is_same_v<T, std::string_view>) {
    return ReadText();
  } else if constexpr (type_is::a<T, std::vector>) {
    T list;
    for (const Value& item : Items()) list.push_back(item.As<typename T::value_type>());
    return list;
  } else if constexpr (type_is::a<T, Ref> || type_is::a<T, std::shared_ptr>) {
    if (IsNothing()) return {};
    auto* target = Peek<std::remove_reference_t<decltype(*std::declval<T>())>>();
    if (!target) ThrowMismatch(typeid(T));
    if constexpr (type_is::a<T, Ref>) {
      return target;
    } else {
      if (!GetBox()) ThrowMismatch(typeid(T));
      return T(GetBox()->data, target);
    }
  } else {
    const T* record = Peek<T>();
    if (!record) ThrowMismatch(typeid(T));
    return *record;
  }
}
