#pragma once

#include <deque>

#include "engine/core/Maths.h"
#include "models/room/LogicGunStatus.h"
#include "net/records/room/LogicRecords.h"
#include "net/records/room/MissionRecords.h"
#include "net/records/room/WeaponRecords.h"
#include "net/session/FactoryPlayerNode.h"

class PlayerDebugDataPanel;
class ZQ_GameGlobalParam;
struct FishExtraPlayNotice;
struct FlySnakeNoticeDef;
struct MechWarriorNoticeDef;
struct MissionStartNotice;
struct NewTaskLottRes;

// What `JudgeLeaveGame` and `CheckBroke` answer.
enum FireVerdict : int {
  FIRE_ALLOWED = 0,
  FIRE_WAIT_FOR_BULLETS = 1,  // out of money, but own bullets may still win some
  FIRE_LOWER_THE_BET = 2,
  FIRE_BET_TOO_HIGH = 3,
  FIRE_BET_TOO_LOW = 4,
  FIRE_BROKE = 5,
  FIRE_NO_MATCH = 6,
  FIRE_MATCH_FINISHED = 7,  // with points to claim
  FIRE_MATCH_BET_TOO_LOW = 8,
  FIRE_MATCH_MONEY_TOO_LOW = 9,
  FIRE_TOO_POOR_FOR_GUN_LEVEL = 12,
  FIRE_SUPPORT_IN_USE = 14,
  FIRE_FREE_MATCH_FINISHED = 15,
  FIRE_BROKE_WITH_BANK_MONEY = 17,
};

// One seat at a fishing table: what its player has, what it may do, and the requests that it sends. The own seat is
// `GDUtil::GamePlayerNode()`, and any seat `ZQ_GameTableItem::PlayerAt`. Times are those of `RoomNowMs`.
class ZQ_GamePlayerNode : public FactoryPlayerNode {
 public:
  static constexpr int GUN_LEVEL = 1;
  static constexpr int kGuns = 3;  // virtual seats: 1 is the main gun, 0 and 2 are the sides of a split one
  template <class T>
  using PerGun = std::array<T, kGuns>;
  using GunStatuses = OrderedMap<int, LogicGunStatus>;  // by status

  static inline int m_iBloodLowerLimit = 0;

  Ref<ZQ_GameGlobalParam> globalParams;
  Ref<PlayerDebugDataPanel> DebugPlayerPanel;

  // The seat and its player
  int m_iDisplayPos = -1;
  bool m_bUdpLoginSuccess = false;
  bool m_bAlreadySitedown = false;
  uint32_t m_iTotalFrame = 0;  // logic steps at the table
  int64_t m_iEnterTime = 0;    // seconds
  int64_t m_activeTime = 0;
  int64_t m_lLastUdpShotNetTime = 0;
  int m_iCurExpLevel = 0;
  int m_iCurExpValue = 0;
  int m_iVipLev = 0;
  int m_iMaxBlood = 0;
  int m_iBlood = 0;
  uint32_t m_iCurPower = 0;
  int iProhibitSpeak = 0;
  std::vector<int> m_LimitSpeakerId;  // whose chat is hidden

  // Money
  int64_t m_iYinhMoney = 0;  // in the bank
  int64_t m_iEnergy = 0;     // the currency of power rooms
  int m_iMagicDebris = 0;
  int m_iCanReliefCount = 0;  // free-gold claims left today
  bool m_bIsNeedTax = true;
  bool m_bFirstRoomMaxWin = false;
  uint32_t m_iOnlineGiftValue = 0;
  int m_iOnlineGiftState = 0;  // 1: more to come; 2: one to claim
  int m_iCurAwardFishNum = 0;  // towards the award pool's lottery
  int m_iNeedAwardFishNum = 0;
  int m_iCurAwardPoolGoldNum = 0;

  // Bets
  int m_iCurBetValue = 0;
  uint32_t m_iCurMaxBetValue_Sever = 0;  // the highest unlocked one, without what a gun adds to it
  uint32_t m_iNextBetValue = 0;          // the next to unlock, or 0
  uint32_t m_iNextBetRedGemValue = 0;
  uint32_t m_iNextBetAwardGold = 0;
  int64_t m_lastChangeBetTime = 0;
  int m_iPetBet = 0;  // these three in power rooms
  int m_iPetMinBet = 0;
  int m_iPetMaxBet = 0;

  // Weapons
  std::vector<UserWeapon> m_equipmentWeapons;  // the first is the gun
  std::vector<UserWeapon> m_packWeapons;
  float m_fShotHitFrameAddSpeed = 0;  // what a bullet gains by a rebound
  bool m_bHaveViolentGun = false;
  bool m_bHaveLottGun = false;
  int iWeaponFuncEnergy = 0;  // the wing's
  int m_iCurSpecialGunSP = 0;
  int m_iSpecialGunMaxSp = 0;  // so many points make the gun's skill free
  int m_iSpecialGunSpNeedBet = 0;
  GunStatuses m_dicLogicGunStatus;
  GunStatuses m_dicLogicSleepGunStatus;  // paused for lack of money

  // Firing
  bool m_bAutoFire = false;
  bool m_bIsPauseFire = false;
  int m_iNowShotMainID = 0;
  int m_iCurExistsShot = 0;  // own bullets in flight
  PerGun<bool> m_bAlreadyShotReq{};
  PerGun<int64_t> m_alreadyShotReqTime{};
  std::map<int, int> m_dicShotMoneyHistroy;  // by the id of an own shot in flight, what it cost
  std::map<int, int> m_dicShotLevelHistroy;
  std::vector<int> m_lisFailShot;  // ids that the server refused
  int m_iShotReqConfirCount = 0;   // not yet confirmed
  int m_iRequestShotNum = 0;
  int m_iResponseShotNum = 0;
  int iTotalShotNum = 0;
  int iTotalErrorNum = 0;
  int m_iNoFireFrame = 0;
  int m_iWaitFireSkillShot = -1;
  int m_iLaserShotStatus = 0;
  bool m_bStormShotStatus = false;

  // Locked fish
  PerGun<int> m_iLockFishMainId{};
  PerGun<int> m_iLockFishSubId{};
  PerGun<int> m_iLockFishTarget{};
  PerGun<int> m_iLastLockFishMainId{};
  PerGun<int> m_iLastLockFishSunId{};
  PerGun<int> m_iLastLockFishTarget{};
  int m_iLastLockFishGunIndex = -1;
  int m_iLockStatusDiffNum = 0;  // how often the server disagreed about a lock

  // Requests that wait for their reply, which alone clears these
  bool m_bSpendingRedGem = false;
  bool m_bAlreadyChangeGunReq = false;
  bool m_bAlreadyChangeBetReq = false;
  bool m_bAlreadyUsePropReq = false;
  bool m_bAlreadyUseSkillReq = false;
  bool m_bAlreadySendReliefReq = false;
  bool m_bAlreadyUseEquipmentReq = false;
  bool m_bAlreadySignUpReq = false;

  // Props and shows
  bool m_bSupport = false;  // a nuclear bomb is being aimed or used
  int m_iAppearSupportCardNum = 0;
  int m_iLastSupportID = -1;
  int64_t m_iLastUseGourdTime = 0;
  bool m_bLockUseGourd = false;
  bool m_bWaitLuckyBox = false;
  bool m_bHasAutoUseProp = false;
  int m_iLockFlag = 0;  // these three are 1 once it was asked for in this room
  int m_iViolentFlag = 0;
  int m_iAvatarFlag = 0;
  int m_bSpecialBombPlaying = 0;
  int m_iMakoMermaidTrigger = 0;
  std::vector<int> m_lstMakoMermaidMinGold;

  // Missions and tasks; each record is null until its message has come
  std::vector<GameDailyTaskInfo> m_listDailyTaskInfo;
  int m_iNowDoingTask = -1;
  std::shared_ptr<MissionStartNotice> m_task;
  std::map<int, int> m_curTaskFishKillNum;  // by fish type
  std::shared_ptr<MissionFinishNotice> m_taskFinaly;
  bool m_bInScoreTask = false;
  bool m_bNewTask = false;
  int m_iNewTaskStep = 0;
  int m_iAllShotNum = 0;  // counted for the beginner task
  std::shared_ptr<NewTaskStatusNotice> newTaskStatusNotice;
  std::shared_ptr<NewTaskInfoNotice> newTaskInfoNotice;
  std::shared_ptr<NewTaskLottRes> newTaskLottRes;
  std::shared_ptr<NewerTaskAskResDef> newerTaskInfo;
  std::shared_ptr<NewerTaskCompResDef> newerTaskCompInfo;

  // Matches
  int m_iMatchLeftShotNum = 0;
  int m_iMatchLeftShotNumFromServer = 0;
  int m_iMatchCurPoint = 0;
  int m_iMatchSignUpCount = 0;
  int m_iMatchHighestPoint = 0;
  int m_iCurWeekMatchPoint = 0;
  std::shared_ptr<MissionStart> m_CurMatchTask;
  std::array<int, 4> m_iCurMatchTaskFishNum{};
  int m_iCurMatchTaskStatus = 0;
  int m_iFreeMatchSignUpNum = 0;
  int m_iFreeMatchLeftShotNum = 0;
  int m_iFreeMatchCurPoint = 0;
  int m_iFreeMatchRankPoint = 0;
  int m_iPropMatchLeftShotNum = 0;
  int m_iPropMatchPoint = 0;

  // The audit of the visit's gold. The innermost values are counts.
  int64_t m_starMoney = 0;
  std::map<int, std::map<int, int>> m_reduceMoneyLog;                      // by bet and shot level
  std::map<int, int> m_addMoneyFailShotLog;                                // by bet
  std::map<int, std::map<int, std::map<int, int>>> m_addMoneyFishDeadLog;  // by fish type, its gold and bet
  int m_iReduceMoneyTotal = 0;
  int64_t m_iAddMoneyTotal = 0;
  int m_iAddMoneyShotFailTotal = 0;
  int m_iAddMoneyUpgradTotal = 0;
  int m_iAddMoneyLockBetTotal = 0;
  int m_iAddMoneyReliefTotal = 0;
  int m_iAddMoneyLott = 0;
  int64_t m_viewAddMoney = 0;
  int64_t m_viewReduceMoney = 0;

  // Only scripts read these.
  std::deque<int64_t> m_queShotAddMoney;   // gains that wait to be shown: those of hits,
  std::deque<int64_t> m_queExtraAddMoney;  // and all others
  int64_t m_lLastLevelTime = 0;
  uint32_t m_iRoomCurMaxBetValue = 0;
  bool m_bAlreadyBuyReq = false;
  int64_t m_bAlreadyBuyReqTime = 0;
  int64_t m_lastChangeGunTime = 0;
  bool m_bAlreadyUseViolent = false;
  bool m_bAlreadyCallBuyPanel = false;
  int64_t m_lastChangeSeatTime = 0;
  std::map<int, float> m_dicSuperGunPos;
  bool m_bLockBet = false;
  int m_iLastEnergyPropID = 0;
  uint32_t m_iLastEnergyRoomBet = 0;
  std::map<int, bool> m_dicFireSkillAimSelf;
  std::map<int, int> m_dicSkillHurtMainIdMap;
  std::map<int, int> m_dicSkillHurtSubIdMap;
  bool m_bIsDied = false;
  int m_iIllegalNetNum = 0;
  int m_iLastSpeakerId = 0;
  int m_iSpeakRepeatTime = 0;
  int m_iWeaponFuncMoney = 0;
  int m_iWeaponFuncCount = 0;
  int m_iTotalUsePropCount = 0;
  std::vector<LogicFishDeadInfo> m_lstLogicBombFishDead;

  ZQ_GamePlayerNode();

  // The seat. A drop carries the `Guid` of the seat that it flies to, and is lost if the seat has changed hands.
  const std::string& Guid() const { return guid_; }
  bool IsNeedAdjustPos() const;  // an upper seat, whose view is turned round
  bool isLeft() const;
  bool IsOppositePosition() const;
  void Rest();
  bool bImmunity() const;
  void SetPauseFire(bool bPause);
  void ChangeSupportNum(int iNum);

  // Balances, without floor or cap. *Money* is what the room is played for: energy in a power room, and gold elsewhere.
  int64_t getMoney() const override;
  void AddMoney(int64_t amount) { AddGold(amount, false); }
  void ReduceMoney(int amount) { ReduceGold(amount); }
  void SetMoney(int64_t amount) { IsUseMagic() ? SetMagicMoney(amount) : SetGold(amount); }
  int64_t GetRealGold() const;
  void AddRealGold(int64_t amount) { AddGold(amount, true); }
  void SetRealGold(int64_t amount) { SetGold(amount); }
  // The names by which scripts know the same. The first three speak of gold and mean money; the others are real gold.
  int64_t GetGold() const;
  void AddGold(int64_t amount, bool bRealGold = false);
  void ReduceGold(int iNum);
  void SetGold(int64_t gold);
  void ResetGold(int64_t gold);
  int64_t m_iCurGlodNum() const;
  void m_iCurGlodNum(int64_t gold);

  // These two keep the scripts' lists of gains.
  void ListGain(int64_t amount, bool ofHit = false);
  void UnlistGain();

  bool IsUseMagic() const;
  int64_t GetMagicMoney() const;
  void SetMagicMoney(int64_t energy);
  void AddEnergy(int64_t energy);
  void ReduceEnergy(int64_t energy);
  int64_t GetYinhMoney() const;
  void SetYinhMoney(int64_t money);
  void AddGem(int iNum);
  void ReduceGem(int iNum);
  int getVipLevel() const override;
  int getTotalInfullMoney() const override;
  int GetInfullPokerMoney() const;  // rounded down to its tier
  int GetDayReliefCount() const;

  // Weapons. A weapon that is found is valid until the lists change; null when the seat has none.
  UserWeapon* GetUserWeaponByWeaponId(int weaponID);
  UserWeapon* GetUserWeapon(uint32_t UWID);
  bool HaveEquipment(int iGunId) const;
  int GetEquipmentLevel(int iGunId) const;  // -1 when it isn't owned
  uint32_t GetWeaponUUID(int gunId) const;
  int SearchEquipDestMedalID(int iMedalID) const;
  bool JudgeContain(const std::vector<UserWeapon>& array, const std::vector<int>& equipmentIds) const;
  bool IsGunOverdue(int iGunId) const;
  bool IsGunBaseOverdue(int iGunBaseId) const;
  bool IsCloseGunFunc(int iGunId) const;
  void AddGun(int iGunId, int iValidPeriod);  // in days
  void AddGunBase(int iGunBaseId, int iValidPeriod);
  void AddWeapon(int iWeaponId, int iValidPeriod, int weaponType);
  void AddEquipmentLevel(int equipmentId);
  void changeGunSuccess(uint32_t unUseGunUWID, uint32_t willUseGunUWID, int willUseGunID);
  void AddNewerGun();
  void ChangeEnergyGun();
  void ChangeMaxGun();
  void CalculateHitFrameAddSpeed();
  // It is no order, so never sort by it: weapons stay as they arrive.
  static int CompareUserWeapon(const UserWeapon& x, const UserWeapon& y);

  // Gun statuses
  bool bShot() const;
  bool bChangeGun() const;
  bool bUseCard() const;
  bool bUseSkill() const;
  int iChangeFireFreq() const;
  int CalculateGunLevel() const;  // a shot costs so many bets
  int CalculateGunLevelSleep() const;
  int CalculateGunCostOff() const;  // 2 when shots are free, else 1
  int GetShotSpecialType() const;
  bool bUsingLock() const;
  bool bContainLockFishStatus() const;
  bool bLockSpeedSlow() const;
  bool bUsingSkill() const;
  bool bContainVIPSkillStatus() const;
  bool bUsingViolent() const;
  bool bUsingAllSkill() const;
  bool bContainGunSkillStatus() const;
  bool bContainLuckyPotionStatus() const;
  // With `pause`, a status sleeps until `CheckSleepStatus` finds that the seat can afford it.
  void RemoveStatus(int iStatus, bool pause = false);
  void ClearNoMoneyStatus(bool pause = false);
  void RemoveBetStatus(bool pause = false);
  void ClearBetStatus(bool pause);
  void ClearBetStatus(int seatIndex, bool pause);
  void ClearAllStatus(bool clear, bool pause);
  void CheckClearBetStatus(bool clear, bool pause);
  void PauseAutoSkill();
  void CheckSleepStatus();

  // Skills and props. A judge sends nothing; it answers 0 for yes, and most refusals leave a tip in `content`.
  int GetViolent() const;  // the fury skill that the seat may use, or 0
  int GetAvatar() const;   // likewise the split gun
  bool IsHasFreeViolent() const;
  bool IfHasFreeAvatar() const;
  int JudgeUseSkill(int iSkillType, bool isInFreeGame, std::string& content);  // 1 not now, 2 not this, 3 no gems
  int JudgeUseProp(int iPropId, std::string& content);        // 1 has none, 2 refused, 4 VIP level too low
  int JudgeBuyProp(int iPropId, std::string& content) const;  // 1 no gems, 2 bad moment, 3 busy
  int JudgeUseSupportBullet(int iPropID, std::string& content) const;
  int JudgeUseLuckyPotion(std::string& content) const;
  bool JudgeChangeFenZhi() const;

  // Shots. A number that is no gun is never marked, and has never fired.
  static bool IsGun(int iVirtualPos) { return iVirtualPos >= 0 && iVirtualPos < kGuns; }
  int GetShotMainID();
  void SetAlreadyShotReq(bool bShotReq, int iVirtualPos);
  bool GetAlreadyShotReq(int iVirtualPos) const;
  int64_t GetShotReqTime(int iVirtualPos) const;
  void StormShot(int iServerPos, int bombValue, const Vec3& pos);

  // Bets. The "pet" bets are those of power rooms.
  int GetCurBetValue() const;
  uint32_t m_iCurMaxBetValue() const;  // the highest unlocked one
  void m_iCurMaxBetValue(uint32_t bet);
  int getMaxBet() const override;
  int getMaxServerBet() const override;
  std::vector<int> GetBetList(bool isPetBet) const;  // highest first
  int GetFitBet(int64_t bet) const;
  uint32_t GetNextMultiplyPower(uint32_t iCurMultiplyPower) const;
  uint32_t GetBeforeMultiplyPower(uint32_t iCurMultiplyPower) const;
  uint32_t GetCurAvailableMaxPower() const;
  int GetPetBetIndex(int bet) const;
  int GetPetBetByIndex(int betIndex) const;              // outside the ladder, its nearest end
  int GetNextPetBetIndex(int bet, bool isAddBet) const;  // may be one step outside the ladder
  // A `FireVerdict`. With `clear`, it ends or pauses the statuses that the seat can't pay for.
  int JudgeLeaveGame(bool clear);

  // Matches
  void AddMatchShotNum(int iNum);
  void ReduceMatchShotNum(int iNum);
  void AddFreeMatchShotNum(int iNum);
  void ReduceFreeMatchShotNum(int iNum);
  void AddFreeMatchPoint(int iNum);
  void ReduceFreeMatchPoint(int iNum);
  void AddPropMatchShotNum(int iNum);
  void ReducePropMatchShotNum(int iNum);
  void AddPropMatchPoint(int iNum);
  void ReducePropMatchPoint(int iNum);
  int GetMatchSignUpCost() const;
  int GetCurSignScoreAdd() const;
  int GetNextSignScoreAdd() const;

  // Beginners, and leaving
  bool IfShowNewerTask() const;
  void CheckNewerLeaveDirct();  // makes one who has never fired do so once
  std::string GetLeaveGameTip() const;

  // Requests
  void UseSkillReq(int iSkillType, int iSkillExtra = 0);
  void UseWeaponsFuncReq(int iWeaponFuncID);
  void UsePropReq(int iPropId, int num = 0);
  void BuyProp(int iPropId);
  void BuyUnlockBet();
  void ChangeBetReq(int iBetValue);
  void ChangeMinBet();
  void ChangeSelfBetShow(int iShowBetValue);  // without asking the server
  void ChangeSelfBetShow();
  bool ChangeGunReq(int iGunID);  // false when it can't be asked for
  void ChangeGunSeatReq(int gunSeatId);
  void LottReq(int iLottLevl);
  void ChooseLottAward(int iChooice);
  void FroceAccountReq();
  void InfullCancelNotice();
  int CheckBroke();
  void SendNewChatReq(int chatId);
  void SendMechWarriorShowPanelReq(const MechWarriorNoticeDef& notice);
  void SendFlySnakeOpenPanelReq(const FlySnakeNoticeDef& notice);
  void GetNewerTaskInfoReq();
  void GetNewerTaskAwardReq();
  void SendBetPlayReq(const FishExtraPlayNotice& notice);
  void SendBuyReq(int index);
  void SyncGunBet();
  void SyncRedisProp();
  void SyncRedisWeaponLevel();
  void SyncRedisWeaponUnLock();
  void EnergyExchangeProp(int propId);
  void SyncProp(const std::vector<int>& propId);
  void SendUpdateWeaponSwitch(int propId, int state);
  void SyncActTask(int ucType);
  void SaveProp();

 private:
  std::string guid_;
  int64_t _goldCoinNum = 0;
  uint32_t _curMaxBetValue = 0;
};
