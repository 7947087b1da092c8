/*
 * Keeps a boss in one place, where it repeats a single clip for as long as whole loops fit into
 * its stay. SetFishInfo measures the loop in steps, and NormalUpdate either starts the next loop
 * or sends the fish off, as IsInLastLoop decides. A death hands over to the bonus panel, and the
 * layer's camera stays on until that is done. Reset undoes the start of the act, so that the next
 * use of the same body begins it afresh.
 */
#include "room/bosses/seal/ZQ_CircusSeal.h"

#include <cmath>

#include "app/motion/ShakeTransform.h"
#include "app/sound/PlaySound.h"
#include "data/FishMetaInfo.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/RoomClock.h"
#include "room/bonus/seal/ZQ_CircusSealPanel.h"
#include "room/bosses/BossHabits.h"
#include "room/fish/DepthPlace.h"
#include "room/fish/render/FishRenderer.h"
#include "room/hud/ZQ_UIMediator.h"

namespace {

const FishMetaInfo kFishTypes(std::type_identity<ZQ_CircusSeal>(), {175});

constexpr const char* kAct = "move";
constexpr float kSize = 1.2f;
constexpr Vec3 kPlace{-4, -100, -1.84f};
constexpr Vec3 kAngles{5, 189, 4};
constexpr float kShakeSeconds = 0.5f;
constexpr float kShakeDistance = 0.2f;
constexpr int kStepsBetweenCries = 200;

}  // namespace

bool ZQ_CircusSeal::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!ZQ_SpecialAnimatedFish::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  loopCount = 0;
  // Without an animation this isn't set, and a loopFrame of 0 switches off both the loops and the
  // early leave.
  if (m_pAnimation) loopFrame = m_pAnimation->Length(kAct) * kRoomStepsASecond;
  m_pFishBodyInfo->SetLocalScale(Vec3(kSize));
  SetFishObjectPosition();
  // Comes last because it needs loopFrame. A fish that joins when only the remainder of its stay
  // is left is turned down through Refuse.
  return !IsInLastLoop() || Refuse();
}

// It doesn't swim in.
void ZQ_CircusSeal::FadingIn() {
  REPLACEABLE(this);
  ZQ_SpecialAnimatedFish::FadingIn();
  ShowState(FishRendererStates::FadeIn);
}

bool ZQ_CircusSeal::IsInLastLoop() const {
  // Compares the part of the stay that whole loops can't fill with the steps that are left. For a
  // stay of 1000 and a loop of 300 the remainder is 100, so this turns true once the count passes
  // 900, after three loops. The test for 0 keeps fmod from dividing by nothing.
  return loopFrame > 0 && std::fmod(m_iExistFrames, loopFrame) > m_iExistFrames - m_fNormalUpdateCountNum;
}

void ZQ_CircusSeal::SetFishObjectPosition() {
  REPLACEABLE(this);
  m_pFishBodyInfo->SetLocalPosition(kPlace);
  m_pFishBodyInfo->SetLocalEuler(kAngles);
  if (!IsSpecialLayerFish) PlaceAtDepth(*this);
  // Later calls only move the body back to its place; the act begins on the first one after a
  // Reset.
  if (!std::exchange(m_isHasInitPos, true)) BeginAct();
}

void ZQ_CircusSeal::BeginAct() {
  if (!m_pAnimation) return;
  m_pAnimation->SetVisible(true);
  if (m_pAnimation->Enabled()) {
    m_pAnimation->Play(kAct);
    return;
  }
  // Reset leaves the animation disabled, so a body that is used again comes this way: it is
  // enabled and started in a deferred call.
  const auto resume = [this] {
    m_pAnimation->SetEnabled(true);
    m_pAnimation->Play(kAct);
  };
  life.After(0, {this, resume});
}

void ZQ_CircusSeal::NormalUpdate() {
  REPLACEABLE(this);
  ZQ_SpecialAnimatedFish::NormalUpdate();
  // Asked before the replay, so that no loop starts which couldn't finish. With a stay of 1000 and
  // loops of 300, the clip restarts just after 300 and 600, and just after 900 the fish leaves.
  if (IsInLastLoop()) return HandleOutBoard();
  if (loopFrame <= 0 || m_fNormalUpdateCountNum <= loopFrame * (loopCount + 1)) return;
  m_pAnimation->Replay(kAct);
  ++loopCount;
}

void ZQ_CircusSeal::HitUpdate() {
  REPLACEABLE(this);
  ZQ_SpecialAnimatedFish::HitUpdate();
  if (CriesOut(*this, m_iHitCounter, kStepsBetweenCries)) PlaySound("sound_monster_hurt_175");
}

void ZQ_CircusSeal::SetActSpeed(float speed) const {
  // A speed of 0 halts the clip where it is, and 1 lets it go on from there. PauseAnim relies on
  // HandleRemoveFreezeStatus to set it back.
  if (const Ref<ClipState> act = m_pAnimation ? m_pAnimation->State(kAct) : nullptr) act->speed = speed;
}

void ZQ_CircusSeal::PauseAnim() {
  REPLACEABLE(this);
  SetActSpeed(0);
}

void ZQ_CircusSeal::HandleRemoveFreezeStatus() {
  REPLACEABLE(this);
  // The base's version isn't called, so the effects, the clip's speed, the look and the flag are
  // all put right here.
  ShowEffects({freezeObj, fishFreezenEff}, false);
  SetActSpeed(1);
  ShowState(FishRendererStates::Normal);
  m_bFreeze = false;
}

void ZQ_CircusSeal::Dead(bool bMan, int64_t iExtraMoney, int iDeadDelay) {
  REPLACEABLE(this, bMan, iExtraMoney, iDeadDelay);
  ZQ_SpecialAnimatedFish::Dead(bMan, iExtraMoney, iDeadDelay);
  const auto kill = TakeKillRecord();
  // Without a record neither the bonus is announced nor the burst played; the ordinary death above
  // has already begun.
  if (!kill) return;
  ZQ_UIMediator::Instance()->HandleSpecialFishInfo(kill);
  if (HasShow()) PlayShakeGoldBurstEff();
}

// Replaces the shake that its death has begun, so the gold bursts once.
void ZQ_CircusSeal::PlayShakeGoldBurstEff() {
  REPLACEABLE(this);
  // A shake that is already on the body is taken over with new values; a second one isn't added.
  const Ref<ShakeTransform> shake = m_pFishBodyInfo->GetOrAdd<ShakeTransform>();
  shake->_time = kShakeSeconds;
  shake->_distance = kShakeDistance;
  ZQ_SpecialAnimatedFish::PlayShakeGoldBurstEff();
}

// Its layer's camera is needed until the ball game has ended. Who only watches sees no game, but the burst.
void ZQ_CircusSeal::HandleDrop(int64_t iExtraMoney) {
  REPLACEABLE(this, iExtraMoney);
  CameraEvent(true, false);
  const Action withdraw{this, &ZQ_CircusSeal::WithdrawCamera};
  const Ref<ZQ_CircusSealPanel> panel = ZQ_UIMediator::Instance()->CircusSealPanel();
  // For the killer the camera goes when the panel calls back, and for others, or without a panel,
  // when this object's life ends. The callback is handed over before DeathCallBack, so it is in
  // place whenever the panel finishes.
  panel&& IsKilledByMe() ? panel->AddCallBack(withdraw) : life.AtEnd(withdraw);
  if (panel) panel->DeathCallBack(m_iDeadPos, m_iFishType);
  // The base gets 0 in place of the extra money, because the ball game pays.
  ZQ_SpecialAnimatedFish::HandleDrop(0);
}

void ZQ_CircusSeal::WithdrawCamera() { CameraEvent(false, false); }

void ZQ_CircusSeal::Destory() {
  REPLACEABLE(this);
  // Works on the body and its animation, so it runs before the base's own clearing up.
  Reset();
  ZQ_SpecialAnimatedFish::Destory();
}

void ZQ_CircusSeal::Reset() {
  REPLACEABLE(this);
  if (!m_pFishBodyInfo) return;
  m_pFishBodyInfo->SetActive(false);
  // Makes the next SetFishObjectPosition begin the act again.
  m_isHasInitPos = false;
  if (!m_pAnimation) return;
  m_pAnimation->Stop(kAct);
  m_pAnimation->SetEnabled(false);
  m_pAnimation->SetVisible(false);
}
