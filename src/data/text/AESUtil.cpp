/*
 * Turns text into encrypted Base64 and back; both directions share Transform, which picks the key.
 */
#include "data/text/AESUtil.h"

#include <stdexcept>

#include "engine/core/Hashes.h"
#include "engine/host/Settings.h"
#include "net/Cipher.h"

namespace {

std::string Transform(const std::string& input, Cipher::Direction direction) {
  // Looked up on each call, so a key that a script sets later applies from the next call on.
  const std::string key = AESUtil::key.empty() ? Settings::Get("script_aes_key") : AESUtil::key;
  return Cipher(Cipher::Kind::AesEcb, direction, key).Run(input);
}

}  // namespace

std::string AESUtil::EncryptAES(const std::string& encryptString) {
  return base64::Encode(Transform(encryptString, Cipher::Direction::Encrypt));
}

std::string AESUtil::DecryptAES(const std::string& decryptString) {
  const std::optional<std::string> bytes = base64::Decode(decryptString);
  // Bad Base64 is refused here, before the cipher runs.
  if (!bytes) throw std::invalid_argument("the text to decrypt isn't Base64");
  return Transform(*bytes, Cipher::Direction::Decrypt);
}
