#pragma once

#include "net/MsgHeads.h"

// How the replies that ask for the second password answer: those to its check, to a present, and of the safe box.
enum class SecondPasswordResult : int32_t { kRight = 0, kNotSet = 1, kWrong = 2, kLocked = 3 };
inline constexpr int kSecondsOfLock = 1800;  // after too many wrong ones
// What stands in the field until the player types. A client that sends it has made no guess.
inline constexpr const char* kSecondPasswordPrompt = "请输入密码_";

// Request 899: a prop goes from one player to another.
inline constexpr int kSendPresentMsg = 899;

struct SendPresentReqDef {
  enum Type { kAsPresent, kAsMail };

  LBMsgHeadDef msgHead;
  int32_t iUserID = 0;  // who is to get it
  int32_t iPropId = 0;
  int32_t iPropNum = 0;
  int32_t iPresentType = kAsPresent;
  Text<20> presentPwd;
};
WIRE_SIZE(SendPresentReqDef, 76);

// Reply 899.
struct SendPresentResDef {
  int32_t iResult = 0;  // a `SecondPasswordResult`
  int32_t iProtectLeftTime = 0;
};
WIRE_SIZE(SendPresentResDef, 8);
