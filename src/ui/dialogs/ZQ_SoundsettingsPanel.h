#pragma once

#include "ui/framework/BasePanel.h"

class UIButton;
class UISprite;

// The sliders for effects and music. A change is heard at once, and stored when the player confirms.
class ZQ_SoundsettingsPanel : public BasePanel {
 public:
  static inline Ref<ZQ_SoundsettingsPanel> m_instance;

  Ref<UIButton> confirm_btn;
  Ref<UIButton> sound_btn;  // the knobs
  Ref<UIButton> music_btn;
  Ref<UISprite> sound_bar;  // the filled parts
  Ref<UISprite> music_bar;
  Ref<UISprite> soundbar_spr;  // the tracks
  Ref<UISprite> musicbar_spr;
  bool bStarted = false;

  static Ref<ZQ_SoundsettingsPanel> GetInstance();
  void Start() override;
  void showPanel();

  // Each places its knob, and gives the volume that the place stands for.
  float setSoundPos(int targetPos);
  float setMusicPos(int targetPos);

  void OnClick(GameObject& pressed) override;
  void OnDrag(GameObject& object, Vec2 delta) override;
};
