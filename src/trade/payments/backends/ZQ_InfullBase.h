#pragma once

#include <optional>
#include <string>

#include "engine/scene/Component.h"

class PayAddress;

enum class ZQ_InfullResult { Success = 0, Fail = 1, SpeFail = 2, MoneyTypeFail = 5 };

// The player as the host layer is told of it.
struct RoleData {
  int userId = 0;
  std::optional<std::string> roleName;
  int expLevel = 0;
  int gunBetValue = 0;
  int vipLevel = 0;
  int curExp = 0;
  int64_t iMoney = 0;
  int iGem = 0;
  int agentId = 0;
  int isGameBack = 0;
  int isRegister = 0;
  int regDay = 0;
  int identityType = 0;
};

// What every way of paying is made of. A purchase goes: `Pppy`, `GetOrder`, the pay server's reply to
// `SendPppyOrderInfo`, which hands the order to a kit or a page, and at last its result to `CallBackResult`.
class ZQ_InfullBase : public Component {
 public:
  using Text = const std::string&;
  using TextCallback = Callback<void(const std::string&)>;
  using RequestCallback = Callback<void(bool)>;

  // The name of the object to which the host layer reports.
  static constexpr const char* kReceiver = "[infullSdk]";
  // The ways to pay.
  static constexpr int kNoWay = -1;
  static constexpr int kPelago = 0;
  static constexpr int kLumio = 1;

  RequestCallback requestFun;  // hears whether an order was made
  TextCallback successFun;
  TextCallback failFun;
  std::string company;
  std::string phone;
  std::string game;
  std::string gameId;
  std::string version;
  std::string platform;
  std::string agentId;
  std::string imsi;
  std::string mac;
  std::string wifiMac;
  std::string requestUrl;  // ends in "appPay.do?"
  std::string userId;
  std::string userName;
  std::string userToken;  // secret
  int pppyway = kPelago;
  int amount = 0;  // yuan
  int itemId = 0;
  std::string centerOrderNo;  // the pay server's
  std::string appOrderNo;     // the publisher's
  TextCallback m_graphVerifyCallback;

  virtual void Init(Text company, Text phone, Text game, Text gameId, Text version, Text platform, Text agentId,
                    Text imsi, Text mac, Text wifiMac, Text requestUrl);
  virtual void SetUser(Text userId, Text userName, Text userToken);
  virtual void SetFunc(TextCallback successFun, TextCallback failFun);
  virtual std::string GetOrderNoToCheck();
  virtual void LoginOut();
  virtual void handleFailed(Text content);
  virtual void Exit();
  virtual void ChangePayWay(int iPayWay);
  virtual void SetGraphVerifyCallback(TextCallback callback);

  // These do nothing here, and the two with a result give false.
  virtual void InitSdk();
  virtual void Pppy(int amount, int itemId, RequestCallback requestFun);
  virtual void GetOrder();
  virtual bool SendPppyOrderInfo(Text orderInfo);
  virtual void OnPppyCallBack(bool success);
  virtual void OnInfullFail();
  virtual void lumioShare(Text url, Text title, Text description, int flag);
  virtual void pushLocal(int64_t time, Text title, Text content);
  virtual void clearLocalNotice();
  virtual void Login();
  virtual void Login(Text loginType);
  virtual void LoginFailed();
  virtual void SdkBindFailed();
  virtual void SwitchAccount();
  virtual void SMZ();
  virtual void CheckMakeUpInfull();
  virtual void HandleReinfull();
  virtual void Quit();
  virtual bool IfBindAgentAccount();
  virtual void SDKCallBack(Text param);

  Routine WWWInfullUrl(std::string url);
  void CallBackResult(ZQ_InfullResult res);
  // Goes on with a channel's login (its open id, user id and session) as soon as the scene allows.
  Routine LoginCoro(std::string str1, std::string str2, std::string str3);
  void onShareCallBack(bool success);
  void ReportRoleData(bool isGameBack);
  void ReportGameStateEvent(int state);

  // The host layer calls these.
  void ZolqCallback(Text data);
  void InfullOrderCheck(Text centerOrder);
  void OnGraphVerifyCallback(Text data);

 protected:
  // The reply "ok_", the number, "_", the payload, "_" and one more part. The payload is signed, and is never logged.
  struct Order {
    std::string number;
    std::string payload;
  };

  static std::optional<Order> ReadOrder(Text reply);
  static bool IsSuccess(Text kitResult);
  static void ShowRefusal(Text content);
  static int StoredWay();
  static void StoreWay(int way, bool saveAtOnce);

  void BeginPurchase(int amount, int itemId, RequestCallback requestFun);
  // The start of every order's query, up to the amount; and the members about the item, which all have too.
  PayAddress OrderAddress(std::string_view page) const;
  void AddItem(PayAddress& address) const;
  // Calls `onOrder` with a reply that begins with "ok_", and tells the player and `requestFun` of any other.
  Routine RequestOrder(std::string url, TextCallback onOrder);
  void TakeKitResult(std::string_view logName, Text content);

 private:
  Routine InfullOrderCheckCoro(std::string centerOrder);
};
