#pragma once

#include "lobby/account/safety/SafetyForm.h"

class UISprite;

// What the forms share that tie the account to a phone and to its owner's identity, or untie it.
class BindingForm : public SafetyForm {
 public:
  Ref<UISprite> confirm_btn;
  Ref<UIInput> id_number_input;

  void OnClick(GameObject& pressed) override;
  void OnClickCodeBtn();
  void OnClickConfirmBtn();

 protected:
  int SmsCodeType() const override { return kCodeToBindPhone; }
};

// Binds the first phone.
class ZQ_LbSetBindPanel : public BindingForm {
 public:
  static inline Ref<ZQ_LbSetBindPanel> m_instance;

  Ref<UIInput> name_input;

  static Ref<ZQ_LbSetBindPanel> GetInstance();

 protected:
  std::string FirstComplaint() const override;
  std::string ConfirmUrl() const override;
  void OnConfirmed() override;
  // What the client knows of the account from now on.
  void TakeBinding();
};

// Unties the account from its phone. The form for the next one follows.
class ZQ_LbUnBindPanel : public BindingForm {
 public:
  static inline Ref<ZQ_LbUnBindPanel> m_instance;

  static Ref<ZQ_LbUnBindPanel> GetInstance();
  void ShowPanel() override;

 protected:
  int SmsCodeType() const override { return kCodeToUnbindPhone; }
  std::string FirstComplaint() const override;
  std::string ConfirmUrl() const override;
  void OnConfirmed() override;
  void OnUnreachable() override { BasePanel::Hide(); }
};

// Binds another phone after the last one was given up.
class ZQ_LbChangeBindPanel : public ZQ_LbSetBindPanel {
 public:
  static inline Ref<ZQ_LbChangeBindPanel> m_instance;

  static Ref<ZQ_LbChangeBindPanel> GetInstance();
  void ShowPanel() override;

 protected:
  void OnConfirmed() override;
  void OnUnreachable() override { BasePanel::Hide(); }
};
