#pragma once

#include <string>

#include "ui/framework/PopUpPanel.h"

class UIButton;
class UIInput;
class UITexture;

// Asks for the characters of a picture before an SMS code is sent. A press on the picture brings another one.
class ZQ_PicVerificationCodePanel : public PopUpPanel {
 public:
  using ConfirmCallBack = Callback<void(const std::string& sessionId, const std::string& code)>;

  static inline Ref<ZQ_PicVerificationCodePanel> m_instance;

  ConfirmCallBack confirmCallBack;
  Action cancelCallBack;
  Ref<UITexture> pic_verification_code;
  Ref<UIInput> code_input;
  Ref<UIButton> confirm_btn;
  Ref<UIButton> close_btn;
  int iPicCodeWidth = 0;  // of the widget, whatever the picture's size
  int iPicCodeHeight = 0;

  static Ref<ZQ_PicVerificationCodePanel> GetInstatnce();
  void Start() override;
  void Display(ConfirmCallBack confirm, Action cancel);
  void OnClick(GameObject& pressed) override;

 private:
  void FetchPicture();
  Routine ShowPicture();
  void Confirm();
};
