#pragma once

#include "ui/framework/PopUpPanel.h"

class UIButton;
class UIInput;

// Replaces an identity that the server didn't accept.
class ZQ_LbIdentityModifyPanel : public PopUpPanel {
 public:
  Ref<UIInput> old_name_input;
  Ref<UIInput> old_idnumber_input;
  Ref<UIInput> new_name_input;
  Ref<UIInput> new_idnumber_input;
  Ref<UIButton> confirm_btn;
  Ref<UIButton> alert_cancel_btn;
  bool bNeedExit = false;  // closing it unanswered leaves the game

  void Start() override;
  void Show() override;
  void ShowPanel(bool needExit);
  void OnClick(GameObject& pressed) override;
  void SendIdentifyModify();
};
