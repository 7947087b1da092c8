/*
 * Lays out the requests and replies by which a player equips guns, learns and equips skills, and
 * forges or breaks down gear. A request begins with the 40-byte LBMsgHeadDef, a reply directly
 * with its result. Forging takes two rounds: the info request fetches the next level and its cost,
 * and the forge request then states the same figures back. Skill lists follow a reply that counts
 * them. Some requests are general envelopes of a type and loose parameters, whose meaning the
 * struct doesn't show.
 */
#pragma once

#include "net/MsgHeads.h"

// Guns, wings, skills, and their forging.

struct CloseFuncGunDef {
  Text<64> closeFunGunString;
};
WIRE_SIZE(CloseFuncGunDef, 64);

// Request 55.
struct DecomposeMaterialReqDef {
  LBMsgHeadDef msgHead;
  int32_t iPropId = 0;
  int32_t iPropNum = 0;
};
WIRE_SIZE(DecomposeMaterialReqDef, 48);

// Reply 55.
struct DecomposeMaterialResDef {
  int32_t iResult = 0;
  int32_t iAddEssenceNum = 0;
};
WIRE_SIZE(DecomposeMaterialResDef, 8);

struct EquimentFishSkillReqDef {
  LBMsgHeadDef msgHead;
  int32_t skill1 = 0;
  int32_t skill2 = 0;
  int32_t skill3 = 0;
};
WIRE_SIZE(EquimentFishSkillReqDef, 52);

// Reply 81.
struct EquimentFishSkillResDef {
  int32_t iResult = 0;
  // Counts the EquimentFishSkillSingleResDef records that follow: 3 skills make 8 + 3 * 4 = 20
  // bytes.
  int32_t iSkillLen = 0;
};
WIRE_SIZE(EquimentFishSkillResDef, 8);

// In reply 81.
struct EquimentFishSkillSingleResDef {
  int32_t iSkillType = 0;
};
WIRE_SIZE(EquimentFishSkillSingleResDef, 4);

// Request 13.
struct EquipGunReqDef {
  LBMsgHeadDef msgHead;
  int32_t iGunUUID = 0;
  int32_t iGunID = 0;
  int32_t iGunLevel = 0;
  int32_t iEndTimeStamp = 0;
};
WIRE_SIZE(EquipGunReqDef, 56);

// Reply 13.
struct EquipGunResDef {
  int32_t iResult = 0;
};
WIRE_SIZE(EquipGunResDef, 4);

// Request 45.
struct EquipGunSeatReqDef {
  LBMsgHeadDef msgHead;
  int32_t iPropId = 0;
};
WIRE_SIZE(EquipGunSeatReqDef, 44);

// Reply 45.
struct EquipGunSeatResDef {
  int32_t iResult = 0;
};
WIRE_SIZE(EquipGunSeatResDef, 4);

// In reply 8, in reply 49, in reply 770, in reply 27.
struct EquipmentInfoDef {
  int32_t iUUID = 0;
  int32_t iPropID = 0;
  int32_t iLevelNum = 0;
  int32_t iEndTimeStamp = 0;
  int32_t iIsEquiped = 0;
  int32_t iLevel = 0;
  int32_t iWeaponType = 0;
  int32_t iHaveType = 0;
  int32_t iFuncFlag = 0;
  int32_t iTmp1 = 0;
  int32_t iTmp2 = 0;
};
WIRE_SIZE(EquipmentInfoDef, 44);

// Request 246.
struct ExchangeEnergyReq {
  LBMsgHeadDef msgHead;
  int32_t exchangeType = 0;
};
WIRE_SIZE(ExchangeEnergyReq, 44);

// Reply 246.
struct ExchangeEnergyRes {
  int32_t iResult = 0;
  int32_t exchangeType = 0;
  int32_t costEnergy = 0;
  // Unaligned because the value begins at offset 12. A plain int64_t with an alignment of 8 would
  // move to 16 and push propId and propNum along, and the record would grow from 28 to 32 bytes.
  Unaligned<int64_t> curEnergy;
  int32_t propId = 0;
  int32_t propNum = 0;
};
WIRE_SIZE(ExchangeEnergyRes, 28);

// Request 214.
struct ForgeCloakInfoReqDef {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(ForgeCloakInfoReqDef, 40);

// Reply 214.
struct ForgeCloakInfoResDef {
  int32_t iResult = 0;
  int32_t nextWeaponLevel = 0;
  int32_t needMaterial0 = 0;
  int32_t needMaterial1 = 0;
  int32_t needMaterial2 = 0;
  int32_t needMaterial3 = 0;
  int32_t needCrystalBall = 0;
  int32_t needDiamond = 0;
  int32_t icurWeaponLevel = 0;
  // Nine 32-bit fields come before, so this starts at 36, which is no multiple of 8. A plain
  // int64_t would start at 40 and shift the four exchange costs.
  Unaligned<int64_t> curEnergy;
  int32_t exchangeBulletCost = 0;
  int32_t exchangeLuckyPottionCost = 0;
  int32_t exchangeMapCost = 0;
  int32_t exchangeGourdCost = 0;
};
WIRE_SIZE(ForgeCloakInfoResDef, 60);

// Request 215.
struct ForgeCloakReqDef {
  LBMsgHeadDef msgHead;
  // These seven fields have the names and order of those after iResult in ForgeCloakInfoResDef, so
  // the quoted level and cost can be carried over one by one.
  int32_t nextWeaponLevel = 0;
  int32_t needMaterial0 = 0;
  int32_t needMaterial1 = 0;
  int32_t needMaterial2 = 0;
  int32_t needMaterial3 = 0;
  int32_t needCrystalBall = 0;
  int32_t needDiamond = 0;
};
WIRE_SIZE(ForgeCloakReqDef, 68);

// Reply 215.
struct ForgeCloakResDef {
  int32_t iResult = 0;
  int32_t nextWeaponLevel = 0;
  int32_t needMaterial0 = 0;
  int32_t needMaterial1 = 0;
  int32_t needMaterial2 = 0;
  int32_t needMaterial3 = 0;
  int32_t needCrystalBall = 0;
  int32_t needDiamond = 0;
};
WIRE_SIZE(ForgeCloakResDef, 32);

// Request 53.
struct ForgeGunInfoReqDef {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(ForgeGunInfoReqDef, 40);

// Reply 53.
struct ForgeGunInfoResDef {
  int32_t iResult = 0;
  int32_t iNextWeaponLevel = 0;
  int32_t iNeedMaterial0 = 0;
  int32_t iNeedMaterial1 = 0;
  int32_t iNeedMaterial2 = 0;
  int32_t iNeedMaterial3 = 0;
  int32_t iSucNeedEssence = 0;
};
WIRE_SIZE(ForgeGunInfoResDef, 28);

// Request 54.
struct ForgeGunReqDef {
  LBMsgHeadDef msgHead;
  // The six figures of ForgeGunInfoResDef after its iResult: 40 + 6 * 4 = 64 bytes. Unlike the
  // cloak's, they count essence, and no crystal balls or diamonds.
  int32_t iNextWeaponLevel = 0;
  int32_t iNeedMaterial0 = 0;
  int32_t iNeedMaterial1 = 0;
  int32_t iNeedMaterial2 = 0;
  int32_t iNeedMaterial3 = 0;
  int32_t iSucNeedEssence = 0;
};
WIRE_SIZE(ForgeGunReqDef, 64);

// Reply 54.
struct ForgeGunResDef {
  int32_t iResult = 0;
  int32_t iNextWeaponLevel = 0;
  int32_t iNeedMaterial0 = 0;
  int32_t iNeedMaterial1 = 0;
  int32_t iNeedMaterial2 = 0;
  int32_t iNeedMaterial3 = 0;
  int32_t iSucNeedEssence = 0;
};
WIRE_SIZE(ForgeGunResDef, 28);

struct GunInfoDef {
  int32_t iUUID = 0;
  int32_t iPropID = 0;
  // At offset 8 here but at 16 in EquipmentInfoDef, which has the level and end time before it.
  // The first two fields agree, yet one record can't be read as the other.
  int32_t iIsEquiped = 0;
};
WIRE_SIZE(GunInfoDef, 12);

// Request 824.
struct HandleNewArtifactReq {
  LBMsgHeadDef msgHead;
  int32_t iReqType = 0;
  int32_t iParam = 0;
  int32_t iParamNum = 0;
};
WIRE_SIZE(HandleNewArtifactReq, 52);

// Reply 824.
struct HandleNewArtifactRes {
  int32_t iResultType = 0;
  int32_t iResType = 0;
  // The struct holds all 4096 bytes however short the JSON is, so it comes to 8 + 4096 = 4104.
  Text<4096> json;
};
WIRE_SIZE(HandleNewArtifactRes, 4104);

struct HandleUpdateGunInfoReq {
  LBMsgHeadDef msgHead;
  int32_t iReqType = 0;
  int32_t iParam_1 = 0;
  int32_t iParam_2 = 0;
};
WIRE_SIZE(HandleUpdateGunInfoReq, 52);

// Request 80.
struct LearnFishSkillReqDef {
  LBMsgHeadDef msgHead;
  int32_t skillType = 0;
  int32_t skillLevel = 0;
};
WIRE_SIZE(LearnFishSkillReqDef, 48);

// Reply 80.
struct LearnFishSkillResDef {
  int32_t iResult = 0;
  int32_t skillType = 0;
  int32_t skillLevel = 0;
  int32_t equiment = 0;
  int32_t costItemId = 0;
  int32_t costItemNum = 0;
};
WIRE_SIZE(LearnFishSkillResDef, 24);

// Request 82.
struct QueryFishSkillReqDef {
  LBMsgHeadDef msgHead;
};
WIRE_SIZE(QueryFishSkillReqDef, 40);

// Reply 82.
struct QueryFishSkillResDef {
  int32_t iResult = 0;
  // An entry takes 12 bytes here, not the 4 of reply 81, since it also has the level and whether
  // the skill is equipped: 3 skills make 8 + 3 * 12 = 44.
  int32_t iSkillLen = 0;
};
WIRE_SIZE(QueryFishSkillResDef, 8);

// In reply 82, in reply 27.
struct QueryFishSkillSingleResDef {
  int32_t iSkillType = 0;
  int32_t iSkillLevel = 0;
  int32_t iEquiment = 0;
};
WIRE_SIZE(QueryFishSkillSingleResDef, 12);

// Request 809.
struct RongZhuInfoReqDef {
  LBMsgHeadDef msgHead;
  int32_t iReqType = 0;
  int32_t param_1 = 0;
  // A text of its own beside the number in param_1, with half the room of the reply's jsonStr: 40
  // + 4 + 4 + 1024 = 1072 bytes.
  Text<1024> param_2;
};
WIRE_SIZE(RongZhuInfoReqDef, 1072);

// Reply 809.
struct RongZhuInfoRespDef {
  int32_t iResult = 0;
  int32_t reqType = 0;
  Text<2048> jsonStr;
};
WIRE_SIZE(RongZhuInfoRespDef, 2056);

// Request 820. `tempA` says what to do, and `tempB` how many or which state.
struct UpgradeWeaponReqDef {
  LBMsgHeadDef msgHead;
  int32_t propId = 0;
  int32_t tempA = 0;
  int32_t tempB = 0;
  int32_t tempC = 0;
};
WIRE_SIZE(UpgradeWeaponReqDef, 56);
