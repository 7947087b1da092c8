#pragma once

namespace KXDDZ {

// The three places on the screen. The seat after the own one, as the server counts them, is on the right.
inline constexpr int kSeats = 3;
inline constexpr int kNoPos = -1;
inline constexpr int kLeftPos = 0;
inline constexpr int kOwnPos = 1;
inline constexpr int kRightPos = 2;

inline constexpr int kHighestBid = 3;

// A room's `bMode`.
inline constexpr int kPlainMode = 0;
inline constexpr int kWildcardMode = 1;

enum KXDDZGameState {
  KXDDZ_WAIT_START,
  KXDDZ_WAIT_LAND,  // bidding
  KXDDZ_SEND,       // playing
  KXDDZ_WAIT_END,   // a hand is empty
  KXDDZ_RESULT,
};

enum KXDDZGameStateSever { PS_WAIT_DEMAND = 7, PS_WAIT_SEND = 8 };

enum KXDDZRoomType {
  ROOM_TYPE_EXP = 3,
  ROOM_TYPE_ROOKIE = 4,
  ROOM_TYPE_PRIMARY = 5,
  ROOM_TYPE_MIDDLE = 6,
  ROOM_TYPE_HIGH = 7,
  ROOM_TYPE_VIP = 8,
  ROOM_TYPE_PRE = 10,
  ROOM_TYPE_LAIZI = 11,
};

enum KXDDZProp {
  KXDDZ_PROP_RUBY = 1,
  KXDDZ_PROP_COIN = 2,
  KXDDZ_PROP_HUAFEI = 3,
  KXDDZ_PROP_GOODCARD = 21601,  // deals again, and better
  KXDDZ_PROP_PEEPCARD = 21602,  // shows the base cards
  KXDDZ_PROP_CARDREADER = 21603,
  KXDDZ_PROP_RUBCARD = 21604,
  KXDDZ_PROP_BOOM = 21605,
};

enum KXDDZQuitType { TPL_QUIT_PROGRAME = 1, TPL_GAME_DISCONNECT = 3, TPL_GAME_RECONNECT = 4 };

enum KXDDZTipsType {
  GENERAL,
  RUBY_NOT_ENOUGH,
  SOCKET_NOT_LINK,
  LEAVE_LONG_TIME,
  MONEY_NOT_ENOUGH,
  ALL_POINT_UNLOCK,
  OTHER_ADDRESS_LOGIN,
  NOT_INFULL_IN_GAME,
  NO_PHONE_INTERNET,
  IN_OTHER_GAME,
};

// The animations of the two characters.
enum class KXDDZAnimType { None, cry, normal, normal_1, normal_stop, smile, surprise, surprised };

}  // namespace KXDDZ
