#pragma once

#include <string>

#include "app/MonoSingleton.h"
#include "engine/core/ListenerList.h"
#include "ui/dialogs/MessageCallBack.h"

class PayAddress;
class WebRequest;
struct GetAwardStruct;

// The pay server's replies. Numbers are read as texts too, and a `ret` of "0" is a success.
struct QuibPointFlag {
  std::string ret;
};

struct QuibPointOrderSuccessInfo {
  std::string ret;
  std::string orderNo;
  std::string productId;
  std::string productName;
  std::string productAmount;
  std::string quibPoint;
  std::string couponId;
};

struct QuibPointConfirmSuccessInfo {
  std::string ret;
  std::string quibPoint;
  std::string quibCoin;
};

struct QuibPointExceptionInfo {
  std::string ret;
  std::string errorMsg;
};

// Buys goods for points, by an order and its confirmation, one purchase at a time. The model learns of the purchase
// afterwards: from the reply CHECK_QUIB_POINT_INFULL in the lobby, and from the seat's account in a room. Totals of
// recharge are in yuan here.
class ZQ_QuibPointManager : public MonoSingleton<ZQ_QuibPointManager> {
 public:
  using TextCallback = Callback<void(const std::string&)>;
  using QuibPointHandlerDelegate = Callback<void(bool isSuccess, const std::string& content)>;
  using ScriptedHandler = Callback<void(bool isSuccess, const std::string& content, TextCallback messageCallBack)>;

  std::string orderNo;
  MessageCallBack m_OnLuaInfullSuccess;
  // A purchase has been recognised: its item, the totals before and after, and the gold that it brought.
  Event<int, int, int, int64_t> QuibPointCallBack;
  int lastItemId = 0;
  int productCount = 0;
  int couponId = 0;
  int checkWeaponId = 0;
  int m_iBeforeTotalInfull = 0;
  int m_iAfterTotalInfull = 0;
  int goldBonusAtOrder = 0;  // in percent; a gun that the purchase brings hasn't raised its gold

  std::string userId() const;
  std::string userToken() const;
  std::string agentId() const;
  std::string clientVersion() const;
  std::string clientMac() const;
  std::string requestUrl() const;

  // The dialog's way: `productCount` units with `couponId`, and alerts for what goes wrong.
  void BuyItemWithQuibPoint(int itemId, MessageCallBack luaCallback);
  bool IsBuying() const { return isBuying_; }
  void GetOrder(int itemId);
  bool CheckBeforeGetOrder(int itemId);
  bool LobbyOrderCheck(int itemId);
  bool InGameOrderCheck(int itemId);
  Routine OpenUrl(std::string url, QuibPointHandlerDelegate handler);
  void HandleGetOrder(bool IsSuccess, const std::string& content);
  void SubCouponsProp(int couponsId);
  void ConfirmBuyItemByQuibPoint();
  void HandleConfirmOrder(bool IsSuccess, const std::string& content);
  void SendCheckInfullReq();
  void InGameRoomCheckInfull();
  void LuaHandle(const std::string& json);
  void RestartFire();

  // The scripts' way, which shows nothing and tells the callbacks.
  void BuyItemWithQuibPointForce(int itemId, MessageCallBack infullSuccess, TextCallback messageCallBack, bool bRpgFlag,
                                 int productNum);
  Routine OpenUrlMsg(std::string url, ScriptedHandler handler, TextCallback messageCallBack);
  void HandleGetOrderMsg(bool IsSuccess, const std::string& content, TextCallback messageCallBack);
  void ConfirmBuyItemByQuibPointMsg(TextCallback messageCallBack);
  void HandleConfirmOrderMsg(bool IsSuccess, const std::string& content, TextCallback messageCallBack);

  std::string GetOrderReqStr(int productId);
  std::string GetOrderReqRpgStr(int productId);
  std::string GetConfirmReqStr();
  bool CheckIfReqSuccess(const std::string& json);

  // Item 0 is the last one that was ordered.
  int GetPrivilegeGiftVipLevel(int itemId);
  bool CheckFirstPayId(int itemId);
  bool CheckAristocraticId(int itemId);

  // _Rewards.cpp: what the lobby shows of a purchase.
  void OnCheckInfullSuccess(int64_t iAddMoney, int iAddRedGem, int iAddEquipmentNum, int beforeTotalInfull,
                            int afterTotalInfull);
  void OnBuyGiftSuccess(int beforeTotalInfull, int afterTotalInfull, int64_t AddMoney);
  void OnBuyAristocratGiftSuccess(int beforeTotalInfull, int afterTotalInfull, int64_t AddMoney, int iAddRedGem);
  void AddGetAward(GetAwardStruct& obj, int id, int num);
  void OnVipLevUp();
  void CheckWeaponChip();

 private:
  struct Receipt;

  PayAddress AddressOf(std::string_view page) const;
  int ItemOrLast(int itemId) const { return itemId != 0 ? itemId : lastItemId; }
  QuibPointOrderSuccessInfo TakeOrder(const std::string& content);
  QuibPointConfirmSuccessInfo TakeConfirmation(const std::string& content);
  // One step of a purchase, during which the screen is covered and no other one begins.
  Routine Ask(std::string url, Callback<void(const WebRequest&)> handle);
  void HandleAnswer(const WebRequest& request, const QuibPointHandlerDelegate& handler, const TextCallback& tell);
  void Confirm(QuibPointHandlerDelegate handler, TextCallback tell);
  void LookForGoods();
  void CountPurchase(int totalBefore, int totalAfter);
  MessageCallBack AfterVipRise();
  void ShowReceipt(Receipt& receipt);
  static void ShowAward(const GetAwardStruct& award, MessageCallBack onClose, int goldBeforeBonus);

  bool isBuying_ = false;
};
