#pragma once

#include <map>
#include <string>
#include <vector>

#include "app/MonoSingleton.h"
#include "events/LooseCallback.h"
#include "ui/dialogs/MessageCallBack.h"

class ZQ_InfullBase;
struct InfullResData;

// The one way to pay with money and to reach the channel's account kit. It forwards to the back-end that the run
// configuration chooses; until `Init` has made that, the forwarders do nothing.
class ZQ_InfullManager : public MonoSingleton<ZQ_InfullManager> {
 public:
  // The window from which a purchase was started.
  enum ZQ_InfullPanleType {
    UNKNOWN = -1,
    TENYUAN_PANEL,
    MONTHCARD_PANEL,
    CRGE_PANEL,
    CRGE_GEM_PANEL,
    SHOP_GUN_PANEL,
    SHOP_GUNBASE_PANEL,
    SHOP_ITEM_PANEL,
    ONEYUAN_PANEL,
  };
  using TextCallback = Callback<void(const std::string&)>;

  std::map<int, int> m_itemAmountDic;  // the server's prices in yuan, by item
  Ref<ZQ_InfullBase> infullBase;
  MessageCallBack loginAction;     // leaves the current scene, when a channel login arrives in it
  MessageCallBack reInfullAction;  // checks an order again, at the next lobby entry
  ZQ_InfullPanleType lastInfullPanelType = UNKNOWN;
  int m_timerEvent = -1;

  ZQ_InfullManager();
  void Awake() override { RegisterEvent(); }
  void OnDestroy() override { UnRegisterEvent(); }
  void OnApplicationPause(bool paused) override;
  virtual void RegisterEvent();
  virtual void UnRegisterEvent();

  void Init();
  // The amount is in yuan. `requestFun` hears whether an order was made; how it ends is told to those of `SetFunc`.
  void Pppy(int amount, int itemId, Callback<void(bool)> requestFun);
  ZQ_InfullPanleType LastInfullPanelType() const { return lastInfullPanelType; }
  void LastInfullPanelType(ZQ_InfullPanleType type) { lastInfullPanelType = type; }
  static void ReOpenInfullPanel();
  // Every window of the shop and the payments says so when it closes.
  static void AnnounceWindowClosed();

  // The archive keeps the last purchase's amount and the last balance seen, by which the next lobby entry notices an
  // order that was paid in the game's absence.
  void UpdateOrderArchive(int amount);
  void CheckOrderArchive();
  bool CheckIsNeedSupplyLocalOrderItem();
  void SupplyLocalOrderItem();

  // _Forwarders.cpp
  void SetFunc(TextCallback successFunc, TextCallback failFuc);
  void SetUser(const std::string& userId, const std::string& userName, const std::string& userToken);
  void SMZ();
  void Login();
  void Login(const std::string& type);
  void LoginOut();
  void Quit();
  void SwitchAccount();
  void CheckMakeUpInfull();
  void HandleReinfull();
  std::string GetOrderNoToCheck();
  void ReportRoleData(bool isGameBack);
  void ReportGameStateEvent(int state);
  bool IfBindAgentAccount();
  void SetGraphVerifyCallback(TextCallback callback);
  void SDKCallBack(const std::string& param);
  void ChangePayWay(int iPayWay);
  void lumioShare(const std::string& url, const std::string& title, const std::string& description, int flag);
  void OnInfullFail();
  void pushLocal(int64_t time, const std::string& title, const std::string& content);
  void clearLocal();
  void LoginFailed();
  void SdkBindFailed();

 private:
  Ref<ZQ_InfullBase> AddBackEnd();
  Routine FetchPrice(int itemId);
  std::vector<std::pair<const char*, LooseCallback>> Subscriptions();
  void OnSmallGameInit();
  void OnShowCrgePanel();
  void OnShowCrgeGemPanel();
  void TakeTotal(const InfullResData& recharge);
  void OnInfullArchiveDone();
  void OnInfullCloseUpdate();
  void CheckAllClosed();
  void GiveUpOnPage();
};
