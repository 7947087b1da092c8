/*
 * Builds the loading screen from its prefab and feeds it a tip and the progress. Init must come
 * first, since the other methods use the widgets that it finds. A reset shows the screen with a
 * newly drawn tip and sets the progress to 0.
 */
#include "cards/holdem/support/DZPK_UILoadManager.h"

#include "assets/AssetsUtil.h"
#include "cards/holdem/support/DZPK_ConfGameData.h"
#include "engine/core/Random.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/controls/UIProgressBar.h"

namespace {

constexpr int kTips = 4;

}  // namespace

void DZPK_UILoadManager::Init() {
  // A second call would otherwise put another screen under this object.
  if (m_bInit) return;
  const Ref<GameObject> screen = AssetsUtil::Instantiate("DZPK_UILoadRoot_prefab", gameObject);
  m_percent = screen->FindDeep("percent")->Get<UILabel>();
  m_tipContent = screen->FindDeep("LabTip")->Get<UILabel>();
  m_progressbar = screen->FindDeep("LoadingImg")->Get<UIProgressBar>();
  m_progressbar->SetValue(0);
  m_bInit = true;
  Hide();
}

void DZPK_UILoadManager::Show() {
  SetVisible(true);
  m_tipContent->SetText(dzpk::TextOf(fmt::format("load_tips_{}", Random::Range(0, kTips))));
}

void DZPK_UILoadManager::OnAssetLoadReset() {
  Show();
  OnAssetLoadProcess(0);
}

void DZPK_UILoadManager::OnAssetLoadProcess(float percent) {
  // The label shows hundredths while the bar takes the fraction itself: 0.5 gives "50%" and 0.5.
  m_percent->SetText(fmt::format("{}%", ToInt(percent * 100)));
  m_progressbar->SetValue(percent);
}
