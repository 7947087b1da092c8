/*
 * Finds steps on a list of bets, passing over retired ones. A ladder only views the global lists,
 * so make a new one after they change.
 */
#include "models/room/BetLadder.h"

#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_GlobalInfoProfiles.h"

BetLadder BetLadder::OfRooms() {
  return {ZQ_GlobalInfoProfiles::m_listAllBets, ZQ_GlobalInfoProfiles::m_listDeprecatedBets};
}

BetLadder BetLadder::OfPowerRooms() { return {ZQ_GlobalData::m_allBet, ZQ_GlobalData::m_DeprecatedBet}; }

int BetLadder::StepOf(int bet) const {
  // Step 0 needs no test, since it is also the answer for an unknown bet.
  for (int step = Size() - 1; step > 0; --step) {
    if (At(step) == bet) return step;
  }
  return 0;
}

std::optional<int> BetLadder::OfferedAbove(int step) const {
  while (++step < Size()) {
    if (IsOffered(step)) return step;
  }
  return std::nullopt;
}

std::optional<int> BetLadder::OfferedBelow(int step) const {
  while (--step >= 0) {
    if (IsOffered(step)) return step;
  }
  return std::nullopt;
}
