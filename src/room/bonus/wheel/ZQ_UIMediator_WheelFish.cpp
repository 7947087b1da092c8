#include "engine/reflect/Replaceable.h"
#include "room/fish/SpecialFishInfo.h"
#include "room/hud/ZQ_UIMediator.h"

void ZQ_UIMediator::HandleShowZhuanPanFishPanelNotices(std::shared_ptr<SpecialFishInfo> info) {
  REPLACEABLE(this, info);
  if (!info || !IsOwnSeat(info->notice.cPos)) return;
  PENDING(ZQ_ZhuanPanFishPanel, "ZhuanPanFishPanel()->AddNotice(info), then AddSpeFishPanel with it");
}
