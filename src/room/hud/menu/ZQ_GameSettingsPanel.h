#pragma once

#include "ui/framework/PopUpPanel.h"

class UIButton;
class UISlider;
class UISprite;

// The room's settings: two volumes and three switches, which all take effect at once.
class ZQ_GameSettingsPanel : public PopUpPanel {
 public:
  Ref<UIButton> close_btn;
  Ref<UISlider> Slider_Sound;
  Ref<UISlider> Slider_Music;

  // A switch is a button and a mark for each choice, in a row that hangs on its icon. First the high quality,
  Ref<UISprite> eff_icon;
  Ref<UIButton> eff_open_btn;
  Ref<UIButton> eff_close_btn;
  Ref<UISprite> eff_open_spr;
  Ref<UISprite> eff_close_spr;
  // the broadcast bar,
  Ref<UISprite> bull_icon;
  Ref<UIButton> bull_open_btn;
  Ref<UIButton> bull_close_btn;
  Ref<UISprite> bull_open_spr;
  Ref<UISprite> bull_close_spr;
  // and the chat bubbles.
  Ref<UISprite> chat_icon;
  Ref<UIButton> chat_open_btn;
  Ref<UIButton> chat_close_btn;
  Ref<UISprite> chat_open_spr;
  Ref<UISprite> chat_close_spr;

  void Start() override;
  void ShowPanel();
  void HidePanel();
  void changeSound();
  void changMusic();

  void OnClick(GameObject& go) override;

 private:
  void MarkChoices();
};
