#pragma once

#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"

// What the files of `ZQ_GamePlayerNode` share to judge what a seat may do.
namespace seat_judging {

// A judge's answer, which is true when it refuses.
struct Verdict {
  int code = 0;
  std::string tip;

  explicit operator bool() const { return code != 0; }
  // Gives the code, and leaves `content` as it is when there is no tip.
  int Tell(std::string& content) const {
    if (!tip.empty()) content = tip;
    return code;
  }
};

// What a seat can spend and what it bets, in the room's currency.
struct SeatPurse {
  int64_t money = 0;
  int64_t bet = 0;

  static SeatPurse Of(const ZQ_GamePlayerNode& seat) {
    if (seat.globalParams->IsPowerRoom()) return {seat.m_iEnergy, seat.m_iPetBet};
    return {seat.getMoney() - seat.globalParams->serverUdpInfo.iClientKickLimit, seat.m_iCurBetValue};
  }
};

inline bool AffordsTenShots(const ZQ_GamePlayerNode& seat) {
  if (seat.globalParams->IsFreeMatchRoom()) return true;  // its shots cost no gold
  const int64_t bet = SeatPurse::Of(seat).bet;
  return bet > 0 && seat.getMoney() / bet >= 10;
}

inline bool IsOutOfMatchShots(const ZQ_GamePlayerNode& seat) {
  if (seat.globalParams->IsMatchRoom()) return seat.m_iMatchLeftShotNum < 1;
  return seat.globalParams->IsFreeMatchRoom() && seat.m_iFreeMatchLeftShotNum < 1;
}

}  // namespace seat_judging
