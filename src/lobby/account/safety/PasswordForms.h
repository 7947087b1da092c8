#pragma once

#include "lobby/account/safety/SafetyForm.h"

// What the forms share that set a password, which is typed twice.
class PasswordForm : public SafetyForm {
 public:
  Ref<UIButton> confirm_btn;
  Ref<UIInput> re_password_input;

  // Also empties the form.
  void ClosePanel() override;
  void OnClick(GameObject& pressed) override;
  void GetSmsCode();
  void Confirm();

 protected:
  virtual void Cancel();
  void OnConfirmed() override;
  std::string NewPasswordComplaint(const UIInput& password) const;
  virtual std::string SuccessText() const = 0;
};

// Changes the login password.
class ZQ_LbChangePassWordPanel : public PasswordForm {
 public:
  static inline Ref<ZQ_LbChangePassWordPanel> m_instance;

  Ref<UIInput> old_password_input;
  Ref<UIInput> new_password_input;

  static Ref<ZQ_LbChangePassWordPanel> GetInstance();

 protected:
  int SmsCodeType() const override { return kCodeToChangePassword; }
  std::string SmsUrl(const std::string& phone) const override;
  std::string FirstComplaint() const override;
  std::string ConfirmUrl() const override;
  std::string SuccessText() const override { return "成功修改登录密码"; }
};

// Replaces a forgotten login password. It works before any login, so the player proves who owns the account.
class ZQ_LbResetPassWordPanel : public PasswordForm {
 public:
  static inline Ref<ZQ_LbResetPassWordPanel> m_instance;

  Ref<UIInput> account_input;
  Ref<UIInput> realName_input;
  Ref<UIInput> idCard_input;
  Ref<UIInput> new_password_input;

  static Ref<ZQ_LbResetPassWordPanel> GetInstance();

 protected:
  void Cancel() override { ClosePanel(); }
  int SmsCodeType() const override { return kCodeToResetPassword; }
  std::string SmsUrl(const std::string& phone) const override;
  std::string PhoneComplaint() const override;
  std::string FirstComplaint() const override;
  std::string ConfirmUrl() const override;
  std::string SuccessText() const override { return "成功重置登录密码"; }
};

// Sets the second password, which guards presents and the safe box.
class ZQ_LbSetSecondPassWordPanel : public PasswordForm {
 public:
  static inline Ref<ZQ_LbSetSecondPassWordPanel> m_instance;

  Ref<UIInput> password_input;

  static Ref<ZQ_LbSetSecondPassWordPanel> GetInstance();

 protected:
  void Cancel() override;
  int SmsCodeType() const override { return kCodeForSecondPassword; }
  std::string FirstComplaint() const override;
  std::string ConfirmUrl() const override;
  std::string SuccessText() const override { return "二级密码设置成功"; }
};
