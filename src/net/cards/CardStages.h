#pragma once

#include "net/DefaultStages.h"

// The stages of the card games' sockets.

// Says that it enciphers, which the servers expect in every frame's flag, and doesn't.
class KXAesDec : public DefaultAesDec {
 public:
  bool IsEnc() const override { return true; }
  bool IsDec() const override { return true; }
  std::shared_ptr<IAesDec> Fresh() const override { return std::make_shared<KXAesDec>(); }
};

// The head `KXMsgHeadDef`.
class KXLogicDataPack : public ILogicDataPack {
 public:
  void Pack(Bytes& pData, int iMsgType) override;
  int UnPack(const Bytes& pData) override;
  std::shared_ptr<ILogicDataPack> Fresh() const override { return std::make_shared<KXLogicDataPack>(); }
};

class KXDataPack : public DefaultDataPack {};

// A second set for scripts: the room's head and frame around a real cipher, `AesCrypt`.

class AesDecDefault : public IAesDec {
 public:
  // With the key of the settings.
  AesDecDefault();
  explicit AesDecDefault(std::string key) : key_(std::move(key)) {}

  Bytes Encrypt(Bytes data) override;
  Bytes Decrypt(Bytes data) override;
  bool IsEnc() const override { return true; }
  bool IsDec() const override { return true; }
  std::shared_ptr<IAesDec> Fresh() const override { return std::make_shared<AesDecDefault>(key_); }

 private:
  std::string key_;
};

class LogicDataPackDefault : public DefaultLogicPacker {};
class DataPackDefault : public DefaultDataPack {};
