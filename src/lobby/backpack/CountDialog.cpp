/*
 * Keeps a count of props within its limits while a player clicks or holds the buttons for fewer
 * and more. Update watches the button states and repeats steps during a hold; CountClick handles
 * the click itself. They share stepsHeld_, by which a click knows that its hold has already
 * counted.
 */
#include "lobby/backpack/CountDialog.h"

#include "engine/core/Clock.h"
#include "engine/widgets/controls/UIButton.h"

namespace {

constexpr double kSecondsUntilSteps = 0.4;
constexpr double kSecondsBetweenSteps = 0.08;
// The 21st step is the first of tenfold size, about 0.4 + 20 × 0.08 = 2 seconds into the hold.
constexpr int kStepsUntilTens = 20;

}  // namespace

void StepDialog::Update() {
  const bool isMore = More().GetState() == UIButton::State::Pressed;
  if (!isMore && Fewer().GetState() != UIButton::State::Pressed) {
    // Ends the hold. A click that arrives after this reset counts as a short one.
    nextStep_ = stepsHeld_ = 0;
  } else if (nextStep_ == 0) {
    nextStep_ = Clock::Now() + kSecondsUntilSteps;
  } else if (Clock::Now() >= nextStep_) {
    nextStep_ = Clock::Now() + kSecondsBetweenSteps;
    const int step = m_iPropChangeNum * (++stepsHeld_ > kStepsUntilTens ? 10 : 1);
    AddPropNum(isMore ? step : -step);
  }
}

// The click that ends a longer hold has been counted already.
bool StepDialog::CountClick(const GameObject& pressed) {
  const bool isMore = pressed.Is(&More());
  if (!isMore && !pressed.Is(&Fewer())) return false;
  if (stepsHeld_ == 0) AddPropNum(isMore ? m_iPropChangeNum : -m_iPropChangeNum);
  return true;
}

void CountDialog::SetCount(int count, UIButton& fewer, UIButton& more) {
  fewer.SetInteractable(count > m_iMinProp);
  // The lower limit is applied before the upper, so with a minimum of 1 and a maximum of 0 the
  // count ends at 0 and both buttons are off.
  m_iCurPropNum = std::max(count, m_iMinProp);
  more.SetInteractable(m_iCurPropNum < m_iMaxPropNum);
  m_iCurPropNum = std::min(m_iCurPropNum, m_iMaxPropNum);
}
