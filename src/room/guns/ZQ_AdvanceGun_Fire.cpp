// Turning the gun, and asking the server for a shot.

#include <cmath>

#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Log.h"
#include "engine/motion/clips/SkeletonPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/FishSocket.h"
#include "models/room/Me.h"
#include "models/room/RoomClock.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/records/room/ShotRecords.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "room/guns/ZQ_AdvanceGun.h"
#include "room/net/ZQ_GameUdpGunCommand.h"

namespace {

constexpr double kLaserTurnPeriod = 0.01;  // seconds for each degree

// Shots along the edge of the screen would bounce to and fro without meeting a fish.
bool IsTooFlatForANewcomer(float angle) { return (angle >= 270 && angle <= 290) || (angle >= 85 && angle <= 90); }

}  // namespace

// Only the local player's gun can be paused. Its attack animations stop on resuming as well as on
// pausing.
void ZQ_AdvanceGun::SetPauseFire(bool bPause) {
  REPLACEABLE(this, bPause);
  if (!m_bSelf) return;
  m_bPauseFire = bPause;
  StopAttackAnimations();
}

// Both conditions are needed: SendShot sets the shot status to 1 by itself, while the status entry
// is kept separately.
bool ZQ_AdvanceGun::IsLaserBurning() {
  return room::Me().m_iLaserShotStatus == 1 &&
         room::Me().m_dicLogicGunStatus.contains(ZQ_GameGlobalParam::GUNBASE_LASER_SHOT_STATUS);
}

void ZQ_AdvanceGun::GunRotation(bool bLeft, int iDegrees) {
  REPLACEABLE(this, bLeft, iDegrees);
  const float angle = LimitedAim(BarrelAngle() + (bLeft ? -iDegrees : iDegrees));
  // Without a burning laser the barrel turns at once. With one, only the goal is stored, and
  // RotateToAimAngle covers the way at about 0.3 seconds for 30 degrees.
  if (!IsLaserBurning()) return TurnTo(angle);
  m_aimAngleValue = angle;
  CancelLater(&ZQ_AdvanceGun::RotateToAimAngle);
  Repeat(&ZQ_AdvanceGun::RotateToAimAngle, kLaserTurnPeriod, kLaserTurnPeriod);
}

void ZQ_AdvanceGun::RotateToAimAngle() {
  REPLACEABLE(this);
  const float present = BarrelAngle();
  // The short way never leads through the half that the gun can't face. At the bottom it may lead through 0.
  const auto unwrapped = [&](double angle) { return !IsNeedChangeRotation() && angle < 180 ? angle + 360 : angle; };
  // With IsNeedChangeRotation false, going from 350 to 10 compares 370 with 350, so the way is +20
  // and leads up through 0. With it true the same angles give -340, and the barrel goes down
  // through 180.
  const double wayToGo = unwrapped(m_aimAngleValue) - unwrapped(present);
  // The margin of 2 degrees lets single steps come to rest. With a goal of 30.5, an exact test
  // would swing between 30 and 31 for ever.
  if (!IsLaserBurning() || std::abs(wayToGo) < 2) return CancelLater(&ZQ_AdvanceGun::RotateToAimAngle);
  TurnTo(present + (wayToGo > 0 ? 1 : -1));
}

bool ZQ_AdvanceGun::IsCanShot() {
  REPLACEABLE(this);
  if (m_bPauseFire) return false;
  const int verdict = CheckAttack();
  if (verdict == FIRE_ALLOWED) return true;
  if (verdict == FIRE_BROKE) SaveLock();
  // Whole seconds are compared, so the time moves on at most every 2 seconds: after 100, a refusal
  // at 101 leaves it and one at 102 stores 102.
  if (const int64_t now = RoomNowSeconds(); now - m_LastCannotLock > 1) m_LastCannotLock = now;
  return false;
}

// A shot has to pass the limit, the pause, pending requests, the aim and the fire interval, in
// that order. With bDirectly the point is ignored and the shot leaves along the barrel's present
// heading.
void ZQ_AdvanceGun::FireSendMsg(Vec3 point, bool bAuto, bool bDirectly) {
  REPLACEABLE(this, point, bAuto, bDirectly);
  if (IsAtShotLimit()) {
    CancelAttSkeleton();
    return Log::Info("can't shot for shot num get max");
  }
  if (const GunInfo* gun = CurrentGunInfo(); gun && gun->m_skeleton_main) {
    const std::string playing = gun->m_skeleton_main->AnimationName();
    if (!playing.empty() && playing != gun->m_attackName) PlayOxGunAttSkeleton();
  }
  if (m_bPauseFire) return Log::Info("can't shot for pause fire");

  ZQ_GamePlayerNode& me = room::Me();
  // Comes before the pending check, so a shot by hand reaches the lock logic even when no bullet
  // can follow yet.
  if (!bAuto && !bDirectly && (m_fishBase || me.bContainLockFishStatus())) JudgeAutoFireAim(point, me);
  if (HasPendingRequest()) return Log::Info("can't shot for havn't deal self shot {}", m_iVirtualPos);
  if (!bDirectly && !Aim(point, bAuto)) return;
  // Checked after Aim, so the barrel follows the point between shots too. With an interval of 200,
  // a call 150 ms after the last request turns the gun but sends nothing.
  if (RoomNowMs() - me.GetShotReqTime(m_iVirtualPos) < FireInterval()) return;

  if (me.m_iWaitFireSkillShot != 0) SendShot();
  ++me.m_iRequestShotNum;
  m_bFirstNoMoney = true;
  m_iWaitShotTime = 0;
}

bool ZQ_AdvanceGun::HasPendingRequest() {
  // The shot flag belongs to this gun alone, while a gun or bet change under way holds back
  // whichever gun asks.
  const ZQ_GamePlayerNode& me = room::Me();
  return me.m_bAlreadyChangeGunReq || me.GetAlreadyShotReq(m_iVirtualPos) || me.m_bAlreadyChangeBetReq;
}

// False when there is nothing to fire at.
bool ZQ_AdvanceGun::Aim(Vec3 point, bool automatic) {
  const std::optional<float> aim = AimAngleTo(point);
  // Without an angle to the point, an automatic shot still goes out along the present heading; one
  // by hand is dropped.
  if (!aim) return automatic;
  const bool locking = room::Me().bContainLockFishStatus();
  // The lock steers the barrel, so a shot by hand leaves its heading alone.
  if (locking && !automatic) return true;

  const float angle = LimitedAim(*aim);
  m_aimAngleValue = angle;
  // Returns before the barrel turns: for a newcomer with neither a lock nor bUsingViolent, 280 is
  // refused and 295 goes through.
  if (ZQ_GlobalData::s_bNeedNewerGuide && IsTooFlatForANewcomer(angle) && !locking && !room::Me().bUsingViolent()) {
    return false;
  }
  if (!IsLaserBurning()) {
    TurnTo(angle);
  } else if (!IsPending(&ZQ_AdvanceGun::RotateToAimAngle)) {
    Repeat(&ZQ_AdvanceGun::RotateToAimAngle, kLaserTurnPeriod, kLaserTurnPeriod);
  }
  return true;
}

void ZQ_AdvanceGun::FillRequest(UdpNewShotReqDef& request) {
  ZQ_GamePlayerNode& me = room::Me();
  const int gun = m_iVirtualPos;
  // The request is reused, so anything left from the previous shot is cleared first. GetCheckID
  // comes last, once the fields are filled.
  request = {};
  request.cPosAndShotPos = UdpNewShotReqDef::PackSeatAndGun(m_iPos, gun);
  request.cSpecialType = me.GetShotSpecialType();
  request.cShotLevel = me.CalculateGunLevel();
  request.sAngleValue = ToInt(BarrelAngle());
  request.usShotID = me.GetShotMainID();
  request.usBetValue = globalParam()->IsPowerRoom() ? me.m_iPetBet : me.m_iCurBetValue;
  request.usClientFreeShot = me.CalculateGunCostOff();
  request.uLockedMainId = me.m_iLockFishMainId.at(gun);
  request.usLockedSubId = me.m_iLockFishSubId[gun];
  // For a fish that takes several locks, the gun's own index serves as the target instead of the
  // stored one.
  request.cLockedTarget = IsMultipleLockFish(me.m_iLockFishMainId[gun]) ? gun : me.m_iLockFishTarget[gun];
  request.GetCheckID();
}

// The bullet leaves at once; the server's echo only confirms it.
void ZQ_AdvanceGun::SendShot() {
  ZQ_GamePlayerNode& me = room::Me();
  if (!request_) request_ = std::make_shared<UdpNewShotReqDef>();
  FillRequest(*request_);
  // From here on HasPendingRequest refuses this gun another shot until the flag is cleared.
  me.SetAlreadyShotReq(true, m_iVirtualPos);
  if (globalParam()->IsPowerRoom()) {
    room::Send(ZQ_GameUdpMsgType::UDP_PET_SHOT_MSG, UdpShotResDef::Of(*request_));
  } else if (!tableItem()->m_bNewerGuiding) {
    room::Send(ZQ_GameUdpMsgType::UDP_NEW_SHOT_REQ_MSG, *request_);
  }
  // Raised even during the guide, when nothing is sent. Listeners get the shared request itself,
  // which the next shot overwrites, so they must copy what they want to keep.
  Raise(ZQ_GameUdpGunCommand::ADVANCE_MYSELF_SHOT, request_);

  // Only the first laser shot announces the burst: it moves the status from 0 to 1, and later ones
  // return here until it is 0 again.
  if (request_->cSpecialType != UdpNewShotReqDef::kLaser || me.m_iLaserShotStatus != 0) return;
  const ContinueShotNoticeDef burst{.cPos = room::OwnSeat()};
  room::Send(ZQ_GameUdpMsgType::UDP_CONTINUED_SHOT_STATUS, burst);
  me.m_iLaserShotStatus = 1;
}
