#pragma once

#include "lobby/account/safety/SafetyPanel.h"

class UIInput;
class UISprite;
class UIToggle;
class WebView;

// The agreements, and behind them the way to delete the account: its own agreement, the owner's identity, the bound
// phone if there is one, and a last confirmation.
class ZQ_LbProtocolPanel : public SafetyPanel {
 public:
  Ref<GameObject> privacy_root;
  Ref<GameObject> tip_root;
  Ref<GameObject> identity_root;
  Ref<GameObject> phone_root;
  Ref<GameObject> delete_root;
  Ref<UILabel> tips;  // the page's title
  Ref<UISprite> quit_btn;
  Ref<UIButton> confirm_btn;

  Ref<UIButton> cancel_btn;  // refuses the terms
  Ref<UIToggle> private_check;
  Ref<UILabel> yhxy_lab;
  Ref<UILabel> yszc_lab;
  Ref<UILabel> thirdParty_lab;
  Ref<UILabel> info_lab;
  Ref<UILabel> deleteAccount_lab;
  Ref<UILabel> main_content;
  Ref<UISprite> checkSprite;

  Ref<UIToggle> tip_check;
  Ref<UIButton> wyzx_btn;  // goes on to the identity

  Ref<UIInput> name_input;
  Ref<UIInput> id_input;
  Ref<UIButton> identityConfirm_btn;

  Ref<UIInput> phone_input;
  Ref<UIInput> code_input;
  Ref<UIButton> phoneConfirm_btn;

  Ref<UILabel> name_lab;
  Ref<UILabel> id_lab;
  Ref<UIButton> deleteConfirm_btn;

  Ref<WebView> webView;

  void Start() override;
  void EnterScene() override;
  void OnClick(GameObject& pressed) override;

  void DisplayPrivacy();
  void DisplayDeleteTip();
  void DisplayCheckIdentity();
  void DisplayCheckPhone();
  void DisplayDelete();

  void DisplayYhxy();
  void DisplayYszc();
  void DisplayThirdParty();
  void DisplayInfoCollectInfo();

  // Each also shows what is wrong.
  bool IsNotValidatingId();
  bool IsNotValidatingPhone();
  bool IsNotValidatingCode();

  void OnClickCodeBtn();
  Routine CheckIdentity();
  Routine CheckPhone();
  Routine DeleteAccount();
  void ExitToLogin();

 protected:
  int SmsCodeType() const override { return kCodeToBindPhone; }

 private:
  void ShowPage(const Ref<GameObject>& page, const char* title);
  void OpenDocument(const std::string& url);
  void RefuseTerms();
  void BeginDeletion();
  void Exchange(Routine step);

  RoutineHandle exchange_;
};
