#pragma once

#include "net/DefaultStages.h"

// The fish socket has no head: a message's first byte is its type.
class ZQ_FishLogicDataPack : public ILogicDataPack {
 public:
  void Pack(Bytes& pData, int iMsgType) override { pData.at(0) = iMsgType; }
  int UnPack(const Bytes& pData) override { return pData.at(0); }
  std::shared_ptr<ILogicDataPack> Fresh() const override { return std::make_shared<ZQ_FishLogicDataPack>(); }
};

// The sockets of rooms aren't enciphered.
class ZQ_FishAesDec : public DefaultAesDec {};
