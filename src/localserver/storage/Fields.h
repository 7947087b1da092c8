#pragma once

#include <cstring>
#include <string>
#include <type_traits>
#include <utility>
#include <vector>

// The fields of a plain struct and their names, as the compiler knows them. The class tables can't serve for this: they
// are made from the game's headers, and a feature's struct may stand in its source file.
namespace localserver::fields {

inline constexpr size_t kMost = 20;

struct AnyField {
  template <class T>
  operator T() const;
};

template <class T, class... Known>
constexpr size_t Count() {
  if constexpr (requires { T{Known{}..., AnyField{}}; }) return Count<T, Known..., AnyField>();
  return sizeof...(Known);
}

// Calls `visit(field1, field2, ...)`.
template <class T, class Visit>
auto With(T& record, Visit visit) {
  constexpr size_t count = Count<std::remove_const_t<T>>();
  static_assert(count >= 1 && count <= kMost, "a stored struct has 1 to 20 fields: group them in inner structs");
#define IF_IT_HAS(number, ...)     \
  if constexpr (count == number) { \
    auto& [__VA_ARGS__] = record;  \
    return visit(__VA_ARGS__);     \
  }
  IF_IT_HAS(1, a)
  IF_IT_HAS(2, a, b)
  IF_IT_HAS(3, a, b, c)
  IF_IT_HAS(4, a, b, c, d)
  IF_IT_HAS(5, a, b, c, d, e)
  IF_IT_HAS(6, a, b, c, d, e, f)
  IF_IT_HAS(7, a, b, c, d, e, f, g)
  IF_IT_HAS(8, a, b, c, d, e, f, g, h)
  IF_IT_HAS(9, a, b, c, d, e, f, g, h, i)
  IF_IT_HAS(10, a, b, c, d, e, f, g, h, i, j)
  IF_IT_HAS(11, a, b, c, d, e, f, g, h, i, j, k)
  IF_IT_HAS(12, a, b, c, d, e, f, g, h, i, j, k, l)
  IF_IT_HAS(13, a, b, c, d, e, f, g, h, i, j, k, l, m)
  IF_IT_HAS(14, a, b, c, d, e, f, g, h, i, j, k, l, m, n)
  IF_IT_HAS(15, a, b, c, d, e, f, g, h, i, j, k, l, m, n, o)
  IF_IT_HAS(16, a, b, c, d, e, f, g, h, i, j, k, l, m, n, o, p)
  IF_IT_HAS(17, a, b, c, d, e, f, g, h, i, j, k, l, m, n, o, p, q)
  IF_IT_HAS(18, a, b, c, d, e, f, g, h, i, j, k, l, m, n, o, p, q, r)
  IF_IT_HAS(19, a, b, c, d, e, f, g, h, i, j, k, l, m, n, o, p, q, r, s)
  IF_IT_HAS(20, a, b, c, d, e, f, g, h, i, j, k, l, m, n, o, p, q, r, s, t)
#undef IF_IT_HAS
}

// Clang describes a struct by calls in the manner of `printf`. The call for a field has its indentation, type and name,
// and the struct's own fields are those that are indented once.
template <class... Value>
void NoteName(std::vector<std::string>& names, const char* format, const char* indentation, const char* type,
              const char* name, const Value&...) {
  if (std::strcmp(indentation, "  ") == 0) names.push_back(name);
}
inline void NoteName(std::vector<std::string>&, const char* format, const char* text = nullptr) {}

template <class T>
const std::vector<std::string>& Names() {
  static const std::vector<std::string> names = [] {
    std::vector<std::string> found;
    const T sample{};
    __builtin_dump_struct(&sample, NoteName, found);
    return found;
  }();
  return names;
}

}  // namespace localserver::fields
