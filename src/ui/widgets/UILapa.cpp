/*
 * Reveals a number on four digit reels, units first, which start one after another and stop on
 * their digits. `resetState` lays the reels out and shows them, then `gotoNum` hands out the
 * digits and starts a shared tick. On a tick each reel picks its speed and moves its labels, and a
 * label reports when the wanted digit crosses the stop line. Once the reels have all stopped, a
 * pause of one second leads to the sound and the callback.
 */
#include "ui/widgets/UILapa.h"

#include "app/TimerManager.h"
#include "app/sound/PlaySound.h"
#include "engine/core/Random.h"
#include "engine/motion/Tweens.h"
#include "engine/widgets/UILabel.h"

namespace {

constexpr int kReels = 4;
constexpr int kLabelsOfReel = 4;
constexpr int kFirstDigit = 6;  // at the top, so that 8 stands on the reading line

constexpr double kTickSeconds = 0.02;
// Half a second at 0.02 a tick.
constexpr int kTicksBetweenReels = 25;
constexpr int kRampTicks = 20;
constexpr int kTicksUntilStopDigit = 40;
constexpr float kAcceleration = 3;
constexpr float kFullSpeed = 60;
constexpr float kStoppingSpeed = 6;

// The first two have an entry for each reel.
constexpr std::array kExtraTicks{0, 0, 20, 40};
// A label with the wanted digit has to cross this height for its reel to stop. The hundreds and
// thousands run past the reading line and then climb back to it.
constexpr std::array kStopLines{0.f, 0.f, -20.f, -80.f};

constexpr float kHundredsBraking = 2;
constexpr float kThousandsCrawl = 2.5f;
struct Braking {
  float fromSpeed;
  float step;
};
// The first band that the speed reaches applies, so they must run from high to low: 45 loses 1 a
// tick and 35 loses 0.55. The band from 0 catches the rest.
constexpr Braking kThousandsBraking[] = {{40, 1}, {30, 0.55f}, {20, 0.22f}, {10, 0.12f}, {5, 0.05f}, {0, 2}};

}  // namespace

void UILaPaNum::Init(Ref<UILabel> Num, int iPosYIndex, int iCurNumV, UILaPaNumGroup& group) {
  // A later call passes null and keeps the label found the first time.
  if (!m_NumLab) m_NumLab = Num;
  groupV = &group;
  iCurNum = iCurNumV;
  m_iStartPosY = iPosYIndex;
  finalNum = canSlow = -1;
  m_iInitY = {2 * spaceY, spaceY, 0, -spaceY, -2 * spaceY};
  m_NumLab->SetText(iCurNum);
  m_NumLab->SetVisible(false);
}

void UILaPaNum::showMe() {
  m_NumLab->gameObject->SetLocalPosition({0, m_iInitY.at(m_iStartPosY), 0});
  if (m_iStartPosY == kReadingSlot) showOther();
}

void UILaPaNum::showOther() { m_NumLab->SetVisible(true); }

void UILaPaNum::realShow() {
  GameObject& label = *m_NumLab->gameObject;
  label.SetLocalPosition({Vec2(label.LocalPosition()), 1});
}

bool UILaPaNum::update(float speed) {
  float y = m_NumLab->gameObject->LocalPosition().y - speed;
  // Below the lowest slot the label goes up by four spacings, the length of the reel, and takes
  // the next number.
  if (y < m_iInitY.back()) {
    iCurNum = groupV->getNextNum();
    m_NumLab->SetText(iCurNum);
    y += m_iInitY.front() - m_iInitY.back();
  }
  m_NumLab->gameObject->SetLocalPosition({0, y, 0});

  if (canSlow != 1 || iCurNum != finalNum || iCurNum != groupV->m_iShowNum) return false;
  // A braking reel lets its digit pass until it is slow enough.
  if (speed > kStoppingSpeed && !groupV->StopsHard()) return false;
  const float line = kStopLines.at(groupV->m_iGroupIndex);
  // True on the tick that reaches or crosses the line. At speed 6 a step from -17 to -23 crosses
  // -20.
  return y == line || (y < line && line < y + speed);
}

void UILaPaNum::gotoRightPos() {
  GameObject& label = *m_NumLab->gameObject;
  float target = m_iInitY.front();
  // The slots run from top to bottom, so the last match is the nearest one at or above the label.
  // With a spacing of 96, a label at -80 goes up to 0 and not down to -96.
  for (const int slot : m_iInitY) {
    if (slot >= label.LocalPosition().y) target = slot;
  }
  if (groupV->StopsHard()) {
    label.SetLocalPosition({0, target, 0});
    Tweens::PunchPosition(label, {0, 60, 0}, 0.3f, 2, 1).SetEase(Ease::InBounce);
  } else {
    Tweens::MoveAxis(label, Axis::Y, target, 0.5f).SetEase(Ease::InExpo);
  }
}

void UILaPaNumGroup::Init(GameObject& objGroup, int iIndex, int spaceY) {
  m_iGroupIndex = iIndex;
  if (!m_lisNum.empty()) return;
  for (int i = 0; i < kLabelsOfReel; ++i) {
    UILaPaNum& label = m_lisNum.emplace_back();
    // Set before `Init`, which computes the slots from it.
    label.spaceY = spaceY;
    label.Init(objGroup.Find<UILabel>(std::to_string(i)), 0, i, *this);
  }
}

void UILaPaNumGroup::goToInit() {
  speed = 5;
  m_iCurNum = 9;
  totalFrame = 0;
  isDone = kIdle;
  int slot = 0;
  for (UILaPaNum& label : m_lisNum) {
    label.Init(nullptr, slot, kFirstDigit + slot, *this);
    ++slot;
  }
}

void UILaPaNumGroup::showAll() { std::ranges::for_each(m_lisNum, &UILaPaNum::showMe); }

void UILaPaNumGroup::showUpAndDown() { std::ranges::for_each(m_lisNum, &UILaPaNum::showOther); }

void UILaPaNumGroup::realShow() { std::ranges::for_each(m_lisNum, &UILaPaNum::realShow); }

void UILaPaNumGroup::ShowNum(int iShowNum) {
  isDone = kRolling;
  m_iShowNum = iShowNum;
  delayNum = kTicksBetweenReels * m_iGroupIndex;
}

int UILaPaNumGroup::addDealyInt() const { return kExtraTicks.at(m_iGroupIndex); }

bool UILaPaNumGroup::UpdateTime() {
  if (isDone != kRolling) return true;
  // The reel's turn has not come yet, so it counts down without moving.
  if (delayNum > 0) {
    --delayNum;
    return false;
  }
  ++totalFrame;
  speed = NextSpeed();
  // The loop goes on after a hit, so that the labels keep their spacing.
  for (UILaPaNum& label : m_lisNum) {
    if (label.update(speed)) isDone = kStopped;
  }
  if (isDone != kStopped) return false;
  PlaySound("lapa_rolling");
  std::ranges::for_each(m_lisNum, &UILaPaNum::gotoRightPos);
  return true;
}

float UILaPaNumGroup::NextSpeed() {
  // Ticks 1 to 20 give speeds from 3 to 60, which meets the full speed without a jump.
  if (totalFrame <= kRampTicks) return kAcceleration * totalFrame;
  if (totalFrame < kTicksUntilStopDigit + addDealyInt()) return kFullSpeed;
  // Done once for a roll, since `goToInit` sets the mark back to -1.
  if (m_lisNum.at(0).finalNum == -1) {
    for (UILaPaNum& label : m_lisNum) label.setFinalPos(getShowNum(m_iShowNum));
    return kFullSpeed;
  }
  if (numBetween(m_iCurNum, m_iShowNum) == 2) {
    for (UILaPaNum& label : m_lisNum) label.canSlow = 1;
  }
  return m_lisNum[0].canSlow == 1 && !StopsHard() ? SlowedSpeed() : kFullSpeed;
}

float UILaPaNumGroup::SlowedSpeed() const {
  if (m_iGroupIndex == kHundreds) return std::max(speed - kHundredsBraking, kStoppingSpeed);
  const Braking* braking = std::ranges::find_if(kThousandsBraking, [&](Braking b) { return speed >= b.fromSpeed; });
  return std::max(speed - braking->step, kThousandsCrawl);
}

void UILapa::Init() {
  if (!labs.empty()) return;
  for (int i = 0; i < kReels; ++i) {
    // The labels keep a pointer to their reel, so it is allocated on its own and stays in place
    // while the vector grows.
    labs.push_back(std::make_unique<UILaPaNumGroup>());
    labs.back()->Init(*gameObject->Find(labStr + std::to_string(i)), i, spaceY);
  }
  if (isTest) Later(&UILapa::testStartRoll, 1);
}

void UILapa::resetState() {
  Init();
  for (const auto& reel : labs) reel->goToInit();
  TimerManager::GetInstance().AddEvent(Action(this, &UILapa::delayShow), 0.1f);
  TimerManager::GetInstance().AddEvent(Action(this, &UILapa::delayShowOther), 0.2f);
}

void UILapa::gotoNum(int num) {
  Log::Info("{}", num);
  // A negative number shows as 0000. Digits above the thousands are dropped: 12345 gives 5, 4, 3
  // and 2.
  int rest = std::max(num, 0);
  for (const auto& reel : labs) {
    reel->ShowNum(rest % 10);
    rest /= 10;
  }
  Later(&UILapa::realInit, 0.5);
}

void UILapa::realShow() {
  for (const auto& reel : labs) reel->realShow();
}

void UILapa::testStartRoll() {
  resetState();
  gotoNum(Random::Range(100, 10000));
}

void UILapa::delayShow() {
  for (const auto& reel : labs) reel->showAll();
}

void UILapa::delayShowOther() {
  for (const auto& reel : labs) reel->showUpAndDown();
}

void UILapa::realInit() {
  needUpdate = true;
  PlaySound("lapa_bg");
  // A second timer would make the reels tick twice as often.
  CancelLater(&UILapa::UpdateHandle);
  Repeat(&UILapa::UpdateHandle, kTickSeconds, kTickSeconds);
}

void UILapa::UpdateHandle() {
  if (!needUpdate) return;
  bool allDone = true;
  // `&=` doesn't short-circuit, so each reel gets its tick even while an earlier one is still
  // rolling.
  for (const auto& reel : labs) allDone &= reel->UpdateTime();
  if (!allDone) return;
  needUpdate = false;
  // Leaves time for the settling tweens, the longest of which takes half a second.
  Later(&UILapa::allFinish, 1);
}

void UILapa::allFinish() {
  PlaySound("lapa_results");
  CancelAllLater();  // first, so that the callback may start the next reveal
  if (isTest) Later(&UILapa::testStartRoll, 1);
  finishCb();
}
