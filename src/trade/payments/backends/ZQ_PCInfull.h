#pragma once

#include "trade/payments/backends/ZQ_InfullBase.h"

// The back-end of machines without a payment kit. It shows the order as a QR code, and that panel reports the outcome.
class ZQ_PCInfull : public ZQ_InfullBase {
 public:
  void Pppy(int amount, int itemId, RequestCallback requestFun) override;
  void GetOrder() override;
  Routine SelfWWWInfullUrl(std::string url);
  bool SendPppyOrderInfo(Text orderInfo) override;
  // Makes a new order, for the other way.
  void ChangePayWay(int iPayWay) override;
  void OnPppyCallBack(bool success) override;
  void CallBack(Text content);
};
