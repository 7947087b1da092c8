#pragma once

#include <memory>
#include <vector>

#include "net/session/FactoryPlayerNode.h"

// The table that the player sits at: its limits and its seats.
class FactoryTableItem : public Object {
 public:
  using Seats = std::vector<std::shared_ptr<FactoryPlayerNode>>;  // null where nobody sits

  int m_iMinPoint = 0;
  int m_iMaxPoint = 0;
  int m_iBasePoint = 0;
  int m_iMinTime = 0;
  int m_iMaxTime = 0;
  int m_iServerID = 0;
  int m_iCenterServerID = 0;
  int m_iGameType = 0;
  int m_iWeek = 0;
  int m_iBeginTime = 0;
  int m_iEndTime = 0;
  int m_iBuyCompeteMoney = 0;
  int m_iServerTime = 0;
  int m_iCompeteAllNum = 0;
  int m_iTryoutAmount = 0;
  int m_iBuyCompeteRate = 0;
  int m_iTryoutAmountLine = 0;
  int m_iTodayCompeteAllBonusYB = 0;
  int m_iToalBonusYB = 0;
  int m_iCompeteJoinMoney = 0;
  int m_iSpecialCompeteStart = 0;
  int m_iPropMaxNum = 0;
  int m_iIfChoiceMultiple = 0;
  int m_iIfStartGuess = 0;
  int m_iCompeteType = 0;
  int m_iCompeteInfo = 0;
  int m_iPlayNum = 0;
  int m_iSpecialCompeteNum = 0;
  Seats m_ArrSPlayers;  // in the server's order
  Seats m_ArrCPlayers;  // in the screen's order, where the own player has seat 1
  int m_iPlayerNum = 0;
  int m_iBonusAllNum = 0;

  // A table of another size says so here: `Small() : FactoryTableItem(4) {}`.
  explicit FactoryTableItem(int seats = 10) : m_ArrSPlayers(seats), m_ArrCPlayers(seats) {}

  int GetMaxPlayerNum() const { return m_ArrSPlayers.size(); }
  bool IsSeat(int seat) const { return seat >= 0 && seat < GetMaxPlayerNum(); }
  // Both are empty for a free seat and for a number that is no seat.
  Ref<FactoryPlayerNode> AtServerSeat(int seat) const { return IsSeat(seat) ? m_ArrSPlayers[seat].get() : nullptr; }
  Ref<FactoryPlayerNode> AtClientSeat(int seat) const { return IsSeat(seat) ? m_ArrCPlayers[seat].get() : nullptr; }
};
