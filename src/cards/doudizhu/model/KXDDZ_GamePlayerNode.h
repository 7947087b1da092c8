#pragma once

#include <array>
#include <vector>

#include "cards/doudizhu/model/Enums.h"
#include "net/session/FactoryPlayerNode.h"

namespace KXDDZ {

// The terms of the room.
struct RoomInfo {
  std::array<int, 5> iBetLevel{};
  uint8_t bMode = kPlainMode;
  // The gold that a base point takes, as its multiple: the second from `iSubLimit` on, and in a wildcard room.
  uint8_t bBetTimesLimit = 0;
  int iBetTimesLimit2 = 0;
  int iSubLimit = 0;
  std::array<uint8_t, 2> bEscapeTimes{};
  int bIfOpenRelief = 0;
  // As the last deal has named them. Whoever comes back to its game isn't told again.
  int iPropGoodCardRuby = 0;
  int iPropPeedCardRuby = 0;
  int iPropCardReaderRuby = 0;
  int iPropRubCardRuby = 0;
  bool arePricesKnown = false;

  void Init();  // for scripts
  // In the order of a deal's record.
  void SetPropPrices(const std::array<int32_t, 5>& rubies);
  int64_t MoneyNeededFor(int point) const;
  int BaseCardCount() const { return bMode == kPlainMode ? 3 : 4; }
};

// How often each prop may still be used in this game.
struct KXDDZGameInfo {
  int iPropGoodCardCanUse = 1;
  int iPropPeepCardCanUse = 1;
  int iPropCardReaderCanUse = 1;

  void Init();
};

struct TaskInfo {
  int iTaskID = 0;
  int iAwardID = 0;
  std::array<int, 5> iAwardNum{};  // for each base point on offer
};

// A prize of the draw.
struct KXDDZLottInfo {
  int iPropID = 0;
  int iPropNum = 0;
  int iNumLevel = 0;
};

// A tier of the draw.
struct KXDDZLottryInfoSet {
  std::array<KXDDZLottInfo, 6> lottInfoArr{};
  int64_t iNeedMoney = 0;
  int iNeedTimes = 0;
};

}  // namespace KXDDZ

// The own player at the table: purse, props, the choice of a base point, the hand, the task and the draw.
class KXDDZ_GamePlayerNode : public FactoryPlayerNode {
 public:
  int iRuby = 0;
  int64_t iMoney = 0;
  int iIfCardReader = 0;
  int iIfResetBet = 0;
  int iIfTaskGuide = 0;
  int iAutoBetPoint = 0;  // the one that is recommended
  int iSelectPoint = 0;
  int iSelectPointHistory = 0;
  std::vector<int> iCanSelectPoint;
  int iRoomType = 0;
  int iCurUnlockBasepoint = 0;
  int64_t iUnlockGetMoney = 0;
  int iNextUnlockBasepoint = -1;
  int64_t iNextRewardMoney = 0;
  int iNextNeedRuby = 0;
  int iCurIntoTimes = 0;  // wins that count towards the draw
  int iNeedIntoTimes = 0;
  int64_t iRewardPoolMoney = 0;
  bool bHasTask = false;
  bool bFinishTask = false;  // and its animation is still to come
  bool bRandomAward = false;
  bool bFisrtIntoGame = true;
  std::vector<int> iCardsList;
  std::vector<int> iListClueCards;
  std::vector<KXDDZ::KXDDZLottryInfoSet> m_lsitLottInfo;
  KXDDZ::RoomInfo m_roomInfo;
  KXDDZ::KXDDZGameInfo m_gameInfo;
  KXDDZ::TaskInfo m_taskInfo;

  KXDDZ_GamePlayerNode();
  void Init();
  void InitProp();

  void AddPlayerMoney(int64_t money);
  void AddPlayerRuby(int ruby);

  // A negative number is ignored.
  void AddPropNum(int iPropId, int num);
  int GetPropNum(int iPropId) const;
  void SetPropCanUse(int iPropID, int iLeftNum);
  int GetPropCanUse(int iPropID);
  int GetPropNeedRuby(int iPropID) const;

  bool IfCanUpBasepoint() const;
  bool IfCanIntoLott() const;

  int64_t GetThisPointNeedMoney(int point) const;
  // The highest base point that the gold allows, or else the lowest; 0 when none is on offer.
  int GetCanSelectMinPoint() const;
  int GetCurSeletPointIndex() const;

 private:
  // Null for a prop that can't be used.
  int* UsesLeftOf(int propId);
};

namespace KXDDZ {

// Throws outside the game's scene.
KXDDZ_GamePlayerNode& Player();

}  // namespace KXDDZ
