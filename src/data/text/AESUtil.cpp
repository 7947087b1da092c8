#include "data/text/AESUtil.h"

#include <openssl/evp.h>

#include <stdexcept>

#include "engine/core/Hashes.h"
#include "engine/host/Settings.h"

namespace {

constexpr size_t kBlockSize = 16;
enum Direction { kDecrypt = 0, kEncrypt = 1 };

const uint8_t* Raw(const std::string& bytes) { return reinterpret_cast<const uint8_t*>(bytes.data()); }

std::string Transform(const std::string& input, Direction direction) {
  const std::string key = AESUtil::key.empty() ? Settings::Get("script_aes_key") : AESUtil::key;
  if (key.size() != kBlockSize) throw std::invalid_argument("the AES key must have 16 bytes");

  const std::unique_ptr<EVP_CIPHER_CTX, decltype(&EVP_CIPHER_CTX_free)> cipher(EVP_CIPHER_CTX_new(),
                                                                               EVP_CIPHER_CTX_free);
  std::vector<uint8_t> output(input.size() + kBlockSize);
  int body = 0;
  int tail = 0;
  const bool done = EVP_CipherInit(cipher.get(), EVP_aes_128_ecb(), Raw(key), nullptr, direction) &&
                    EVP_CipherUpdate(cipher.get(), output.data(), &body, Raw(input), input.size()) &&
                    EVP_CipherFinal(cipher.get(), output.data() + body, &tail);
  if (!done) throw std::runtime_error("the text wasn't enciphered with this AES key");
  return {output.begin(), output.begin() + body + tail};
}

}  // namespace

std::string AESUtil::EncryptAES(const std::string& encryptString) {
  return base64::Encode(Transform(encryptString, kEncrypt));
}

std::string AESUtil::DecryptAES(const std::string& decryptString) {
  const std::optional<std::string> bytes = base64::Decode(decryptString);
  if (!bytes) throw std::invalid_argument("the text to decrypt isn't Base64");
  return Transform(*bytes, kDecrypt);
}
