/*
 * Colours a bind code for display and tells from the player's time stamp and remaining seconds
 * whether it has run out.
 */
#include "lobby/account/BindCode.h"

#include "data/global/Ticks.h"
#include "lobby/scene/Lobby.h"
#include "models/lobby/ZQ_LbPlayerNode.h"

using namespace lobby;

std::string BindCodeText(const std::string& code) {
  std::string text;
  for (const char character : code) {
    if (character >= '0' && character <= '9') text += fmt::format("[ffff00]{}[-]", character);
    if (character >= 'a' && character <= 'z') text += fmt::format("[ff880f]{}[-]", character);
  }
  return text;
}

bool HasBindCodeExpired() {
  // Ticks are divided down to seconds to match the fields; the code counts as expired from the
  // final second itself.
  return Player().m_iBindCodeCurTimeStamp + Player().m_iBindCodeLeftTime <= ticks::LocalNow() / ticks::kPerSecond;
}
