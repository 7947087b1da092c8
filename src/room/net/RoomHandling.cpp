/*
 * Holds the bodies of small helpers that room handlers share: milestone records sent under the
 * user's id, the end of loading, and spending a prop's whole stock.
 */
#include "room/net/RoomHandling.h"

#include "net/session/GameRecord.h"
#include "room/ZQ_GameMain.h"

namespace room_net {

void Report(Milestone milestone) {
  if (!Global::s_bNeedNewerGuide) ReportRecord(static_cast<int>(milestone));
}

void ReportRecord(int recordId) { GameRecord::getInstance()->SendRecord(Global::m_iUserId, recordId, 0); }

void EndLoading() {
  if (const auto scene = ZQ_GameMain::GetInstance()) scene->delayDestory();
}

void UseUp(ZQ_GamePlayerNode& player, int propId) { player.UseProp(propId, player.GetPropNum(propId)); }

}  // namespace room_net
