/*
 * Looks up a room's three models through GDUtil and keeps each in a mutable field, so the const
 * getters can fill it on first use. An empty result isn't kept, so the next call looks again. The
 * seat helpers build on these getters.
 */
#include "room/net/RoomModels.h"

#include "models/room/FishSocket.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/session/GDUtil.h"

Ref<ZQ_GameGlobalParam> RoomModels::globalParam() const {
  if (!tempGlobalParam) tempGlobalParam = GDUtil::GameGlobalParam();
  return tempGlobalParam;
}

Ref<ZQ_GameTableItem> RoomModels::tableItem() const {
  if (!tempTableItem) tempTableItem = GDUtil::GameTableItem();
  return tempTableItem;
}

Ref<ZQ_GamePlayerNode> RoomModels::playerNode() const {
  if (!tempPlayerNode) tempPlayerNode = GDUtil::GamePlayerNode();
  return tempPlayerNode;
}

Ref<ZQ_GamePlayerNode> RoomModels::myPlay() const { return playerNode(); }

Ref<ZQ_GamePlayerNode> RoomModels::PlayerAt(int seat) const { return tableItem()->PlayerAt(seat); }

// Only for use inside a room, since myPlay() has to be there.
bool RoomModels::IsOwnSeat(int seat) const { return seat == myPlay()->m_iTableNumExtra; }

void RoomModels::Raise(const std::string& name, const Value& content) const { room::Raise(name, content); }

// A negative display position means no place on the screen yet.
Ref<ZQ_GamePlayerNode> RoomModels::ShownPlayerAt(int seat) const {
  const Ref<ZQ_GamePlayerNode> player = PlayerAt(seat);
  return player && player->m_iDisplayPos >= 0 ? player : nullptr;
}
