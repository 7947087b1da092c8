// How the numbers roll and the bars fill.
#include "data/profiles/ZQ_GlobalInfoProfiles.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_VipProfiles.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UITexture.h"
#include "lobby/binding/ZQ_LbBindAccountVipBetAwardPanel.h"

namespace {

using Props = ZQ_PropManage;

constexpr int kMostBet = 10'000;  // fills the bar
// The share of the bar that one fill tick adds. The VIP bar only begins with its share and gains
// speed in reflashFill.
constexpr float kBetStep = 0.002f;
constexpr float kVipStep = 0.003f;
constexpr float kFillTick = 0.02f;
// RollBet reckons with this period, while RollNumber repeats at addTime. Number and bar end
// together only while the two are equal.
constexpr float kNumberTick = 0.01f;

}  // namespace

void ZQ_LbBindAccountVipBetAwardPanel::realGo() {
  REPLACEABLE(this);
  needChangeLab = nullptr;
  needChange = nullptr;
  numAniEnd = fillAmoundAniEnd = false;
  if (curStep == kGems) RollAward(*gem_lab, CountOf(Props::g_iRedGemID), 259);
  if (curStep == kGold) {
    const int gold = CountOf(Props::g_iVoskPoint);
    RollAward(*money_lab, gold, gold > 100'000 ? 359 : 259);
  }
  if (curStep == kBet) RollBet();
  if (curStep == kVip) FillVip();
}

// No bar moves here, so its flag is set beforehand. The step is rounded up so that the roll takes
// no more than `ticks` ticks: 1,000 in 259 gives 1000 / 259 + 1 = 4 and ends after 250.
void ZQ_LbBindAccountVipBetAwardPanel::RollAward(UILabel& label, int count, int ticks) {
  fillAmoundAniEnd = true;
  RollNumber(label, count, count / ticks + 1);
}

void ZQ_LbBindAccountVipBetAwardPanel::RollNumber(UILabel& label, int64_t target, int64_t step) {
  needChangeLab = &label;
  curNum = 0;
  labStr = target;
  everyNum = step;
  Repeat(&ZQ_LbBindAccountVipBetAwardPanel::playNumAni, addTime, addTime);
}

int ZQ_LbBindAccountVipBetAwardPanel::NewBet() const {
  // The sum is a position in the list, not an amount. It is held inside the list, and an empty
  // list gives 0.
  const std::vector<int>& bets = ZQ_GlobalInfoProfiles::m_listAllBets;
  return bets.empty() ? 0 : bets[std::clamp<int>(addBetInt + oldBetInt, 0, std::ssize(bets) - 1)];
}

// The number ends with the bar. A step of whole tens would show no change in its last digit, so the bar then gets
// faster.
void ZQ_LbBindAccountVipBetAwardPanel::RollBet() {
  const int bet = NewBet();
  needChange = bet_bar;
  addEveryTime = kBetStep;
  targetNum = std::min(static_cast<float>(bet) / kMostBet, 1.f);
  int64_t step = 0;
  // A bet of 20,500 fills the bar in 500 steps. At 0.02 s each, that leaves 1,000 number ticks and
  // a step of 20, which is refused; at 0.019 s there are 950 ticks, and the step of 21 is taken.
  for (roundTime = kFillTick; roundTime > 0.001f; roundTime -= 0.001f) {
    const float numberTicks = targetNum / kBetStep * roundTime / kNumberTick;
    // A bet of 0 has no ticks to divide by. Step 1 then ends the roll on its first tick.
    step = numberTicks > 0 ? std::max<int64_t>(bet / numberTicks, 1) : 1;
    if (step % 10 != 0) break;
  }
  bet_bar->SetFillAmount(0);
  RollNumber(*bet_lab, bet, step);
  StartFilling();
}

void ZQ_LbBindAccountVipBetAwardPanel::FillVip() {
  numAniEnd = true;
  needChange = vip_bar;
  addEveryTime = kVipStep;
  roundTime = kFillTick;
  // With a level to climb to, the bar first fills whole, and stopFill carries on from there.
  targetNum = toVipLev == 0 ? ShareOfLevel() : 1;
  vip_bar->SetFillAmount(0);
  StartFilling();
}

void ZQ_LbBindAccountVipBetAwardPanel::StartFilling() {
  Repeat(&ZQ_LbBindAccountVipBetAwardPanel::reflashFill, roundTime, roundTime);
}

// How far the total has come from this level to the next. Past the last level that is known, all the way.
float ZQ_LbBindAccountVipBetAwardPanel::ShareOfLevel() const {
  if (needMoney <= curNeedMoney) return 1;
  // With levels at 50 and 100, a sum of 7,500 counts as 75, which is 25 of the 50 between them, so
  // the bar stands at half.
  const int points = (oldVipPt + addVipInt) / 100 - curNeedMoney;
  return Clamp01(static_cast<float>(points) / (needMoney - curNeedMoney));
}

std::string ZQ_LbBindAccountVipBetAwardPanel::Written(int64_t number, bool inWords) const {
  return Props::getItemNumText(curStep == kGems ? Props::g_iRedGemID : Props::g_iVoskPoint, number, true, inWords);
}

void ZQ_LbBindAccountVipBetAwardPanel::playNumAni() {
  REPLACEABLE(this);
  curNum += everyNum;
  needChangeLab->SetText("+" + Written(curNum, false));
  if (curNum < labStr) return;
  // The last step may overshoot, so the exact target is written over it. The bet loses its plus
  // sign here, as it is the new total and not a gain.
  needChangeLab->SetText((curStep == kBet ? "" : "+") + Written(labStr, true));
  CancelLater(&ZQ_LbBindAccountVipBetAwardPanel::playNumAni);
  numAniEnd = true;
  CheckNextStep();
}

void ZQ_LbBindAccountVipBetAwardPanel::reflashFill() {
  REPLACEABLE(this);
  constexpr float kFastest = 0.035f;
  const float filled = needChange->FillAmount() + addEveryTime;
  needChange->SetFillAmount(filled);
  // The VIP bar speeds up with each tick: a whole bar takes about 73 ticks instead of 334.
  // ClimbLevel sets the speed back.
  if (needChange == vip_bar && filled >= 0.001f && addEveryTime <= kFastest) addEveryTime += 0.0003f;
  if (filled < targetNum) return;
  needChange->SetFillAmount(targetNum);
  fillAmoundAniEnd = true;
  CancelLater(&ZQ_LbBindAccountVipBetAwardPanel::reflashFill);
  stopFill();
}

void ZQ_LbBindAccountVipBetAwardPanel::stopFill() {
  REPLACEABLE(this);
  curStep == kVip&& curVipLev < toVipLev ? ClimbLevel() : CheckNextStep();
}

// Runs once for each level gained. From level 3 to 5 the bar fills whole twice, then stops at its
// share of level 5, for which the two thresholds are loaded first.
void ZQ_LbBindAccountVipBetAwardPanel::ClimbLevel() {
  addEveryTime = kVipStep;
  vip_lab->SetText(++curVipLev);
  targetNum = 1;
  if (curVipLev == toVipLev) {
    if (curVipLev <= ZQ_VipProfiles::VIP_NEED_HIDE_LEVEL) {
      needMoney = ZQ_VipProfiles::GetCrgeNum(curVipLev + 1);
      curNeedMoney = ZQ_VipProfiles::GetCrgeNum(curVipLev);
    }
    targetNum = ShareOfLevel();
  }
  smallGrowVip->Restart();
  vip_bar->SetFillAmount(0);
  // reflashFill has just set this flag, but another fill follows.
  fillAmoundAniEnd = false;
  Later(&ZQ_LbBindAccountVipBetAwardPanel::PlayLevelUp, 0.05);
  Later(&ZQ_LbBindAccountVipBetAwardPanel::StartFilling, 0.35);
}

void ZQ_LbBindAccountVipBetAwardPanel::PlayLevelUp() { Play(kVip, "eff_icon_fd_VIP"); }
