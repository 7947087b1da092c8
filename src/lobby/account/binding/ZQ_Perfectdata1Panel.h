#pragma once

#include "lobby/account/binding/SmsForm.h"

class UIInput;
class UISprite;

// Makes a guest's account a full one, with a name, a password, the owner's identity and a phone. What the account
// already has is locked.
class ZQ_Perfectdata1Panel : public SmsForm {
 public:
  // The rewards.
  Ref<UISprite> singleGoods0;
  Ref<UISprite> singleGoods1;
  Ref<UISprite> singleGoods2;
  Ref<UISprite> singleGoods3;

  Ref<UIButton> alert_confirm_btn;
  Ref<UIButton> alert_cancel_btn;
  Ref<UIButton> alert_code_btn;
  Ref<UIButton> change_btn;  // leads to another identity
  Ref<UILabel> code_lab;
  Ref<UIInput> account_input;
  Ref<UIInput> password1_input;
  Ref<UIInput> password2_input;
  Ref<UIInput> nickname_input;
  Ref<UIInput> name_input;
  Ref<UIInput> idnumber_input;
  Ref<UIInput> phonenumber_input;
  Ref<UIInput> verification_input;

  void Start() override;
  void Show() override;
  void Hide() override;
  void Init();
  void Clean();
  void OnClick(GameObject& pressed) override;
  void SetInputEnable(UIInput& input, bool enable);
  void CallbackInputPicVerificationCode(const std::string& sessionId, const std::string& code);

 protected:
  UIButton& CodeButton() override { return *alert_code_btn; }
  UILabel& CodeCaption() override { return *code_lab; }
  UIInput& CodeInput() override { return *verification_input; }

 private:
  std::vector<Ref<UIInput>> Inputs() const;
  void Fill(UIInput& input, const std::string& value);
  void LimitInputs();
  void FillName();
  void FillIdentity();
  void AskForCode();
  void ChangeIdentity();
  std::string FirstComplaint() const;
  void Confirm();
};
