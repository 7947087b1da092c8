#pragma once

#include <memory>

#include "net/Wire.h"

struct evp_cipher_ctx_st;

// A standard block cipher with its key, for one direction. A key of the wrong length throws, and so does bad padding.
class Cipher {
 public:
  enum class Kind {
    DesEcb,    // with PKCS7 padding
    AesCbc,    // AES-128 with PKCS7 padding
    AesEcb,    // the same, each block by itself
    AesBlock,  // the same on whole blocks, without padding
  };
  enum class Direction { Encrypt, Decrypt };

  Cipher(Kind kind, Direction direction, std::string_view key, std::string_view iv = "");

  std::string Run(std::string_view input);

 private:
  std::unique_ptr<evp_cipher_ctx_st, void (*)(evp_cipher_ctx_st*)> context_;
  std::string iv_;
};
