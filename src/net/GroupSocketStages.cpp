/*
 * Puts the type into a `GroupMsgHeadDef` and reads it back; a message shorter than that head
 * throws.
 */
#include "net/GroupSocketStages.h"

#include "net/HeadOf.h"
#include "net/records/lobby/GroupRecords.h"

void ZQ_GroupLogicDataPack::Pack(Bytes& pData, int iMsgType) {
  auto head = HeadOf<GroupMsgHeadDef>(pData);
  head.cMsgType = iMsgType;
  XConvert::Write(head, pData.data());
}

int ZQ_GroupLogicDataPack::UnPack(const Bytes& pData) { return HeadOf<GroupMsgHeadDef>(pData).cMsgType; }
