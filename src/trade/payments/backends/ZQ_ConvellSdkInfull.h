#pragma once

#include "trade/payments/backends/PhoneInfull.h"

struct ConvellSdkLoginResDef;

// An order as the publisher's kit and the web server pass it to and fro. Each fills the members that it knows.
struct OrderInfo {
  std::string appOrderNo;
  std::string platformOrderNo;
  std::string centerOrderNo;
  int amount = 0;  // hundredths of a yuan
  std::string productId;
  std::string productName;
  std::string productType;
  std::string productDesc;
  int infullType = 0;
  std::string infullData;
  int currencyType = 0;
  int count = 0;
  std::string prePage;
  std::string extraInfo;
  int apcId = 0;
  int channelId = 0;
  std::string appId;
  std::string packageData;
  std::string notifyUrl;
  std::string returnUrl;

  std::string ToJSONString() const;
};

// The back-end of the publisher's builds, whose kit logs in, checks the real name, binds accounts and takes the money.
class ZQ_ConvellSdkInfull : public PhoneInfull {
 public:
  std::string lastLoginType;  // only scripts use it
  std::string _userOpenId;
  std::optional<OrderInfo> _orderInfo;  // from the first purchase on

  using PhoneInfull::Login;
  void Login() override;
  void LoginOut() override;
  void OnReceiveLoginRes(bool ok, const ConvellSdkLoginResDef& result);
  void ExitToLogin();

  void Pppy(int amount, int itemId, RequestCallback requestFun) override;
  void OpenPurchasePage();
  void GetOrder() override;
  bool SendPppyOrderInfo(Text orderInfo) override;
  std::string GetOrderNoToCheck() override;

  // The host layer calls these.
  void LoginCallBack(Text content);
  void LogoutCallback(Text content);
  void VerifyIdentityCallback(Text content);
  void OnBindCallback(Text result);
  void OnConfirmPurchase(Text clientOrder);
  void InfullCallBack(Text content);
  void CheckOrderStatus(Text orderNo);

 private:
  bool FillOrder(std::string_view json);
  void OnSceneLoaded(Text name);
};
