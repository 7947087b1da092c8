#pragma once

#include "net/records/CardSessionRecords.h"

// What the gem game and its server say to each other, beside the session that all card games share.

struct LHDB_Msg {
  static constexpr int LHDB_USER_LOGIN_RES = 128;
  static constexpr int GAME_CONF_RES = 129;
  static constexpr int START_GAME_REQ = 130;
  static constexpr int START_GAME_RES = 131;
  static constexpr int OPEN_BAOHE_REQ = 132;
  static constexpr int OPEN_BAOHE_RES = 133;
  static constexpr int REFRESH_USER_MSG = 144;
  static constexpr int SAVE_INFO_REQ = 145;

  static constexpr int MAX_SEND_STONE_NUM = 600;
};

namespace lhdb {

inline constexpr int kLevels = 3;
inline constexpr int kOresOfALevel = 15;
inline constexpr int kStoneKinds = 6;     // those that pay, from 1
inline constexpr int kPayOfTheBet = 100;  // pays are hundredths of the bet
inline constexpr int kBoxCards = 5;

constexpr bool IsLevel(int level) { return level >= 1 && level <= kLevels; }

struct LHDBUserLoginResDef {
  KXMsgHeadDef msgHeadInfo;
  int64_t iMoney = 0;
  int32_t iDiamond = 0;
  int32_t iCurLevel = 0;
  int32_t iOreLastNum = 0;
};
WIRE_SIZE(LHDBUserLoginResDef, 40);

// Followed by one row of its kind.
struct GameConfResDef {
  static constexpr int kPayTable = 1;
  static constexpr int kBetTable = 2;

  KXMsgHeadDef msgHeadInfo;
  int32_t iConfType = 0;
  int32_t iSize = 0;  // where the row begins in the message
  uint8_t cEnd = 0;
};
WIRE_SIZE(GameConfResDef, 24);

// The pay table of one level.
struct LineWinTimeDef {
  static constexpr int kLargestGroup = 16;

  uint8_t cLevelID = 0;
  uint8_t cLineMin = 0;  // the smallest group that clears
  uint8_t cLineMax = 0;  // larger groups pay no more
  std::array<int32_t, (kLargestGroup + 1) * kStoneKinds> iLineWinTime{};

  static constexpr int IndexOf(int type, int groupSize) { return groupSize * kStoneKinds + type - 1; }

  // If single stones cleared, no play could end.
  bool IsSound() const { return IsLevel(cLevelID) && cLineMin >= 2 && cLineMax <= kLargestGroup; }
  int PayOf(int type, int groupSize) const {
    if (type < 1 || type > kStoneKinds || groupSize < cLineMin) return 0;
    return iLineWinTime.at(IndexOf(type, std::min<int>(groupSize, cLineMax)));
  }
};
WIRE_SIZE(LineWinTimeDef, 412);

// A 0 ends either list. Each bet is the default of those whose gold is at most the threshold beside it.
struct BetPointConfDef {
  std::array<int32_t, 9> iBetLever{};
  std::array<int32_t, 10> iBetPoint{};
};
WIRE_SIZE(BetPointConfDef, 76);

struct StartGameReqDef {
  KXMsgHeadDef msgHeadInfo;
  int32_t iUserID = 0;
  int32_t iBetPoint = 0;
  int32_t iCurLevel = 0;
};
WIRE_SIZE(StartGameReqDef, 24);

// One piece of a play. The bet and the win of the last piece count.
struct StartGameResDef {
  KXMsgHeadDef msgHeadInfo;
  int32_t iBetPoint = 0;
  int64_t iWinMoney = 0;  // what the play pays, less the bet
  uint8_t cEnd = 0;
  uint8_t cMsgIndex = 0;
  std::array<uint8_t, LHDB_Msg::MAX_SEND_STONE_NUM> cStones{};  // as they enter the board, up to a 0
};
WIRE_SIZE(StartGameResDef, 632);

struct OpenBaoheReqDef {
  KXMsgHeadDef msgHeadInfo;
  int32_t iUserID = 0;
};
WIRE_SIZE(OpenBaoheReqDef, 16);

struct OpenBaoheResDef {
  KXMsgHeadDef msgHeadInfo;
  std::array<int32_t, kBoxCards> iPropID{};  // see `LHDB_PROP_ID`
  std::array<int32_t, kBoxCards> iPropNum{};
  int32_t iAwardIndex = 0;
};
WIRE_SIZE(OpenBaoheResDef, 56);

struct RefreshUserReq {
  KXMsgHeadDef msgHeadInfo;
  int32_t iInfullType = 0;
};
WIRE_SIZE(RefreshUserReq, 16);

// The player's funds after a recharge.
struct RefreshUserRes {
  KXMsgHeadDef msgHeadInfo;
  int32_t iResult = 0;
  int32_t iTotalInfullNum = 0;
  int32_t temp = 0;
  int64_t iMoney = 0;
  int64_t iIntergral = 0;
  int32_t iRuby = 0;
  int32_t temp2 = 0;
  int64_t iAddMoney = 0;
  int32_t iAddRuby = 0;
};
WIRE_SIZE(RefreshUserRes, 64);

struct SaveUserInfoReq {
  KXMsgHeadDef msgHeadInfo;
};
WIRE_SIZE(SaveUserInfoReq, 12);

using LHDBCommBullMsgDef = CommBullMsgDef;

}  // namespace lhdb

// The prizes of the treasure box. Gold and diamonds have other numbers here than in the catalogue of props.
struct LHDB_PROP_ID {
  static constexpr int PROP_ID_SECOND_MONEY = 1;  // diamonds
  static constexpr int PROP_ID_MONEY = 2;
  static constexpr int PROP_ID_HUAFEI = 3;  // phone credit
  static constexpr int PROP_ID_DT_BAI_JINE = 605;
  static constexpr int PROP_ID_DT_QING_TONG = 606;
  static constexpr int PROP_ID_DT_BAI_YIN = 607;
  static constexpr int PROP_ID_DT_HUANG_JIN = 608;
};
