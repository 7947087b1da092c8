#pragma once

#include "ui/framework/PopUpPanel.h"

class BoxCollider;
class UILabel;
class UISprite;
class UIToggle;

// An agreement that must be ticked before the form behind it opens.
class AgreementTip : public PopUpPanel {
 public:
  bool checkStatus = false;
  Ref<UISprite> checkSprite;
  Ref<UISprite> quit_btn;
  Ref<UISprite> change_bind_data_btn;  // goes on to the form
  Ref<UILabel> infoLab;
  Ref<BoxCollider> labBoxClider;  // where the text can be dragged

  void Start() override;
  void ShowPanel();
  void SetCheckStatus(bool status);
  void OnClick(GameObject& pressed) override;
  void OnClickConfirmBtn();

 protected:
  virtual bool IsCheckBox(const GameObject& pressed) const = 0;
  virtual const char* Refusal() const = 0;
  virtual void OpenForm() = 0;
};

// Comes before the first binding, whatever its name says.
class ZQ_LbUnBindTipPanel : public AgreementTip {
 public:
  static inline Ref<ZQ_LbUnBindTipPanel> m_instance;

  Ref<UISprite> private_check;

  static Ref<ZQ_LbUnBindTipPanel> GetInstance();

 protected:
  bool IsCheckBox(const GameObject& pressed) const override;
  const char* Refusal() const override { return "未同意账号绑定用户协议将不能绑定账号！"; }
  void OpenForm() override;
};

// Comes before the unbinding, with which a change of phone begins.
class ZQ_LbChangeBindTipPanel : public AgreementTip {
 public:
  static inline Ref<ZQ_LbChangeBindTipPanel> m_instance;

  Ref<UIToggle> private_check;

  static Ref<ZQ_LbChangeBindTipPanel> GetInstance();

 protected:
  bool IsCheckBox(const GameObject& pressed) const override;
  const char* Refusal() const override { return "未同意账号解绑用户协议将不能更换绑定！"; }
  void OpenForm() override;
};
