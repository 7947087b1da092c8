/*
 * Scales the server's amounts for display, by a factor chosen anew at each call.
 */
#include "models/room/ShownMoney.h"

#include "data/global/ZQ_GlobalData.h"

int64_t CurrencyFactor() {
  return ZQ_GlobalData::IsEnergyRoom() ? ZQ_GlobalData::ENERGY_BET : ZQ_GlobalData::CLIENT_BET;
}

int64_t AsShown(int64_t amount) { return ZQ_GlobalData::IsNotGoldMatchRoom() ? amount : amount * CurrencyFactor(); }
