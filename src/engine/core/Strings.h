#pragma once

#include <fmt/core.h>

#include <charconv>
#include <cmath>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

// UTF-8 text, without regard to the machine's locale.
namespace str {

// Keeps empty pieces, so the result is never empty.
std::vector<std::string> Split(std::string_view text, char separator);
std::vector<std::string> Split(std::string_view text, std::string_view separator);
std::vector<std::string> SplitSkippingEmpty(std::string_view text, char separator);
std::string Join(const std::vector<std::string>& pieces, std::string_view separator);
std::string Replace(std::string_view text, std::string_view from, std::string_view to);
std::string_view Trim(std::string_view text);
std::string Lower(std::string_view text);  // ASCII letters only
std::string Upper(std::string_view text);
inline bool Contains(std::string_view text, std::string_view part) { return text.find(part) != text.npos; }

// By characters, not bytes. A byte that belongs to no character counts as one, U+FFFD.
int Length(std::string_view text);
std::string Sub(std::string_view text, int first, int count = -1);  // takes what there is
std::u32string Decode(std::string_view text);
std::string Encode(std::u32string_view characters);

// The whole text as a finite number; blanks around it and a plus sign are allowed.
template <class T>
std::optional<T> TryParse(std::string_view text) {
  text = Trim(text);
  if (text.starts_with('+') && !text.starts_with("+-")) text.remove_prefix(1);
  T number{};
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
  if (error != std::errc() || end != text.data() + text.size()) return std::nullopt;
  if constexpr (std::is_floating_point_v<T>) {
    if (!std::isfinite(number)) return std::nullopt;  // "nan" and "inf" are words
  }
  return number;
}

[[noreturn]] void ThrowNotANumber(std::string_view text);

template <class T>
T Parse(std::string_view text) {
  const std::optional<T> number = TryParse<T>(text);
  if (!number) ThrowNotANumber(text);
  return *number;
}

// Fills "{0}", "{1}" of a pattern that comes from data; throws on a bad one. Literal patterns use `fmt::format`.
template <class... Args>
std::string Format(std::string_view pattern, const Args&... args) {
  return fmt::vformat(pattern, fmt::make_format_args(args...));
}

}  // namespace str
