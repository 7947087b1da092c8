#pragma once

#include "lobby/account/binding/SmsForm.h"

class UIInput;

// Binds a phone to an account that has a name, for a reward. The mediator closes it when the server has done so.
class ZQ_LbBindTelphonePanel : public SmsForm {
 public:
  static inline Ref<ZQ_LbBindTelphonePanel> m_instance;

  Ref<UIButton> btn_close;
  Ref<UIButton> btn_yzm;  // asks for an SMS code
  Ref<UIButton> btn_queren;
  Ref<UIInput> bd_tel;
  Ref<UIInput> bd_code;
  Ref<UILabel> codeTip_lab;

  static Ref<ZQ_LbBindTelphonePanel> GetInstance();
  void Start() override;
  void Init();
  void DisPlay(bool state);
  void OnClick(GameObject& pressed) override;
  // Also shows what is wrong.
  bool CheckPhoneNum();
  void OnGetCode();
  void CallbackInputPicVerificationCode(const std::string& sessionId, const std::string& code);
  void OnConfirm();

 protected:
  UIButton& CodeButton() override { return *btn_yzm; }
  UILabel& CodeCaption() override { return *codeTip_lab; }
  UIInput& CodeInput() override { return *bd_code; }

 private:
  void Close();
};
