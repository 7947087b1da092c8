#pragma once

#include <memory>
#include <string>

#include "engine/core/Clock.h"
#include "net/Wire.h"

class Font;

// The lobby's small tools.
class ZQ_LbCommMethod {
 public:
  // A face of the game's one source of chance.
  struct Dice {
    int Next(int below) const;
    int Next(int from, int below) const;
  };

  static inline std::shared_ptr<Font> m_pNewFont;
  static inline Dice g_random;

  // Before a game's scene is loaded.
  static void LeaveLobby();
  // Does nothing unless a script replaces it.
  static void QuitLobby();

  // From seconds since 1970 to the local calendar, and back.
  static DateTime GetNoralTime(int iTime);
  static int64_t ConvertDateTime(const DateTime& time);
  // "01:02:05"; the hours go on past 24.
  static std::string ConvertSecondToTime(int seconds);

  // Passes over what is no hexadecimal digit, and an odd last one, and counts those.
  static Bytes GetBytes(const std::string& hexString, int& discarded);
  // Throws at what is no hexadecimal digit.
  static Bytes HexToByte(const std::string& hexString);
};
