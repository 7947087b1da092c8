#pragma once

#include <cstdint>
#include <string>

// The cipher of enciphered configuration files. It is no standard RC4, and it hides a text only from a casual look.
// Every form changes all of `input` in place, whatever `len` says; enciphering and deciphering are the same.
class RC4Util {
 public:
  static std::string RC4_KEY();  // the setting "rc4_key"

  static void Calculate(const std::string& key, std::string& input);
  static void Do(const std::string& key, std::string& input, int64_t len) { Calculate(key, input); }

  static void Encrypt(const std::string& key, std::string& input, int64_t len = 0) { Calculate(key, input); }
  static void Decrypt(const std::string& key, std::string& input, int64_t len = 0) { Calculate(key, input); }
  static void Encrypt(std::string& input, int64_t len = 0) { Calculate(RC4_KEY(), input); }
  static void Decrypt(std::string& input, int64_t len = 0) { Calculate(RC4_KEY(), input); }
};
