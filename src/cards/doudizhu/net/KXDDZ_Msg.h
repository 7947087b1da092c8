/*
 * Names the numbers that tell one message from another, and some strings for messages that stay
 * within the client. KXDDZMsg sends under these numbers, and LogArrival maps those of arriving
 * messages to labels. Several numbers serve both directions, so a number alone doesn't tell which
 * record the bytes hold.
 */
#pragma once

#include <string>

// The message types of Dou Dizhu. Their records are in Records.h.
struct KXDDZ_Msg {
  static constexpr int BULL_SEVER_NOTICE = 40961;
  static constexpr int AGAIN_LOGIN_SEVER = 40962;
  static constexpr int FORCE_PVE_REQ_MSG = 40963;
  static constexpr int READY_NOTICE_MSG = 40965;
  static constexpr int TABLE_PLAYER_JOIN_MSG = 40966;
  static constexpr int TABLE_PLAYER_LEAVE_MSG = 40967;
  static constexpr int SITDOWN_REQ_MSG = 40968;  // in truth the answer to a start
  static constexpr int KXDDZ_GAMESTART_MSG = 40976;
  static constexpr int KXDDZ_DEALCARDS_MSG = 40977;
  // Asks a seat to bid. The bid itself has the next number.
  static constexpr int KXDDZ_POINTROB_SERVER_MSG = 40978;
  // Goes both ways: the client's bid is a KXDDZPointRobReq, while the server tells of a bid with a
  // KXDDZPointRobNotice.
  static constexpr int KXDDZ_POINTROB_MSG = 40979;
  static constexpr int KXDDZ_LANDLORD_NOTICE_MSG = 40980;
  // Asks a seat to play, as 40978 asks one to bid.
  static constexpr int KXDDZ_SENDCARDS_SERVER_MSG = 40981;
  // Goes both ways as well: a KXDDZSendCardsClientReq from the client, for a play or a pass, and a
  // KXDDZSendCardsNotice from the server.
  static constexpr int KXDDZ_SENDCARDS_MSG = 40982;
  static constexpr int KXDDZ_BETINFO_MSG = 40983;
  static constexpr int KXDDZ_TASKINFO_MSG = 40985;
  static constexpr int KXDDZ_TASKRESULT_MSG = 40986;
  static constexpr int KXDDZ_REFRESH_USER_MSG = 40987;
  static constexpr int KXDDZ_USE_PROP_MSG = 40989;
  static constexpr int KXDDZ_GAME_RESULT_MSG = 40990;
  static constexpr int KXDDZ_UP_BASEPOINT_MSG = 40993;
  static constexpr int KXDDZ_LOTT_MAININFO_MSG = 40994;
  static constexpr int KXDDZ_LOTT_ALLINFO_MSG = 40995;
  // Here the request and its answer have a number each.
  static constexpr int KXDDZ_AWARD_REQ = 40996;
  static constexpr int KXDDZ_AWARD_RES = 40997;
  static constexpr int KXDDZ_GET_BEST_AWARD_MSG = 40999;
  static constexpr int KXDDZ_GET_LEVELUP_AWARD_MSG = 41000;
  static constexpr int KXDDZ_ROOM_INFO_MSG = 41011;
  static constexpr int KXDDZ_SAVE_INFO_REQ = 41012;
  static constexpr int KXDDZ_COMMON_MSG = 65284;
  static constexpr int AUTHEN_RES_MSG = 65441;
  static constexpr int RADIUS_USER_PROP_INFO_RES = 65458;

  // The client neither sends nor handles these.
  static constexpr int READY_REQ_MSG = 40964;
  static constexpr int KXDDZ_RUBCARD_MSG = 40984;
  static constexpr int KXDDZ_PLAYER_CHAT_MSG = 40988;
  static constexpr int KXDDZ_MIDWAY_LEAVE_MSG = 40991;
  static constexpr int KXDDZ_BLOWOVER_CARD_MSG = 40998;
  static constexpr int KXDDZ_SERVER_NOTICE_MSG = 41003;
  static constexpr int KXDDZ_USER_SIGNUP_MATCH_REQ = 41004;
  static constexpr int KXDDZ_MATCH_BET_INFO_MSG = 41005;
  static constexpr int KXDDZ_MATCH_RESULT_MSG = 41006;
  static constexpr int KXDDZ_MATCH_RANK_INFO_MSG = 41007;
  static constexpr int KXDDZ_MATCH_ROOM_STATE_MSG = 41008;
  static constexpr int KXDDZ_PRIX_BETINFO_MSG = 41009;
  static constexpr int KXDDZ_PRIX_RESULT_SERVER_MSG = 41010;

  // Inside messages.
  static inline const std::string KXDDZ_OVERTIME_MSG = "kxddzovertimemsg";
  // These strings are built at start-up, unlike the constants above, so static initializers in
  // other source files can't count on them being ready.
  static inline const std::string KXDDZ_PLAY_DEALANIM_MSG = "kxddzplayanimmsg";
  static inline const std::string KXDDZ_GAME_END = "kxddzgameend";
  static inline const std::string KXDDZ_REDEAL_CARDS = "kxddzredealcards";
  static inline const std::string KXDDZ_HOST_DEAL = "kxddzhostdeal";

  // Writes the label of a received type and the local time to the log; an empty line for a type without a label.
  static void LogArrival(int type);
};
