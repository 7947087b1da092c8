/*
 * Keeps what the own player has and may do at the table: purse, props with their prices and
 * remaining uses, and the base points within reach. The room's terms decide what gold a point
 * takes, and the choice of a point compares that with the purse. The uses of props go back to
 * their defaults with `Init` for a new game, while purse and props owned stay. `Player()` gives
 * access to the one node of the session.
 */
#include "cards/doudizhu/model/KXDDZ_GamePlayerNode.h"

#include "engine/reflect/Replaceable.h"
#include "net/session/GDUtil.h"

using namespace KXDDZ;

KXDDZ_GamePlayerNode& KXDDZ::Player() { return *GDUtil::myPlay().As<KXDDZ_GamePlayerNode>(); }

// The three fields named here are read from the old value and survive; the rest, the mode and the
// prop prices among them, goes back to its defaults.
void RoomInfo::Init() {
  REPLACEABLE(this);
  *this = {.iBetTimesLimit2 = iBetTimesLimit2, .iSubLimit = iSubLimit, .bIfOpenRelief = bIfOpenRelief};
}

// Four of the five prices are kept, and from then on they count as known.
void RoomInfo::SetPropPrices(const std::array<int32_t, 5>& rubies) {
  iPropGoodCardRuby = rubies[0];
  iPropPeedCardRuby = rubies[1];
  iPropCardReaderRuby = rubies[2];
  iPropRubCardRuby = rubies[3];
  arePricesKnown = true;
}

int64_t RoomInfo::MoneyNeededFor(int point) const {
  constexpr int64_t kOutOfReach = 99'999'999;
  if (point < 1 || (bMode != kPlainMode && bMode != kWildcardMode)) return kOutOfReach;
  // With limits of 20 and 50 and `iSubLimit` 100, point 50 takes 50 * 20 = 1000 and point 100
  // takes 100 * 50 = 5000. The product is formed in 64 bits, as large points go beyond an int.
  return int64_t{point} * (bMode == kPlainMode && point < iSubLimit ? bBetTimesLimit : iBetTimesLimit2);
}

void KXDDZGameInfo::Init() {
  REPLACEABLE(this);
  *this = {};
}

KXDDZ_GamePlayerNode::KXDDZ_GamePlayerNode() {
  InitProp();
  REPLACEABLE(this);
}

void KXDDZ_GamePlayerNode::Init() {
  REPLACEABLE(this);
  iIfCardReader = iIfResetBet = iIfTaskGuide = iAutoBetPoint = 0;
  m_gameInfo.Init();
}

void KXDDZ_GamePlayerNode::InitProp() {
  REPLACEABLE(this);
  // Relies on the prop ids following one another without a gap. Existing entries are replaced, so
  // their counts start over.
  for (int id = KXDDZ_PROP_GOODCARD; id <= KXDDZ_PROP_BOOM; ++id) m_dicUserProp[id] = {.iPropID = id};
}

void KXDDZ_GamePlayerNode::AddPlayerMoney(int64_t money) {
  REPLACEABLE(this, money);
  iMoney += money;
}

void KXDDZ_GamePlayerNode::AddPlayerRuby(int ruby) {
  REPLACEABLE(this, ruby);
  iRuby += ruby;
}

void KXDDZ_GamePlayerNode::AddPropNum(int iPropId, int num) {
  REPLACEABLE(this, iPropId, num);
  if (num >= 0) AddProp(iPropId, num, 0, 0);
}

int KXDDZ_GamePlayerNode::GetPropNum(int iPropId) const {
  REPLACEABLE(this, iPropId);
  return FactoryPlayerNode::GetPropNum(iPropId);
}

// The one place that ties a prop to its counter. Setter and getter both go through it, so a prop
// without a counter ignores a set and reads as 0.
int* KXDDZ_GamePlayerNode::UsesLeftOf(int propId) {
  switch (propId) {
    case KXDDZ_PROP_GOODCARD:
      return &m_gameInfo.iPropGoodCardCanUse;
    case KXDDZ_PROP_PEEPCARD:
      return &m_gameInfo.iPropPeepCardCanUse;
    case KXDDZ_PROP_CARDREADER:
      return &m_gameInfo.iPropCardReaderCanUse;
  }
  return nullptr;
}

void KXDDZ_GamePlayerNode::SetPropCanUse(int iPropID, int iLeftNum) {
  REPLACEABLE(this, iPropID, iLeftNum);
  if (int* uses = UsesLeftOf(iPropID)) *uses = std::max(iLeftNum, 0);
}

int KXDDZ_GamePlayerNode::GetPropCanUse(int iPropID) {
  REPLACEABLE(this, iPropID);
  const int* uses = UsesLeftOf(iPropID);
  return uses ? *uses : 0;
}

int KXDDZ_GamePlayerNode::GetPropNeedRuby(int iPropID) const {
  REPLACEABLE(this, iPropID);
  switch (iPropID) {
    case KXDDZ_PROP_GOODCARD:
      return m_roomInfo.iPropGoodCardRuby;
    case KXDDZ_PROP_PEEPCARD:
      return m_roomInfo.iPropPeedCardRuby;
    case KXDDZ_PROP_CARDREADER:
      return m_roomInfo.iPropCardReaderRuby;
    case KXDDZ_PROP_RUBCARD:
      return m_roomInfo.iPropRubCardRuby;
  }
  return 0;
}

bool KXDDZ_GamePlayerNode::IfCanUpBasepoint() const {
  REPLACEABLE(this);
  // A need of 0 means that there is no next step, and then no amount of rubies is enough.
  return iNextNeedRuby != 0 && iRuby >= iNextNeedRuby;
}

bool KXDDZ_GamePlayerNode::IfCanIntoLott() const {
  REPLACEABLE(this);
  return iNeedIntoTimes != 0 && iCurIntoTimes >= iNeedIntoTimes;
}

int64_t KXDDZ_GamePlayerNode::GetThisPointNeedMoney(int point) const {
  REPLACEABLE(this, point);
  return m_roomInfo.MoneyNeededFor(point);
}

int KXDDZ_GamePlayerNode::GetCanSelectMinPoint() const {
  REPLACEABLE(this);
  int chosen = iCanSelectPoint.empty() ? 0 : iCanSelectPoint.front();
  // The last affordable point wins, so the list has to ascend. With the needs 200, 1000 and 5000
  // for 10, 50 and 100, a purse of 1000 gives 50; if none is affordable, the first stays.
  for (const int point : iCanSelectPoint) {
    if (GetThisPointNeedMoney(point) <= iMoney) chosen = point;
  }
  return chosen;
}

int KXDDZ_GamePlayerNode::GetCurSeletPointIndex() const {
  REPLACEABLE(this);
  // Stops before index 0, which is also the answer for a point that isn't in the list.
  for (int i = std::ssize(iCanSelectPoint) - 1; i > 0; --i) {
    if (iCanSelectPoint[i] == iSelectPoint) return i;
  }
  return 0;
}
