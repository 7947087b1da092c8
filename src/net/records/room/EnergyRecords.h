#pragma once

#include "net/Wire.h"

// The energy of power rooms.

// Type 131, from server: power-room bets and energy of all four seats.
struct PetEnergyInfoNoticeDef {
  uint8_t cMsgType = 0;
  uint8_t cNewPos = 0;  // seat that changed (the arrays hold all four seats)
  uint8_t cTemp1 = 0;
  uint8_t cTemp2 = 0;
  std::array<uint8_t, 4> cPetCurBet{};      // per seat: index of the current power-room bet
  std::array<uint8_t, 4> cPetMaxBet{};      // per seat: index of the maximum bet
  std::array<uint8_t, 4> cPetMinBet{};      // per seat: index of the minimum bet
  std::array<uint32_t, 4> iPetMoneyHigh{};  // per seat: high word of the energy
  std::array<uint32_t, 4> iPetMoneyLow{};   // per seat: low word of the energy
};
WIRE_SIZE(PetEnergyInfoNoticeDef, 48);

// Type 135, to server: exchange a prop for power-room energy.
struct PetEnergyCrgeReqDef {
  uint8_t cMsgType = 0;
  uint8_t cPosAndErr = 0;  // the seat
  uint8_t cType = 0;       // exchange kind chosen by the power-exchange panel
  uint8_t cTemp = 0;

  static uint8_t PackSeat(int seat) { return seat << 4; }
};
WIRE_SIZE(PetEnergyCrgeReqDef, 4);

// Type 135, from server.
struct PetEnergyCrgeResDef {
  uint8_t cMsgType = 0;
  uint8_t cPosAndErr = 0;  // the seat, and a `rules::EnergyExchangeResult`
  uint8_t cType = 0;
  uint8_t cTemp = 0;
  int16_t sPropId = 0;  // prop spent
  int16_t sAfterPropNum = 0;
  uint32_t iAddPetMoneyHigh = 0;  // high word of the energy added
  uint32_t iAddPetMoneyLow = 0;
  uint32_t iAfterPetMoneyHigh = 0;
  uint32_t iAfterPetMoneyLow = 0;

  static uint8_t PackSeatAndResult(int seat, int result) { return seat << 4 | result; }
  int Seat() const { return cPosAndErr >> 4; }
  int Outcome() const { return cPosAndErr & 0xF; }
};
WIRE_SIZE(PetEnergyCrgeResDef, 24);
