#pragma once

#include <filesystem>
#include <optional>
#include <string>
#include <string_view>

// Enciphers the secrets that must be kept on this machine. The key is a file of the data folder that only its owner can
// read; what was protected is lost with it.
class KeyStore {
 public:
  // The key's file, if it is there and can't be used: its owner may be another, or it is damaged.
  static std::optional<std::filesystem::path> BrokenFile();

  // A marker and base64. Throws without a usable key.
  static std::string Protect(std::string_view secret);
  // A text without the marker is returned as it is. Nothing for one that is damaged or was made with another key.
  static std::optional<std::string> Reveal(std::string_view text);
};
