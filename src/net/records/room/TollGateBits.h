#pragma once

#include "net/records/room/FishSocketRecords.h"

// The bit fields that say which tollgate runs and which of its fish live, packed and unpacked in one place.

struct TollGateBits {
  enum Change { kFishLeaveFirst = 0, kStartsNow = 1 };

  int id = 0;
  int swatch = 0;
  int lineup = 0;
  int change = kStartsNow;  // in the answer to a login, 0 is a refusal

  UdpTollGateNoticeDef ToNotice() const;
  // The head of an answer in which so many fish follow.
  UdpLoginResDef ToLoginReply(int frame, int fishCount) const;
  static TollGateBits Of(const UdpTollGateNoticeDef& notice);
  static TollGateBits Of(const UdpLoginResDef& reply);
};

// `cFishNumDataLen` of the answer to a login.
struct FishListSize {
  static constexpr int kMostFish = 63;

  int fishCount = 0;
  int messageLength = 0;

  static FishListSize Of(const UdpLoginResDef& reply);
};

// A single fish or a formation in that answer.
struct ListedFishBits {
  int mainId = 0;
  int type = 0;  // as the server numbers them
  bool isFormation = false;
  uint32_t members = 0;  // of a formation, a bit for each
  int script = 0;        // of a formation
  int createFrame = 0;
  int track = 0;
  bool cycles = false;

  UdpFishInTollGateDef Pack() const;
  static ListedFishBits Unpack(const UdpFishInTollGateDef& record);
};
