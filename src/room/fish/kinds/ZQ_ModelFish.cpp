/*
 * Gives fish without a death clip a death made in code, by scaling, turning and fading the node
 * above their picture. InitAnim notes that node's size and rotation, DeadUpdate works from them
 * step by step, and Destory puts them back, so the next life starts from an unchanged model. Two
 * static tables tie the fish types to the two classes.
 */
#include "room/fish/kinds/ZQ_ModelFish.h"

#include "data/FishMetaInfo.h"
#include "engine/draw/Renderer.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/GameObject.h"
#include "room/fish/ZQ_FishAnimManage.h"
#include "room/fish/render/FishRenderer.h"

namespace {

const FishMetaInfo kModelTypes(std::type_identity<ZQ_ModelFish>(), {14, 19, 20, 26, 42, 68, 61, 69, 71, 72, 53});
const FishMetaInfo kSmallTypes(std::type_identity<ZQ_SmallFish>(), {21, 8, 10, 24, 48, 22, 12, 25, 63, 45});

constexpr float kSmallFishClipSpeed = 0.6f;
constexpr float kThrashingClipSpeed = 5;

// The course of the death: the steps at which it changes, and what each step does to the size.
constexpr int kSwellUntil = 15;
constexpr int kFadeAt = 30;
constexpr float kSwollen = 1.3f;
constexpr float kSwellShare = 0.7f;
constexpr float kShrunken = 0.6f;
constexpr float kMostShrinking = 0.15f;
constexpr float kSpin = 30;

// Moves at most `most` along the straight line. A distance of zero takes the first branch, so
// nothing is divided by zero.
Vec3 MoveTowards(Vec3 from, Vec3 to, float most) {
  const float distance = glm::distance(from, to);
  return distance <= most ? to : Lerp(from, to, most / distance);
}

}  // namespace

bool ZQ_ModelFish::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!ZQ_FishBase::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  m_effObjs.clear();
  // The swimming effect is looked for under the second child, so the count is checked before
  // Child(1).
  if (m_fishAnimation && m_fishAnimation->gameObject->ChildCount() >= 2) {
    if (const auto effect = m_fishAnimation->gameObject->Child(1)->Find("eff_swim")) m_effObjs.push_back(effect);
  }
  return true;
}

void ZQ_ModelFish::InitAnim() {
  REPLACEABLE(this);
  ZQ_FishBase::InitAnim();
  m_fishAnimTrans = m_fishRender ? m_fishRender->gameObject->Parent() : nullptr;
  if (!m_fishAnimTrans) return;
  // The living pose, which must be read before a death changes the node.
  m_fishRotation = m_fishAnimTrans->LocalRotation();
  m_fishScale = m_fishAnimTrans->LocalScale();
  m_fishAnimation = m_fishAnimTrans->Get<ClipPlayer>();
}

void ZQ_ModelFish::HandleOutBoard() {
  REPLACEABLE(this);
  ZQ_FishBase::HandleOutBoard();
  // Acts on the new status within the same step instead of waiting for the next.
  if (m_fishStatus == FISH_OUT_BOARD_STATUS) FishOutBoardUpdate();
}

void ZQ_ModelFish::PlayDeadAni() {
  REPLACEABLE(this);
  StopFollowingTrack();
  // DEAD_TIME applies only if no time has been entered for this type.
  m_iTotalDeadTimes.try_emplace(m_iFishType, DEAD_TIME);
  m_iCurDeadTime = 0;
  if (m_fishAnimation) {
    if (const auto clip = m_fishAnimation->State(m_fishAnimation->DefaultClipName())) clip->speed = kThrashingClipSpeed;
  }
  ShowEffects(false);
}

void ZQ_ModelFish::FadingIn() {
  REPLACEABLE(this);
  ZQ_FishBase::FadingIn();
  ShowState(FishRendererStates::FadeIn);
}

void ZQ_ModelFish::DeadUpdate() {
  REPLACEABLE(this);
  // With 40 steps the model last changes at step 39. The fade begins at 30, so a death of 30 steps
  // or fewer would end without one.
  if (++m_iCurDeadTime >= DeathSteps()) return FinishDeath();
  if (m_iCurDeadTime == kFadeAt) ShowState(FishRendererStates::FadeOut);
  if (m_fishAnimTrans) ShrinkAndSpin(*m_fishAnimTrans);
}

void ZQ_ModelFish::ShrinkAndSpin(GameObject& model) const {
  // Swelling covers 0.7 of what is left on each step, so a size of 1 goes to 1.21, then 1.273,
  // towards 1.3. From step 15 the size drops evenly, by about 0.087 on each axis, and reaches 0.6
  // after nine steps.
  model.SetLocalScale(m_iCurDeadTime < kSwellUntil
                          ? Lerp(model.LocalScale(), m_fishScale * kSwollen, kSwellShare)
                          : MoveTowards(model.LocalScale(), m_fishScale * kShrunken, kMostShrinking));
  // The spin starts at step 16, one step after the shrinking.
  if (m_iCurDeadTime > kSwellUntil) model.Rotate({0, ToEuler(m_fishRotation).y + kSpin, 0});
}

void ZQ_ModelFish::Destory() {
  REPLACEABLE(this);
  // Undone before the base's Destory, while the node is still this fish's to change.
  if (m_fishAnimTrans) {
    m_fishAnimTrans->SetLocalScale(m_fishScale);
    m_fishAnimTrans->SetLocalRotation(m_fishRotation);
  }
  ShowEffects(true);
  ZQ_FishBase::Destory();
}

void ZQ_ModelFish::ShowEffects(bool shown) const {
  for (const Ref<GameObject>& effect : m_effObjs) {
    if (effect) effect->SetActive(shown);
  }
}

bool ZQ_SmallFish::SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) {
  REPLACEABLE(this, fishGeneralInfo, parentObj);
  if (!ZQ_ModelFish::SetFishInfo(fishGeneralInfo, parentObj)) return false;
  // Set after the base has prepared the fish, and again for each life.
  Animations().ChangeSpeed(*this, kSmallFishClipSpeed);
  return true;
}
