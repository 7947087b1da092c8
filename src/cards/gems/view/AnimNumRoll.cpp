/*
 * Moves a label's amount evenly with time. StartRoll sets the range and restarts the clock, Update
 * works out the share of time that has passed, and ShowAt turns it into an amount.
 */
#include "cards/gems/view/AnimNumRoll.h"

#include "engine/core/Clock.h"
#include "engine/widgets/UILabel.h"
#include "net/session/Gold.h"

namespace {

constexpr float kShortestRoll = 0.1f;

}  // namespace

void AnimNumRoll::Start() {
  if (!m_lbNum) m_lbNum = gameObject->Get<UILabel>();
}

void AnimNumRoll::StartRoll(int64_t fBeginNum, int64_t fEndNum, float fDuration, Action callChangeNum) {
  m_fBeginNum = fBeginNum;
  m_fEndNum = fEndNum;
  // Update divides by the duration, so it must be above 0.
  m_fDuration = fDuration > 0 ? fDuration : kShortestRoll;
  m_callChangeNum = std::move(callChangeNum);
  m_fTime = 0;
  m_fCurNum = fBeginNum;
  m_iState = kRolling;
}

void AnimNumRoll::Update() {
  if (m_iState != kRolling) return;
  m_fTime = std::min(m_fTime + Clock::Delta(), m_fDuration);
  ShowAt(m_fTime / m_fDuration);
  if (m_fTime < m_fDuration) return;
  // ShowAt calculates in float, which can't hold every large amount: 16,777,217 becomes
  // 16,777,216. The exact end is written last.
  Write(m_fEndNum);
  m_iState = kIdle;
  m_callChangeNum = nullptr;
}

void AnimNumRoll::ShowAt(float rate) {
  if (!m_lbNum) return;
  const int64_t amount = ToInt64(m_fBeginNum + (m_fEndNum - m_fBeginNum) * rate);
  // Measured from the last call, not the last frame: from 100, 101 stays silent and 102 calls.
  if (m_callChangeNum && std::abs(m_fCurNum - amount) > 1) {
    m_fCurNum = amount;
    m_callChangeNum();
  }
  Write(amount);
}

void AnimNumRoll::Write(int64_t amount) {
  if (m_lbNum) m_lbNum->SetText(Gold(amount).ToString());
}
