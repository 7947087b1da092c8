#pragma once

#include "lobby/account/binding/SmsForm.h"

class UIInput;

// Binds the account to that of the desktop edition by its phone. Scripts make it, open it, and call its
// `OnSMSCodeSuccess`.
class ZQ_LbBindaccountPanel : public SmsForm {
 public:
  Ref<UIButton> alert_confirm_btn;
  Ref<UIButton> alert_cancel_btn;
  Ref<UIButton> alert_code_btn;
  Ref<UIInput> phonenumber_input;
  Ref<UIInput> verification_input;
  Ref<UILabel> code_lab;

  void Start() override;
  void Init();
  void Show() override;
  void Hide() override;
  void Clean();
  void OnClick(GameObject& pressed) override;
  void OnCancelClick();
  void OnConfirmClick();
  void OnCodeClick();
  void CallbackInputPicVerificationCode(const std::string& sessionId, const std::string& code);

 protected:
  UIButton& CodeButton() override { return *alert_code_btn; }
  UILabel& CodeCaption() override { return *code_lab; }
  UIInput& CodeInput() override { return *verification_input; }
  std::string WaitText() const override;
};
