#pragma once

#include <memory>

#include "engine/core/Clock.h"
#include "net/records/lobby/ActivityRecords.h"
#include "net/records/lobby/EquipmentRecords.h"
#include "net/records/lobby/GroupRecords.h"
#include "net/records/lobby/PlayerListRecords.h"
#include "net/session/FactoryPlayerNode.h"

class PlayerDebugDataPanel;
class Texture;

// The logged-in player as the lobby knows it: `GDUtil::LobbyPlayerNode()`. The lobby's command fills it, the panels
// read it, and it sends nothing. It outlasts a visit to a room, but not a change of user.
class ZQ_LbPlayerNode : public FactoryPlayerNode {
 public:
  enum WeaponType { kGun = 0, kGunBase = 1 };
  enum HaveType { kPermanent = 0, kTimed = 1 };

  // Account.
  std::string m_szUserName;
  std::string m_szNickName;
  int m_iGender = 0;
  int m_iAreaId = 0;
  int m_iChannelType = 0;
  int m_iUserVipType = 0;
  int m_iIsNewPlayer = 0;
  std::shared_ptr<Texture> m_texSelfImage;
  std::string m_szTempNickName;
  std::string m_szTempPassword;  // secret
  int m_iNickNameModTimes = 0;
  std::string m_szPhone;
  std::string m_szTempPhone;
  std::string m_szBindCode;
  int m_iBindCodeLeftTime = 0;
  int64_t m_iBindCodeCurTimeStamp = 0;
  DateTime m_dtValidity;
  DateTime m_dtLastProposal;
  int m_iCustomserviceSysVer = 0;
  Ref<PlayerDebugDataPanel> DebugPlayerPanel;

  // Servers and time.
  int m_iCenterServerID = 0;  // from 1: a room still holds the player
  int m_iSubServerID = 0;
  int m_iGameID = 0;
  int64_t m_tsLocalServer = 0;  // the server's time less the device's, in milliseconds
  int m_iDeltaTime = 0;         // the device's time less the server's, in seconds

  // Level and means.
  int m_iKelvoLevel = 0;
  int m_iKelvoExperience = 0;
  int m_iGunBetValue = 0;  // the highest bet that is unlocked
  int m_iCloakBetValue = 0;
  int m_iBlood = 0;
  int m_iBaseMaxBlood = 0;
  int m_iMaxBlood = 0;
  int64_t m_energyValue = 0;
  int64_t m_iStartMoney = 0;
  int64_t m_iYinhMoney = 0;  // in the safe box
  bool m_bWaitSave = false;
  bool m_bWaitTrustMac = false;

  // Going into rooms, and leaving.
  int m_iChosenRoomType = 0;
  bool m_bShowChooseRoom = false;
  DateTime m_dtGetRoomList;
  int m_bWaitGameStart = 0;  // the replies to equip requests that the start of a game waits for
  float m_fIntoGameRealtimeSinceStartup = 0;
  bool m_bFirstRoomMaxWin = false;
  bool m_bCanCloseWindow = true;

  // Equipment and the backpack.
  OrderedMap<uint32_t, EquipmentInfoDef> m_dicEquipment;  // guns and gun bases by UUID
  int m_iCurrentEquipUUID = 0;
  int m_iLastEquipUUID = 0;
  int m_iTrGunUUID = 0;  // a gun on trial
  int m_iSellGunSeatID = 0;
  int m_iGunSeatGuideId = 0;
  int m_iGetPackageType = 0;  // of the last request for the inventory
  int hadGetItems = -1;       // these two are 1 while the lists are known to be fresh
  int hadGetWeapon = -1;
  bool m_bNewPack = false;
  bool m_bNewGet = false;
  std::vector<QueryFishSkillSingleResDef> m_listSkillsInfo;

  // The forge.
  int m_iNextWeaponLevel = -1;
  int m_iMatchScorePercent = 0;
  int m_iNeedMaterial0 = 0;
  int m_iNeedMaterial1 = 0;
  int m_iNeedMaterial2 = 0;
  int m_iNeedMaterial3 = 0;
  int m_iSucNeedEssence = 0;
  int m_iNextCloakLevel = -1;
  int m_iCloakNeedMaterial0 = 0;
  int m_iCloakNeedMaterial1 = 0;
  int m_iCloakNeedMaterial2 = 0;
  int m_iCloakNeedMaterial3 = 0;
  int m_iNeedCrystalBall = 0;
  int m_iNeedDiamond = 0;
  int m_iDecomposeMaterialId = 0;
  int m_iUseEssence = 0;

  // Recharges, the shop and investments.
  int m_iTotalInfullNum = 0;  // cents
  int m_iTotalInfullNumYuan = 0;
  int m_iOneMoneyCrge = 0;
  int m_iMonthCardRemainDays = 0;
  Ref<Object> infullBase;  // the payment back-end
  bool m_bFirstBuyProp = true;
  int m_iBuyGoodsID = 0;
  int m_iBuyMoneyType = 0;
  int m_iShopType = 0;
  int m_iShopDiscountEndTimstamp = 0;
  std::vector<GoodsInfoDef> m_listGoodsInfo;
  DateTime m_dtBuyMagicLampTime;
  int m_iMagicLampLimitVipLevel = 0;
  int m_iMoneyInvestLeftDays = -1;
  int m_iBigInvestLeftDays = -1;
  bool m_bReceiveMoneyInvest = false;
  bool m_bReceiveBigInvest = false;
  int m_iInvestType = 0;
  int m_iInvestBeginTimeStamp = 0;
  int m_iInvestEndTimeStamp = 0;
  bool m_bCanInvest = false;

  // Presents, mail and notices.
  std::vector<PresentInfo> m_listPresentInfo;  // these two hold what is still to be shown
  std::vector<MailInfo> m_listMailInfo;
  bool m_bWaitShowPresent = false;
  int m_iUnReadLetters = 0;
  int m_iPresentUserID = 0;
  int m_iPresentType = 0;
  int m_iPresentPropID = 0;
  int m_iPresentPropNum = 0;
  uint32_t m_iPresentUUID = 0;
  int m_iEnablePresentTimes = 0;
  bool m_bNeedPresentPwd = false;
  bool m_bWaitPresent = false;
  std::string m_szNoticeTime;
  bool m_bNewNotice = true;

  // What comes back every day.
  int m_iTodayFirstLogin = 0;
  int m_iTodayFirstGameLogin = 0;
  bool m_bTodayFirstGameReturnLobby = false;
  int m_iReceiveContinousLogin = 0;
  int m_iContinousLoginDays = 0;
  int m_iSignDay = 0;
  int m_iRemainReceiveTimes = 0;  // of relief gold
  int m_iReceiveTimeSpan = 0;
  DateTime m_dtLastReceiveTime;
  bool m_bCanReceiveRelief = false;
  DateTime m_dtLastMunition;
  int m_iMunitionLeftTime = 0;
  bool bMunitionExchange = false;

  // Tasks.
  bool m_bTaskTips = false;
  bool m_bHaveNewerTask = true;
  std::vector<NewerTaskInfoDef> m_listNewerTaskInfo;
  int m_iNewerTaskAwardId = 0;
  int m_iNewerTaskAwardNum = 0;
  std::vector<DailyTaskInfoDef> m_listDailyTaskInfo;
  int m_iDailyTaskAwardId = 0;
  int m_iDailyTaskAwardNum = 0;
  int m_iDailyTaskLeftTime = 0;
  DateTime m_dtLastDailyTask;
  int m_iSuperTask = 0;

  // Activities, lotteries and their switches.
  bool m_bShowActivity = false;
  DateTime m_dtActivityStart;
  DateTime m_dtActivityEnd;
  bool m_bGetTicket = false;
  int m_iAwardType = 0;
  int m_iShowThanksActivity = 0;
  int m_iMakeWishActivity = 0;
  int m_iShowFriendList = 0;
  int m_iShowMonthDailySign = 0;
  int m_iShowMysteryShop = 0;
  int m_iShowQuestionnaire = 0;
  int m_iShowOtherGame = 0;
  int m_iOpenBetaTestIntro = 0;
  int m_iLuckyLott = 0;
  int m_iLoginLott = 0;
  int m_iVipLottTimes = -1;  // today's draws; -1 until the server has told
  int m_iVipLottRandomPropId = 0;
  std::vector<LottAwardInfo> m_lisVipLottAwards;
  std::vector<LottAwardInfo> m_lisLoginLottAwards;
  bool m_bShowEffLuckyAcitivity = false;
  bool m_bShowEffActivity = false;
  bool m_bShowEffTurnTable = false;
  bool m_bShowDorySpr = false;
  MonsterGameInfo m_monsterGameInfo;
  std::array<int, 3> m_monsterTimeLeft{};

  // The piggy bank.
  int m_iPigGold = 0;
  int m_iIsCanOpenPig = 0;
  int m_iAddHammerNum = 0;
  int m_iOpenPigTime = 0;
  int m_iClearPigLeftDay = 0;
  std::vector<int64_t> openPigLog;

  // Friends and groups.
  int m_iFriendIndex = 0;
  int m_iFriendPercent = 0;
  DateTime m_dtFriendInfoBaseTime;
  UserTotalInfo m_GroupUserInfo;
  int m_iGroupTableNumExtra = -1;
  bool m_bAlreadyAgreeJoinGroup = false;

  int m_iVipLevel() const;
  int getVipLevel() const override;
  int getTotalInfullMoney() const override;
  int getMaxBet() const override;
  int getMaxServerBet() const override;
  int GetMyTopVipGun() const;
  int64_t CurEnergy() const;
  void CurEnergy(int64_t energy);
  void SetMaxBlood();
  // Sets the total of recharges in both units.
  void SetTotalRecharge(int cents);

  void AddMoney(int64_t iAddMoney);
  // The rule of every award: id 0 is gold, id 1 diamonds, and any other a prop.
  void Grant(int id, int count);
  int GetPropTotal() const;
  void ClearUserProp() override;
  void CheckEquipGunSeat();

  // The backpack's "new" mark. `JudgeNewGoods` compares with what `SaveLobbyData` stored on this device.
  void SetNewPackMark(int iPropID);
  void JudgeNewGoods();
  void SaveLobbyData() const;

  // Both are null when there is none, and valid until an entry is added or removed.
  EquipmentInfoDef* GetEquipment(uint32_t iUUID);
  EquipmentInfoDef* GetEquipmentByGunId(int iGunId);
  bool HaveEquipment(int iGunId);
  int GetEquipmentLevel(int iGunId);       // or -1
  int GetEquipmentID(uint32_t iUUID);      // or -1
  uint32_t GetEquipmentUUID(int iPropID);  // or 0
  bool IsEquiped(uint32_t iUUID);

  // The first three are also true of what the player doesn't own.
  bool IsGunOverdue(int iGunID);
  bool IsGunBaseOverdue(int iGunBaseID);
  bool IsCloseGunFunc(int iGunId);
  bool IsEquipedGunOverdue();
  bool IsEquipGunBaseOverdue();

  void LoadEquipment(uint32_t iUUID);
  void UnloadEquipment(uint32_t iUUID);
  void DeleteEquipment(uint32_t iUUID);
  void ClearEquipmentInfo();
  bool AddEquipmentInfo(const EquipmentInfoDef& pEquipmentInfo);
  // Grants or extends it by so many days; from 3000 on, for good.
  void AddEquipment(int iWeaponId, int iValidPeriod, int weaponType);
  void AddGun(int iWeaponId, int iValidPeriod);
  void AddGunBase(int iWeaponId, int iValidPeriod);
  void AddEquipmentLevel(int equipmentId);

  QueryFishSkillSingleResDef* getFishSkillByType(int skillType);
  // Both with the highest type first.
  std::vector<QueryFishSkillSingleResDef> getUnequimentSkills() const;
  std::vector<QueryFishSkillSingleResDef> getEquimentSkills() const;

  void UpdateNewerTaskInfo(int taskType, const NewerTaskInfoDef& info);
  void FinishNewerTask(int taskType);
  void UpdateDailyTaskInfo(int iTaskId, const DailyTaskInfoDef& info);
  void FinishDailyTask(int iTaskId);

  std::string GetItemName(int iItemId, int iNum) const;
  std::string GetDailyTaskContent(int iTaskType, int iSubtaskType, int iNeedNum) const;
  std::string GetDailyTaskTips() const;
  std::string GetLeaveGameTip() const;
  // The picture of the portrait that the player wears.
  std::string PortraitName() const;
};
