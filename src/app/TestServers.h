#pragma once

#include "engine/host/Preferences.h"

// There are two test environments. Testers choose for the web pages and for the game servers which one a test run uses.
namespace test_servers {

enum Choice { kFirst = 0, kSecond = 1 };

inline constexpr const char* kWebKey = "enableTest2";
inline constexpr const char* kGameKey = "ConnectToServer2";

// A `Choice`, or whatever else the preference holds.
inline int Chosen(const std::string& key) { return Preferences::GetInt(key, kSecond); }

}  // namespace test_servers
