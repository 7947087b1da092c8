#pragma once

#include <optional>

#include "net/Cipher.h"

// AES-128 for messages of any length, which grow by exactly one block: a random starting block goes in front,
// enciphered; the blocks are chained; and the last 16 bytes are enciphered once more, which hides a partial block
// without padding. A wrong key isn't noticed.
class AesCrypt {
 public:
  static constexpr int BLOCK_LEN = 16;
  static constexpr int FIX_KEY_LEN = 16;

  // A key made ready for one direction.
  struct aes_ctx {
    std::shared_ptr<Cipher> cipher;
    uint32_t n_rnd = 10;
    uint32_t n_blk = 0;  // 17 for enciphering, 18 for deciphering
  };

  // These two log a failure and give nothing; the others throw.
  static std::optional<Bytes> Encrypt(const Bytes& data, const std::string& strKey);
  static std::optional<Bytes> Decrypt(const Bytes& data, const std::string& strKey);

  static aes_ctx EncryptKey(const std::string& strKey);
  static aes_ctx DecryptKey(const std::string& strKey);
  static Bytes EncryptBuf(const Bytes& data, const aes_ctx& ctx);
  static Bytes DecryptBuf(const Bytes& data, const aes_ctx& ctx);
  // The first 16 bytes, into the first 16; the two may be the same.
  static void EncryptBlk(const Bytes& in_blk, Bytes& out_blk, const aes_ctx& ctx);
  static void DecryptBlk(const Bytes& in_blk, Bytes& out_blk, const aes_ctx& ctx);
};
