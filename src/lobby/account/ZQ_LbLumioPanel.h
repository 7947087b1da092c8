#pragma once

#include "ui/framework/PopUpPanel.h"

class UIButton;
class UILabel;
class UITexture;

// Shows the operator's social account. Its title and its code are the template's.
class ZQ_LbLumioPanel : public PopUpPanel {
 public:
  Ref<UIButton> close_btn;
  Ref<UIButton> confirm_btn;
  Ref<UILabel> titleLab;
  Ref<UITexture> qrTex;

  void Start() override;
  void Display();
  void OnClick(GameObject& pressed) override;
};
