/*
 * Adds up the percentage bonuses that the player has for a skill type. GetAddPercent goes through
 * the guns and the wings configured with that type, takes the level of those that are held and not
 * expired, and sums the skill values at these levels. The getters for single occasions choose the
 * skill type and add percentages kept in fields, such as YuZhuoAddPercent. No sum is kept, so a
 * change of level or an expiry counts from the next call on.
 */
#include "data/global/GlobalHelpers.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_SpecialGunProfiles.h"
#include "data/profiles/ZQ_WingProfiles.h"
#include "engine/reflect/Replaceable.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "net/session/GDUtil.h"

namespace {

enum class Gear { Gun, Wing };

// Kept apart from level 0, at which an item is held and its skill value is still asked for.
constexpr int kNotHeld = -1;
constexpr int kBonusTask = 0;  // only a charm gives it

int LevelHeldBy(auto& player, Gear gear, int id) {
  const int level = player.GetEquipmentLevel(id);
  if (level < 0) return kNotHeld;
  // Guns and wings share the question about the level but have separate expiry checks, so gear
  // must match the kind of the id.
  const bool expired = gear == Gear::Gun ? player.IsGunOverdue(id) : player.IsGunBaseOverdue(id);
  return expired ? kNotHeld : level;
}

int LevelHeld(Gear gear, int id) {
  if (ZQ_GlobalData::IsInLobby()) {
    // In the lobby a missing player node ends in kNotHeld; the seat of a room is not asked
    // instead.
    if (const auto player = GDUtil::LobbyPlayerNode()) return LevelHeldBy(*player, gear, id);
  } else if (const auto player = GDUtil::GamePlayerNode()) {
    return LevelHeldBy(*player, gear, id);
  }
  return kNotHeld;
}

}  // namespace

int ZQ_GlobalData::GetAddPercent(int skillType) {
  REPLACEABLE(skillType);
  // Everything held counts, not just what is equipped: two guns that give 5 and 3 and wings that
  // give 2 make 10.
  return GetGunTotalAddPercent(skillType) + GetGunBaseTotalAddPercent(skillType);
}

int ZQ_GlobalData::GetBuyCoinsAddPercent() {
  REPLACEABLE();
  return XiangLuAddPercent + GetAddPercent(kBonusCoinPurchase);
}

int ZQ_GlobalData::GetAristocraticGiftAddPercent() {
  REPLACEABLE();
  return GetAddPercent(kBonusNobleGift);
}

int ZQ_GlobalData::GetVipAddPercent() {
  REPLACEABLE();
  return GetAddPercent(kBonusVip);
}

int ZQ_GlobalData::GetDailySignAddPercent() {
  REPLACEABLE();
  return GetAddPercent(kBonusDailySign) + YuZhuoAddPercent;
}

int ZQ_GlobalData::GetPiggyYinhAddPercent() {
  REPLACEABLE();
  return GetAddPercent(kBonusPiggyBank) + YuZhuoAddPercent + JiuChiDingPaAddPercent;
}

int ZQ_GlobalData::GetJackpotTurnAddPercent() {
  REPLACEABLE();
  return GetAddPercent(kBonusJackpotWheel);
}

int ZQ_GlobalData::GetFortuneAddPercent() {
  REPLACEABLE();
  return GetAddPercent(kBonusFortune) + YuZhuoAddPercent;
}

int ZQ_GlobalData::GetFreeLottAddPercent() {
  REPLACEABLE();
  return GetAddPercent(kBonusFreeLottery);
}

int ZQ_GlobalData::GetTaskAddPercent() {
  REPLACEABLE();
  return YuZhuoAddPercent;
}

int ZQ_GlobalData::GetMythicalAnimalsAddPercent(int skillType) {
  REPLACEABLE(skillType);
  // Only the part that doesn't come from guns or wings. For kBonusPiggyBank this is
  // YuZhuoAddPercent alone, while GetPiggyYinhAddPercent adds JiuChiDingPaAddPercent as well.
  if (global_data::IsOneOf(skillType, {kBonusTask, kBonusDailySign, kBonusPiggyBank, kBonusFortune}))
    return YuZhuoAddPercent;
  return skillType == kBonusCoinPurchase ? XiangLuAddPercent : 0;
}

int ZQ_GlobalData::GetGunTotalAddPercent(int skillType) {
  REPLACEABLE(skillType);
  const auto guns = ZQ_SpecialGunProfiles::GetListBySkillType(skillType);
  if (!guns) return 0;
  int total = 0;
  // m_iGunType serves as the gun's id, both in the player's model and in the configuration.
  for (const auto& gun : *guns) total += GetGunAddPercent(gun->m_iGunType, skillType);
  return total;
}

int ZQ_GlobalData::GetGunBaseTotalAddPercent(int skillType) {
  REPLACEABLE(skillType);
  const auto wings = ZQ_WingProfiles::GetListBySkillType(skillType);
  if (!wings) return 0;
  int total = 0;
  for (const auto& wing : *wings) total += GetGunBaseAddPercent(wing->m_iWingType, skillType);
  return total;
}

int ZQ_GlobalData::GetGunAddPercent(int iGunID, int skillType) {
  REPLACEABLE(iGunID, skillType);
  const int level = LevelHeld(Gear::Gun, iGunID);
  // Asked before the configuration, so the error below is logged only for a gun that is held but
  // has no row.
  if (level == kNotHeld) return 0;
  if (const auto gun = ZQ_SpecialGunProfiles::GetEquipmentBaseAtt(iGunID)) {
    return ZQ_SpecialGunProfiles::GetGunSkillValue(*gun, skillType, level);
  }
  Log::Error("该炮台,id:{0},没有找到!", iGunID);
  return 0;
}

int ZQ_GlobalData::GetGunBaseAddPercent(int iGunBaseID, int skillType) {
  REPLACEABLE(iGunBaseID, skillType);
  const int level = LevelHeld(Gear::Wing, iGunBaseID);
  if (level == kNotHeld) return 0;
  if (const auto wing = ZQ_WingProfiles::GetWingAttri(iGunBaseID)) {
    return ZQ_WingProfiles::GetWingSkillValue(*wing, skillType, level);
  }
  Log::Error("该翅膀,id:{0},没有找到!", iGunBaseID);
  return 0;
}
