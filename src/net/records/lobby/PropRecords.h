#pragma once

#include "net/MsgHeads.h"

// Props, boxes, the safe box and the piggy bank.

struct CarnivalOpenBoxReqDef {
  LBMsgHeadDef msgHead;
  int32_t iOpenBoxIndex = 0;
  int32_t iOpenBoxType = 0;
};
WIRE_SIZE(CarnivalOpenBoxReqDef, 48);

struct CarnivalOpenBoxResDef {
  int32_t iResult = 0;
  int32_t iOpenBoxID = 0;
  int32_t iOpenBoxPos = 0;
  int32_t iOpenCost = 0;
  int32_t iAwardTypeNum = 0;
  int32_t iAwardPoint = 0;
};
WIRE_SIZE(CarnivalOpenBoxResDef, 24);

struct GetPiggyYinhInfoReqDef {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(GetPiggyYinhInfoReqDef, 40);

// Reply 139.
struct GetPiggyYinhInfoResDef {
  int32_t iResult = 0;
  int32_t iPigGold = 0;
  int32_t iIsCanOpenPig = 0;
};
WIRE_SIZE(GetPiggyYinhInfoResDef, 12);

// Request 8.
struct GetPropAndEquipmentReqDef {
  LBMsgHeadDef msgHead;
  int32_t iGetPackageType = 0;  // an `inventory::Kind`
};
WIRE_SIZE(GetPropAndEquipmentReqDef, 44);

// Reply 8.
struct GetPropAndEquipmentResDef {
  int32_t iResult = 0;
  Unaligned<int64_t> moneyNum;
  int32_t iPropNum = 0;
  int32_t iEquipmentNum = 0;
};
WIRE_SIZE(GetPropAndEquipmentResDef, 20);

// Request 221.
struct GetYinhInfoReq {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(GetYinhInfoReq, 40);

// Reply 221.
struct GetYinhInfoRes {
  int32_t iPropSize = 0;
};
WIRE_SIZE(GetYinhInfoRes, 4);

// Request 220.
struct GetYinhPropReq {
  LBMsgHeadDef msgHead;
  int32_t iPropId = 0;
  int32_t iPropNum = 0;
  Text<20> presentPwd;
};
WIRE_SIZE(GetYinhPropReq, 68);

// Reply 220.
struct GetYinhPropRes {
  int32_t iRet = 0;
  int32_t iPropId = 0;
  Unaligned<int64_t> iYinhNum;
  Unaligned<int64_t> iPlayerNum;
};
WIRE_SIZE(GetYinhPropRes, 24);

// Request 84.
struct MergeReqDef {
  LBMsgHeadDef msgHead;
  int32_t targetItem = 0;
  int32_t targetNum = 0;
};
WIRE_SIZE(MergeReqDef, 48);

// Reply 84.
struct MergeResDef {
  int32_t iResult = 0;
  int32_t iSuccessNum = 0;
  int32_t iFaildNum = 0;
  int32_t iTargetItem = 0;
  int32_t iNeedUpdateNum = 0;
};
WIRE_SIZE(MergeResDef, 20);

// In reply 84.
struct MergeSingleResDef {
  int32_t iItemId = 0;
  int32_t iItemNum = 0;
};
WIRE_SIZE(MergeSingleResDef, 8);

// Request 830.
struct OpenBoxReq {
  enum Kind { kCoinBox = 1, kPropBox = 2 };

  LBMsgHeadDef msgHead;
  int32_t iReqType = 0;
  int32_t iPropID = 0;
  int32_t iPropNum = 0;
};
WIRE_SIZE(OpenBoxReq, 52);

// Reply 830; `iLen` bytes of JSON follow.
struct OpenBoxRes {
  int32_t iResult = 0;
  int32_t iReqType = 0;
  int32_t iLen = 0;
};
WIRE_SIZE(OpenBoxRes, 12);

// Request 140.
struct OpenPiggyYinhReqDef {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(OpenPiggyYinhReqDef, 40);

// Reply 140.
struct OpenPiggyYinhResDef {
  int32_t iResult = 0;
  Unaligned<int64_t> iGetGold;
  int32_t iShowSmallPig = 0;
  int32_t iShowIndex = 0;
};
WIRE_SIZE(OpenPiggyYinhResDef, 20);

struct PropInfoRes {
  int32_t int_propID = 0;
  int32_t int_propNum = 0;
};
WIRE_SIZE(PropInfoRes, 8);

// Request 24.
struct PropOpenReqDef {
  LBMsgHeadDef msgHead;
  int32_t iBoxID = 0;
  int32_t iBoxNum = 0;
};
WIRE_SIZE(PropOpenReqDef, 48);

// Reply 24.
struct PropOpenResDef {
  int32_t iResult = 0;
  int32_t iLeftBoxNum = 0;
  int32_t iLeftKeyNum = 0;
  int32_t iAwardType = 0;
  int32_t iAwardPropID = 0;
  int32_t iAwardValue = 0;
};
WIRE_SIZE(PropOpenResDef, 24);

// Request 219.
struct SaveYinhPropReq {
  LBMsgHeadDef msgHead;
  int32_t iPropId = 0;
  int32_t iPropNum = 0;
  Text<20> presentPwd;
};
WIRE_SIZE(SaveYinhPropReq, 68);

// Reply 219, in reply 220.
struct SaveYinhPropRes {
  int32_t iRet = 0;
  int32_t iPropId = 0;
  Unaligned<int64_t> iYinhNum;
  Unaligned<int64_t> iPlayerNum;
};
WIRE_SIZE(SaveYinhPropRes, 24);

// Request 802.
struct SeasonCouponSellsReqDef {
  LBMsgHeadDef msgHead;
  int32_t iReqType = 0;
  int32_t i_operateParam = 0;
};
WIRE_SIZE(SeasonCouponSellsReqDef, 48);

// In reply 221.
struct YinhPropInfo {
  int32_t iPropId = 0;
  Unaligned<int64_t> iPropNum;
};
WIRE_SIZE(YinhPropInfo, 12);
