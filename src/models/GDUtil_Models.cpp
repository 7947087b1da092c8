/*
 * Hands out the session's player, parameters and table as the types of the room or of the lobby.
 * Both variants cast the same current object, so the caller has to pick the one that suits the
 * scene.
 */
#include "data/global/GameState.h"
#include "models/lobby/ZQ_LBGlobalParam.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/session/GDUtil.h"

Ref<ZQ_GamePlayerNode> GDUtil::GamePlayerNode() { return myPlay().As<ZQ_GamePlayerNode>(); }
Ref<ZQ_GameGlobalParam> GDUtil::GameGlobalParam() { return globalParams().As<ZQ_GameGlobalParam>(); }
Ref<ZQ_GameTableItem> GDUtil::GameTableItem() { return tableItem().As<ZQ_GameTableItem>(); }
Ref<ZQ_LbPlayerNode> GDUtil::LobbyPlayerNode() { return myPlay().As<ZQ_LbPlayerNode>(); }
Ref<ZQ_LBGlobalParam> GDUtil::LobbyGlobalParam() { return globalParams().As<ZQ_LBGlobalParam>(); }

// Looks under the lobby's key instead of at the current player; null when nothing is kept there or
// it has another type.
Ref<ZQ_LbPlayerNode> GDUtil::KeptLobbyPlayer() {
  const auto kept = _dicPlayerNode.find(kLobbyScene);
  return kept == _dicPlayerNode.end() ? nullptr : dynamic_cast<ZQ_LbPlayerNode*>(kept->second.get());
}
