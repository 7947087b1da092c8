#pragma once

#include "ui/framework/PopUpPanel.h"

class UIButton;
class UILabel;
class ZQ_LbPlayerNode;

// Leads an account with a bound phone to its passwords, and to another phone.
class ZQ_LbSecureCenterPanel : public PopUpPanel {
 public:
  static inline Ref<ZQ_LbSecureCenterPanel> m_instance;

  Ref<UIButton> change_login_password_btn;
  Ref<UIButton> set_second_password_btn;
  Ref<UIButton> change_bind_btn;
  Ref<UIButton> alert_cancel_btn;
  Ref<UILabel> hint_lab;
  Ref<ZQ_LbPlayerNode> pLBPlayerNode;

  static Ref<ZQ_LbSecureCenterPanel> GetInstance();
  void Start() override;
  void ShowPanel();
  void ClosePanel();
  void OnClick(GameObject& pressed) override;
  void ChangeLoginPassword();
  void SetSecondPassword();
  void ChangeBind();
};
