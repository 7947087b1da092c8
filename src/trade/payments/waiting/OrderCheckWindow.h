#pragma once

#include "trade/payments/waiting/WaitingWindow.h"

// The web server's word on an order.
struct CheckOrderInfo {
  enum Result { kError = -1, kPaid = 1 };  // any other is "not yet"

  int resultType = 0;
  std::string errorMsg;
  int addQuibPoint = 0;  // whole points
};

// The waiting window of the lobby and of the fishing rooms, which asks the web server about the order. The server says
// "paid" as often as it is asked, so only a reply to `m_checkOrderUrl` counts, and the first of them empties it.
class OrderCheckWindow : public WaitingWindow {
 public:
  enum WaitState { kIdle = -1, kAwaitingPage = 0 };

  int infullWaitState = kIdle;
  bool bStarted = false;
  std::string m_checkOrderUrl;  // holds the token
  Ref<WebView> webView;

  std::string GenerateCheckOrderUrl();
  void SendCheckInfullReq();
  void HandleCheckOrderRes(const std::string& json);
  // Reads the balance from the pay server, and ends the wait. It must run on an object that stays active.
  Routine UpdateQuibPoint();
  virtual void OnInfullQuit() = 0;

  void CustomService();
  void ShowView(const std::string& szUrl);

 protected:
  static constexpr int kSecondsAfterSuccess = 30;
  static constexpr int kFailAtOnce = -100;  // in place of the seconds left

  static std::string CheckUrlOf(const std::string& orderNo);
  static std::string PayPageOf(int itemId, int userId);
  // Empty when neither the player's gold nor the day's recharge stands in the way.
  static std::string LimitReached(int itemId, int64_t gold, int totalYuan);
  void StartRefresh();
  // The failure dialog. Each way out of it but the refresh runs `giveUp`.
  void OfferRefresh(Action giveUp, Action refresh);
  void SetBalance(int hundredths) override;

 private:
  virtual bool AwaitsOrder() const { return !m_checkOrderUrl.empty(); }
  virtual void OnOrderPaid(int points) = 0;
  // How much of a refusal "error_…" is left out of its alert.
  virtual size_t HiddenOfRefusal() const = 0;
  void TakeBalance(const std::string& reply);
};
