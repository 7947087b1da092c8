#pragma once

#include <optional>
#include <string>
#include <string_view>

// Digests, as raw bytes: `hex::Encode(digest::Md5(text))`.
namespace digest {

std::string Md5(std::string_view bytes);
std::string Sha256(std::string_view bytes);

// Whether `signature` is the Ed25519 signature of `message` under the raw 32-byte `publicKey`.
bool IsSigned(std::string_view message, std::string_view signature, std::string_view publicKey);

}  // namespace digest

namespace hex {

std::string Encode(std::string_view bytes);  // lower case
std::string EncodeUpper(std::string_view bytes);
std::optional<std::string> Decode(std::string_view text);  // either case

}  // namespace hex

namespace base64 {

std::string Encode(std::string_view bytes);
std::optional<std::string> Decode(std::string_view text);  // skips white space

}  // namespace base64
