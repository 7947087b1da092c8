#pragma once

#include <algorithm>
#include <cstdint>
#include <vector>

// What a room keeps in memory of its messages. Fish types are the client's, and times are 50 ms steps.

struct LogicShotInfo {
  int iShotID = 0;
  float fAngleValue = 0;
  int iSignFlag = 0;
  int iShotType = 0;  // a `ZQ_GameGlobalParam::ShotType`
  int iShotLevel = 0;
  int iPos = -1;
  int iShotStatus = 0;
  int iVirtual = 1;  // which of the seat's guns
  int _iPenetrateNum = 1;
  uint32_t iExtraData = 0;
  int iBetValue = 0;
  int iShowShot = 0;
  int iLockedMainId = 0;
  int iLockedSubId = 0;
  int iLockedTarget = 0;
  int iCostOffType = 1;
  int charge = 0;  // the money that its seat has paid for it

  int iPenetrateNum() const { return _iPenetrateNum; }
  void iPenetrateNum(int count) { _iPenetrateNum = std::max(count, 1); }
};

struct LogicFishDeadInfo {
  int iMainID = 0;
  int iSubID = 0;
  int iFishType = 0;
  int iPropOneId = 0;
  int iPropOneNum = 0;
  int iPropOneClickId = 0;
  int iPropTwoId = 0;
  int iPropTwoNum = 0;
  int iPropTwoClickId = 0;
  int iEquipmentID = 0;
  int iEquipClickID = 0;
  int iExtraGoldNum = 0;  // a multiple of the bet
  int sPropID1Extra = 0;
  int sPropID2Extra = 0;
  bool bDoubleMatchScore = false;
  bool bAddSpecialGunSP = false;  // the kill charges the seat's special gun
  int uiNumbFishMainID = 0;       // the special fish whose performance killed it; -1 for a blast
  bool bIsKilledBySpeFish = false;
};

// What a fish will drop when it dies.
struct LogicFishExtraDropInfo {
  int iPropID = 0;
  int iPropNum = 0;
  int iClickID = 0;
  int iPos = 0;
};

enum FishSpeStatus : int {
  FISH_STATUS_NORMAL,
  ICE_FISH_STATUS,
  ELECTRIC_FISH_STATUS,
  DEFENSE_FISH_STATUS,
  VIOLENT_FISH_STATUS,
  FREEZE_FISH_STATUS,
  FISH_STATUS_DIZZINESS,
};

struct LogicFishSpeStatusInfo {
  FishSpeStatus speStatus = FISH_STATUS_NORMAL;
  int iMainID = 0;
  int iSubID = 0;
  int iContinueTime = 0;
  bool bStop = false;
  int iFastTimes = 0;
  int iSlowTimes = 0;
  bool bImmuneBullet = false;
  int isFromGun = 0;
};

// The special statuses of one fish.
struct LogicFishInfo {
  int iMainID = 0;
  int iSubID = 0;
  std::vector<LogicFishSpeStatusInfo> m_lisLogicFishStatus;

  // A status that it has already only takes the new time, and gives false.
  bool Add(const LogicFishSpeStatusInfo& status) {
    for (LogicFishSpeStatusInfo& held : m_lisLogicFishStatus) {
      if (held.speStatus != status.speStatus) continue;
      held.iContinueTime = status.iContinueTime;
      return false;
    }
    m_lisLogicFishStatus.push_back(status);
    return true;
  }
};

// A fish that comes outside the schedule.
struct LogicSpeFishCreateInfo {
  int iCreateFrame = 0;
  int iTrackOrScript = 0;  // the script of a formation, else the track
  int iFishType = 0;       // 100 is a formation
  int iFishMainID = 0;
  uint32_t iMultiFlag = 0;
  bool bCycle = false;
};

struct LogicSpeLifeInfo {
  uint32_t iMainID = 0;
  int iFishLeftTime = 0;
};

struct LogicBossCreateInfo {
  int cStoryId = 0;
  std::vector<LogicSpeFishCreateInfo> creates;
};

// A fish's attack on a seat.
struct LogicFishShotInfo {
  uint8_t cAttackPos = 0;
  uint16_t cShotID = 0;
  uint8_t cShotType = 0;
  int iMainID = 0;
  int iSubID = 0;
  int iFishType = 0;
  bool bTrackAttack = false;
};

// The JSON of `SyncRedisRes`. Of money, id 0 is gold and id 1 gems.
struct AssetItem {
  static constexpr int kMoney = 1;  // a type

  int type = 0;
  int id = 0;
  int num = 0;
};

struct RedisProp {
  std::vector<AssetItem> asset;
};
