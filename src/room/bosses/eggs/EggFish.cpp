/*
 * Gives several egg fish their own effects and, for two of them, their own way to die. SetFishInfo
 * lets the base set up the body and then looks the effects up in it, hidden. From there the clip
 * callbacks drive them: standby shows its effects, swimming hides them, and HandleDead shows those
 * of the death once the base has handled it. The small green dragon and the wind god replace
 * DeadUpdate, which counts steps in m_iCurDeadTime and must end in FinishDeath.
 */
#include "room/bosses/eggs/EggFish.h"

#include "app/motion/TransUtil.h"
#include "app/motion/TransforUtil.h"
#include "data/FishMetaInfo.h"
#include "data/global/RoomTypes.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/draw/Renderer.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "room/bosses/PhaseEffects.h"
#include "room/fish/ZQ_FishAnimManage.h"

namespace {

constexpr int kOlderDragonGirl = 556;

const FishMetaInfo kButterflies(std::type_identity<ZQ_ButterFly>(), {522, 622});
const FishMetaInfo kDragonGirls(std::type_identity<ZQ_DragonGirl>(), {kOlderDragonGirl, 570});
const FishMetaInfo kFireKirin(std::type_identity<ZQ_FireKirin>(), {554});
const FishMetaInfo kRedChild(std::type_identity<ZQ_RedChild>(), {505});
const FishMetaInfo kSmallGreenDragon(std::type_identity<ZQ_SmallGreenDragon>(), {520});
const FishMetaInfo kWindGod(std::type_identity<ZQ_WindGod>(), {504});

constexpr float kEffectSpeed = 0.5f;

constexpr int kWindSteps = 90;
// For the model whose key contains "504_1".
constexpr int kWindStepsOfSecondModel = 50;
constexpr int kFadeSteps = 5;

// A trail keeps its old points while hidden. Unless they are cleared before it is shown again, it
// draws a streak from where it was last seen.
void RestartTrail(const Ref<GameObject>& effect) {
  if (effect) TransUtil::ClearTrailRenderer(*effect);
}

}  // namespace

bool ZQ_ButterFly::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!ZQ_Egg::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  const int room = ZQ_GlobalData::m_serverRoomType;
  // These rooms turn the default look off. A butterfly that keeps it returns below without looking
  // for any effects.
  if (room == ROOM_FOREST || room == ROOM_PARTY || room == ROOM_MACHINE) m_bUseDefault = false;
  if (m_bUseDefault) return true;
  eff_obj = HiddenEffect(*m_pFishBodyInfo, "eff_dead");
  eff_dead_high = HiddenEffect(*m_pFishBodyInfo, "eff_dead_high");
  return true;
}

void ZQ_ButterFly::HandleDead(bool bMan, int64_t iExtraMoney) {
  REPLACEABLE(this, bMan, iExtraMoney);
  ZQ_Egg::HandleDead(bMan, iExtraMoney);
  ShowEffects({eff_obj, eff_dead_high}, true);
}

bool ZQ_DragonGirl::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!ZQ_Egg::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  standbyEff = HiddenEffect(*m_pFishBodyInfo, "eff_standby");
  deadEff = HiddenEffect(*m_pFishBodyInfo, "eff_dead");
  trailEff = HiddenEffect(*m_pFishBodyInfo, "eff_fuchen_01");
  // Not hidden like the others: AdjustRotation only moves it.
  fishEff = TransforUtil::GetBone("eff_fish", m_pFishBodyInfo);
  return true;
}

void ZQ_DragonGirl::HandleDead(bool bMan, int64_t iExtraMoney) {
  REPLACEABLE(this, bMan, iExtraMoney);
  ZQ_Egg::HandleDead(bMan, iExtraMoney);
  ShowEffect(deadEff, true);
  // Cleared before it is shown, as in OnPlayStandbyAnim.
  RestartTrail(trailEff);
  ShowEffect(trailEff, true);
}

void ZQ_DragonGirl::OnPlaySwimAnim() {
  REPLACEABLE(this);
  // The death effect is left out, since only HandleDead shows it.
  ShowEffects({standbyEff, trailEff}, false);
}

void ZQ_DragonGirl::OnPlayStandbyAnim() {
  REPLACEABLE(this);
  ZQ_Egg::OnPlayStandbyAnim();
  RestartTrail(standbyEff);
  RestartTrail(trailEff);
  ShowEffects({standbyEff, trailEff}, true);
}

// Picks a fixed pose from the track, the viewer's side and the fish type. Type 570 on track 2247,
// seen from seat 0, gets q7 and its effect is moved to v1; on track 2248 it gets q3 and the effect
// goes back to zero. From the other side it gets q8 or q4, and the effect stays where it is.
void ZQ_DragonGirl::AdjustRotation() {
  REPLACEABLE(this);
  const auto isOneOf = [this](std::initializer_list<int> tracks) { return std::ranges::count(tracks, m_iTrackID) > 0; };
  const bool toTheRight = isOneOf({2230, 2247, 2260});
  // On other tracks she keeps the rotation that she has.
  if (!toTheRight && !isOneOf({2231, 2248, 2261})) return;

  // Display seats 0 and 1 count as the bottom; in a super room every seat does.
  const bool seenFromBottom = myPlay->m_iDisplayPos <= 1 || ZQ_GlobalData::IsSuperRoom();
  if (m_iFishType == kOlderDragonGirl) {
    m_pFishBodyInfo->SetRotation(toTheRight ? (seenFromBottom ? q5 : q6) : (seenFromBottom ? q1 : q2));
    // The older type has poses of its own, and its effect is not moved.
    return;
  }
  m_pFishBodyInfo->SetRotation(toTheRight ? (seenFromBottom ? q7 : q8) : (seenFromBottom ? q3 : q4));
  // Zero undoes the shift of an earlier pose to the right.
  if (seenFromBottom && fishEff) fishEff->SetLocalPosition(toTheRight ? v1 : Vec3(0));
}

bool ZQ_FireKirin::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!ZQ_Egg::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  standbyEff = HiddenEffect(*m_pFishBodyInfo, "eff_standby");
  standbyEff1 = HiddenEffect(*m_pFishBodyInfo, "eff_standby_fire");
  dead1 = HiddenEffect(*m_pFishBodyInfo, "eff_dead");
  dead2 = HiddenEffect(*m_pFishBodyInfo, "eff_dead_fire");
  return true;
}

void ZQ_FireKirin::HandleDead(bool bMan, int64_t iExtraMoney) {
  REPLACEABLE(this, bMan, iExtraMoney);
  ZQ_Egg::HandleDead(bMan, iExtraMoney);
  ShowEffects({dead1, dead2}, true);
}

void ZQ_FireKirin::OnPlaySwimAnim() {
  REPLACEABLE(this);
  ShowEffects({standbyEff, standbyEff1}, false);
}

void ZQ_FireKirin::OnPlayStandbyAnim() {
  REPLACEABLE(this);
  // The base comes first, so that the effects are added to a standby that has already begun.
  ZQ_Egg::OnPlayStandbyAnim();
  ShowEffects({standbyEff, standbyEff1}, true);
}

bool ZQ_RedChild::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!ZQ_Egg::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  standbyEff = HiddenEffect(*m_pFishBodyInfo, "eff_standby");
  return true;
}

void ZQ_RedChild::OnPlaySwimAnim() {
  REPLACEABLE(this);
  ShowEffect(standbyEff, false);
}

void ZQ_RedChild::OnPlayStandbyAnim() {
  REPLACEABLE(this);
  ZQ_Egg::OnPlayStandbyAnim();
  ShowEffect(standbyEff, true);
}

bool ZQ_SmallGreenDragon::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!ZQ_Egg::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  // The model is a child named after the fish type, such as "520". It is kept apart from the body
  // so that it can vanish while the effect, which also hangs below the body, still plays.
  model_ = TransforUtil::GetBone(std::to_string(m_iFishType), m_pFishBodyInfo, true);
  // DeadUpdate hides the model, and a body used again must not start without it.
  ShowEffect(model_, true);
  deadEff = HiddenEffect(*m_pFishBodyInfo, "eff_dead");
  // Stays zero if there is no effect or no clip; the death then ends at the very step at which the
  // effect would begin.
  insideDeadTime = 0;
  const Ref<ClipPlayer> clips = deadEff ? deadEff->Get<ClipPlayer>() : nullptr;
  if (const Ref<ClipState> clip = clips ? clips->State(clips->DefaultClipName()) : nullptr) {
    clip->speed = kEffectSpeed;
    // From seconds to steps, the unit in which DeadUpdate counts.
    insideDeadTime = clip->Length() * kUnitsPerSecond;
  }
  return true;
}

// Dies in two stretches. If DeathSteps() is 40 and the effect lasts 60 steps, the model gives way
// to the effect at step 40 and the death finishes at step 100. In between, and before, the
// shrinking goes on.
void ZQ_SmallGreenDragon::DeadUpdate() {
  REPLACEABLE(this);
  // Compared for equality, so that the swap happens once and does not start the effect anew at
  // each step.
  if (++m_iCurDeadTime == DeathSteps()) {
    ShowEffect(model_, false);
    ShowEffect(deadEff, true);
  }
  if (m_iCurDeadTime >= DeathSteps() + insideDeadTime) {
    // The body is put back as it was in life before FinishDeath gives the fish up.
    ShowEffect(model_, true);
    ShowEffect(deadEff, false);
    return FinishDeath();
  }
  ShrinkWhileDying();
}

bool ZQ_WindGod::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!ZQ_Egg::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  const auto find = [this](const char* name) { return HiddenEffect(*m_pFishBodyInfo, name); };
  // The two models name their effects differently and have different numbers of them. Those that a
  // model lacks are not looked up.
  if (m_key.find("504_1") != std::string::npos) {
    deadEff1 = find("eff_dead");
    standbyEff = find("eff_standup_face_high");
    standbyEff1 = find("eff_standup_hair_high");
    standbyEff2 = find("eff_standup_self_high");
    standbyEff3 = find("eff_standup_Clavicle_L_high");
    standbyEff4 = find("eff_standup_Clavicle_R_high");
    m_deadMaxTime = kWindStepsOfSecondModel;
  } else {
    deadEff1 = find("eff_tornado01_DEAD");
    deadEff2 = find("eff_tornado_DEAD");
    standbyEff = find("eff_tornado_STANDBY");
    m_deadMaxTime = kWindSteps;
  }
  // The last step of a death leaves the opacity at 0.2, so a fish that is used again has to be
  // made solid.
  SetOpacity(1);
  Animations().ChangeSpeed(*this, 1);
  return true;
}

void ZQ_WindGod::HandleDead(bool bMan, int64_t iExtraMoney) {
  REPLACEABLE(this, bMan, iExtraMoney);
  ZQ_Egg::HandleDead(bMan, iExtraMoney);
  ShowEffects({deadEff1, deadEff2}, true);
}

// Counts down without the base's shrinking. Of 90 steps, step 85 leaves 5 and an opacity of 1,
// step 86 gives 0.8 and step 89 gives 0.2; step 90 finishes.
void ZQ_WindGod::DeadUpdate() {
  REPLACEABLE(this);
  const int left = m_deadMaxTime - ++m_iCurDeadTime;
  if (left <= 0) return FinishDeath();
  // Without the cast this would be a division of integers, and the fade would drop from 1 straight
  // to 0.
  if (left <= kFadeSteps) SetOpacity(static_cast<float>(left) / kFadeSteps);
}

void ZQ_WindGod::OnPlaySwimAnim() {
  REPLACEABLE(this);
  ShowStandbyEffects(false);
}

void ZQ_WindGod::OnPlayStandbyAnim() {
  REPLACEABLE(this);
  ZQ_Egg::OnPlayStandbyAnim();
  ShowStandbyEffects(true);
}

// Overridden to do nothing, so he keeps his rotation on any track.
void ZQ_WindGod::AdjustRotation() { REPLACEABLE(this); }

void ZQ_WindGod::ShowStandbyEffects(bool shown) const {
  // One model fills only the first of these, so the list may hold empty references.
  ShowEffects({standbyEff, standbyEff1, standbyEff2, standbyEff3, standbyEff4}, shown);
}

void ZQ_WindGod::SetOpacity(float opacity) const {
  // A material of his own, so that the fade does not reach others that share it.
  if (m_fishRender) m_fishRender->OwnMaterial()->SetColor("_Color", {1, 1, 1, opacity});
}
