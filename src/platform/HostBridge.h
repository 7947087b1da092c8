#pragma once

#include <string>
#include <string_view>
#include <type_traits>

#include "engine/host/Host.h"

// The base of the classes that talk to the host layer. Each of their operations is one line: the host's method, its
// arguments, and what becomes of a failure.
class HostBridge {
 public:
  // What the log calls the host layer.
  static inline std::string g_strPackageName = "HostLayer";

 protected:
  using Text = const std::string&;

  // How an absorbed failure is logged.
  enum class OnFailure { Named, Bare, OneLine, Silent };

  // A failure reaches the caller.
  template <class Result = void, class... Args>
  static Result Call(const char* method, const Args&... args) {
    const Value answer = Host::Call(method, args...);
    if constexpr (!std::is_void_v<Result>) return answer.As<Result>();
  }

  // A failure is absorbed, and gives false, 0 or the empty text.
  template <class Result = void, class... Args>
  static Result Try(OnFailure policy, const char* method, const Args&... args) {
    try {
      return Call<Result>(method, args...);
    } catch (const std::exception& failure) {
      Report(policy, method, failure);
      return Result();
    }
  }

  static void Report(OnFailure policy, std::string_view method, const std::exception& failure);
};
