#pragma once

#include "ui/framework/BasePanel.h"

class UISprite;

// The title of a great boss's death show: its emblem, and four letters that are stamped in one by one.
class ZQ_SpecialBossComePanel : public BasePanel {
 public:
  Ref<GameObject> IconAnis;  // holds the emblems that have been shown
  Ref<UISprite> Sprite1;
  Ref<UISprite> Sprite2;
  Ref<UISprite> Sprite3;
  Ref<UISprite> Sprite4;
  Callback<void()> m_CallBack;
  int iFishType = 0;
  int textCount = 0;  // stamps heard so far

  void Start() override;
  // A boss without an emblem shows nothing. `callBack` runs when the title hides, unless another has replaced it.
  void BossFishCome(int fishType, Callback<void()> callBack);
  void ShowPanel();
  void HidePanel();

  void PlayHideMusic();
  void PlayTextMusic();
  void CancelInvokePlayMusic();

 private:
  Ref<GameObject> FindOrMakeEmblem();
};
