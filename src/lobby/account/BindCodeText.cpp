/*
 * Prepares a bind code for display, checks its expiry against the local clock, and copies text
 * with a notice in the lobby.
 */
#include "lobby/account/BindCodeText.h"

#include "data/global/Ticks.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/model/ZQ_LbPlayerNode.h"
#include "lobby/panels/ZQ_LbTipsPanel.h"
#include "lobby/scene/Lobby.h"
#include "platform/PlatformAPI.h"

using namespace lobby;

std::string BindCodeText(const std::string& code) {
  std::string text;
  for (const char character : code) {
    // "a7-B" becomes "[ff880f]a[-][ffff00]7[-]": the dash and the capital match neither test and
    // vanish.
    if (character >= '0' && character <= '9') text += fmt::format("[ffff00]{}[-]", character);
    if (character >= 'a' && character <= 'z') text += fmt::format("[ff880f]{}[-]", character);
  }
  return text;
}

bool HasBindCodeExpired() {
  // With stamp 1000 and 60 seconds left, it is expired from 1060 on.
  return Player().m_iBindCodeCurTimeStamp + Player().m_iBindCodeLeftTime <= ticks::LocalNow() / ticks::kPerSecond;
}

void CopyInLobby(const std::string& text) {
  PlatformAPI::CopyTextToClipboard(text);
  Lobby().TipsPanel()->DisplayMainTips("复制成功");
}
