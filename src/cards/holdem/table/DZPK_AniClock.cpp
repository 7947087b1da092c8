/*
 * Drains a frame around a head in small ticks and recolours it on the way. Init fills the clock
 * and leaves it hidden, startCount shows it and starts the ticking, and endCount hides it, stops
 * the ticking and calls back.
 */
#include "cards/holdem/table/DZPK_AniClock.h"

#include "engine/widgets/UISprite.h"

namespace {

constexpr float kFull = 100;
constexpr float kStep = 0.25f;
constexpr float kHurry = 1.25f;  // a tick drains more than its share of the time, so 320 of them empty the clock
constexpr int kBrightest = 255;
constexpr int kVibratesAbove = 10;  // seconds
constexpr float kVibratesUntil = 8;

}  // namespace

bool DZPK_AniClock::Init(int countdownTime, EndCallback selector, bool needVabirator) {
  m_vabirate = needVabirator && countdownTime > kVibratesAbove;
  if (m_vabirate) m_vabirateTime = countdownTime;
  InitData(countdownTime, std::move(selector));
  return true;
}

void DZPK_AniClock::InitData(int countdownTime, EndCallback selector) {
  m_countdownTime = countdownTime;
  m_selector = std::move(selector);
  m_addPercentage = kStep;
  m_blue = START_BLUE;
  setPercentage(kFull);
  SetClockFrameVisible(false);
}

void DZPK_AniClock::startCount() {
  SetClockFrameVisible(true);
  // For 20 seconds a tick lasts 20 / 100 * 0.25 = 0.05 seconds, so the 320 ticks take 16. An empty
  // clock would divide by zero, hence the test.
  m_updateTime = m_percentage > 0 ? m_countdownTime / m_percentage * m_addPercentage : 0;
  c = StartRoutine(CountDown());
}

Routine DZPK_AniClock::CountDown() {
  while (true) {
    co_await Wait::Seconds(m_updateTime);
    if (m_vabirate) {
      m_vabirateTime -= m_updateTime;
      // With 20 seconds the flag drops after about 12, when less than 8 are left.
      m_vabirate = m_vabirateTime >= kVibratesUntil;
    }
    setPercentage(m_percentage - kHurry * m_addPercentage);
    // An exact comparison is enough, because setPercentage clamps the last step to 0.
    if (m_percentage == 0) break;
  }
  endCount();
}

void DZPK_AniClock::endCount() {
  SetClockFrameVisible(false);
  // Without this, a clock that is ended early would go on ticking and call back a second time.
  c.Stop();
  const EndCallback selector = m_selector;  // which may clear itself
  selector(this);
}

void DZPK_AniClock::SetClockFrameVisible(bool bVisible) { m_fillImg->SetVisible(bVisible); }

void DZPK_AniClock::setPercentage(float percent) {
  m_percentage = std::clamp(percent, 0.f, kFull);
  m_fillImg->SetFillAmount(m_percentage / kFull);
  updateColor();
}

void DZPK_AniClock::updateColor() {
  getRed();
  getGreen();
  m_fillImg->SetColor(Color::Rgb(m_red << 16 | m_green << 8 | m_blue));
}

// With 20 left, red is 80 * 165 / 100 + 90 = 222 and green 255 - 80 * 255 / 100 = 51.
void DZPK_AniClock::getRed() { m_red = ToInt((kFull - m_percentage) * (kBrightest - START_RED) / kFull + START_RED); }

void DZPK_AniClock::getGreen() { m_green = ToInt(START_GREEN - (kFull - m_percentage) * START_GREEN / kFull); }
