/*
 * Turns a change in one player's gold or gems into a notice that the others at its table receive
 * on their fish links.
 */
#include "localserver/room/session/Neighbours.h"

#include "engine/reflect/Json.h"
#include "localserver/room/session/Table.h"
#include "net/records/room/LogicRecords.h"
#include "net/records/room/PropRecords.h"

namespace localserver {

void TellNeighbours(const Player& player, const Items& changes) {
  if (!player.table) return;
  RedisProp money;
  for (const auto& [id, count] : changes) {
    if ((id == kGold || id == kGems) && count != 0)
      money.asset.push_back({AssetItem::kMoney, id, static_cast<int>(count)});
  }
  // A change of other items only, or of 0 gold, tells the table nothing.
  if (money.asset.empty()) return;
  const SyncRedisRes notice{.cPos = player.seat, .cType = SyncRedisReq::kProps, .cStringResponse = ToJsonText(money)};
  for (Player* other : player.table->Players()) {
    if (other != &player) other->SendFish(notice.cMsgType, notice);
  }
}

}  // namespace localserver
