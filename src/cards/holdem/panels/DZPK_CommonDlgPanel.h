#pragma once

#include <string>

#include "cards/SingletonPanel.h"

class UIEventListener;
class UILabel;
class UISprite;

// The one message box of Hold'em. Call `OpenDlg`, then one `ShowMsg`; a later message replaces the one that is up.
class DZPK_CommonDlgPanel : public DZPK_SingletonPanel<DZPK_CommonDlgPanel> {
 public:
  // Only the question, the warning and the tip have a layout.
  enum MSGBOX_TYPE {
    BASE_MESSAGE_ASK,
    BASE_MESSAGE_WARNING,
    BASE_MESSAGE_WARING_TIMER,
    BASE_MESSAGE_TIP,
    BASE_MESSAGE_TIMER,
    BASE_MESSAGE_TIP_TIMER,
    BASE_MESSAGE_TIP_TIMER_1,
    BASE_MESSAGE_ASK_TIMER,
    BASE_MESSAGE_ASK_1,
  };

  Ref<UISprite> bg;
  Ref<GameObject> askObj;
  Ref<GameObject> warningObj;
  Ref<UILabel> labContent;
  Ref<UILabel> labCountDown;
  Ref<UIEventListener> btnAskConfirm;
  Ref<UIEventListener> btnAskCancel;
  Ref<UIEventListener> btnConfirm;
  RoutineHandle c;  // only closing the box or another countdown ends it early
  int second = 10;

  void GameInit();
  void OnInit();
  void OpenDlg();
  void CloseDialog() { SetVisible(false); }
  // Leaves a message with buttons to the player.
  void CloseTip();

  // A question, and two warnings. A button closes the box, and then runs its action.
  void ShowMsg(const std::string& content, Action onConfirm, Action onCancel);
  void ShowMsg(const std::string& content, Action onConfirm);
  void ShowMsg(const std::string& content, Action onConfirm, Action onCountDownEnd, bool bTimer, int second);
  // A tip, which blocks nothing and stays whatever the flag says.
  void ShowMsg(const std::string& content, bool bAutoClose);

  void ChangeMode(MSGBOX_TYPE type);
  static void SetPreferredSize(MSGBOX_TYPE type, UISprite& sprite);
  static void SetPreferredPos(MSGBOX_TYPE type, UILabel& label);
  Routine CountDown(Callback<void(int)> cb, Action timeoutCb);

 private:
  void LayOut(MSGBOX_TYPE type, const std::string& content);
  void CloseWith(UIEventListener& button, Action action);
};
