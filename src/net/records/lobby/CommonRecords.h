#pragma once

#include "net/Wire.h"

// What many replies of the web server share.

// In reply 27.
struct CheckHaveLongNext {
  int64_t size = 0;
};
WIRE_SIZE(CheckHaveLongNext, 8);

// The count before a run of records.
struct CheckHaveNext {
  int32_t size = 0;
};
WIRE_SIZE(CheckHaveNext, 4);

struct CheckHaveNextByte {
  uint8_t size = 0;
};
WIRE_SIZE(CheckHaveNextByte, 1);

namespace lobby {

// The error block: what any reply is when its first byte is 255.
struct CommonRes {
  static constexpr int kBadRequest = 94;  // after these two, the player must log in again
  static constexpr int kBadSession = 97;
  static constexpr int kDuplicate = 105;  // the request was sent twice, of which the player needn't know

  int32_t iResult = 0;
  int32_t iCode = 0;
  Text<128> szMsgText;
};
WIRE_SIZE(CommonRes, 136);

}  // namespace lobby
