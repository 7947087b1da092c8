/*
 * Turns counted frames into a rate, and lets a low rate start a longer trial whose own average
 * decides whether the low quality is offered. Each frame measures first, then starts or continues
 * the trial, then updates the label, so the frame that starts a trial is counted in it.
 */
#include "room/FPSChecker.h"

#include "app/CenterServerManage.h"
#include "app/QualityManager.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Clock.h"
#include "engine/input/Input.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UIWindow.h"
#include "room/shows/ClearOfShows.h"
#include "room/tutorial/GuidanceSystem.h"
#include "ui/dialogs/ZQ_AlertPanel.h"

namespace {

constexpr int kLeastRate = 20;
constexpr double kTrialSeconds = 20;
constexpr int kOfferSeconds = 5;
constexpr double kDoubleClickSeconds = 0.3;

bool hasRefused = false;  // holds until the program ends

// Asked again at each step of a trial, so a quality that is chosen or changed meanwhile ends it.
bool MayBeLowered() {
  return QualityManager::GetCurrentQuality() == QualityLevel::High && !QualityManager::IsChosen() && !hasRefused;
}
void LowerQuality() { QualityManager::ChangeQualityLevel(QualityLevel::Low); }
void KeepQuality() { hasRefused = true; }

}  // namespace

void FPSChecker::Start() {
  REPLACEABLE(this);
  _currentTime = 0;
  _frameCount = 0;
}

void FPSChecker::Update() {
  REPLACEABLE(this);
  Measure();
  // The rate is 0 until the first measurement is complete, so a trial can start at once; its
  // average corrects that.
  if (FPS <= kLeastRate && _autoSetQuality && !_enableFPSCheck && MayBeLowered()) {
    _enableFPSCheck = true;
    _fpsCheckStartTime = Clock::UnscaledNow();
  }
  if (_enableFPSCheck) StepTrial();
  if (rateLabel) ShowRate();
}

void FPSChecker::Measure() {
  ++_frameCount;
  _currentTime += Clock::UnscaledDelta();
  // Both counters restart together: 16 frames in 0.52 s give 30.8, shown as 31.
  if (_currentTime > UpdateInterval) _fps = std::exchange(_frameCount, 0) / std::exchange(_currentTime, 0);
  FPS = RoundToInt(_fps);
}

void FPSChecker::StepTrial() {
  if (!MayBeLowered()) return EndTrial();
  ++_checkNum;
  const double elapsed = Clock::UnscaledNow() - _fpsCheckStartTime;
  if (elapsed <= kTrialSeconds || ClearOfShows::IsShowRunning() || UIBackdrop::CoversScene()) return;
  if (Kelvaro::Common::GuidanceSystem::GuidanceHost::current) return;
  // 420 frames in 21 s make 20 and end the trial without a question. With 400 the offer is made,
  // and if the alert doesn't take it, the trial runs on and asks again in the next frame.
  if (_checkNum / elapsed >= kLeastRate || OfferLowQuality()) EndTrial();
}

void FPSChecker::EndTrial() {
  _enableFPSCheck = false;
  _fpsCheckStartTime = 0;
  _checkNum = 0;
}

// The last alert may still be fading out, and take no other.
bool FPSChecker::OfferLowQuality() {
  const bool offered = ZQ_AlertPanel::GetInstance()->DisplayWhithCancel(
      "检测到游戏帧率过低，是否为您切换到低品质模式？", "是", LowerQuality, false, KeepQuality, kOfferSeconds,
      LowerQuality, true, "否");
  _autoSetQuality = !offered;
  return offered;
}

void FPSChecker::OnApplicationPause(bool paused) {
  REPLACEABLE(this, paused);
  if (!paused && _enableFPSCheck) _fpsCheckStartTime = Clock::UnscaledNow();
}

void FPSChecker::ShowRate() {
  if (Input::PointerDown()) {
    const double now = Clock::UnscaledNow();
    // Stores this press while comparing it with the one before: presses at 10.0 s and 10.2 s hide
    // the label.
    if (now - std::exchange(lastClickTime_, now) <= kDoubleClickSeconds) _showFps = false;
  }
  const bool shown = _showFps && CenterServerManage::m_iRunType <= CenterServerManage::kTestRun;
  rateLabel->SetVisible(shown);
  if (shown) rateLabel->SetText(fmt::format("FPS:{}", FPS));
}

void ZQ_UIQuality::OnEnable() {
  REPLACEABLE(this);
  for (const Ref<GameObject>& effect : effs) {
    // Sets both states, since an effect may have been left on at another quality.
    if (effect) effect->SetActive(ZQ_GlobalData::GetQualityIsMagnificent());
  }
}
