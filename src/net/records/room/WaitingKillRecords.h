#pragma once

#include <vector>

#include "net/Wire.h"

// The kill notices that `ZQ_GameTableItem` keeps until their show begins. Most of the room includes this header, so the
// other records of a game belong in a header of that game.

// Type 146, from server.
struct KillKingKongNoticeDef {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;  // killer seat
  uint8_t cSubID = 0;
  uint8_t cTemp = 0;
  int32_t iTotalBet = 0;
  int32_t iMianId = 0;
  int32_t usShotBet = 0;
};
WIRE_SIZE(KillKingKongNoticeDef, 16);

// How the hunt of the opera's fish stands, for its script panel.
struct UdpKunOperaTaskNotice {
  uint8_t cMsgType = 0;
  uint8_t cNoticeType = 0;
  uint8_t cTaskState = 0;
  int32_t iLastTime = 0;
};
WIRE_SIZE(UdpKunOperaTaskNotice, 8);

// Type 148, from server.
struct KillKunOperaNoticeDef {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;  // killer seat
  uint16_t sTemp = 0;
  int32_t usShotBet = 0;
  int32_t iMianId = 0;
  int32_t iTotalBet = 0;
  // Up to 14 round multiples, ended by the first 0 or the end of the array.
  std::array<uint16_t, 14> usFishBets{};
};
WIRE_SIZE(KillKunOperaNoticeDef, 44);

// Types 123 (from server) and 124 (both): the killer's client sends the notice back with type 124 to show the result on
// other seats.
struct MechWarriorNoticeDef {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;                 // killer seat
  std::array<uint8_t, 15> cData{};  // 15 result bytes of the bonus game
  uint8_t cSubId = 0;
  uint8_t cPowCoin = 0;  // power coin value
  uint8_t cTemp = 0;
  int32_t iRollBet = 0;
  int32_t iTotalBet = 0;
  int32_t iMainId = 0;
};
WIRE_SIZE(MechWarriorNoticeDef, 32);

// Types 125 (from server) and 126 (both), used as `MechWarriorNoticeDef`.
struct FlySnakeNoticeDef {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;  // killer seat
  uint8_t cSubId = 0;
  uint8_t cUpDownCoin = 0;  // coin rise or fall value of the bonus game
  int32_t iBaseCoin = 0;    // base coin value
  int32_t iTotalBet = 0;
  int32_t iMainId = 0;
};
WIRE_SIZE(FlySnakeNoticeDef, 16);

// Type 152, from server (robot fish and fire-lord fish).
struct RobotFishNoticeDef {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;  // killer seat
  uint8_t cSubID = 0;
  uint8_t cTemp = 0;
  int32_t iMainId = 0;
  int32_t iBet = 0;
  int32_t iShotBet = 0;
};
WIRE_SIZE(RobotFishNoticeDef, 16);

// Type 128, from server.
struct RefiningFurnaceNotice {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;                 // killer seat
  std::array<uint8_t, 15> cData{};  // 15 result bytes of the furnace
  uint8_t cSubID = 0;
  uint16_t usTemp = 0;
  uint32_t iMainId = 0;
};
WIRE_SIZE(RefiningFurnaceNotice, 24);

// List item of `UdpMysticalTraderResDef`.
struct UdpShopPropInfo {
  int32_t iSellPropId = 0;  // prop offered
  int32_t iSellPropNum = 0;
  int32_t iBuyPropId = 0;  // prop asked in exchange
  int32_t iBuyPropNum = 0;
};
WIRE_SIZE(UdpShopPropInfo, 16);

// The offers of a trader fish.
struct KillWuguiNotice {
  uint8_t cPos = 0;
  int iMainId = 0;
  std::vector<UdpShopPropInfo> listKunOperaNotices;
};
