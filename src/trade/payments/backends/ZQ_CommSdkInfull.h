#pragma once

#include <memory>

#include "trade/payments/backends/PhoneInfull.h"

struct ZQ_CommSdkLoginInfo;

// The login through an app store's own kit, which the two back-ends below have in common.
class ChannelInfull : public PhoneInfull {
 public:
  std::shared_ptr<ZQ_CommSdkLoginInfo> gameInfo;  // while the player is logged in there

  using PhoneInfull::Login;
  void Login() override;
  void LoginOut() override;
  void SwitchAccount() override;
  void LoginFailed() override;
  void SdkBindFailed() override;

  // The host layer calls these.
  void LoginCallBack(Text content);
  void LoginOutCallBack(Text content);
  void ExitCallBack(Text content);

 protected:
  // Tells the player when the kit wants something else first.
  bool MayOrder() const;
};

// Pays through the store's kit too.
class ZQ_CommSdkInfull : public ChannelInfull {
 public:
  void InitSdk() override;
  void Pppy(int amount, int itemId, RequestCallback requestFun) override;
  void GetOrder() override;
  bool SendPppyOrderInfo(Text orderInfo) override;
  void CallBack(Text content);
};

// Pays through Pelago or Lumio.
class ZQ_CommSdkInfull2 : public ChannelInfull {
 public:
  // From settings/payments.cfg, when the back-end is made.
  static inline std::string pelagopay_pid;
  static inline std::string lumio_appid;
  static inline std::string lumio_appsecret;
  static inline std::string lumio_partnerid;
  static inline int bxFlag = 1;
  static inline int pelagoInfullType = 60;
  static inline bool lumioEnable = false;

  ZQ_CommSdkInfull2();
  void InitSdk() override;
  void Pppy(int amount, int itemId, RequestCallback requestFun) override;
  void GetOrder() override;
  bool SendPppyOrderInfo(Text orderInfo) override;
  void OnPppyCallBack(bool success) override;
  void OnInfullFail() override;
  void CallBack(Text content);
};
