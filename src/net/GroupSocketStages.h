#pragma once

#include "net/DefaultStages.h"

// The stages of the group socket, which scripts open.

// The head `GroupMsgHeadDef`, of which only the type is written.
class ZQ_GroupLogicDataPack : public ILogicDataPack {
 public:
  void Pack(Bytes& pData, int iMsgType) override;
  int UnPack(const Bytes& pData) override;
  std::shared_ptr<ILogicDataPack> Fresh() const override { return std::make_shared<ZQ_GroupLogicDataPack>(); }
};

class ZQ_GroupAesDec : public DefaultAesDec {};
