#pragma once

#include "ui/framework/SingletonPanels.h"

class UIButton;
class UIInput;
class UITexture;

// Registers an account, with a real name and a picture code. The `ZQ_LoginCommand` hides it once that has succeeded.
class ZQ_RegisterSpecialPanel : public WidgetSingletonPanel<ZQ_RegisterSpecialPanel> {
 public:
  static inline const WidgetPanelInfo kInfo{"ZQ_RegisterSpecialPanel_prefab"};

  void Show() override;
  void Clean();
  void SetInputRestraint();
  void OnGetVerificationCode();
  Routine RefreshCode();
  // For the developer console; the details are the settings "test_password", "test_real_name" and "test_id_number".
  static void CreateNewUserForDebugTool(const std::string& nickName);

  void Awake() override;
  void OnClickGo(GameObject& go) override;

 private:
  std::string FirstComplaint() const;
  void Register();

  Ref<UIButton> alert_confirm_btn;
  Ref<UIButton> alert_cancel_btn;
  Ref<UIInput> account_input;
  Ref<UIInput> password1_input;
  Ref<UIInput> password2_input;
  Ref<UIInput> name_input;
  Ref<UIInput> idnumber_input;
  Ref<UIInput> verification_code_input;
  Ref<UITexture> verification_code;
  int iPicCodeWidth = 0;
  int iPicCodeHeight = 0;
};
