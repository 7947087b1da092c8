#pragma once

#include <fmt/core.h>

#include <array>
#include <cstdint>
#include <cstring>
#include <span>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

// What message records are made of. A record is a plain struct without base or constructor whose layout is its wire
// layout: fixed-width integers, floats, `Text<N>`, `std::array`, other records, and the two number types below.
//   struct SitDownResDef {
//     MsgHeadDef msgHeadInfo;
//     BigEndian<int32_t> iTableNum;
//     Text<32> szName;
//   };
//   WIRE_SIZE(SitDownResDef, 44);
#define WIRE_SIZE(Record, size) static_assert(sizeof(Record) == (size), #Record " has another size on the wire")

using Bytes = std::vector<uint8_t>;
using ByteView = std::span<const uint8_t>;

inline ByteView AsBytes(std::string_view text) { return {reinterpret_cast<const uint8_t*>(text.data()), text.size()}; }
inline std::string_view AsText(ByteView bytes) { return {reinterpret_cast<const char*>(bytes.data()), bytes.size()}; }
inline Bytes CopyOf(ByteView bytes) { return {bytes.begin(), bytes.end()}; }
inline void Append(Bytes& bytes, ByteView more) { bytes.insert(bytes.end(), more.begin(), more.end()); }

// UTF-8 text in exactly `Width` bytes. A longer one is cut, even inside a character, and a full one has no terminator.
template <size_t Width>
class Text {
 public:
  using StandsFor = std::string;

  Text() = default;
  Text(std::string_view text) { text.copy(bytes_, Width); }
  Text(const std::string& text) : Text(std::string_view(text)) {}
  Text(const char* text) : Text(std::string_view(text)) {}
  template <size_t OtherWidth>
  Text(const Text<OtherWidth>& text) : Text(text.View()) {}

  std::string_view View() const { return {bytes_, strnlen(bytes_, Width)}; }
  std::string Get() const { return std::string(View()); }
  bool empty() const { return bytes_[0] == 0; }
  operator std::string_view() const { return View(); }
  operator std::string() const { return Get(); }

  template <class Other>
    requires std::is_convertible_v<const Other&, std::string_view>
  bool operator==(const Other& other) const {
    return View() == std::string_view(other);
  }

 private:
  char bytes_[Width] = {};
};

template <class Integer>
constexpr Integer ByteSwapped(Integer value) {
  static_assert(std::is_integral_v<Integer> && sizeof value > 1);
  return static_cast<Integer>(__builtin_bswap64(value) >> (64 - 8 * sizeof value));
}

// An integer that travels in network order. It reads and is assigned like a plain one.
template <class Integer>
class BigEndian {
 public:
  using StandsFor = Integer;

  BigEndian() = default;
  constexpr BigEndian(Integer value) : swapped_(ByteSwapped(value)) {}

  constexpr Integer Get() const { return ByteSwapped(swapped_); }
  constexpr operator Integer() const { return Get(); }

 private:
  Integer swapped_ = 0;
};

// An integer that follows the field before it without padding, as the 64-bit fields of some lobby replies do.
template <class Integer>
class Unaligned {
 public:
  using StandsFor = Integer;

  Unaligned() = default;
  Unaligned(Integer value) { std::memcpy(bytes_, &value, sizeof value); }

  Integer Get() const {
    Integer value;
    std::memcpy(&value, bytes_, sizeof value);
    return value;
  }
  operator Integer() const { return Get(); }

 private:
  uint8_t bytes_[sizeof(Integer)] = {};
};

// The three field types above: each stands for a plain value, which `Get` gives and assignment takes.
template <class T>
concept WireField = requires { typename T::StandsFor; };

// What can be copied to and from a message as it is: a record, or a single field.
template <class T>
concept WireRecord =
    std::is_trivially_copyable_v<T> &&
    (std::is_arithmetic_v<T> || WireField<T> || (std::is_class_v<T> && std::is_aggregate_v<T> && !std::is_empty_v<T>));

template <class Number>
  requires WireField<Number> && std::is_integral_v<typename Number::StandsFor>
struct fmt::formatter<Number> {
  constexpr auto parse(format_parse_context& context) { return context.begin(); }
  auto format(const Number& number, format_context& context) const {
    auto out = context.out();
    for (const char digit : std::to_string(number.Get())) *out++ = digit;
    return out;
  }
};
