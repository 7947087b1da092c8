/*
 * Runs the loading screen on a timer. `Show` starts `Count`, which closes the screen at the first
 * tick that finds both 100 reached and `bFinish` set, so 100 steps of 0.01 seconds keep it up for
 * about a second at least. `Init` must come first, as it finds the widgets that `Count` writes to.
 */
#include "cards/doudizhu/UILoadManager.h"

#include "assets/AssetsUtil.h"
#include "engine/widgets/controls/UISlider.h"

namespace {

constexpr int kFull = 100;
constexpr double kStepSeconds = 0.01;

}  // namespace

void UILoadManager::Init() {
  REPLACEABLE(this);
  // `exchange` sets the flag and gives its old value, so a second call builds nothing.
  if (std::exchange(m_bInit, true)) return;
  const Ref<GameObject> root = AssetsUtil::Instantiate("KXDDZ_UILoadRoot_prefab", gameObject);
  m_percent = root->FindDeep("percent")->Get<UILabel>();
  m_slider = root->FindDeep("m_slider")->Get<UISlider>();
  Hide();
}

void UILoadManager::Show() {
  REPLACEABLE(this);
  SetVisible(true);
  iCurNum = 0;
  bFinish = false;
  Repeat(&UILoadManager::Count, 0, kStepSeconds);
}

void UILoadManager::Hide() {
  REPLACEABLE(this);
  bFinish = true;
}

void UILoadManager::OnAssetLoadReset() {
  REPLACEABLE(this);
  Show();
  OnAssetLoadProcess(0);
}

void UILoadManager::OnAssetLoadProcess(float percent) { REPLACEABLE(this, percent); }

void UILoadManager::OnAssetLoadSuccess() {
  REPLACEABLE(this);
  bFinish = true;
}

void UILoadManager::Count() {
  REPLACEABLE(this);
  const int shown = std::min(++iCurNum, kFull);
  m_percent->SetText(fmt::format("{}%", shown));
  m_slider->SetValue(static_cast<float>(shown) / kFull);
  if (shown < kFull || !bFinish) return;
  SetVisible(false);
  CancelLater(&UILoadManager::Count);
}
