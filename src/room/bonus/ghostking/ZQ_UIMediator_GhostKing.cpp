#include "engine/reflect/Replaceable.h"
#include "room/fish/SpecialFishInfo.h"
#include "room/hud/ZQ_UIMediator.h"

void ZQ_UIMediator::HandleGhostKingPanelNotices(std::shared_ptr<SpecialFishInfo> info) {
  REPLACEABLE(this, info);
  if (!info || !IsOwnSeat(info->notice.cPos)) return;
  PENDING(ZQ_GhostKingPanel, "GhostKingPanel()->AddNotice(info), then AddSpeFishPanel with it");
}
