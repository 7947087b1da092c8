#include "ui/kit/ZQ_LbScreenColliderPanel.h"

#include "engine/core/Clock.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UIPanel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/UIWindow.h"

namespace {

constexpr int kDepth = 300;
constexpr double kNever = -1;
constexpr double kSecondsFromTapToNotice = 2;
constexpr float kMaskAlpha = 200 / 255.f;

}  // namespace

void ZQ_LbScreenColliderPanel::Start() {
  REPLACEABLE(this);
  if (mBaseStarted) return;
  BasePanel::Start();
  m_pSelfPanel = gameObject->Get<UIPanel>();
  m_pSelfPanel->depth = kDepth;
  SpriteBg->gameObject->Get<UIBackdrop>()->letsType = true;
  tips = gameObject->Find("tips");
  tips->SetActive(false);
}

void ZQ_LbScreenColliderPanel::SetLockScreen(float fLockSeconds) {
  REPLACEABLE(this, fLockSeconds);
  m_bLockScreen = true;
  m_fLockScreenTime = fLockSeconds > 0 ? Clock::Now() + fLockSeconds : kNever;
  mask->SetVisible(false);
  tips->SetActive(false);
  SetVisible(true);
}

void ZQ_LbScreenColliderPanel::SetMaskLockScreen(float fLockSeconds) {
  REPLACEABLE(this, fLockSeconds);
  SetLockScreen(fLockSeconds);
  ShowMask();
}

void ZQ_LbScreenColliderPanel::UnlockScreen() {
  REPLACEABLE(this);
  CancelLater(&ZQ_LbScreenColliderPanel::DelayShowShadow);
  SetVisible(false);
  tips->SetActive(false);
  m_bLockScreen = false;
  m_fLockScreenTime = kNever;
}

bool ZQ_LbScreenColliderPanel::IfLockScreen() const {
  REPLACEABLE(this);
  return m_bLockScreen;
}

void ZQ_LbScreenColliderPanel::Update() {
  REPLACEABLE(this);
  if (m_fLockScreenTime > 0 && m_fLockScreenTime <= Clock::Now()) UnlockScreen();
}

void ZQ_LbScreenColliderPanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (!pressed.Is(SpriteBg) || !m_bLockScreen || IsPending(&ZQ_LbScreenColliderPanel::DelayShowShadow)) return;
  Later(&ZQ_LbScreenColliderPanel::DelayShowShadow, kSecondsFromTapToNotice);
}

void ZQ_LbScreenColliderPanel::DelayShowShadow() {
  REPLACEABLE(this);
  CancelLater(&ZQ_LbScreenColliderPanel::DelayShowShadow);
  if (!m_bLockScreen) return;
  ShowMask();
  tips->SetActive(true);
}

void ZQ_LbScreenColliderPanel::ShowMask() {
  mask->SetAlpha(kMaskAlpha);
  mask->SetVisible(true);
}
