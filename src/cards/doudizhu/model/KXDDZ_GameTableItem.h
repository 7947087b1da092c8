#pragma once

#include <array>
#include <map>
#include <vector>

#include "cards/doudizhu/model/Enums.h"
#include "net/session/FactoryTableItem.h"

class KXDDZ_CardSprite;

// The game that is being played, as the client follows it. A "Pos" is a place on the screen, not a server's seat.
class KXDDZ_GameTableItem : public FactoryTableItem {
 public:
  std::array<bool, KXDDZ::kSeats> bNeedWarning{};  // by position: it has been warned of its few cards
  int iLandlordPos = KXDDZ::kNoPos;
  int iFinalPointRob = 0;  // the highest bid
  int iBaseScore = 0;
  int iTimes = 1;  // the multiple
  int iState = 0;
  // The hand to beat, and who played it.
  int iTableType = 0;
  int iTableValue = -1;
  int iTableLength = 0;
  int iBiggestPos = KXDDZ::kNoPos;
  int iCurSendCardPos = KXDDZ::kNoPos;
  int iCurRobLandPos = KXDDZ::kNoPos;
  int iBetScore = 0;
  std::array<uint8_t, 63> leftCards{};  // as the result has them
  bool bFirstSend = true;               // no card has been played yet
  bool bShowBaseCards = false;          // the player has peeped
  std::vector<Ref<KXDDZ_CardSprite>> m_lisBaseCards;
  std::map<int, int> m_dicCardReader;  // how many cards of each value have been played
  int iGameState = KXDDZ::KXDDZ_WAIT_START;
  int iRobTimes = 0;
  std::vector<int> iListBiggestCards;
  std::vector<int> iListBaseCards;
  int iPassTime = 0;
  int iBoomCount = 0;
  int iRocketCount = 0;
  int iSuperBoomCount = 0;
  int iSpringCount = 0;
  int iAniSpringCount = 0;
  int iCuopaiCount = 0;
  int64_t iMoneyResult = 0;
  int iIfCap = 0;
  bool bCurRoundEnd = false;
  bool bRedealCards = false;  // the next deal replaces one that is on the table
  bool bPlayerWin = false;
  int izeroRobPointCount = 0;
  int iTableNumExtra = 0;  // the own seat

  KXDDZ_GameTableItem();

  // The position of a seat. What is no seat counts as the own one.
  int GetTablePosPVP(uint8_t cTableNumExtra) const;
  // The same for a player at seat 0.
  int GetTablePos(uint8_t cTableNumExtra) const;
  // The seat at the left or the right position; else -1.
  int GetNumExtraByPos(uint8_t cPos) const;
  // The set of voices of a position.
  int GetMusicPos(int pos) const;

  void ResetGameTableInfo(bool bClearBet);
  // For a free lead.
  void ResetRoundInfo();
  void InitCardReader();
  // Those that a peep hasn't shown already.
  void AddBaseCards(const std::vector<int>& cards);
};

namespace KXDDZ {

// Throws outside the game's scene.
KXDDZ_GameTableItem& Table();

}  // namespace KXDDZ
