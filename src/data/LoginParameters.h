#pragma once

#include <string>

// Numbers that the server tells at each login, for features of our own. Each goes by a name, which stands beside the
// feature's records:
//   inline constexpr const char* kWishesLeft = "wishes left";
// On the wire they follow the protocol's own parameters, each after a key that is made of its name.
struct LoginParameters {
  static constexpr int kFirstPosition = 64;

  static int32_t KeyOf(const std::string& name);

  // As last told; 0 when the server hasn't mentioned it. Scripts ask this too.
  static int32_t Get(const std::string& name);
  // What has changed since the login.
  static void Set(const std::string& name, int32_t value);
};
