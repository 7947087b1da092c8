#pragma once

#include "net/Wire.h"

// The gifts for staying, which a script panel shows.

// The type that carries the gifts for the time spent in rooms. It is our own, like those of the guide strip.
enum OnlineGiftMsgType : int { UDP_ONLINE_GIFT = 203 };

// `UDP_ONLINE_GIFT`, to server: claims the next one.
struct OnlineGiftReq {
  uint8_t cMsgType = 0;
};
WIRE_SIZE(OnlineGiftReq, 1);

// `UDP_ONLINE_GIFT`, from server: how the day's gifts stand.
struct OnlineGiftNotice {
  enum Result : uint8_t { kNoneClaimed, kGiven, kNoRoom };

  uint8_t cMsgType = 0;
  uint8_t cResult = kNoneClaimed;
  uint8_t cClaimed = 0;                   // so many of them, from the first on
  int32_t iSecondsPlayed = 0;             // today
  std::array<int32_t, 5> iNeedSeconds{};  // for each gift
  std::array<int32_t, 5> iPropId{};
  std::array<int32_t, 5> iPropNum{};
};
WIRE_SIZE(OnlineGiftNotice, 68);
