/*
 * Rolls a win up in stages, called gears, with a pause after each. ShowNumEx computes the stops
 * and starts the first roll; from then on Tick drives a cycle of rolling and pausing until the
 * last stop, which is held before going idle. The wheel in m_zhuanpan is told of each stop
 * reached.
 */
#include "room/hud/scores/NumAni.h"

#include "app/sound/PlaySound.h"
#include "engine/core/Random.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "models/room/ShownMoney.h"
#include "room/hud/scores/ScoreParts.h"
#include "room/hud/scores/ZhuanPanItem.h"

using namespace score_parts;

namespace {

// Multiples of the bet
constexpr int kUnit = 10;  // gears are counted in these
constexpr int kLeastMiddlingWin = 310;
constexpr int kLeastGreatWin = 4000;
constexpr int kLeastHugeWin = 5000;  // rolls like the least great one, and then on to its end

// Ticks. A gear takes a hundred times its slowness.
constexpr int kTicksOfARoll = 100;
constexpr int kTicksOfAPause = 80;
constexpr int kTicksOfTheHold = 300;
// The first gear takes about 225 ticks at this slowness.
constexpr double kSlow = 2.25;

constexpr int64_t kRoundStep = 10'000;

struct Gearing {
  int64_t distance;  // between two gears, in units
  int count;
};

int64_t DivideUp(int64_t number, int64_t by) { return (number + by - 1) / by; }

int GearsFor(int64_t units, int64_t distance) {
  return std::clamp<int64_t>(DivideUp(units, distance), NumAni::MIN_GEAR_NUM, NumAni::MAX_GEAR_NUM);
}

// Small wins get the fewest gears and great ones the most. Between them the count is random, and
// the distance follows from it.
Gearing GearingOf(int64_t multiple) {
  constexpr int kNarrowest = 10, kWidestAsDrawn = 30, kWide = 50, kWidest = 75;
  if (multiple < kLeastMiddlingWin) return {multiple / (kUnit * NumAni::MIN_GEAR_NUM), NumAni::MIN_GEAR_NUM};
  if (multiple >= kLeastGreatWin) return {kWide, NumAni::MAX_GEAR_NUM};

  const int64_t units = multiple / kUnit;
  const int count = Random::Range(GearsFor(units, kWide), GearsFor(units, kNarrowest) + 1);
  const int64_t distance = std::max<int64_t>(units / count, kNarrowest);
  if (distance <= kWidestAsDrawn) return {distance, count};
  // Rounds to the nearest ten, so 47 becomes 50, while 78 would become 80 and is capped at 75. The
  // count no longer fits then and is worked out again.
  const int64_t rounded = std::min<int64_t>((distance + 5) / 10 * 10, kWidest);
  return {rounded, GearsFor(units, rounded)};
}

}  // namespace

void NumAni::ShowNumEx(int64_t iNum, int64_t iShotBet, int iFishType) {
  REPLACEABLE(this, iNum, iShotBet, iFishType);
  CalculateListShowNum(iNum, iShotBet);
  m_iCurGoldNum = m_lisShowNum.front();
  m_labl->SetText(Grouped(m_iCurGoldNum));
  m_iCurShowGear = 1;
  m_iCountFrame = m_iNumCount = 0;
  // With zero as the only stop it rolls from zero to zero, and so still reaches the hold.
  RollTo(m_lisShowNum[m_lisShowNum.size() > 1 ? 1 : 0], kSlow);
}

void NumAni::CalculateListShowNum(int64_t iNum, int64_t iShotBet) {
  REPLACEABLE(this, iNum, iShotBet);
  valueToExtendAniTime = AsShown(kLeastHugeWin * iShotBet);
  const auto [distance, count] = GearingOf(iNum);
  const int64_t units = iNum / kUnit;
  // Stops are counted back from the end, but for a huge win from 400 units. At 6000 times the bet,
  // the last stop but one is 350 units and the final gear runs to 600.
  const int64_t countedBackFrom = iNum < kLeastHugeWin ? units : kLeastGreatWin / kUnit;
  m_lisShowNum = {0};
  for (int gear = 1; gear <= count; ++gear) {
    const int64_t stop = gear == count ? units : countedBackFrom - (count - gear) * distance;
    const int64_t value = AsShown(stop * kUnit * iShotBet);
    // Counting back can pass zero, and such stops are dropped, so the list may be shorter than the
    // count.
    if (value > 0) m_lisShowNum.push_back(value);
  }
}

void NumAni::Tick() {
  if (m_iStatus == kRolling) {
    Roll();
  } else if (m_iStatus == kPausing) {
    if (++m_iCountFrame == kTicksOfAPause) RollToNextGear();
  } else if (m_iStatus == kHolding) {
    if (++m_iCountFrame == kTicksOfTheHold) m_iStatus = kIdle;
  }
}

void NumAni::RollTo(int64_t target, double slowness) {
  m_iTargetGoldNum = target;
  const auto step = static_cast<int64_t>((target - m_iCurGoldNum) / kTicksOfARoll / slowness);
  // A step of 22,222 becomes 20,000, which keeps the low digits still but makes the roll a little
  // longer. At least 1, so that it ends.
  m_iAddOffset = std::max<int64_t>(step > kRoundStep ? step / kRoundStep * kRoundStep : step, 1);
  m_iStatus = kRolling;
  PlaySound(kGearSound);
}

void NumAni::Roll() {
  m_iCurGoldNum = std::min(m_iCurGoldNum + m_iAddOffset, m_iTargetGoldNum);
  if (m_iCurGoldNum == m_iTargetGoldNum) {
    const int gears = m_lisShowNum.size();
    // The list starts with zero, so the raised index is both the number of stops passed and the
    // place of the next target.
    m_iStatus = ++m_iCurShowGear < gears ? kPausing : kHolding;
    m_iCountFrame = 0;
    m_zhuanpan->OnNumAniProcess(m_iCurShowGear, gears);
  }
  m_labl->SetText(Grouped(m_iCurGoldNum));
}

// Each gear rolls a little faster than the one before, up to the seventh.
void NumAni::RollToNextGear() {
  const int64_t target = m_lisShowNum.at(m_iCurShowGear);
  // The second gear gets 0.60, about 60 ticks, and the seventh and later ones 0.35.
  const double brisk = 0.65 - 0.05 * std::min(++m_iNumCount, 6);
  RollTo(target, target >= valueToExtendAniTime ? kSlow : brisk);
}
