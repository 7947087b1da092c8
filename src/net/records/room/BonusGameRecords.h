#pragma once

#include "net/Wire.h"
#include "net/records/room/WaitingKillRecords.h"

// The kills of special fish, and the games that follow them.

// Union sub-type 4, from server: the full result of a special fish's kill, which its performance and bonus game then
// play out.
struct KillSpecialFishDetailhNoticeDef {
  uint8_t cMsgType = 252;
  uint8_t cSubMsgType = 4;
  uint8_t cPos = 0;  // killer seat
  uint8_t cSubID = 0;
  uint32_t iTotalBet = 0;
  uint32_t iMainID = 0;
  uint32_t iFishKind = 0;  // notice kind of the fish (5 and 101 are handled apart)
  // Eight values of the fish's performance (meaning per fish kind).
  std::array<int32_t, 8> iFishValues1{};
  std::array<int32_t, 8> iFishValues2{};  // eight further values (for example a base bet)
  // Eight further values (for example multipliers per performance round).
  std::array<int32_t, 8> iFishValues3{};
  uint32_t iFishGold = 0;  // gold won
  uint32_t iShotBet = 0;
};
WIRE_SIZE(KillSpecialFishDetailhNoticeDef, 120);

// Union sub-type 243, both: the killer's client sends it when the presentation ends; the server relays it to the other
// seats.
struct KillSpecialFishBroadCast {
  uint8_t cMsgType = 252;
  uint8_t cSubMsgType = 243;
  uint8_t cPos = 0;  // seat whose presentation ended
  uint8_t cSubId = 0;
  int32_t iMainId = 0;
  int32_t iTotaBet = 0;
  int32_t iShotBet = 0;
  int32_t iFishType = 0;
  int32_t iTemp = 0;
};
WIRE_SIZE(KillSpecialFishBroadCast, 24);

// Type 147, both: the killer's client sends it when its panel closes; the relay opens the small panel on other seats.
struct KingKongShowPanelReqDef {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;  // own seat
  uint8_t cSubID = 0;
  uint8_t cTemp = 0;
  int32_t iTotalBet = 0;
  int32_t iMianId = 0;
  int32_t usShotBet = 0;
};
WIRE_SIZE(KingKongShowPanelReqDef, 16);

// Type 149, from server.
struct KunShowPanelReqDef {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
  uint16_t sTemp = 0;
  int32_t usShotBet = 0;
  int32_t iMianId = 0;
  int32_t iTotalBet = 0;
  std::array<uint16_t, 14> usFishBets{};
};
WIRE_SIZE(KunShowPanelReqDef, 44);

// Type 154, both.
struct RobotFishShowSmallPanelReqDef {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;  // own seat
  uint8_t cSubID = 0;
  uint8_t cTemp = 0;
  int32_t iTotalBet = 0;
  int32_t iMainId = 0;
  int32_t iShotBet = 0;
};
WIRE_SIZE(RobotFishShowSmallPanelReqDef, 16);

// Union sub-type 38, from server.
struct MermaidGameOpenNotice {
  uint8_t cMsgType = 252;
  uint8_t cSubMsgType = 38;
  uint8_t cPos = 0;  // seat offered the game
  uint8_t cTmp = 0;
  std::array<int32_t, 3> uiPrices{};  // the three prices to choose from
};
WIRE_SIZE(MermaidGameOpenNotice, 16);

// Union sub-type 39, to server.
struct MermaidGameBuyReq {
  uint8_t cMsgType = 252;
  uint8_t cSubMsgType = 39;
  uint8_t cPos = 0;       // own seat
  uint8_t cBuyIndex = 0;  // index of the chosen price
};
WIRE_SIZE(MermaidGameBuyReq, 4);

// Union sub-type 40, from server.
struct MermaidGameResultNotice {
  uint8_t cMsgType = 252;
  uint8_t cSubMsgType = 40;
  uint8_t cPos = 0;
  uint8_t cResult = 0;     // 0 = bought
  int16_t usAwardBet = 0;  // award multiple in hundredths
  int16_t usTmp = 0;
  int32_t uiPrice = 0;  // price paid (deducted from the seat's gold)
};
WIRE_SIZE(MermaidGameResultNotice, 12);

// Union sub-type 244, both: sent by the own client when the game ends or is cancelled, relayed to the others.
struct MermaidGameEndBroadcast {
  uint8_t cMsgType = 252;
  uint8_t cSubMsgType = 244;
  uint8_t cPos = 0;
  int32_t uiPrice = 0;     // price paid
  int16_t usAwardBet = 0;  // award multiple in hundredths: the seat wins price x multiple / 100
};
WIRE_SIZE(MermaidGameEndBroadcast, 12);

// Union sub-type 245, both.
struct MermaidGameBeginNotice {
  uint8_t cMsgType = 252;
  uint8_t cSubMsgType = 245;
  uint8_t cPos = 0;
};
WIRE_SIZE(MermaidGameBeginNotice, 3);

// Union sub-type 6, from server: an extra bonus play is offered after a kill.
struct FishExtraPlayNotice {
  enum PlayType : uint8_t { kGhostKing = 1 };

  uint8_t cMsgType = 252;
  uint8_t cSubMsgType = 6;
  uint8_t cPos = 0;          // killer seat
  uint8_t ucPlayType = 0;    // a `PlayType`
  uint8_t ucTotalRound = 0;  // rounds in all
  uint8_t cSubID = 0;
  std::array<uint8_t, 2> cTmp{};
  int32_t iMainID = 0;
  int32_t iShotBet = 0;
  int32_t iPlayBet = 0;  // stake of the extra play
};
WIRE_SIZE(FishExtraPlayNotice, 20);

// Union sub-type 7, to server: play it (all fields copied from the notice).
struct FishExtraPlayReq {
  uint8_t cMsgType = 252;
  uint8_t cSubMsgType = 7;
  uint8_t cPos = 0;               // seat (copied from the notice)
  uint8_t ucPlayType = 0;         // copied from the notice
  uint8_t cSubID = 0;             // copied from the notice
  std::array<uint8_t, 2> cTmp{};  // copied from the notice
  int32_t iMainID = 0;            // copied from the notice
  int32_t iShotBet = 0;           // copied from the notice
  int32_t iPlayBet = 0;           // copied from the notice
};
WIRE_SIZE(FishExtraPlayReq, 20);

// Union sub-type 7, from server.
struct FishExtraPlayRes {
  uint8_t cMsgType = 252;
  uint8_t cSubMsgType = 7;
  uint8_t cPos = 0;
  uint8_t cResult = 0;       // 0 = accepted
  uint8_t ucPlayType = 0;    // a `FishExtraPlayNotice::PlayType`
  uint8_t ucTotalRound = 0;  // rounds in all
  uint8_t ucDoneRound = 0;   // rounds played
  uint8_t cSubID = 0;
  int32_t iMainID = 0;
  int32_t iShotBet = 0;
  int32_t iPlayBet = 0;            // stake
  int32_t iResultBet = 0;          // resulting multiple
  std::array<int32_t, 5> iData{};  // five round results
};
WIRE_SIZE(FishExtraPlayRes, 44);

// Union sub-type 79, from server: how the god of wealth's blessing of a seat stands.
struct HBRStatusNotice {
  uint8_t cMsgType = 252;
  uint8_t cSubMsgType = 79;
  uint8_t cPos = 0;
  uint8_t cState = 0;    // 1 or 2 as it begins, 0 when it has ended
  uint8_t cPower = 0;    // by how many hundred percent more the seat catches
  uint8_t cSeconds = 0;  // that are left
  uint8_t cPercent = 0;  // while none runs: of what the next one costs
  int64_t lGold = 0;     // what it has brought, once it has ended
};
WIRE_SIZE(HBRStatusNotice, 16);

// Union sub-type 247, from server.
struct HBRStatusEndBroadcast {
  uint8_t cMsgType = 252;
  uint8_t cSubMsgType = 247;
  uint8_t cPos = 0;  // seat whose status ended
};
WIRE_SIZE(HBRStatusEndBroadcast, 3);

// Union sub-type 242, from server (decoded, not used).
struct SyncNotice {
  uint8_t cMsgType = 252;
  uint8_t cSubMsgType = 242;
  uint8_t cPos = 0;
  uint8_t cTemp = 0;
};
WIRE_SIZE(SyncNotice, 4);

// Followed by `cShopPropSize` offers; its handler builds a `KillWuguiNotice` and appends it to the table's list, but no
// message type leads to it.
struct UdpMysticalTraderResDef {
  uint8_t cMsgType = 0;
  uint8_t cPos = 0;
  uint8_t cShopPropSize = 0;  // number of `UdpShopPropInfo` records that follow
  int32_t iMainId = 0;
};
WIRE_SIZE(UdpMysticalTraderResDef, 8);
