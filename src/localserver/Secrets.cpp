/*
 * Turns passwords and tokens into storable text and checks candidates against it. A password's
 * stored form carries its own rounds and salt, so a check hashes the candidate with those and
 * compares the whole text; passwords stored before a change of the setting still match. A token is
 * random already and gets a single unsalted SHA-256.
 */
#include "localserver/Secrets.h"

#include <openssl/crypto.h>
#include <openssl/evp.h>
#include <openssl/rand.h>

#include "engine/core/Hashes.h"
#include "engine/core/Strings.h"
#include "engine/host/CheckedSetting.h"
#include "net/Wire.h"

namespace localserver::secrets {

namespace {

const NumberSetting kHashRounds("password_hash_rounds", 1, 100'000'000);

std::string RandomHex() {
  // 16 bytes give 32 hex characters, which can't contain the colon that separates the parts of a
  // stored password.
  std::array<uint8_t, 16> bytes;
  if (RAND_bytes(bytes.data(), bytes.size()) != 1) throw std::runtime_error("the system gives no random bytes");
  return hex::Encode(AsText(bytes));
}

std::string Hash(std::string_view password, int rounds, std::string_view salt) {
  std::array<uint8_t, 32> hash;
  if (PKCS5_PBKDF2_HMAC(password.data(), password.size(), AsBytes(salt).data(), salt.size(), rounds, EVP_sha256(),
                        hash.size(), hash.data()) != 1) {
    throw std::runtime_error("a password can't be hashed");
  }
  return fmt::format("{}:{}:{}", rounds, salt, hex::Encode(AsText(hash)));
}

}  // namespace

std::string HashPassword(std::string_view password) { return Hash(password, kHashRounds.Get(), RandomHex()); }

bool IsPassword(std::string_view password, const std::string& stored) {
  const std::vector<std::string> parts = str::Split(stored, ':');
  return Equal(Hash(password, str::Parse<int>(parts.at(0)), parts.at(1)), stored);
}

std::string NewToken() { return RandomHex(); }
std::string HashToken(std::string_view token) { return hex::Encode(digest::Sha256(token)); }

bool Equal(std::string_view a, std::string_view b) {
  // The sizes come first because `CRYPTO_memcmp` reads `a.size()` bytes from both.
  return a.size() == b.size() && CRYPTO_memcmp(a.data(), b.data(), a.size()) == 0;
}

}  // namespace localserver::secrets
