#pragma once

#include <cstdint>
#include <string>

// A text that waits for the broadcast bar.
class BullMessage {
 public:
  static constexpr int kFromPlayer = 1;  // every other type is the system's

  int m_iMsgType = 0;
  int m_iVipLev = 0;
  std::string m_szContent;
  float bullDelay = 0;  // seconds before it may join the queue, so that it doesn't give away a show's result

  BullMessage(int iType, int iVipType, const std::string& content, bool bReplace, bool floatDelay);

  // Both leave the name as it is when the scripts have no mask. A congratulation begins `恭喜:("name")`.
  static std::string MaskedName(const std::string& name);
  static std::string WithWinnerMasked(const std::string& content);
};

// A very great win, which gets a card instead of a text.
struct NewBullMessage {
  enum Coin { kGold, kMagicStones };

  int m_iMsgType = 0;
  int m_iVipLev = 0;
  int m_iFishType = 0;
  int m_iRoomType = kGold;
  int64_t m_iValue = 0;  // as it is shown
  std::string m_iPlayerName;
};
