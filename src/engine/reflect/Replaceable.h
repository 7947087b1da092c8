#pragma once

#include <initializer_list>
#include <optional>
#include <type_traits>
#include <typeinfo>

#include "engine/core/Log.h"

// The first line of a method that scripts may replace: `REPLACEABLE(this, step);`, or without `this` in a static one.
// In a constructor it is the last line. Where there is no result, the pragma lets the compiler drop the returned one.
// clang-format off
#define REPLACEABLE(...)                                                \
  do {                                                                  \
    if (ReplaceableSite::anyReplaced) [[unlikely]] {                    \
      [[gnu::section("replaceable_sites")]]                             \
      static constinit ReplaceableSite replaceable{__PRETTY_FUNCTION__}; \
      if (replaceable.IsReplaced() && replaceable.Run({__VA_ARGS__}))   \
        _Pragma("clang diagnostic push")                                \
        _Pragma("clang diagnostic ignored \"-Wreturn-type\"")           \
        return ReplacedResult<GivesOptional(__PRETTY_FUNCTION__)>{replaceable}; \
        _Pragma("clang diagnostic pop")                                 \
    }                                                                   \
  } while (false)
// clang-format on

struct ReplaceableState;

struct ReplaceableArgument {
  template <class T>
  ReplaceableArgument(const T& argument) : address(__builtin_addressof(argument)), pointerId(&typeid(T*)) {}

  const void* address;
  const std::type_info* pointerId;
};

// One `REPLACEABLE` line. All stand side by side in a section of the program, which thus lists them without any code.
class ReplaceableSite {
 public:
  static inline bool anyReplaced = false;

  constexpr explicit ReplaceableSite(const char* signature) : signature_(signature) {}

  const char* Signature() const { return signature_; }
  bool IsReplaced();
  // False when the replacement is meant for another class of object.
  [[gnu::cold]] bool Run(std::initializer_list<ReplaceableArgument> arguments);
  // What the last run gave; it stays until the next one.
  [[gnu::cold]] void* Result(const std::type_info& pointerId) const;

 private:
  const char* signature_;
  ReplaceableState* state_ = nullptr;
};

// Becomes whatever the method returns.
template <bool isOptional>
struct ReplacedResult {
  using ConvertsToAnything = void;

  template <class T>
  operator T() && {
    return static_cast<T&&>(*static_cast<T*>(site.Result(typeid(T*))));
  }
  template <class T>
  operator T&() const& {
    return *static_cast<T*>(site.Result(typeid(std::remove_const_t<T>*)));
  }

  const ReplaceableSite& site;
};

// An optional would take the general form for its own content.
template <>
struct ReplacedResult<true> {
  using ConvertsToAnything = void;

  template <class T>
  operator std::optional<T>() && {
    return ReplacedResult<false>{site}.operator std::optional<T>();
  }
  template <class T>
  operator std::optional<T>&() const& {
    return *static_cast<std::optional<T>*>(site.Result(typeid(std::optional<T>*)));
  }

  const ReplaceableSite& site;
};

consteval bool GivesOptional(const char* signature) {
  if (__builtin_strncmp(signature, "static ", 7) == 0) signature += 7;
  if (__builtin_strncmp(signature, "virtual ", 8) == 0) signature += 8;
  return __builtin_strncmp(signature, "std::optional<", 14) == 0;
}
