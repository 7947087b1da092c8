/*
 * Drives the gold and gem counters of a seat. AddGold puts gains into a queue, from which
 * AddMoneyShow, run by a timer that it sets anew at each step, takes one amount at a time; CountUp
 * books it, pulses the counter and, at the own seat, sends up a rising number. Costs and resets
 * skip the queue and change the counter at once. A cost beyond what the counter holds leaves it at
 * 0 and is kept as a debt, which later gains pay first. Init has to come before the gains, as it
 * starts the timer.
 */
#include "room/hud/seat/PlayMainSubContain.h"

#include "app/TimerManager.h"
#include "data/config/Stringutil.h"
#include "data/global/ZQ_GlobalData.h"
#include "debug/PlayerDebugDataPanel.h"
#include "engine/content/Template.h"
#include "engine/motion/WidgetTween.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "models/room/Me.h"
#include "models/room/ShownMoney.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/session/GDUtil.h"
#include "room/drops/ZQ_SingleNum.h"

using Global = ZQ_GlobalData;

namespace {

struct Pace {
  // The glow lasts no longer than the step at each speed, so it is over when the next amount
  // replays it.
  float glowSeconds;
  float stepSeconds;
};
constexpr Pace kPaces[] = {{0.4f, 0.6f}, {0.2f, 0.3f}, {0.1f, 0.1f}};  // by speed, from 1
constexpr float kIdleSeconds = kPaces[0].stepSeconds;
constexpr size_t kMostRiseNums = 11;
constexpr Color kEnergyColor{0.6745098f, 0.9372549f, 0.101960786f, 1};

// The speed grows with the number of amounts that wait. It rises one level at a time, and never falls here.
int SpeedFor(int waiting, int speed) {
  // Level 3 is reached only from level 2: with 12 waiting, the first step gives 2, and the next,
  // with 11 left, gives 3.
  if (waiting >= 10 && speed >= 2) return 3;
  return waiting >= 5 && speed == 1 ? 2 : speed;
}

template <class T>
Ref<T> Below(const UISprite& root, std::string_view name) {
  return root.gameObject->FindDeep(name)->Get<T>();
}

void Pulse(ScaleTween& pulse, Vec3 from, Vec3 to, AlphaTween& glow) {
  pulse.from = from;
  pulse.to = to;
  pulse.Replay();
  glow.Replay();
}

}  // namespace

// Members are initialised in the order of the header, whatever the order here. There the widgets
// have to stand before the tweens that are looked up on them, and the tweens before the scales
// copied from them.
PlayMainSubContain::PlayMainSubContain(UISprite& root)
    : widget(&root),
      gold_spr(Below<UISprite>(root, "gold_spr")),
      gold_num_lab(Below<UILabel>(root, "gold_num_lab")),
      gold_bg_liang(Below<UISprite>(root, "gold_bg_liang")),
      gem_spr(Below<UISprite>(root, "gem_spr")),
      gem_num_lab(Below<UILabel>(root, "gem_num_lab")),
      gem_bg_liang(Below<UISprite>(root, "gem_bg_liang")),
      gold_add_lab(Below<UILabel>(root, "gold_add_lab")),
      gold_add_lab_2(Below<UILabel>(root, "gold_add_lab_2")),
      m_goldLianEffect(gold_bg_liang->gameObject->Get<AlphaTween>()),
      m_gemLianEffect(gem_bg_liang->gameObject->Get<AlphaTween>()),
      m_goldNumEffect(gold_num_lab->gameObject->Get<ScaleTween>()),
      m_gemNumEffect(gem_num_lab->gameObject->Get<ScaleTween>()),
      m_goldScaleStar(m_goldNumEffect->from),
      m_goldScaleEnd(m_goldNumEffect->to),
      m_gemScaleStar(m_gemNumEffect->from),
      m_gemScaleEnd(m_gemNumEffect->to),
      m_goldPos(gold_num_lab->gameObject->LocalPosition()),
      globalParam(GDUtil::GameGlobalParam()) {
  for (const Ref<UILabel>& counter : {gold_num_lab, gem_num_lab}) counter->SetText("0123456789");
  for (const Ref<UILabel>& pattern : {gold_add_lab, gold_add_lab_2}) {
    pattern->SetText("+0123456789");
    pattern->SetVisible(false);
  }
  for (const Ref<AlphaTween>& glow : {m_goldLianEffect, m_gemLianEffect}) {
    glow->SetCurrent(0);
    glow->SetEnabled(false);
  }
  for (const Ref<ScaleTween>& pulse : {m_goldNumEffect, m_gemNumEffect}) {
    pulse->ResetToBeginning();
    pulse->SetEnabled(false);
  }
  REPLACEABLE(this, root);
}

void PlayMainSubContain::Init(int iPos, int iDisplay) {
  REPLACEABLE(this, iPos, iDisplay);
  m_iPos = iPos;
  m_iDisplayPos = iDisplay;
  m_bIsSelf = iPos == room::OwnSeat();
  // What still waits was won by whoever sat here before.
  m_queLongAddGold.Clear();
  // The next amount is then taken for the balance of the new player, even if it is 0.
  m_bFirstAddGold = true;
  m_iGoldNum = goldOwed_ = 0;
  gold_num_lab->SetText(Stringutil::GetNumTextSpec(0, false));
  ResetGem(0);
  if (globalParam->IsPowerRoom()) gold_num_lab->SetColor(kEnergyColor);
  if (m_bIsSelf && !Global::IsDoubleSideRoom()) {
    GameObject& gems = *widget->gameObject->FindDeep("gem_base1_spr");
    gems.SetLocalPosition({gems.LocalPosition().x, 700, gems.LocalPosition().z});
  }
  // Starts the timed steps. Since ScheduleStep cancels the pending one, a repeated Init still
  // leaves a single timer.
  AddMoneyShow();
}

void PlayMainSubContain::clear() {
  REPLACEABLE(this);
  Init(0, 0);
  widget->SetVisible(false);
}

void PlayMainSubContain::AdjustRotation(bool bAlreadyAdjust) {
  REPLACEABLE(this, bAlreadyAdjust);
  const Vec3 turn(bAlreadyAdjust ? 0 : 180, 0, 0);
  for (const Ref<UISprite>& icon : {gold_spr, gem_spr}) icon->gameObject->SetLocalEuler(turn);
  for (const Ref<UILabel>& counter : {gold_num_lab, gem_num_lab}) counter->gameObject->SetLocalEuler(turn);
  for (const Ref<UILabel>& pattern : {gold_add_lab, gold_add_lab_2}) {
    // This is the parent of the holder that GetFreeRiseNum clones, and the clones hang below it
    // too, so the numbers already made turn along.
    pattern->gameObject->Parent()->Parent()->SetLocalEuler(turn);
  }
}

void PlayMainSubContain::ScheduleStep(float seconds) {
  TimerManager& timers = TimerManager::GetInstance();
  timers.CancelEvent(stepTimer_);
  stepTimer_ = timers.AddEvent({this, &PlayMainSubContain::AddMoneyShow}, seconds);
}

void PlayMainSubContain::AddMoneyShow() {
  REPLACEABLE(this);
  // Nothing is scheduled on this way out, so the steps end with the widget.
  if (!widget) return;
  // The speed falls back only here, once the queue has run dry. While there is no player node,
  // gains stay queued and the idle step looks again.
  if (m_queLongAddGold.Empty()) m_iSpeedUpBet = 1;
  if (m_queLongAddGold.Empty() || !GDUtil::GamePlayerNode()) return ScheduleStep(kIdleSeconds);

  m_iSpeedUpBet = SpeedFor(m_queLongAddGold.Count(), m_iSpeedUpBet);
  // The speed is a public field, so it is clamped before it serves as an index: speed 2 takes the
  // second entry, with steps of 0.3 seconds.
  const Pace& pace = kPaces[std::clamp(m_iSpeedUpBet, 1, 3) - 1];
  m_goldLianEffect->duration = pace.glowSeconds;
  ScheduleStep(pace.stepSeconds);
  CountUp(m_queLongAddGold.Pop());
}

void PlayMainSubContain::CountUp(int64_t amount) {
  // The exchange stands first so that the flag is cleared at other players' seats too. In the
  // reverse order it would stay set there.
  if (!std::exchange(m_bFirstAddGold, false) && m_bIsSelf) {
    room::Me().m_viewAddMoney += amount;
    ShowAddGoldLab(amount, m_iSpeedUpBet);
  }
  // With 5 owed, a gain of 10 adds 5. A gain of 3 makes the sum -2, which UpdateMoneyLabel turns
  // into 0 and a new debt of 2.
  m_iGoldNum += amount - std::exchange(goldOwed_, 0);
  m_goldNumEffect->ResetToBeginning();
  gold_num_lab->gameObject->SetLocalPosition(m_goldPos);
  const std::string before = gold_num_lab->Text();
  UpdateMoneyLabel();
  // A gain that the debt swallows leaves the text as it was, and the counter still.
  if (gold_num_lab->Text() != before) Pulse(*m_goldNumEffect, m_goldScaleStar, m_goldScaleEnd, *m_goldLianEffect);
}

void PlayMainSubContain::UpdateMoneyLabel() {
  REPLACEABLE(this);
  if (m_iGoldNum < 0) {
    Log::Info("m_iGoldNum < 0");
    // This overwrites the debt, so a caller has to work the old one into m_iGoldNum or drop it
    // beforehand, as CountUp, ReductionGold and ResetGold do.
    goldOwed_ = -std::exchange(m_iGoldNum, 0);
  }
  TellDebugPanel(m_iGoldNum);
  gold_num_lab->SetText(Stringutil::GetNumTextSpec(AsShown(m_iGoldNum), false, ","));
  Global::BigMoneyChangeColer(m_iGoldNum, gold_num_lab);
}

void PlayMainSubContain::TellDebugPanel(int64_t gold) const {
  const Ref<ZQ_GamePlayerNode> own = m_bIsSelf ? GDUtil::GamePlayerNode() : nullptr;
  if (own && own->DebugPlayerPanel) own->DebugPlayerPanel->SetViewGoldCoin(gold);
}

void PlayMainSubContain::AddGold(int64_t moneyNum) {
  REPLACEABLE(this, moneyNum);
  // A 0 passes only as the first amount, because a balance of 0 must still end the wait for the
  // balance.
  if (moneyNum == 0 && !m_bFirstAddGold) return;
  m_queLongAddGold.Push(moneyNum);
  TellDebugPanel(m_iGoldNum + moneyNum);
  if (m_bFirstAddGold) AddMoneyShow();  // or the counter would begin at 0
}

void PlayMainSubContain::ReductionGold(int64_t moneyNum) {
  REPLACEABLE(this, moneyNum);
  // A cost of 25 from 20 leaves 0 and 5 owed; a further cost of 3 then gives -8, and so 8 owed.
  m_iGoldNum -= moneyNum + std::exchange(goldOwed_, 0);
  UpdateMoneyLabel();
}

// Drops the debt but not the queue: gains that still wait are added to the new amount.
void PlayMainSubContain::ResetGold(int64_t iMoney) {
  REPLACEABLE(this, iMoney);
  m_iGoldNum = iMoney;
  goldOwed_ = 0;
  UpdateMoneyLabel();
}

void PlayMainSubContain::RefreshGold(int64_t iMoney) {
  REPLACEABLE(this, iMoney);
  if (m_iGoldNum != iMoney) ResetGold(iMoney);  // else gains may still land, and pay what is owed
}

void PlayMainSubContain::SetFreeMatchShotNum(int iShotNum) {
  REPLACEABLE(this, iShotNum);
  // While a change waits, the counter lags behind, and a difference taken from it would count that
  // change twice. So the queue is dropped and the number set directly.
  if (!m_queLongAddGold.Empty()) {
    m_queLongAddGold.Clear();
    return ResetGold(iShotNum);
  }
  const int change = static_cast<int>(iShotNum - m_iGoldNum);
  // No change goes to ReductionGold as 0, which just redraws the label. The value is widened
  // before it is negated, as the lowest int has no positive counterpart.
  change >= 1 ? AddGold(change) : ReductionGold(-int64_t{change});
}

void PlayMainSubContain::OnAddPoint() { REPLACEABLE(this); }

void PlayMainSubContain::AddGem(int gemNum) {
  REPLACEABLE(this, gemNum);
  // Has to come before ResetGem changes the number. A counter that stands at 0 does not pulse.
  if (m_iGemNum != 0) Pulse(*m_gemNumEffect, m_gemScaleStar, m_gemScaleEnd, *m_gemLianEffect);
  ResetGem(m_iGemNum - gemsOwed_ + gemNum);
}

void PlayMainSubContain::ReductionGem(int gemNum) {
  REPLACEABLE(this, gemNum);
  ResetGem(m_iGemNum - gemsOwed_ - gemNum);
}

// At most one of number and debt is above 0, so the number less the debt is the true balance, from
// which AddGem and ReductionGem start.
void PlayMainSubContain::ResetGem(int iGem) {
  REPLACEABLE(this, iGem);
  m_iGemNum = std::max(iGem, 0);
  gemsOwed_ = std::max(-iGem, 0);
  gem_num_lab->SetText(m_iGemNum);
}

void PlayMainSubContain::ShowAddGoldLab(int64_t money, int iSpeedUpBet) {
  REPLACEABLE(this, money, iSpeedUpBet);
  const Ref<ZQ_GamePlayerNode> player = GDUtil::GameTableItem()->PlayerAt(m_iPos);
  if (!m_bIsShowAddGoldLab || globalParam->m_bIsFreeMatchRoom || !player) return;
  player->UnlistGain();
  if (money == 0) return;
  sb.assign("+").append(Stringutil::GetNumTextSpec(AsShown(money), true, "，"));
  PlayAddGoldEffect(sb, iSpeedUpBet);
}

// Takes a finished text, and unlike the overload for amounts asks neither for the kind of room nor
// for a player.
void PlayMainSubContain::ShowAddGoldLab(const std::string& strNumber, int iSpeedUpBet) {
  REPLACEABLE(this, strNumber, iSpeedUpBet);
  if (m_bIsShowAddGoldLab) PlayAddGoldEffect(strNumber, iSpeedUpBet);
}

void PlayMainSubContain::PlayAddGoldEffect(const std::string& strNumber, int iSpeedUpBet) {
  REPLACEABLE(this, strNumber, iSpeedUpBet);
  GetFreeRiseNum()->Show(strNumber, iSpeedUpBet);
}

std::shared_ptr<SingleRiseNum> PlayMainSubContain::GetFreeRiseNum() {
  REPLACEABLE(this);
  auto& pool = m_queUseRiseNum;
  // The front is the oldest number. It is used again once its show is over, or even during it when
  // the pool is full; the rotation moves it to the back and so keeps the order by age.
  if (pool.size() >= kMostRiseNums || (!pool.empty() && pool.front()->IfShowOver())) {
    std::rotate(pool.begin(), pool.begin() + 1, pool.end());
  } else {
    GameObject& holder = *(globalParam->IsPowerRoom() ? gold_add_lab_2 : gold_add_lab)->gameObject->Parent();
    pool.push_back(std::make_shared<SingleRiseNum>(*Clone(holder, holder.Parent())));
  }
  return pool.back();
}

void PlayMainSubContain::UnShowAddGoldLab() {
  REPLACEABLE(this);
  // Init does not set this again, so the rising numbers stay off when the seat changes hands.
  m_bIsShowAddGoldLab = false;
}

void PlayMainSubContain::FastMatchAdjust(bool bIsSelf) {
  REPLACEABLE(this, bIsSelf);
  gold_spr->SetSpriteName(bIsSelf ? "prop_1_small" : "qp_icon_integral");
  gem_spr->SetSpriteName("qp_icon_bullet");
}

void PlayMainSubContain::PowerAdjust() {
  REPLACEABLE(this);
  gold_spr->SetSpriteName("prop_2_small");
}

void PlayMainSubContain::FreeMatchAdjust() {
  REPLACEABLE(this);
  gold_spr->SetSpriteName("qp_icon_bullet");
  UnShowAddGoldLab();
}

void PlayMainSubContain::PveAdjust() {
  REPLACEABLE(this);
  gem_spr->SetSpriteName("prop_313_small");
}
