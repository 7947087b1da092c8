#pragma once

#include <string>

#include "data/global/Features.h"
#include "ui/dialogs/MessageCallBack.h"
#include "ui/framework/PopUpPanel.h"

class UIButton;
class UILabel;
class UISprite;

// The one modal message box. It never queues: while it is up, further requests are refused, except for a scene's first
// forced one. An empty caption is "确 认", an empty callback just closes, and a time below 1 means no countdown.
class ZQ_AlertPanel : public PopUpPanel {
 public:
  static inline Ref<ZQ_AlertPanel> m_instance;
  static inline MessageCallBack defaultFun;
  // How to leave, as the scene's main script has installed it.
  static inline MessageCallBack closeSocketFun;
  static inline MessageCallBack exitGameFun;
  static inline MessageCallBack exceptionExitFun;

  Ref<UIButton> alert_cance_top_btn;
  Ref<UIButton> alert_cancel_btn;
  Ref<UIButton> alert_confirm_btn;
  Ref<UIButton> vcoin_btn;
  Ref<UIButton> money_btn;
  Ref<UILabel> vcoin_lab;
  Ref<UILabel> money_lab;
  Ref<UILabel> messageContent;
  Ref<UILabel> timeDelay;
  Ref<UILabel> confirm_lab;
  Ref<UILabel> cancel_lab;
  Ref<UISprite> noTipAgain_box_spr;
  Ref<UISprite> noTipAgain_click_spr;
  Ref<UISprite> confirm_bg;
  Ref<UISprite> cancel_bg;

  MessageCallBack confirmFun;
  MessageCallBack cancelFun;
  MessageCallBack cancelTopFun;
  MessageCallBack timeFun;
  MessageCallBack selectNoTipFun;
  MessageCallBack vcoinFun;
  MessageCallBack moneyFun;
  int time = 0;  // seconds left
  bool m_bCurIsForce = false;
  Vec3 m_v3LeftPos{-120, -114, 0};
  Vec3 m_v3CenterPos{0, -114, 0};
  Vec3 m_v3RightPos{120, -114, 0};

  static Ref<ZQ_AlertPanel> GetInstance();
  static bool IsUp() { return m_instance && m_instance->gameObject->ActiveSelf(); }
  void Start() override;

  // Each tells whether the alert was shown. `isCancelBtn` is the close button at the top, `isCancelBtnDown` a cancel
  // button beside the confirm button, and `convertPos` swaps those two.
  bool Display(const std::string& content, const std::string& strConfirmLabel = "", MessageCallBack confirm = {},
               bool isCancelBtn = false, MessageCallBack cancel = {}, int time = 0, MessageCallBack timeFinal = {},
               int iEnForce = 0);
  bool Display(const std::string& content, const std::string& strConfirmLabel, MessageCallBack confirm,
               bool isCancelBtn, MessageCallBack cancel, int time, MessageCallBack timeFinal, bool isCancelBtnDown,
               bool convertPos);
  // With a "don't show again" box, it never counts down.
  bool Display(const std::string& content, const std::string& strConfirmLabel, MessageCallBack confirm,
               bool isCancelBtn, MessageCallBack cancel, int time, MessageCallBack timeFinal, bool isShowNoTipChoice,
               MessageCallBack onSelectNoTipAgain, bool isCancelBtnDown, bool bNoTipClick);
  bool DisplayWhithCancel(const std::string& content, const std::string& strConfirmLabel, MessageCallBack confirm,
                          bool isCancelBtn, MessageCallBack cancel, int time, MessageCallBack timeFinal,
                          bool isCancelBtnDown, const std::string& strCancleLabel, bool convertPos = false);
  bool DisplayWithDoubleCancel(const std::string& content, const std::string& strConfirmLabel, MessageCallBack confirm,
                               MessageCallBack cancel, const std::string& strCancleLabel, MessageCallBack timeFinal,
                               MessageCallBack cancelTop, bool convertPos);
  bool DisplayBuyGun(const std::string& content, bool isCancelBtn, MessageCallBack cancel, int time,
                     MessageCallBack timeFinal, int iVCoinNum, int iMoneyNum, MessageCallBack vcoinCallBack,
                     MessageCallBack moneyCallBack);

  // The fixed dialogs.
  void AddicitonDisplay(const std::string& szTip, bool needKickOut, MessageCallBack cbConfirm,
                        MessageCallBack cbCancle);
  void DisplayExitGame(const std::string& content, const std::string& strConfirmLabel, bool bEnforce,
                       int backToLogin = 0);
  void DisplayExitGame();
  void DisplayExceptionExit(const std::string& content, const std::string& strConfirmLabel);
  void AddictionCaseExitGame();
  void ExitGameForAddicition();
  static void BackToLogin();
  // Both tell whether the feature can be used, and else say why not.
  static bool showArenaPanel(bool needAlert);
  bool showUpdateVersion(FUNC_TYPE_OPEN func);
  // Does nothing unless a script replaces it.
  void gotoUpdate();

  // For one that comes up by itself: the presses of its first second are meant for what it covers, and don't count.
  void RestAtFirst();

  void Close();
  void ClickCloseBtn();
  void OnClickNoTipAgain();
  void timeHandle();

  void SetCenterPos();
  void SetNormalPos();
  void SetConvertPos();
  void SetLeftColor(UILabel& label);
  void SetRightColor(UILabel& label);

  void OnClick(GameObject& pressed) override;

 private:
  static constexpr int kForced = 1;

  void StartCountdown(int seconds, const MessageCallBack& timeFinal);
  void ShowSecondsLeft();
  void ShowBottomCancel(const std::string& caption, const MessageCallBack& cancel, bool convertPos);
  void DressAsPrimary(UILabel& caption, UISprite& background);
  void DressAsSecondary(UILabel& caption, UISprite& background);
  void Answer(GameObject& pressed);
  void CloseAndRun(MessageCallBack callback);
  void OpenLinkOfMessage();
  void ExplainUnavailable(bool openOnServer);

  double restsUntil_ = 0;
};
