#pragma once

#include "cards/SingletonPanel.h"

class UIButton;
class UISlider;

// The two volumes, which hold for the lobby too. One changes when its slider is let go.
class DZPK_MusicSetPanel : public DZPK_SingletonPanel<DZPK_MusicSetPanel> {
 public:
  Ref<UISlider> m_sliderMusic;
  Ref<UISlider> m_sliderMusicEffect;
  Ref<UIButton> m_btnClose;

  void GameInit();
  void OnInit();
  void AddEventListner();
  void onBtnClose();
  void SetMusicVolume(float volume);
  void SetMusicEffectVolume(float volume);
};
