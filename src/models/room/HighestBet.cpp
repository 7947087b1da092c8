/*
 * Derives the offered bet from the unlocked one, which `Double` leaves alone, so that switching
 * off restores it.
 */
#include "models/room/HighestBet.h"

#include "data/global/ZQ_GlobalData.h"
#include "data/rules/Guns.h"
#include "models/room/ZQ_GamePlayerNode.h"

void highest_bet::Double(ZQ_GamePlayerNode& seat, bool isOn) {
  const uint32_t unlocked = seat.m_iCurMaxBetValue_Sever;
  seat.m_iCurMaxBetValue(isOn ? ZQ_GlobalData::GetMaxNearBet(2 * unlocked) : unlocked);
}

void highest_bet::Unlock(ZQ_GamePlayerNode& seat, uint32_t bet) {
  // Must come first, because `Double` reads it.
  seat.m_iCurMaxBetValue_Sever = bet;
  Double(seat, !seat.IsCloseGunFunc(rules::kDoublingGun));
}
