#pragma once

#include "cards/SingletonPanel.h"
#include "cards/doudizhu/model/Enums.h"

class UIButton;
class UILabel;

// The table's message box. What its buttons do depends on the type of the message.
class KXDDZ_GameTipsPanel : public SingletonPanel<KXDDZ_GameTipsPanel> {
 public:
  Ref<UILabel> tipsLab, timeLab;
  Ref<UIButton> okBtn, closeBtn;
  KXDDZ::KXDDZTipsType tipsType = KXDDZ::GENERAL;
  float t = 0;  // nothing counts these two down
  float leftSec = 0;
  bool bError = false;  // an error has been shown, and from then on the OK of a general message leaves the game

  // Whether the device has a network. When it hasn't, the box says so.
  static bool RequireNetwork();

  void ShowTips(KXDDZ::KXDDZTipsType type, bool showOkBtn, bool showNobtn);
  void ShowTips(const std::string& str, bool showOkBtn, bool showNobtn, KXDDZ::KXDDZTipsType type);
  void ShowErrorTips(const std::string& str);
  // Between games it offers the way to more.
  void ShowRubiesShort(bool inGame);
  void OpenTimer();
  void SetVisible(bool b);
  void OnClick(GameObject& go) override;

 private:
  void OnOk();
  void OnClose();
};
