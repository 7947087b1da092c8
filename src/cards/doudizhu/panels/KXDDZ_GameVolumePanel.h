#pragma once

#include "cards/SingletonPanel.h"

class UIButton;
class UISlider;

// The volumes of the music, and of the effects and voices. Closing it stores them.
class KXDDZ_GameVolumePanel : public SingletonPanel<KXDDZ_GameVolumePanel> {
 public:
  Ref<UIButton> closeBtn;
  Ref<UISlider> effect_vol_bg;
  Ref<UISlider> bg_vol_bg;

  void InitBase() override;
  void OnClick(GameObject& go) override;

 private:
  void OnEffectVolume();
  void OnMusicVolume();
};
