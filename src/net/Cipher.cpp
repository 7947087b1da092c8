/*
 * Runs OpenSSL block ciphers over whole messages. The constructor fixes algorithm, key, direction
 * and padding, and `Run` then handles one complete message per call. Both work on the same
 * context, so one object must not run two messages at once.
 */
#include "net/Cipher.h"

#include <openssl/evp.h>

#include <stdexcept>

namespace {

void Check(bool fine, const char* failure) {
  if (!fine) throw std::runtime_error(failure);
}

// `AesEcb` and `AesBlock` share an algorithm and differ only in the padding set by the
// constructor.
const EVP_CIPHER* Algorithm(Cipher::Kind kind) {
  if (kind == Cipher::Kind::DesEcb) return EVP_des_ede3_ecb();
  return kind == Cipher::Kind::AesCbc ? EVP_aes_128_cbc() : EVP_aes_128_ecb();
}

}  // namespace

Cipher::Cipher(Kind kind, Direction direction, std::string_view key, std::string_view iv)
    : context_(EVP_CIPHER_CTX_new(), &EVP_CIPHER_CTX_free), iv_(iv) {
  // Triple DES with one key three times is single DES, which OpenSSL itself keeps in an optional module.
  const std::string fullKey = kind == Kind::DesEcb ? fmt::format("{0}{0}{0}", key) : std::string(key);
  const EVP_CIPHER* algorithm = Algorithm(kind);
  Check(std::ssize(fullKey) == EVP_CIPHER_key_length(algorithm), "the key has the wrong length");
  // The ECB kinds need an empty vector, which is the default, and CBC needs 16 bytes.
  Check(std::ssize(iv) == EVP_CIPHER_iv_length(algorithm), "the initialisation vector has the wrong length");
  const bool encrypt = direction == Direction::Encrypt;
  Check(context_ && EVP_CipherInit_ex(context_.get(), algorithm, nullptr, AsBytes(fullKey).data(), nullptr, encrypt),
        "the cipher isn't available");
  // Without padding, `Run` throws unless the input is a multiple of 16 bytes.
  EVP_CIPHER_CTX_set_padding(context_.get(), kind != Kind::AesBlock);
}

std::string Cipher::Run(std::string_view input) {
  constexpr int kSameDirection = -1;
  // Padding can add a whole block: 16 bytes encrypt to 32.
  Bytes output(input.size() + EVP_MAX_BLOCK_LENGTH);
  int body = 0;
  int tail = 0;
  // Setting the vector again restarts the chain, so no message depends on the one before, even
  // after a failure.
  Check(EVP_CipherInit_ex(context_.get(), nullptr, nullptr, nullptr, AsBytes(iv_).data(), kSameDirection) &&
            EVP_CipherUpdate(context_.get(), output.data(), &body, AsBytes(input).data(), input.size()) &&
            EVP_CipherFinal_ex(context_.get(), output.data() + body, &tail),
        "the length or the padding is wrong");
  return std::string(AsText(output).substr(0, body + tail));
}
