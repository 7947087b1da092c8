#pragma once

#include "app/MonoSingleton.h"

class UILabel;
class UISlider;

// Dou Dizhu's loading screen. Its percentage is a count of time: it waits at 100 until the loading has really ended.
class UILoadManager : public MonoSingleton<UILoadManager> {
 public:
  Ref<UILabel> m_percent;
  Ref<UISlider> m_slider;
  bool m_bInit = false;
  int iCurNum = 0;
  bool bFinish = false;

  void Init();
  void Show();
  // Lets the count end the screen.
  void Hide();
  void OnAssetLoadReset();
  // Ignores the true progress.
  void OnAssetLoadProcess(float percent);
  void OnAssetLoadSuccess();

 private:
  void Count();
};
