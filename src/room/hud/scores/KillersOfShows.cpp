/*
 * Keeps the player found at the seat when the kill is noted, so a later change of seats can't
 * redirect the win.
 */
#include "room/hud/scores/KillersOfShows.h"

#include "net/session/GDUtil.h"
#include "room/model/ZQ_GamePlayerNode.h"
#include "room/model/ZQ_GameTableItem.h"

void KillersOfShows::Note(int mainId, int seat) { killers_[mainId] = GDUtil::GameTableItem()->PlayerAt(seat); }

Ref<ZQ_GamePlayerNode> KillersOfShows::Find(int mainId, int seat) {
  const auto killer = killers_.find(mainId);
  return killer == killers_.end() ? GDUtil::GameTableItem()->PlayerAt(seat) : killer->second;
}
