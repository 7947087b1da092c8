/*
 * Wraps OpenSSL's digests and Ed25519 check, and turns raw bytes into hex or base64 text and back.
 * Strings serve as byte buffers throughout, sized before OpenSSL or the parser writes into them.
 * Malformed text gives an empty optional, whereas a digest that can't be computed throws.
 */
#include "engine/core/Hashes.h"

#include <openssl/evp.h>

#include <charconv>
#include <memory>
#include <stdexcept>

#include "engine/core/Strings.h"

namespace {

const unsigned char* Raw(std::string_view bytes) { return reinterpret_cast<const unsigned char*>(bytes.data()); }
unsigned char* Writable(std::string& bytes) { return reinterpret_cast<unsigned char*>(bytes.data()); }

std::string Digest(const EVP_MD* kind, std::string_view bytes) {
  std::string result(EVP_MD_get_size(kind), '\0');
  if (!EVP_Digest(bytes.data(), bytes.size(), Writable(result), nullptr, kind, nullptr)) {
    throw std::runtime_error("the digest is not available");
  }
  return result;
}

}  // namespace

std::string digest::Md5(std::string_view bytes) { return Digest(EVP_md5(), bytes); }
std::string digest::Sha256(std::string_view bytes) { return Digest(EVP_sha256(), bytes); }

bool digest::IsSigned(std::string_view message, std::string_view signature, std::string_view publicKey) {
  // A key of the wrong length gives null here, which the check below turns into false.
  const std::unique_ptr<EVP_PKEY, decltype(&EVP_PKEY_free)> key(
      EVP_PKEY_new_raw_public_key(EVP_PKEY_ED25519, nullptr, Raw(publicKey), publicKey.size()), EVP_PKEY_free);
  const std::unique_ptr<EVP_MD_CTX, decltype(&EVP_MD_CTX_free)> check(EVP_MD_CTX_new(), EVP_MD_CTX_free);
  // No digest is named because Ed25519 does its own hashing. Success is exactly 1; errors may be
  // negative, so a plain truth test would accept them.
  return key && EVP_DigestVerifyInit(check.get(), nullptr, nullptr, nullptr, key.get()) == 1 &&
         EVP_DigestVerify(check.get(), Raw(signature), signature.size(), Raw(message), message.size()) == 1;
}

std::string hex::Encode(std::string_view bytes) {
  constexpr std::string_view kDigits = "0123456789abcdef";
  std::string text;
  text.reserve(bytes.size() * 2);
  // Unsigned, so that bytes above 127 don't become negative indices. The byte 0xAF gives a, then
  // f.
  for (const unsigned char byte : bytes) {
    text += kDigits[byte >> 4];
    text += kDigits[byte & 15];
  }
  return text;
}

std::string hex::EncodeUpper(std::string_view bytes) { return str::Upper(Encode(bytes)); }

std::optional<std::string> hex::Decode(std::string_view text) {
  if (text.size() % 2 != 0) return std::nullopt;
  std::string bytes(text.size() / 2, '\0');
  for (size_t i = 0; i < bytes.size(); ++i) {
    const char* pair = text.data() + 2 * i;
    // Both characters must be used up, so a pair like 1g fails after its first digit.
    if (std::from_chars(pair, pair + 2, Writable(bytes)[i], 16).ptr != pair + 2) return std::nullopt;
  }
  return bytes;
}

std::string base64::Encode(std::string_view bytes) {
  // Every started group of three bytes takes four characters: 4 bytes give 6 / 3 * 4 = 8.
  // OpenSSL's closing zero lands on the string's own terminator.
  std::string text((bytes.size() + 2) / 3 * 4, '\0');
  EVP_EncodeBlock(Writable(text), Raw(bytes), bytes.size());
  return text;
}

std::optional<std::string> base64::Decode(std::string_view text) {
  std::string digits(text);
  std::erase_if(digits, [](char c) { return c == ' ' || c == '\t' || c == '\r' || c == '\n'; });
  const size_t padding = digits.ends_with("==") ? 2 : digits.ends_with('=') ? 1 : 0;
  // Without any equals sign the search gives npos, the largest value, and passes.
  if (digits.size() % 4 != 0 || digits.find('=') < digits.size() - padding) return std::nullopt;

  std::string bytes(digits.size() / 4 * 3, '\0');
  // OpenSSL counts padding as zero bytes, so TQ== yields 3 bytes here and the resize below leaves
  // 1.
  if (EVP_DecodeBlock(Writable(bytes), Raw(digits), digits.size()) != std::ssize(bytes)) return std::nullopt;
  bytes.resize(bytes.size() - padding);
  return bytes;
}
