#pragma once

#include <string>

#include "ui/framework/PopUpPanel.h"

class UIButton;
class UIInput;
class UILabel;
class UISprite;

// Asks for the second password, which guards presents and the safe box. After too many mistakes it shows how long the
// server keeps the account locked. A second view shows a code that binds the account.
class ZQ_LbPresentPwdPanel : public PopUpPanel {
 public:
  static constexpr const char* LB_ENTER_PRESENT_PWD = "lbEnterPresentPwd";
  static constexpr const char* LB_SHOW_BIND_ACCOUNT = "lbEnterBindAccount";

  Ref<GameObject> enter_pwd;
  Ref<GameObject> bind_account;
  Ref<UIButton> close1_btn;
  Ref<UIButton> close2_btn;
  Ref<UIButton> confirm_btn;
  Ref<UIButton> bind_btn;
  Ref<UIInput> pwd_input;
  Ref<UILabel> error_lab;
  Ref<UILabel> tips_lab;
  Ref<UILabel> enter_pwd_lab;
  Ref<UILabel> five_error_lab;
  Ref<UILabel> time_lab;
  Ref<UILabel> bind_pwd_lab;
  Ref<UILabel> mail_Label;
  Ref<UILabel> press_Label;
  Ref<UILabel> lumioname;
  Ref<UISprite> copyBindCode;
  Ref<UISprite> copyLUMIO;
  Ref<AlphaTween> m_tweenGlow;  // of the field's frame, after a mistake
  int m_iTimeLeft = 0;          // seconds of the lock

  void Start() override;
  void ShowEnterPwd(bool bError);
  void ShowErrorTips(int iTimeLeft);
  void ShowBindAccount(const std::string& szBindPwd);
  void ProtectTimeCountdown();
  void OnClick(GameObject& pressed) override;

 private:
  void ShowEntry(bool isLocked);
  void ForgetMistake();
  void Confirm();
  void Complain(const std::string& error);
  void Close();
  void RenewBindCode();
};
