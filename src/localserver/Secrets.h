#pragma once

#include <string>
#include <string_view>

// Passwords and tokens, and the forms in which they may be stored.
namespace localserver::secrets {

// "rounds:salt:hash", at the cost that the settings name.
std::string HashPassword(std::string_view password);
bool IsPassword(std::string_view password, const std::string& stored);

// 32 characters.
std::string NewToken();
std::string HashToken(std::string_view token);

// Takes the same time wherever the two differ.
bool Equal(std::string_view a, std::string_view b);

}  // namespace localserver::secrets
