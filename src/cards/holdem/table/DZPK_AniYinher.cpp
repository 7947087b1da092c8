/*
 * Drives a skeleton figure through an endless chain of animations. The player's completion handler
 * only sets `ended_`, and `Update` acts on it once the link is up, so an end that comes while
 * disconnected is kept until then. `OnComplete` either plays the remaining passes or lets
 * `RandomAction` choose, and both go through `playAni`, which clears the flag.
 */
#include "cards/holdem/table/DZPK_AniYinher.h"

#include "cards/holdem/DZPK_GameUIMediator.h"
#include "engine/core/Random.h"
#include "engine/motion/clips/SkeletonPlayer.h"
#include "engine/scene/GameObject.h"

namespace {

constexpr int kMostIdlePasses = 2;

}  // namespace

void DZPK_AniYinher::Init() {
  if (!m_skeletonAnim) m_skeletonAnim = gameObject->GetBelow<SkeletonPlayer>();
  m_animState = m_skeletonAnim;
  m_curAniType = KXDZ_HAT_ERROR;
  m_bIsRepeating = m_bIsPlayPauseAni = false;
  m_iRepeatTime = m_iPresentRepeatTime = 0;
  m_fRate = 1;
  if (!m_animState) return;

  for (int type = 0; type < KXDZ_HAT_MAX; ++type) m_animState->SetAnimation(type, g_szHeGuanAniNames[type], false);
  m_animState->completed.Set({this, [this](const std::string&) { ended_ = true; }});
  RandomAction();
}

void DZPK_AniYinher::Update() {
  if (ended_ && dzpk::Mediator().IsConnected()) OnComplete();
}

void DZPK_AniYinher::OnComplete() {
  // `playAni` sets the present count back to 1, so the total counts down instead: two passes run
  // with 2, then with 1, which ends the repeating.
  if (m_bIsRepeating && m_iPresentRepeatTime < m_iRepeatTime) return playAni(m_curAniType, m_iRepeatTime - 1, true);
  RandomAction();
}

// Forced, since it may choose what has just ended.
void DZPK_AniYinher::RandomAction() {
  if (!m_skeletonAnim) return;
  // After an idle the choice is random and may be idle again; after anything else it is idle.
  if (m_bIsPlayPauseAni) {
    playAni(static_cast<ANI_TYPE>(Random::Range(0, int{KXDZ_HZT_LICENSING})), 1, true);
  } else {
    playAni(KXDZ_HAT_IDLE, Random::Range(1, kMostIdlePasses + 1), true);
  }
}

void DZPK_AniYinher::playAni(ANI_TYPE type, int iRepeatTime, bool bIsForceDRepeatSameAction) {
  // A bad request only clears the counters, and the running animation is left alone.
  if (iRepeatTime < 1 || !m_skeletonAnim || type < 0 || type >= KXDZ_HAT_MAX) {
    m_bIsRepeating = false;
    m_iRepeatTime = m_iPresentRepeatTime = 0;
    return;
  }
  if (type != m_curAniType || bIsForceDRepeatSameAction) {
    m_skeletonAnim->SetToSetupPose();
    m_skeletonAnim->ClearTracks();
    m_skeletonAnim->SetAnimation(type, g_szHeGuanAniNames[type], false);
    ended_ = false;
  }
  m_curAniType = type;
  m_iRepeatTime = iRepeatTime;
  m_iPresentRepeatTime = 1;
  m_bIsRepeating = iRepeatTime > 1;
  m_bIsPlayPauseAni = type == KXDZ_HAT_IDLE;
}

void DZPK_AniYinher::setRate(float fRate) {
  m_fRate = std::max(fRate, 0.f);
  if (m_skeletonAnim) m_skeletonAnim->timeScale = m_fRate;
}
