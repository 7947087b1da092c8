/*
 * Compares stored values and turns them into JSON and back by recursion over the shape of the
 * type, settled at compile time. Same, Write and Read branch in the same order: scalar, optional,
 * container, pair, and last a plain struct, which fields::With takes apart. Write and Read mirror
 * each other, so a change to the form in one needs the same change in the other.
 */
#pragma once

#include <algorithm>
#include <cstdint>
#include <nlohmann/json_fwd.hpp>

#include "localserver/storage/Fields.h"

// How the values of `Storage` are compared, and turned into JSON and back. Features don't call this.
namespace localserver::stored {

using Json = nlohmann::json;

// What is needed of the JSON library, whose own header is slow to compile. Reading throws on a mismatch.
void Set(Json& json, bool value);
void Set(Json& json, int64_t value);
void Set(Json& json, double value);
void Set(Json& json, const std::string& value);
Json& AddItem(Json& list);
Json& AddMember(Json& object, const std::string& name);
void Get(const Json& json, bool& value);
void Get(const Json& json, int64_t& value);
void Get(const Json& json, double& value);
void Get(const Json& json, std::string& value);
bool IsNull(const Json& json);
std::vector<const Json*> ItemsOf(const Json& list);
const Json* FindMember(const Json& object, const std::string& name);

template <class T>
concept Scalar = std::is_arithmetic_v<T> || std::is_enum_v<T> || std::is_same_v<T, std::string>;
template <class T>
concept Optional = requires(T value) { value.has_value(); };
template <class T>
concept Pair = requires { typename T::first_type; };
// A std::string has an iterator too; without the exclusion it would also count as a list of
// characters.
template <class T>
concept Container = !Scalar<T> && requires { typename T::iterator; };

// The widest type of its kind.
template <Scalar T>
using Widened = std::conditional_t<std::is_same_v<T, bool> || std::is_class_v<T>, T,
                                   std::conditional_t<std::is_floating_point_v<T>, double, int64_t>>;

template <class T>
bool Same(const T& a, const T& b) {
  if constexpr (Scalar<T>) {
    return a == b;
  } else if constexpr (Optional<T>) {
    // Two empty optionals are the same; an empty and a filled one are not.
    return a && b ? Same(*a, *b) : !a && !b;
  } else if constexpr (Container<T>) {
    // This form of std::equal takes both ends, so lists of different length differ even if one
    // begins with the other.
    return std::equal(a.begin(), a.end(), b.begin(), b.end(), Same<typename T::value_type>);
  } else if constexpr (Pair<T>) {
    return Same(a.first, b.first) && Same(a.second, b.second);
  } else {
    static_assert(std::is_aggregate_v<T>, "only numbers, texts, containers and plain structs can be stored");
    return fields::With(a, [&](const auto&... mine) {
      return fields::With(b, [&](const auto&... theirs) { return (Same(mine, theirs) && ...); });
    });
  }
}

// A struct is an object, a container a list, and an entry of a map a list of two. What is empty is null.
template <class T>
void Write(Json& json, const T& value) {
  if constexpr (Scalar<T>) {
    Set(json, static_cast<Widened<T>>(value));
  } else if constexpr (Optional<T>) {
    // A filled optional is a list of one. That keeps an optional holding an empty list, [null],
    // apart from an empty optional, null.
    if (value) Write(AddItem(json), *value);
  } else if constexpr (Container<T>) {
    // Naming the value type turns the proxy of a std::vector<bool> into a real bool, which the
    // concepts recognize.
    for (const typename T::value_type& item : value) Write(AddItem(json), item);
  } else if constexpr (Pair<T>) {
    Write(AddItem(json), value.first);
    Write(AddItem(json), value.second);
  } else {
    fields::With(value, [&](const auto&... field) {
      // The comma fold runs from left to right, so the counter pairs the first name with the first
      // field, and so on.
      size_t index = 0;
      (Write(AddMember(json, fields::Names<T>().at(index++)), field), ...);
    });
  }
}

template <class T>
void Read(const Json& json, T& value);

template <class Item>
Item ReadItem(const Json& json) {
  Item item{};
  Read(json, item);
  return item;
}

template <class T>
void ReadItems(const std::vector<const Json*>& items, T& container) {
  // An array has a fixed size: surplus items are ignored and places without an item keep their
  // value. Two items read into three places leave the third as it was.
  if constexpr (requires { container.fill({}); }) {
    for (size_t i = 0; i < std::min(items.size(), container.size()); ++i) Read(*items[i], container[i]);
  } else if constexpr (requires { typename T::mapped_type; }) {
    using Entry = std::pair<typename T::key_type, typename T::mapped_type>;
    container.clear();
    // The value type of a map has a const key that can't be read into, hence the pair with a plain
    // one.
    for (const Json* item : items) container.insert(ReadItem<Entry>(*item));
  } else {
    container.clear();
    // Inserting at the end appends to a list, while for a set the position is only a hint.
    for (const Json* item : items) container.insert(container.end(), ReadItem<typename T::value_type>(*item));
  }
}

// A field that the JSON lacks keeps its value.
template <class T>
void Read(const Json& json, T& value) {
  if constexpr (Scalar<T>) {
    Widened<T> widened{};
    // A mismatch throws here, before the value is assigned; fields read earlier in the same struct
    // have already changed.
    Get(json, widened);
    value = static_cast<T>(widened);
  } else if constexpr (Optional<T>) {
    value.reset();
    if (!IsNull(json)) value = ReadItem<typename T::value_type>(*ItemsOf(json).at(0));
  } else if constexpr (Container<T>) {
    ReadItems(ItemsOf(json), value);
  } else if constexpr (Pair<T>) {
    Read(*ItemsOf(json).at(0), value.first);
    Read(*ItemsOf(json).at(1), value.second);
  } else {
    size_t index = 0;
    const auto read = [&](auto& field) {
      // The counter advances for a missing member too, or the later names would meet the wrong
      // fields.
      if (const Json* member = FindMember(json, fields::Names<T>().at(index++))) Read(*member, field);
    };
    fields::With(value, [&](auto&... field) { (read(field), ...); });
  }
}

}  // namespace localserver::stored
