/*
 * Hands the text to the platform's clipboard, then shows a success message as the main tip.
 */
#include "lobby/panels/CopyInLobby.h"

#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/panels/ZQ_LbTipsPanel.h"
#include "lobby/scene/Lobby.h"
#include "platform/PlatformAPI.h"

void CopyInLobby(const std::string& text) {
  PlatformAPI::CopyTextToClipboard(text);
  lobby::Lobby().TipsPanel()->DisplayMainTips("复制成功");
}
