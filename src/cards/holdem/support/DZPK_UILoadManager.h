#pragma once

#include "app/MonoSingleton.h"

class UILabel;
class UIProgressBar;

// The loading screen of Hold'em. It is built at the first visit, and kept hidden for the later ones.
class DZPK_UILoadManager : public MonoSingleton<DZPK_UILoadManager> {
 public:
  Ref<GameObject> m_loadingGo;
  Ref<UILabel> m_percent;
  Ref<UILabel> m_tipContent;
  Ref<UIProgressBar> m_progressbar;
  bool m_bInit = false;

  void Init();
  // With one of the tips.
  void Show();
  void Hide() { SetVisible(false); }

  void OnAssetLoadReset();
  // From 0 to 1.
  void OnAssetLoadProcess(float percent);
  void OnAssetLoadSuccess() { Hide(); }
};
