// From a shot that has been decided to the record from which its bullet is made.

#include <algorithm>

#include "app/effects/SpriteAnim.h"
#include "app/motion/TimedLife.h"
#include "assets/ZQ_GunRes.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_SkillProfiles.h"
#include "data/profiles/ZQ_SpecialGunProfiles.h"
#include "engine/draw/Camera.h"
#include "engine/motion/clips/StateAnimator.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/Me.h"
#include "models/room/ShownMoney.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "room/ZQ_GameContain.h"
#include "room/fish/FishPrefabInfo.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/guns/ZQ_GunBase.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/scores/ZQ_ZhuanpanPanel.h"
#include "room/hud/seat/ZQ_PlayMainPanel.h"
#include "room/shots/GeneralInfos.h"
#include "room/skills/ZQ_StormSkillSmallPanel.h"

namespace {

using ShotType = ZQ_GameGlobalParam::ShotType;

constexpr int kHiddenShot = 1;  // `iShowShot` of one that the gun doesn't show
// Seconds from taking a pooled flame until ReturnOldestFireEff runs for it.
constexpr double kPooledFireLife = 0.1;

constexpr double kStormWindUp = 0.5;  // each of its two parts
// Seconds, waited after each bomb including the last, so one bomb takes 0.5 + 0.5 + 4 = 5 s and
// three keep the shooter in storm status for 15 s.
constexpr double kStormPause = 4;
constexpr float kStormReach = 3;

// The timer is used unchecked once there is a flash, so a gun that has one must have the other.
void Flash(GameObject* flash, TimedHiding* timer) {
  if (!flash) return;
  flash->SetActive(true);
  timer->Rest();
  timer->SetEnabled(true);
}

// A skill outlasts its gun when that is changed, and only a gun that has it knows how it looks.
int LooksOfShot(ShotType type, int equipped) {
  // 0 stands for a shot without a skill, which keeps the looks of the equipped gun. For a skill
  // shot the equipped gun is asked first, then the table in its own order, and if no row has the
  // skill the equipped gun is used after all.
  const int skill = type == ShotType::SHOT_LIGHTINT ? ZQ_SkillProfiles::SKILL_LIGHT
                    : type == ShotType::SHOT_LASER  ? ZQ_SkillProfiles::SKILL_LASER
                                                    : 0;
  const auto hasIt = [=](int gun) { return ZQ_SpecialGunProfiles::GetEquipmentActiveSkill(gun) == skill; };
  if (skill == 0 || hasIt(equipped)) return equipped;
  const auto& guns = ZQ_SpecialGunProfiles::m_listSpecialGunAttri;
  const auto gun = std::ranges::find_if(guns, [&](const auto& row) { return hasIt(row->m_iGunType); });
  return gun == guns.end() ? equipped : (*gun)->m_iGunType;
}

// Gives null for a missing parent or an index past the last child, so a gun model with fewer parts
// merely skips that part of the storm's show.
Ref<GameObject> ChildIfThere(const GameObject* parent, int index) {
  return parent && index < parent->ChildCount() ? parent->Child(index) : nullptr;
}

}  // namespace

Vec3 ZQ_GunBase::GetFirePoint() const {
  REPLACEABLE(this);
  return (fire2 && IsInViolent() ? fire2 : fire)->Position();
}

void ZQ_GunBase::GetGunFirePointInfo(float& fAngle, Vec3& position) const {
  REPLACEABLE(this, fAngle, position);
  // BarrelAngle rounds before it wraps, so a barrel read back as 359.9996 gives 0 here and not
  // 360.
  fAngle = BarrelAngle();
  position = GetFirePoint();
}

Vec3 ZQ_GunBase::ScreenPointOf(Vec3 world) {
  return ZQ_GameContain::Instance()->m_mainCamera->WorldToScreenPoint(world);
}

// The shot is read from the table's m_lastBaseShot, so it must be stored there before this is
// called. Every shot that gets past the body check ends in AddShotInfoToGameContain, even one that
// the gun doesn't show, because the bullet is made from that record.
void ZQ_GunBase::Fire(bool bSpe, int iVirtualPos) {
  REPLACEABLE(this, bSpe, iVirtualPos);
  if (!m_gunBody) return;
  LogicShotInfo& shot = tableItem()->m_lastBaseShot;
  // A freeze shot has no direction: it is recorded with angle 0 and neither turns the barrel nor
  // starts the attack state.
  if (shot.iShotType == ZQ_GameGlobalParam::SHOT_FREEZE) return AddShotInfoToGameContain(shot, 0);
  const int angle = GetLimitAngle(ToInt(AngleOfShot(shot)));
  if (shot.iShowShot != kHiddenShot) {
    // Turning comes before the record is made, because AddShotInfoToGameContain reads the muzzle's
    // position at that moment.
    TurnTo(angle);
    if (m_status == NORMAL || m_status == ATTACK) ShowShot();
  }
  AddShotInfoToGameContain(shot, angle);
}

// Another seat's locked shot is aimed at the fish as it swims here; its lock is dropped when the fish is gone.
float ZQ_GunBase::AngleOfShot(LogicShotInfo& shot) {
  if (IsOwnSeat(shot.iPos) || shot.iLockedMainId == 0) return shot.fAngleValue;
  const Ref<IFishEntity> fish =
      ZQ_GameContain::Instance()->m_fishContain->FindFish(shot.iLockedMainId, shot.iLockedSubId);
  const Ref<IFishPrefabInfo> model = fish ? fish->GetFishPrefabInfo() : nullptr;
  if (!model) {
    // `shot` refers to the table's own entry, so clearing the lock here also clears it in the
    // record that Fire makes next.
    shot.iLockedMainId = shot.iLockedSubId = shot.iLockedTarget = 0;
    return shot.fAngleValue;
  }
  const Vec3 target = model->GetInfo<IFishAutoFireInfo>()->GetAutoFirePos(shot.iLockedTarget);
  // The fish's place goes through the main camera to the screen and from there through the gun
  // camera's ray, so that the angle is measured in the gun's own scene. Without a hit the angle
  // sent with the shot is used.
  const std::optional<float> aim = AimAngleTo(ScreenPointOf(target));
  if (aim) m_gunBody->SetLocalEuler({0, *aim, 0});
  return aim.value_or(shot.fAngleValue);
}

void ZQ_GunBase::ShowShot() {
  m_iCurAttackTime = 0;
  m_status = ATTACK;
  // The own gun's animations are started where its shot is asked for, in JudgeAttack or
  // AttackWitoutClick; for another seat the arriving shot is the only sign.
  if (!m_bSelf) StartAttackAnimations(false);
  // While this status is set the gun still counts as attacking, but shows no recoil, flame or
  // flash.
  if (room::Me().m_iLaserShotStatus != 0) return;
  PlayGunActionTake();
  PlayShotFireAnim();
  if (ZQ_GlobalData::needPlayEff(m_iLastGunType)) {
    ShowPooledMuzzleFire();
  } else {
    ShowMuzzleFire();
  }
  if (m_fireEffKB && IsInViolent()) {
    Flash(m_fireEffKB, m_autofireKBDisappear);
  } else {
    Flash(m_fireEff, m_autofireDisappear);
  }
  m_gunBody->SetLocalScale(Vec3(1));
}

void ZQ_GunBase::ShowMuzzleFire() {
  const auto& [normal, violent] = m_gunfire;
  if (violent && IsInViolent()) {
    // The violent flame is shown only at the highest quality; below that it is switched off rather
    // than replaced by the normal one.
    violent->SetActive(ZQ_GlobalData::GetQualityIsMagnificent());
  } else {
    HideGunFire();
    if (normal) normal->SetActive(true);
  }
  if (m_fireEffAnim) m_fireEffAnim->Rest();
}

void ZQ_GunBase::HideGunFire() {
  REPLACEABLE(this);
  for (const Ref<GameObject>& flame : m_gunfire) {
    if (flame) flame->SetActive(false);
  }
}

void ZQ_GunBase::ShowPooledMuzzleFire() {
  HideGunFire();
  const Ref<GameObject> effect = getFreeFireEff();
  if (!effect) return;
  // All flames get the same delay, so they fall due in the order they were added and the front one
  // is always the next to go back.
  myShotEff.push_back(effect);
  Later(&ZQ_GunBase::ReturnOldestFireEff, kPooledFireLife);
}

std::string ZQ_GunBase::FireEffKey() const { return fmt::format("m_fireEff_{}_prefab", m_iLastGunType); }

Ref<GameObject> ZQ_GunBase::getFreeFireEff() {
  REPLACEABLE(this);
  // Without m_fireEff there is nothing to hang the flame on, so none is taken out of the pool.
  const Ref<GameObject> effect = m_fireEff ? ZQ_GameContain::Instance()->GetGameObject(FireEffKey()) : nullptr;
  if (!effect) return nullptr;
  effect->SetParent(m_fireEff, Keep::Local);
  // A pooled object may still carry the rotation and scale of its last use.
  effect->SetLocalEuler(Vec3(0));
  effect->SetLocalScale(Vec3(1));
  effect->SetActive(true);
  return effect;
}

void ZQ_GunBase::ReturnOldestFireEff() {
  if (myShotEff.empty()) return;
  if (myShotEff.front()) ReturnToPool(FireEffKey(), myShotEff.front());
  myShotEff.erase(myShotEff.begin());
}

void ZQ_GunBase::AddShotInfoToGameContain(const LogicShotInfo& shot, float angle) {
  REPLACEABLE(this, shot, angle);
  ZQ_GameContain& driver = *ZQ_GameContain::Instance();
  std::shared_ptr<ShotGeneralInfo> record = driver.GetIdleShotGeneral();
  record->position = GetFirePoint();
  record->fAngle = angle;
  record->iPos = shot.iPos;
  record->iBetValue = shot.iBetValue;
  record->iShotID = shot.iShotID;
  record->shotType = shot.iShotType;
  record->iVirtualPos = m_iVirtualPos;
  record->iPenetrateNum = shot.iPenetrateNum();
  record->uiExtraData = shot.iExtraData;
  record->iShotLevel = shot.iShotLevel;
  record->iShowShot = shot.iShowShot;
  record->iLockedMainId = shot.iLockedMainId;
  record->iLockedSubId = shot.iLockedSubId;
  record->iLockedTarget = shot.iLockedTarget;
  // With no gun equipped, the record keeps the gun id it already holds.
  record->iGunID = LooksOfShot(ShotType{shot.iShotType}, EquippedGun().value_or(record->iGunID));
  driver.AddShotGeneral(std::move(record));
}

void ZQ_GunBase::UseWeaponsSkill(const WeaponFuncBombRes& bombRes) {
  REPLACEABLE(this, bombRes);
  // FireStorm uses the shooter right away without a check, so the seat must be occupied before the
  // routine starts.
  if (bombRes.cWeaponFuncID == ZQ_SkillProfiles::SKILL_STORM && PlayerAt(bombRes.cPos))
    StartRoutine(&ZQ_GunBase::FireStorm, bombRes);
}

// The result is taken by value because the routine runs on for seconds after the caller's
// reference may have ended.
Routine ZQ_GunBase::FireStorm(WeaponFuncBombRes bombRes) {
  const Ref<ZQ_GamePlayerNode> shooter = PlayerAt(bombRes.cPos);
  const Ref<ZQ_UIMediator> hud = ZQ_UIMediator::Instance();
  const Ref<ZQ_StormSkillSmallPanel> counts = hud ? hud->StormSkillSmallPanel() : nullptr;
  shooter->m_bStormShotStatus = true;
  // Each bomb reads its own bet by index, so the shorter of the two counts wins: 5 bombs with 3
  // bets fire 3.
  const size_t bombs = std::min<size_t>(bombRes.cBombCount, bombRes.sBombBetNum.size());
  for (size_t i = 0; i < bombs; ++i) {
    if (const auto wings = ChildIfThere(m_gunBaseBody, 0)) {
      if (const auto animator = wings->Get<StateAnimator>()) animator->SetTrigger("appear_1");
    }
    co_await Wait::Seconds(kStormWindUp);
    if (const auto whirl = ChildIfThere(m_gunBaseBody, 2)) whirl->Restart();
    co_await Wait::Seconds(kStormWindUp);
    // The player may leave during any of the waits, so the reference is tested again before it is
    // used.
    if (!shooter) co_return;
    if (counts) counts->ShowStormNum(bombRes.cPos, i + 1);
    PlayGunActionTake();
    PlayShotFireAnim();
    shooter->StormShot(bombRes.cPos, bombRes.sBombBetNum[i], StormLaunchPoint(*shooter));
    co_await Wait::Seconds(kStormPause);
  }
  if (!shooter) co_return;
  shooter->m_bStormShotStatus = false;
  if (counts) counts->HideSkillNum(bombRes.cPos);
  // The money of all bombs is added as one sum after the last pause, not bomb by bomb.
  if (const auto money = hud ? hud->PlayMainPanel() : nullptr)
    money->AddMoney(bombRes.iBombMoney, shooter->m_iDisplayPos);
  if (!hud) co_return;
  hud->ZhuanpanPanel()->ShowZhuanPan(AsShown(bombRes.iBombMoney), shooter->m_iCurBetValue, bombRes.cPos,
                                     ZQ_GunRes::STORM_GUN_ID, 0, true, false);
}

// Seats from 2 up in a double-sided room launch 3 units backward, others 3 forward. Where a room
// sets its own start, the 3 still come on top, as in the last case: 15 + 3 = 18 forward.
Vec3 ZQ_GunBase::StormLaunchPoint(const ZQ_GamePlayerNode& shooter) const {
  Vec3 point = m_gunBody->Position();
  if (shooter.m_iTableNumExtra >= 2 && ZQ_GlobalData::IsDoubleSideRoom()) return point - kStormReach * kForward;
  // The rooms that are seen at a slant each need their own start.
  if (ZQ_GlobalData::IsForestRoom()) {
    point = {point.x, -87, 0};
  } else if (ZQ_GlobalData::IsRuinRoom()) {
    point = {point.x, -91, 6};
  } else if (ZQ_GlobalData::IsRongYanRoom()) {
    point += 15.f * kForward;
  }
  return point + kStormReach * kForward;
}
