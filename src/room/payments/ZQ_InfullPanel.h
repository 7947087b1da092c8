#pragma once

#include <vector>

#include "trade/payments/waiting/OrderCheckWindow.h"

struct GetAwardStruct;
struct PropGeneralInfo;
struct SyncPropInfoRes;

// A fishing room's way to the shop, and its waiting window; the own gun is paused while that is up. A payment is
// confirmed by the order check, and a purchase for points by the seat's account, which the room's server sends.
class ZQ_InfullPanel : public OrderCheckWindow {
 public:
  // Why the shop is opened, as the scripts are told.
  struct MoneyCrgeType {
    enum { Default, Match, ReOpen, PoChan, Option, GameCrge, VipInfull, RealPoChan };
  };
  struct GemCrgeType {
    enum { Default, Match, ReOpen, UnlockBet, FreeMatch, Skill, Speak };
  };

  int m_iCountTime = kSecondsAfterSuccess;  // it runs on below 0 under the failure dialog
  int m_iCount = 0;                         // of the text's dots
  bool m_bIsWebClose = false;               // the page has reported back
  int m_iBuyQuibPoint = -1;                 // 1 while it waits for the order check
  int m_iItemID = 0;
  int m_iTotalInfullNumBefore = 0;  // yuan
  MessageCallBack m_MoneyLeaveCallFunc;
  MessageCallBack m_RedGemLeaveCallFunc;
  MessageCallBack m_GetRewardCallFunc;
  int checkWeaponId = 0;

  // The last purchase, until the props have been compared with the server's.
  int64_t iTempAddMoney = 0;
  int iTempAddGem = 0;
  bool bTempIsVipLevUp = false;
  int iTempAddGunNum = 0;
  int iTempDisplayPos = 0;  // only scripts use it
  int iTempBet = 0;
  std::vector<int> listPropIds;  // what it has brought, by that comparison
  std::vector<int64_t> listPropNums;

  // The requests so far, and the timers of their replies.
  int nowSyncTime = 0;
  int maxSyncTime = 10;
  int syncPropFailEventId = 0;
  int nowWeaponUnLockSyncTime = 0;
  int maxWeaponUnLockSyncTime = 10;
  int weaponUnLockFailEventId = 0;

  void Start() override;

  // The scripts, and then the first-charge pack, may step in before the shop.
  void ShowMoneyCrgeNew(int showType, MessageCallBack leaveCallFunc);
  void ShowRedGemCrgeNew(int showType, MessageCallBack leaveCallFunc);
  void ShowMoneyCrgeDirct();
  void ShowRedGemCrgeDirct();
  void VipInfull();

  void OnInfull(int iItemID) override;
  void OnQuibPointBuyItemSuccess();
  void HandleWebClose(const std::string& content) override;
  void OnCountTime();
  void RequireAccountInfo();
  void OnInfullFall();
  void OnInfullQuit() override;
  std::optional<std::string> GetInfullUrl(int iItemID);

  // _Rewards.cpp. A purchase's gold and gems are credited to the seat here; its props, when they are picked up.
  void OnInfullSuccess(int64_t iAddMoney, int iAddRedGem, bool bIsVipLevUp, int iAddGunNum, bool UseQuibPointToBuy);
  void OnRewardSuccessCallBack(int64_t iAddMoney, int iAddRedGem, bool bIsVipLevUp, int iAddGunNum);
  int GetPrivilegeGiftVipLevel(bool UseQuibPointToBuy);
  void OnBuyGiftSuccess(int beforeTotalInfull, int afterTotalInfull, bool UseQuibPointToBuy, int64_t AddMoney);
  void AddGetAward(GetAwardStruct& obj, int id, int num);
  void OnVipLevUp();
  void OnVipLevUpWithoutChangeGun();
  void UseNewGun();
  void CheckWeaponChip();
  void addPropGeneralInfo(int propId, int64_t propNum, Vec3 startPos);
  void addPropGeneralInfo(int propId, int64_t propNum, Vec3 startPos, Vec3 toTarget);

  // _Syncs.cpp
  void RequirePropSyn();
  void onGetPropSync(const SyncPropInfoRes& propRes);
  // Runs the callback once the room's server has the reward that the web server granted.
  void OnRewardSuccess(MessageCallBack getRewardCallBack);
  void SyncReward();
  void redisGetReward(int result, const std::string& callBackString);
  void GetRewardFail();
  void GetRewardFail(const std::string& errorType);
  void SyncWeaponUnLock();
  void redisWeaponUnlock(int result, const std::string& callBackString);
  void syncWeaponUnLockFail();
  void syncWeaponUnLockFail(const std::string& errorType);

 private:
  static constexpr int kByOrderCheck = 1;
  static constexpr int kByAccount = -1;

  bool AwaitsOrder() const override { return m_iBuyQuibPoint == kByOrderCheck; }
  void OnOrderPaid(int points) override;
  size_t HiddenOfRefusal() const override { return std::string_view("error_").size(); }

  std::string RefusalOf(int itemId) const;
  void OnOrderMade(bool isMade);
  void HoldSeat(bool hasPageReported);
  void ShowAndTick();
  void HideUnlessBuying();
  void GiveUp();
  void Remember(int64_t gold, int gems, bool vipRose, int addedGuns);
  void Present();
  void PresentMoney();
  void PresentInAlert(std::string text, int weapon);
  // Shows it if the purchase that is being presented has raised the VIP level.
  Action AfterVipRise(void (ZQ_InfullPanel::*show)());
  void TakeMaxBet(const SyncPropInfoRes& reply);
  static std::shared_ptr<PropGeneralInfo> DropOf(int propId, int64_t count, Vec3 from);
};
