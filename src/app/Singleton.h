#pragma once

#include <utility>

// The one instance of a plain class, made when it is first asked for.
template <class T>
class Singleton {
 public:
  static T& GetInstance() {
    if (!s_ist) s_ist = new T;
    return *s_ist;
  }
  static bool CheckInstance() { return s_ist != nullptr; }
  static void ReleaseInstance() {
    if (!s_ist) return;
    if constexpr (requires { s_ist->Clean(); }) s_ist->Clean();
    delete std::exchange(s_ist, nullptr);
  }

 private:
  static inline T* s_ist = nullptr;  // lives to the end of the process unless it is released
};

namespace Framework::Manager {
using ::Singleton;
}
