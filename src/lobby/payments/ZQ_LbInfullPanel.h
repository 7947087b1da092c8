#pragma once

#include "trade/payments/waiting/OrderCheckWindow.h"

struct GetAwardStruct;

// The lobby's waiting window.
class ZQ_LbInfullPanel : public OrderCheckWindow {
 public:
  MessageCallBack onSuccessAlertClose;
  int m_coutdown = 60;  // seconds; it runs on below 0 under the failure dialog
  int m_iItemId = 0;
  int m_iBeforeTotalInfull = 0;
  int m_iAfterTotalInfull = 0;
  bool mBMakeUp = false;              // it waits for an earlier order
  int m_iCheckOrderReinfullFlag = 0;  // not 0 while that order's points may be in the model already

  void Start() override;
  void OnInfull(int iItemId) override;
  void ResumeAfterCertification(int itemId);
  void HandleWebClose(const std::string& content) override;
  void InfullPanelStart(int time);
  void Countdown();
  // Only the last argument is used.
  void OnInfullSuccess(int beforeTotalInfull, int afterTotalInfull, int64_t iAddMoney, int iAddRedGem,
                       int addQuibPointNum);
  void OnInfullQuit() override;

  // Earlier orders.
  void ReInfull(int time, const std::string& orderNo);
  void SupplyLocalOrderItem();
  void OnMakeUpInfull();

  // For scripts that sell for money what the shop sells for points.
  std::string GetInfullUrl();
  int GetPrivilegeGiftVipLevel();
  void OnBuyGiftSuccess(int beforeTotalInfull, int afterTotalInfull);
  void AddGetAward(GetAwardStruct& obj, int id, int num);
  void OnVipLevUp();

 private:
  void OnOrderPaid(int points) override;
  void SetBalance(int hundredths) override;
  size_t HiddenOfRefusal() const override { return 4; }

  bool MayRecharge(int itemId);
  void AskToCompleteAccount(int itemId);
  void OnOrderMade(bool isMade);
  void ShowWaiting(const std::string& text);
  std::string WaitText() const;
  bool StartWait(int seconds);
  void GiveUp();
  void EndPurchase();

  QuibPointInfullSuccessCallback purchaseAfterCertification_;
};
