#pragma once

#include <memory>
#include <string>
#include <vector>

#include "data/Records.h"
#include "net/session/FactoryPlayerNode.h"
#include "pets/model/FishPetInfoDef.h"
#include "pets/protocol/VisitRecords.h"

struct AquariumBuffAttri;
struct FishPetAttri;

// The cargo ship's order. The lists come in pairs of ids and numbers.
struct AquariumShipTaskInfo {
  int m_iTaskId = 0;         // below 0 for none
  int m_iBeginLeftTime = 0;  // seconds until the ship arrives
  int m_iEndLeftTime = 0;    // and from then until it leaves
  int m_iLeftRefreshTimes = 0;
  int m_iRefreshCostCoin = 0;
  std::vector<int> m_lisCostFishId;  // props, or kinds of pet
  std::vector<int> m_lisCostFishNum;
  std::vector<int> m_lisGainPropId;  // the player chooses one
  std::vector<int> m_lisGainPropNum;
  std::vector<int> m_lisExtraGainPropId;
  std::vector<int> m_lisExtraGainPropNum;

  bool IsSailing() const { return m_iBeginLeftTime > 0; }
  bool IsShipIn() const { return !IsSailing() && m_iEndLeftTime > 0; }
};

// What has happened to one pet that the server hasn't been told yet: first the harvest, then the food.
struct PetOperationRecord {
  std::vector<int> listFeedFoodIds;
  std::vector<int> listFeedFoodNums;
  int iHarvestNum = 0;
};

// The player of the aquarium: pets, props and progress, the aquarium that is being visited, and the state of the scene.
class ZQ_FPPlayerNode : public FactoryPlayerNode {
 public:
  using Pet = std::shared_ptr<FishPetInfoDef>;
  using Pets = OrderedMap<int, Pet>;  // by their unique ids

  static constexpr const char* REFRESH_BUFF = "refreshBuff";

  int m_iFishMoney = 0;
  int m_iAquariumLevel = 0;
  int m_iAquariumExp = 0;
  int m_iAquariumTotalExp = 0;  // that the next level needs; 0 at the last
  int m_iAquariumCapacity = 0;  // of the bowl
  std::string m_cCollectProgress;
  int m_iContinueLoginNum = 0;
  bool m_bTodayFirstLogin = false;
  bool m_bNewNotice = true;
  std::string m_szNoticeTime;

  Pets m_dicFishPetInBowl;
  Pets m_dicFishPetInWarehouse;
  std::vector<FishPetPropInfoDef> m_lisFishPetProp;  // as the backpack shows them: the rare ones first

  OrderedMap<int, std::vector<int>> m_petBuff;    // by bond, one pet of each member kind
  OrderedMap<int, std::vector<int>> m_petDebuff;  // by crowded kind, its pets
  int m_iCoinBuffPercent = 0;
  int m_iExpBuffPercent = 0;
  int m_iChosenBuffIndex = -1;

  // A pet has a second record only when it was harvested while its first had to wait.
  OrderedMap<int, std::vector<PetOperationRecord>> m_dicPetOperationRecords;

  int m_iVisitType = pets::kAtHome;
  int m_iCurVisitUserId = 0;
  int m_iCurVisitIndex = -1;                // in the list of friends, or in the ranking
  OrderedMap<int, Pets> m_dicOtherFishPet;  // by user
  std::vector<AquariumFriendRecordDef> m_lisAquariumFriendRecord;
  int m_iEnergy = 0;
  int m_iMaxEnergy = 0;
  int m_iFriendlyDegree = 0;
  int m_iFriendlyLottNum = 0;
  int m_iFriendlyLottStatus = 0;
  std::vector<int> m_lisLottAwardId;
  std::vector<int> m_lisLottAwardNum;

  AquariumShipTaskInfo m_aquariumShipTaskInfo{.m_iTaskId = -1};
  int m_iShipTaskChosenPropId = 0;
  int m_iShipTaskChosenPropNum = 0;  // for scripts
  bool m_bShipTaskGuide = false;

  bool m_bSendingMessage = false;  // a request is in flight, and every other waits
  bool m_bRefreshPet = false;      // the next list of pets only brings their states
  bool m_bHideMenu = false;
  bool m_bShowRank = false;
  bool m_bNoTipAgainForStore = false;

  // The model outlives the scene. This drops what the last visit left half done.
  void BeginScene();

  // Pets. An id that isn't held gives null, or does nothing.
  void AddFishPet(const Pet& info);
  void AddFishPetInBowl(const Pet& info) { m_dicFishPetInBowl.Add(info->iUId, info); }
  void AddFishPetInWarehouse(const Pet& info) { m_dicFishPetInWarehouse.Add(info->iUId, info); }
  void StoreFishPet(int iUID);    // into the bowl
  void TakeOutFishPet(int iUID);  // out of the bowl
  void SellFishPet(const FishPetInfoDef& info) { m_dicFishPetInWarehouse.erase(info.iUId); }
  void RemoveFishPet(int iFishPetSeqId);
  void MoveFish(int iFishSeqId, int iMoveType);
  void AddPetExtraDrop(const AquariumPetExtraDrop& extraDrop);
  Pet GetFishInfoInBowl(int iFishSeqId) const { return FindRecord(m_dicFishPetInBowl, iFishSeqId); }
  // Of that kind, the one that is best put into the bowl.
  Pet GetFishPetInWarehouse(int iPetId) const;

  int GetFishPetNumInBowl() const { return m_dicFishPetInBowl.size(); }
  int GetAllFishPetNum() const { return m_dicFishPetInBowl.size() + m_dicFishPetInWarehouse.size(); }
  int GetTotalCapacity() const;
  int GetMaturePetNum(int iPetID) const;
  int GetMinMatureLeftTime() const;  // -1 when no pet has been fed
  int GetTotalCharm() const;
  bool IsPetInBowlHungry() const;
  bool CheckFishPetInBowl(int iPetId) const;
  bool CheckFishPetInWarehouse(int iPetId) const;
  bool CheckLightFish(int iFishId) const;  // whether the player has ever owned one
  std::string GetLeaveFPTip() const;
  void OnExpandSuccess(int iNewCapacity);

  // Bonds and crowding.
  void RefreshFetters();
  std::shared_ptr<AquariumBuffAttri> GetBuffAttri(int iPetUId) const;
  // What a harvest of that kind gives in the bowl as it is now.
  std::vector<FishPetPropInfoDef> YieldOf(const FishPetAttri& kind) const;

  // Props, which include money, experience and love.
  void AddFishPetProp(const FishPetPropInfoDef& prop);
  void UseFishPetProp(const FishPetPropInfoDef& propInfo);
  FishPetPropInfoDef* GetFishPetPropInfo(int iPropId);  // valid until a prop is added or used
  int PropCount(int iPropId) const;
  int GetFishFoodNum() const;
  bool CheckIfFishFood(int iPropId) const;
  bool ChcekIfPropInBackPack(int iPropId) const;
  std::vector<FishPetPropInfoDef> GetPropInBackPack() const;
  // True once for each user: when this gain completes the materials of the exchange for gold.
  bool CheckCanExchangeGuide(const FishPetPropInfoDef& getProp);
  static void EndExchangeGuide();
  void CheckLevelUp();

  // Whether the aquarium is as the guide leaves it after its expansion, with so many pets.
  bool IsGuidedNewcomerWith(int petCount) const;
  void StartShipGuideIfDue();

  // Feeding and harvesting count at once, and are reported in batches.
  void AddFeedRecord(int iFeedFishSeqId, int iFeedFoodId, int iFeedFoodNum);
  void AddHarvestRecord(int iFeedFishSeqId);
  // Reports what it can. True when a request is in flight afterwards.
  bool CheckRecord();

  // Visits.
  void BeginVisit(pets::Visit type, int index, int userId);
  bool VisitOthers();  // the one at the present index
  void EndVisit();
  bool IsVisiting() const { return m_iVisitType != pets::kAtHome; }
  Pet GetFriendFishInfo(int iFriendUserId, int iFishSeqId) const;
  bool IsVisitedPetHungry() const;
  // Whether the visited friend has had all the help of a day.
  bool IsHelpUsedUp() const;
  bool MayHelp() const { return m_iVisitType == pets::kVisitFriend && !IsHelpUsedUp(); }

 private:
  void InsertProp(const FishPetPropInfoDef& prop);
};

namespace pets {

inline constexpr const char* kHelpUsedUpTip = "真遗憾，该好友的操作次数已满，先去帮别的好友吧！";

// Throws outside the aquarium.
ZQ_FPPlayerNode& Me();

}  // namespace pets
