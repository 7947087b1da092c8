#pragma once

#include "trade/payments/waiting/WaitingWindow.h"

struct InfullResData;

// The waiting window of the card and small games. It asks the game, through the common events, to read the player's
// account every second, until the game reports a recharge.
class ZQ_InfullCommonPanel : public WaitingWindow {
 public:
  static inline Ref<ZQ_InfullCommonPanel> m_instance;

  MessageCallBack confirmCallBack;  // these two stay for later purchases
  MessageCallBack cancelCallBack;
  int m_successCount = 15;  // seconds to wait after the page's result
  int m_failCount = kSecondsAfterFailure;
  int m_iItemID = 0;
  int m_iCountTime = 0;
  bool m_bIsWebClose = false;  // the page has reported back
  bool m_bStart = false;

  static Ref<ZQ_InfullCommonPanel> GetInstance();
  static bool CheckIsActive();
  void Start() override;
  void OnEnable() override;
  void OnDisable() override;

  void OnInfull(int iItemID) override;
  void DisplayWithCallBack(int itemId, MessageCallBack confirm, MessageCallBack cancel);
  void SupplyLocalOrderItem();
  void Display();
  void Hide() override;

  void HandleWebClose(const std::string& content) override;
  void RequireAccountInfo();
  void OnEventInfullSuccess(const InfullResData& data);
  void OnInfullSuccess(int64_t iAddMoney, int iAddRedGem, bool bIsVipLevUp, int iActivityCrge, int iAddGunNum);
  void OnInfullFall();
  // Neither the game's account nor the reply to the return from it holds the points, so the pay server is asked.
  static void RefreshBalance();

 private:
  Callback<void(const InfullResData&)> SuccessListener();
  Routine PollingCoro();
};
