/*
 * Gathers power for a gun from what its owner catches and spends it, or else gems, on the gun's
 * skill. Charge runs as a hook once a catch is paid and adds to the points in the account.
 * UseGunSkill checks the gun and what is running, has Pay take the price, tells the table and
 * starts the status on the player's Gunner.
 */
#include "localserver/room/skills/GunSkills.h"

#include "data/profiles/ZQ_SkillProfiles.h"
#include "data/profiles/ZQ_SpecialGunProfiles.h"
#include "localserver/drive/Controls.h"
#include "localserver/economy/Grants.h"
#include "localserver/economy/Weapons.h"
#include "localserver/room/play/Catch.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "net/records/room/PropRecords.h"
#include "net/records/room/WeaponRecords.h"

namespace localserver {

namespace {

constexpr int kLeastChargingBet = 10;

// The points are capped for the client, whose bar ends at a full power: 4500 are shown as 3000.
void TellPower(Player& player) {
  player.SendFish(FishMsg::UDP_SPECIAL_GUN_POWER,
                  SpecialGunPowerNotice{.cPos = player.seat,
                                        .sNeedBetValue = kLeastChargingBet,
                                        .iCurPower = std::min(player.account.Get<GunPower>().points, GunPower::kFull),
                                        .iMaxPower = GunPower::kFull});
}

// Of a gun whose time may be up. 0 for none.
int SkillOf(const Weapon* gun) {
  const int skill = gun ? ZQ_SpecialGunProfiles::GetEquipmentActiveSkill(gun->propId) : 0;
  return IsGunSkill(skill) ? skill : 0;
}

// The client charges its bar by itself, but not for everything that is paid. It hears that the power is full only when
// there is a reserve for the kills whose gold has yet to drop.
void Charge(Player& player, const Catch& caught) {
  // Small bets gather nothing, nor does a gun without one of the two skills. Whether the gun's
  // time is up isn't asked here, unlike in GunSkillOf.
  if (caught.head.usBetValue < kLeastChargingBet || SkillOf(Equipped(player.account, Weapon::kGun)) == 0) return;
  int& points = player.account.Get<GunPower>().points;
  // Whoever stands at the top has been told already, so the notice goes out once per filling: 5900
  // and a catch of 300 give 6000 and a notice, the next catch gives neither.
  if (points == GunPower::kMost) return;
  points = std::min(points + caught.Points(), GunPower::kMost);
  if (points == GunPower::kMost) TellPower(player);
}

// Of a gun that may have been changed since.
bool IsSkillRunning(const Gunner& gunner) {
  return gunner.HasStatus(ZQ_GameGlobalParam::GUNBASE_LIGHT_SHOT_STATUS) ||
         gunner.HasStatus(ZQ_GameGlobalParam::GUNBASE_LASER_SHOT_STATUS);
}

bool Pay(Player& player, int skillId) {
  int& points = player.account.Get<GunPower>().points;
  // Power goes first, and gems are touched only when it falls short of a full one.
  if (points < GunPower::kFull)
    return Take(player.account, kGems, ZQ_SkillProfiles::GetActiveSkillAttri(skillId)->m_lisPrice.at(0));
  TellPower(player);  // or a client that hasn't counted it all would take gems
  // What lies beyond a full power stays for the next use: 4500 becomes 1500. It can't go below
  // zero, as less than 3000 was turned away above.
  points -= GunPower::kFull;
  return true;
}

void EquipWeapon(ControlCall& call) {
  const Weapon* weapon = FindWeapon(call.Who(), call.At<int>(1));
  if (!weapon || Equip(call.Who(), static_cast<Weapon::Kind>(weapon->kind), weapon->propId) != Equipping::kDone) {
    throw std::invalid_argument("the account has no such gun or wings");
  }
}

const RoomHooks kHooks({.joinedGame = TellPower, .catchPaid = Charge});
const Controls kControls = {{"equip", EquipWeapon}};

}  // namespace

bool IsGunSkill(int skillId) {
  return skillId == ZQ_SkillProfiles::SKILL_LIGHT || skillId == ZQ_SkillProfiles::SKILL_LASER;
}

int GunSkillOf(const Account& account) {
  const Weapon* gun = Equipped(account, Weapon::kGun);
  return gun && HasExpired(gun->expiresAt) ? 0 : SkillOf(gun);
}

// Whole seconds; a time of 12500 would give 12.
int SecondsOfSkill(int skillId) { return ZQ_SkillProfiles::GetActiveSkillAttri(skillId)->m_lisCdTime.at(0) / 1000; }

void UseGunSkill(Player& player, const UseSkillReqDef& request) {
  const int skill = request.cSkillId;
  UseSkillNoticeDef notice{.cMsgInfo = UseSkillNoticeDef::kRefused, .cPos = player.seat, .SkillId = request.cSkillId};
  const int gems = player.account.gems;
  Gunner& gunner = player.Get<Gunner>();
  // Pay has to stand last, since it takes the price while the others merely ask. A refusal by them
  // costs nothing.
  if (GunSkillOf(player.account) != skill || IsSkillRunning(gunner) || !Pay(player, skill)) {
    return player.SendFish(FishMsg::UDP_USE_SKILL_NOTICE, notice);
  }
  notice.cMsgInfo = UseSkillNoticeDef::kUsed;
  // Pay doesn't say which way it was paid, so a drop in gems since the start tells it.
  if (player.account.gems < gems) notice.usCostPropID = kGems;
  player.table->SendFish(FishMsg::UDP_USE_SKILL_NOTICE, notice);
  gunner.StartStatus(skill == ZQ_SkillProfiles::SKILL_LIGHT ? ZQ_GameGlobalParam::GUNBASE_LIGHT_SHOT_STATUS
                                                            : ZQ_GameGlobalParam::GUNBASE_LASER_SHOT_STATUS,
                     SecondsOfSkill(skill));
}

}  // namespace localserver
