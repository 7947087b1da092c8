#pragma once

#include <string>

#include "platform/WebView.h"
#include "ui/dialogs/MessageCallBack.h"
#include "ui/framework/BasePanel.h"

class UILabel;
class UISprite;

using QuibPointInfullSuccessCallback = Action;

// Starts a payment, and covers the screen until the server has confirmed it or the time is up. The lobby, the fishing
// rooms and the card games each have one. What the payment's page reports only sets how long it waits.
class WaitingWindow : public BasePanel, public IWebViewClose {
 public:
  Ref<UISprite> collision;
  Ref<UILabel> wait_lab;
  Ref<UILabel> count_lab;
  std::string m_strFailInfo;  // the page's reason for a failure
  // The purchase for which the points are being bought.
  QuibPointInfullSuccessCallback m_delOnQuibPointInfullSuccess;

  virtual void OnInfull(int iItemID) = 0;
  // Takes the points that were paid for after the window had closed, and tells `then` whether there were any.
  void TakeLatePoints(Callback<void(bool)> then = {});

 protected:
  static constexpr int kSecondsAfterFailure = 3;
  static constexpr const char* kWaitText = "系统处理请求中,请耐心等待";
  static constexpr const char* kCompleteAccountInLobby =
      "为了您的账号安全，您需要前往大厅完善账号资料后才可以进行充值操作！";

  void ListenForResult();
  // Unless points have come that were paid for late.
  void StartPayment(int itemId, Callback<void(bool)> started);
  // How long to wait after a result other than "success".
  int SecondsAfterFailure(const std::string& result, int usual = kSecondsAfterFailure);
  std::string FailInfoOr(const std::string& usual) const;
  // Goes on with the waiting purchase if the item was a package of points, and tells whether it did.
  bool ResumePurchaseAfter(int itemId);
  static void NoteBoughtGold(int64_t gold);
  // Of points.
  virtual void SetBalance(int hundredths);
};
