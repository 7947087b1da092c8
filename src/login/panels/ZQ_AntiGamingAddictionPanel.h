#pragma once

#include "ui/framework/SingletonPanels.h"

class UIButton;
class UIInput;
class UILabel;

// Asks an account for its real name and identity number, in a form with a gift or one without. The latter can show a
// new account's name and password for copying.
class ZQ_AntiGamingAddictionPanel : public WidgetSingletonPanel<ZQ_AntiGamingAddictionPanel> {
 public:
  static inline const WidgetPanelInfo kInfo{"ZQ_AntiGamingAddictionPanel_prefab"};

  void DisplayAfterLogin(const std::string& userName, const std::string& pwd, bool HideUserNameAndPassword,
                         bool showWithGift);
  void DisplayAfterLoginNoGift(const std::string& userName, const std::string& pwd, bool HideUserNameAndPassword);
  void DisplayAfterLoginWithGift(const std::string& userName, const std::string& pwd);
  void ClosePanel();
  // Also shows what is wrong.
  bool IsNotValidatingId(const std::string& id, const std::string& name);

  void Awake() override;
  void OnClickGo(GameObject& go) override;

 private:
  void Commit(const UIInput& name, const UIInput& id);

  Ref<UILabel> label_account;
  Ref<UILabel> label_password;
  Ref<UIInput> name_input;
  Ref<UIInput> id_input;
  Ref<UIButton> btn_close;
  Ref<UIButton> btn_commit;
  Ref<UIButton> btn_copyAccount;
  Ref<UIButton> btn_copyPassword;
  Ref<UIInput> input_name_gift;
  Ref<UIInput> input_id_gift;
  Ref<UIButton> btn_commit_gift;
  Ref<GameObject> obj_nogift;
  Ref<GameObject> obj_withgift;
  std::string _userName;
  std::string _pwd;
};
