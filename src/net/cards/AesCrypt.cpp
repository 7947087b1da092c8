/*
 * Enciphers and deciphers messages by running single AES blocks and doing the chaining by hand in
 * one working buffer. `DecryptBuf` undoes the steps of `EncryptBuf` in exactly the reverse order,
 * so a change to one needs the matching change in the other. Each key carries a mark for its
 * direction, which is checked before any block is run.
 */
#include "net/cards/AesCrypt.h"

#include <openssl/rand.h>

#include <stdexcept>

#include "engine/core/Log.h"

namespace {

constexpr size_t kBlock = AesCrypt::BLOCK_LEN;
constexpr char kKeyFill = 0x12;
constexpr uint32_t kForEnciphering = kBlock + 1;
constexpr uint32_t kForDeciphering = kBlock + 2;

AesCrypt::aes_ctx MakeKey(std::string key, uint32_t mark) {
  // A longer key is cut to 16 bytes and a shorter one is filled up, so "abc" gets 13 fill bytes.
  // Keys that share their first 16 bytes are therefore the same key.
  key.resize(AesCrypt::FIX_KEY_LEN, kKeyFill);
  const auto direction = mark == kForEnciphering ? Cipher::Direction::Encrypt : Cipher::Direction::Decrypt;
  return {.cipher = std::make_shared<Cipher>(Cipher::Kind::AesBlock, direction, key), .n_blk = mark};
}

Cipher& CipherOf(const AesCrypt::aes_ctx& ctx, uint32_t mark) {
  // A context that was never filled in has no cipher and is refused here, too.
  if (!ctx.cipher || ctx.n_blk != mark) throw std::invalid_argument("the key isn't made for this direction");
  return *ctx.cipher;
}

void RequireBlock(const Bytes& bytes) {
  if (bytes.size() < kBlock) throw std::length_error("the input is shorter than a block");
}

void RunBlock(Cipher& cipher, const uint8_t* in, uint8_t* out) {
  std::memcpy(out, cipher.Run(AsText({in, kBlock})).data(), kBlock);
}

void RunBlockAt(Cipher& cipher, Bytes& work, size_t offset) { RunBlock(cipher, &work[offset], &work[offset]); }

// Mixes the block before it into the block at `offset`, which may be partial.
void Chain(Bytes& work, size_t offset) {
  // `offset` must be at least one block, or the index of the block before would wrap below zero.
  for (size_t i = offset; i < std::min(offset + kBlock, work.size()); ++i) work[i] ^= work[i - kBlock];
}

void RunFirstBlock(Cipher& cipher, const Bytes& in, Bytes& out) {
  RequireBlock(in);
  // The output grows to a block but never shrinks, and bytes after the first 16 stay. When both
  // arguments are the same buffer, the check above ensures that this doesn't resize it.
  out.resize(std::max(out.size(), kBlock));
  RunBlock(cipher, in.data(), out.data());
}

}  // namespace

std::optional<Bytes> AesCrypt::Encrypt(const Bytes& data, const std::string& strKey) try {
  return EncryptBuf(data, EncryptKey(strKey));
} catch (const std::exception& failure) {
  Log::Info("AESCrypt.Encrypt, exp: {}", failure.what());
  return std::nullopt;
}

std::optional<Bytes> AesCrypt::Decrypt(const Bytes& data, const std::string& strKey) try {
  return DecryptBuf(data, DecryptKey(strKey));
} catch (const std::exception& failure) {
  Log::Info("AESCrypt.Decrypt, exp: {}", failure.what());
  return std::nullopt;
}

AesCrypt::aes_ctx AesCrypt::EncryptKey(const std::string& strKey) { return MakeKey(strKey, kForEnciphering); }

AesCrypt::aes_ctx AesCrypt::DecryptKey(const std::string& strKey) { return MakeKey(strKey, kForDeciphering); }

Bytes AesCrypt::EncryptBuf(const Bytes& data, const aes_ctx& ctx) {
  Cipher& cipher = CipherOf(ctx, kForEnciphering);
  Bytes work(kBlock);
  if (RAND_bytes(work.data(), kBlock) != 1) throw std::runtime_error("there are no random bytes");
  Append(work, data);
  for (size_t offset = kBlock; offset < work.size(); offset += kBlock) {
    Chain(work, offset);
    // A partial block at the end is only mixed here; the final pass below enciphers it.
    if (offset + kBlock <= work.size()) RunBlockAt(cipher, work, offset);
  }
  // The random block is enciphered after the loop because the first data block is chained to its
  // plain form.
  RunBlockAt(cipher, work, 0);
  // For 20 bytes of data `work` has 36: block 16 to 31 is done, 32 to 35 are only mixed, and this
  // pass covers 20 to 35. With no data it runs on the random block a second time.
  RunBlockAt(cipher, work, work.size() - kBlock);
  return work;
}

Bytes AesCrypt::DecryptBuf(const Bytes& data, const aes_ctx& ctx) {
  Cipher& cipher = CipherOf(ctx, kForDeciphering);
  RequireBlock(data);
  Bytes work = data;
  RunBlockAt(cipher, work, work.size() - kBlock);
  RunBlockAt(cipher, work, 0);
  // Going from the back keeps the preceding block in its enciphered form until it has been mixed
  // out. For 36 bytes the start is 35 / 16 * 16 = 32; for 16 bytes it is 0, and the result is
  // empty.
  for (size_t offset = (work.size() - 1) / kBlock * kBlock; offset > 0; offset -= kBlock) {
    if (offset + kBlock <= work.size()) RunBlockAt(cipher, work, offset);
    Chain(work, offset);
  }
  return {work.begin() + kBlock, work.end()};
}

void AesCrypt::EncryptBlk(const Bytes& in_blk, Bytes& out_blk, const aes_ctx& ctx) {
  RunFirstBlock(CipherOf(ctx, kForEnciphering), in_blk, out_blk);
}

void AesCrypt::DecryptBlk(const Bytes& in_blk, Bytes& out_blk, const aes_ctx& ctx) {
  RunFirstBlock(CipherOf(ctx, kForDeciphering), in_blk, out_blk);
}
