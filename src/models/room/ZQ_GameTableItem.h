#pragma once

#include <array>
#include <map>
#include <string>

#include "net/records/room/LogicRecords.h"
#include "net/records/room/WaitingKillRecords.h"
#include "net/session/FactoryTableItem.h"

class ZQ_FishBase;
class ZQ_GameFishData;
class ZQ_GamePlayerNode;
struct UdpBuyShotReqDef;

// The table that the player sits at in a fishing room: commands write it, and everyone else reads it. The current one
// is `GDUtil::GameTableItem()`.
class ZQ_GameTableItem : public FactoryTableItem {
 public:
  enum ScreenStatus : int { NORMAL, ALL_FISH_LEAVE };

  static constexpr int kSeats = 4;  // the first of the base's ten
  static constexpr int MUTIPLY_POWER_SEC_NUM = 16;
  static inline const std::string MYSELF_NET_REPAIR_GOLD = "myselfNetRepairGold";

  // The tollgate
  int m_iTollGateId = 0;
  int m_iRandSwatchId = 0;
  int m_iLineupId = 0;
  ScreenStatus m_screenStatus = NORMAL;
  int m_iServerFrameIndex = 0;
  int64_t m_iTollGateStartTime = 0;  // on the scale of `RoomNowMs`
  // The fish that were there on entering
  std::vector<int> m_iEnterMainIDs;
  std::vector<int> m_iEnterSubIDs;
  std::vector<LogicSpeFishCreateInfo> m_lisEnterFishCreateInfo;

  // What a command hands to the mediators; valid only until the next message of its kind.
  LogicShotInfo m_lastBaseShot;
  std::vector<LogicFishDeadInfo> m_lisLastDeadFishInfo;
  int64_t m_iLastBetValue = 0;
  int m_iLastPos = -1;
  int m_iLastShotId = 0;
  bool m_bLastMatchShot = false;
  bool m_bIsLastFreeTax = false;
  LogicSpeFishCreateInfo m_lastSpeFishCreate;
  int m_lastChangeGunPos = 0;
  int m_lastChangeBetPos = 0;
  std::shared_ptr<RefiningFurnaceNotice> lastRefiningObj;

  // The seats
  std::array<int, kSeats> m_arrPlayerSIndex{-1, -1, -1, -1};  // by display position
  std::array<int, kSeats> m_playerShotNumArr{};               // live bullets

  // The fish
  std::shared_ptr<ZQ_GameFishData> m_fishSpeStatusData;
  std::map<uint32_t, LogicSpeLifeInfo> m_dicLogicSpeLife;  // by main id
  std::vector<Ref<ZQ_FishBase>> m_listNumbFishInfo;        // electric fish that wait for their effect
  int m_iCurAwardFishNum = 0;                              // award and gourd fish alive
  int m_iGourdReleaseFishNum = 0;                          // so many, and the gourd releases no more
  std::vector<int> m_listAwardFishID;
  int m_iSpecialBossStatus = 0;  // 1 while one is on the screen

  // Kills that wait for their show
  std::vector<KillKunOperaNoticeDef> m_lisKunOperaNotices;
  std::vector<KillWuguiNotice> m_listKillWuguiNotices;
  std::vector<MechWarriorNoticeDef> m_lisMechWarriorNotices;
  std::vector<KillKingKongNoticeDef> m_lisKingKongNotices;
  std::vector<FlySnakeNoticeDef> m_lisFlySnakeNotices;
  std::vector<RobotFishNoticeDef> m_lisRobotFishNotices;

  // Only scripts read these. By the id of an own net: when it won, and the gold that hasn't been shown yet
  std::map<int, int64_t> m_lisMyselfNetExplosionTime;
  std::map<int, int64_t> m_lisMyselfNetGold;
  std::vector<int> m_lisReadyRepairNet;

  int m_iCurMatchStatus = -1;  // 1 while it runs
  bool m_bIsInFastMatchTurn = false;
  bool m_bIsInFastMatchReadyStatus = false;

  // Only scripts write these.
  int m_iGlodValue = 10;
  LogicFishShotInfo m_lastFishShotInfo;
  std::shared_ptr<UdpBuyShotReqDef> m_lastBuyShot;
  LogicBossCreateInfo m_lastBossCreateInfo;
  int m_iPropMatchStatus = 0;
  bool m_bNewerGuiding = false;
  bool m_bNewerPause = false;
  int m_iErLangTaskState = 0;
  int m_iSpecialSceneMode = 0;
  int m_iSpecialSceneStatus = 0;  // the secret realm: 0 outside it, else its phase, 1 or 2
  int m_iSpecialSceneCross = 0;   // 1 while it is about to start
  bool m_bPlayAppearAnimOver = true;
  int m_iSerialBombCount = 0;

  std::array<int, 7> m_iSerialBombPos{};

  ZQ_GameTableItem();

  // Every seat number that comes from a message goes through one of these two.
  static bool IsRoomSeat(int seat) { return seat >= 0 && seat < kSeats; }
  // Empty for a free seat, and for a number that is no seat.
  Ref<ZQ_GamePlayerNode> PlayerAt(int seat) const;
  // Whether that display position lies at the right of the screen.
  static bool IsRightSlot(int slot) { return slot == 1 || slot == 3; }

  // For scripts: the first two keep the gold of the own nets that hasn't been shown yet, and the last announces what
  // hasn't after five seconds.
  void AddNetExplosionGold(int iNetId, int64_t iGoldNum);
  void ReduceNetExplosionGold(int iNetId, int64_t iGoldNum);
  void CheckNetExplosionGold();

  int GetGunShotNetLevel(uint32_t iCurBets) const;
  uint32_t GetMaxMultiplyPower() const;
  // In the secret realm of a power room.
  bool ShotsAreFree() const;
  bool IsAwardFish(int iFishType) const;
  bool IsGourdReleaseFish(int iFishType) const;
  // Draws the seats that a serial bomb hops over.
  void GetSerialBombPos();

 private:
  void RepairNet(int netId);
  void ForgetNet(int netId);
};
