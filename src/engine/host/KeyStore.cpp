/*
 * Turns a secret into a text that can be stored, and back, with one key kept in a file. Protect
 * draws a nonce, has Transform encipher the bytes and packs the parts into base64; Reveal cuts
 * them apart again and has Transform check them. Transform fetches the key on each call, and the
 * first call that finds no file makes one.
 */
#include "engine/host/KeyStore.h"

#include <openssl/evp.h>
#include <openssl/rand.h>

#include <memory>
#include <stdexcept>

#include "engine/core/Files.h"
#include "engine/core/Hashes.h"

namespace {

// AES-256-GCM. Behind the marker stand the nonce, the enciphered secret and the tag.
constexpr std::string_view kMarker = "gcm:";
constexpr int kKeySize = 32;
constexpr int kNonceSize = 12;
constexpr int kTagSize = 16;

std::filesystem::path KeyFile() { return files::DataFolder() / "device.key"; }

unsigned char* Raw(std::string& bytes) { return reinterpret_cast<unsigned char*>(bytes.data()); }

std::string RandomBytes(int count) {
  std::string bytes(count, '\0');
  // GCM needs a fresh nonce for each message under one key, so a failed draw must stop the work.
  if (RAND_bytes(Raw(bytes), count) != 1) throw std::runtime_error("there are no random bytes to be had");
  return bytes;
}

// A key that is there is never replaced, since what it protects would be lost.
std::string Key() {
  // Only a file of exactly 32 bytes counts as a key.
  if (const auto kept = files::Read(KeyFile()); kept && kept->size() == kKeySize) return *kept;
  // Past this line the file doesn't exist, so writing a new one destroys nothing.
  if (const auto broken = KeyStore::BrokenFile()) throw std::runtime_error("can't use the key in " + broken->string());
  const std::string key = RandomBytes(kKeySize);
  if (!files::Write(KeyFile(), key)) throw std::runtime_error("can't write " + KeyFile().string());
  return key;
}

enum class Way { Decipher, Encipher };

// In place. The tag is made when enciphering, and checked when deciphering.
bool Transform(Way way, std::string nonce, std::string& bytes, std::string& tag) {
  const std::unique_ptr<EVP_CIPHER_CTX, decltype(&EVP_CIPHER_CTX_free)> owner(EVP_CIPHER_CTX_new(),
                                                                              EVP_CIPHER_CTX_free);
  EVP_CIPHER_CTX* cipher = owner.get();
  const bool enciphering = way == Way::Encipher;
  std::string key = Key();
  int size = 0;
  // The chain stops at the first call that fails. When deciphering, the expected tag must be set
  // before the final call, which compares it; when enciphering, the tag exists only after that
  // call. GCM keeps the length, so the output fits over the input.
  return EVP_CipherInit_ex(cipher, EVP_aes_256_gcm(), nullptr, Raw(key), Raw(nonce), enciphering) == 1 &&
         EVP_CipherUpdate(cipher, Raw(bytes), &size, Raw(bytes), bytes.size()) == 1 &&
         (enciphering || EVP_CIPHER_CTX_ctrl(cipher, EVP_CTRL_GCM_SET_TAG, kTagSize, tag.data()) == 1) &&
         EVP_CipherFinal_ex(cipher, Raw(bytes) + size, &size) == 1 &&
         (!enciphering || EVP_CIPHER_CTX_ctrl(cipher, EVP_CTRL_GCM_GET_TAG, kTagSize, tag.data()) == 1);
}

}  // namespace

std::optional<std::filesystem::path> KeyStore::BrokenFile() {
  const auto kept = files::Read(KeyFile());
  // A file that can't be read is a broken one if it exists. If there is none, Key can still make
  // it, so nothing is broken.
  const bool isUsable = kept ? kept->size() == kKeySize : !std::filesystem::exists(KeyFile());
  return isUsable ? std::nullopt : std::optional(KeyFile());
}

std::string KeyStore::Protect(std::string_view secret) {
  // Protecting the same secret twice gives two different texts.
  const std::string nonce = RandomBytes(kNonceSize);
  std::string bytes(secret);
  std::string tag(kTagSize, '\0');
  if (!Transform(Way::Encipher, nonce, bytes, tag)) throw std::runtime_error("a secret could not be enciphered");
  // A secret of 20 bytes gives 12 + 20 + 16 = 48 bytes, or 64 characters of base64 behind the
  // marker.
  return std::string(kMarker) + base64::Encode(nonce + bytes + tag);
}

std::optional<std::string> KeyStore::Reveal(std::string_view text) {
  if (!text.starts_with(kMarker)) return std::string(text);
  const std::optional<std::string> sealed = base64::Decode(text.substr(kMarker.size()));
  // Fewer than 28 bytes would make the unsigned subtraction below wrap around; exactly 28 is an
  // empty secret. BrokenFile is asked here because Key would throw for such a file.
  if (!sealed || sealed->size() < kNonceSize + kTagSize || BrokenFile()) return std::nullopt;
  std::string bytes = sealed->substr(kNonceSize, sealed->size() - kNonceSize - kTagSize);
  std::string tag = sealed->substr(sealed->size() - kTagSize);
  // On a wrong tag `bytes` already holds unverified output, which is dropped. If the key file is
  // gone, Key makes a new one and the tag doesn't match.
  if (!Transform(Way::Decipher, sealed->substr(0, kNonceSize), bytes, tag)) return std::nullopt;
  return bytes;
}
