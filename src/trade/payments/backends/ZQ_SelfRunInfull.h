#pragma once

#include "trade/payments/backends/PhoneInfull.h"

// The back-end of the phone builds that the operator hands out itself. It pays through Pelago or Lumio, and shares
// links through Lumio.
class ZQ_SelfRunInfull : public PhoneInfull {
 public:
  // From settings/payments.cfg, when the back-end is made; `InitSdk` then changes some for the agent and the edition.
  static inline std::string pelagopay_pid;
  static inline std::string lumio_appid;
  static inline std::string lumio_appsecret;
  static inline std::string lumio_partnerid;
  static inline int bxFlag = 0;
  static inline int pelagoInfullType = 63;
  static inline bool lumioEnable = false;

  ZQ_SelfRunInfull();
  void InitSdk() override;
  void InitLumio();
  void lumioShare(Text url, Text title, Text description, int flag) override;
  void Pppy(int amount, int itemId, RequestCallback requestFun) override;
  void GetOrder() override;
  void handleFailed(Text content) override;
  bool SendPppyOrderInfo(Text orderInfo) override;
  void OnPppyCallBack(bool success) override;
  void OnInfullFail() override;

  // The host layer calls these.
  void CallBack(Text content);
  void ShareCallBack(Text content);
};
