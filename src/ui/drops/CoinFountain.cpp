/*
 * Plays a coin reward in steps: a short random wait, the burst, a fixed time of jumping, then the
 * flight to the counter. `SetDropPropInfo` resets the counts, `Update` drives the steps up to
 * take-off, and the end of each flight calls `TweenCallBack`. When the last coin has landed, or
 * the burst has none, `Finish` clears up and raises the counter.
 */
#include "ui/drops/CoinFountain.h"

#include "assets/AssetsUtil.h"
#include "data/Records.h"
#include "engine/core/Random.h"
#include "engine/motion/Moves.h"
#include "engine/motion/Tween.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"

namespace Drops {
namespace {

constexpr int kLongestExtraDelay = 4;
constexpr float kCoinSpeed = 700;
constexpr const char* kBouncingCoins = "eff_jinbi_baochu1";
constexpr const char* kCoinParts[] = {kBouncingCoins, "eff_jinbi_baochu2"};

}  // namespace

void CoinFountain::SetDropPropInfo(Vec3 vAppearPos, int iPropId, int64_t iPropNum, GameObject& parent) {
  REPLACEABLE(this, vAppearPos, iPropId, iPropNum, parent);
  ZQ_PropBase::SetDropPropInfo(vAppearPos, iPropId, iPropNum, parent);
  // Needs the parent set by the base call, for it divides by that parent's scale.
  AimAt(CounterPlace());
  m_iReadyCurTime = m_iCurGoldJumpFinalNum = m_iCurArrivedGold = 0;
  m_iThisTimeReadyMaxTime = m_iReadyMaxTime + Random::Range(0, kLongestExtraDelay + 1);
  m_goldObj.clear();
  m_iCurJumFrame.clear();
}

void CoinFountain::Update() {
  REPLACEABLE(this);
  if (++m_iReadyCurTime < m_iThisTimeReadyMaxTime || m_iDropPropStatus != PROP_NORMAL) return;
  // Equality makes the burst happen once, while the count goes on rising. Coins are counted from
  // this same step, so with 18 they set off 17 steps later, all together.
  if (m_iReadyCurTime == m_iThisTimeReadyMaxTime) GeneralTotalGold();
  for (size_t i = 0; i < m_goldObj.size(); ++i) {
    if (++m_iCurJumFrame[i] != m_iGlodJumpMaxTime) continue;
    ChangeGold(*m_goldObj[i]);
    ++m_iCurGoldJumpFinalNum;
  }
}

void CoinFountain::GeneralTotalGold() {
  REPLACEABLE(this);
  m_bombEff = AssetsUtil::Instantiate(BurstKey(), m_parent);
  m_bombEff->ResetLocal();
  m_bombEff->SetLayerOfTree(m_parent->layer);
  m_bombEff->SetLocalPosition(m_vAppearPos);
  for (const Ref<GameObject>& coin : m_bombEff->Find(kBouncingCoins)->Children()) {
    Moves::PunchPosition(*coin, {0, 0.3f, 0}, {.time = 2, .delay = 0.7f, .ease = Ease::Linear});
  }
  for (const char* part : kCoinParts) Append(m_goldObj, m_bombEff->Find(part)->Children());
  m_iCurJumFrame.resize(m_goldObj.size());
  if (m_goldObj.empty()) Finish();  // no coin would ever land
}

void CoinFountain::ChangeGold(GameObject& gold) {
  REPLACEABLE(this, gold);
  // Stops the clip of a whole part, which strands no coin because all leave in the same step.
  for (const char* part : kCoinParts) {
    if (const auto jump = m_bombEff->Find<ClipPlayer>(part)) jump->SetEnabled(false);
  }
  // Keeps the coin where it is seen while it moves under the parent that `m_vAimPos` is measured
  // in.
  gold.SetParent(m_parent, Keep::World);
  const Action land{this, &CoinFountain::TweenCallBack};
  Moves::MoveTo(gold, m_vAimPos,
                {.speed = kCoinSpeed, .ease = Ease::Linear, .space = Space::Local, .onComplete = land});
  Moves::RotateBy(gold, {0, 1, 0}, {.time = 0.7f, .ease = Ease::Linear, .loops = Tween::kForever});
}

void CoinFountain::TweenCallBack() {
  REPLACEABLE(this);
  // A landing after `Destroy` must not count: with `m_goldObj` empty the comparison would hold,
  // and raise the counter again.
  if (m_iDropPropStatus == PROP_NORMAL && ++m_iCurArrivedGold >= std::ssize(m_goldObj)) Finish();
}

void CoinFountain::Finish() {
  Destroy();
  RaiseCounter();
}

void CoinFountain::Destroy() {
  REPLACEABLE(this);
  ZQ_PropBase::Destroy();
  // Coins in flight hang under `m_parent`, so destroying the burst alone would leave them.
  for (const Ref<GameObject>& coin : std::exchange(m_goldObj, {})) {
    if (coin) coin->Destroy();
  }
  if (m_bombEff) m_bombEff->Destroy();
}

}  // namespace Drops
