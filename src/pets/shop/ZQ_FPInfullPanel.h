#pragma once

#include <string>

#include "platform/WebView.h"
#include "ui/dialogs/MessageCallBack.h"
#include "ui/framework/BasePanel.h"

class UIButton;
class UILabel;
class UISprite;

// Opens the operator's pay page, and once that closes waits for the payment to be confirmed. It doesn't ask the server
// itself: whoever has opened it calls `OnInfullSuccess`.
class ZQ_FPInfullPanel : public BasePanel, public IWebViewClose {
 public:
  Ref<UISprite> collision;
  Ref<UILabel> wait_lab;
  Ref<UILabel> count_lab;
  Ref<UIButton> close_btn;

  MessageCallBack onSuccessAlertClose;  // serves once
  int m_coutdown = 60;                  // the seconds that are left, and one
  int m_iItemId = 0;
  int m_iBeforeTotalInfull = 0;
  int m_iAfterTotalInfull = 0;

  void Start() override;
  void OnClick(GameObject& pressed) override;
  void OnInfull(int iItemId);
  std::string GetInfullUrl() const;
  void HandleWebClose(const std::string& content) override;

  void InfullPanelStart(int time);
  void SendCheckInfullReq();  // for a script to take up, while the panel waits
  void Countdown();
  void OnInfullQuit();
  void OnInfullSuccess(int beforeTotalInfull, int afterTotalInfull, int iAddMoney, int iAddRedGem, int iActivityCrge);
};
