#pragma once

#include <string>

// AES-128 in ECB mode with PKCS#7 padding, written as Base64: for scripts whose peer speaks that.
class AESUtil {
 public:
  static inline std::string key;  // 16 bytes; while it is empty, the setting `script_aes_key` is used

  static std::string EncryptAES(const std::string& encryptString);
  // Throws on bad Base64 and on bad padding.
  static std::string DecryptAES(const std::string& decryptString);
};
