#include "engine/reflect/Replaceable.h"
#include "room/fish/SpecialFishInfo.h"
#include "room/hud/ZQ_UIMediator.h"

Ref<ZQ_CircusSealPanel> ZQ_UIMediator::CircusSealPanel() {
  const Ref<ZQ_CircusSealPanel> panel = Lazy<ZQ_CircusSealPanel>(m_centerAnchor);
  PENDING(ZQ_CircusSealPanel, "every call deactivates the panel's object");
  return panel;
}

void ZQ_UIMediator::HandleCircusSealPanelNotices(std::shared_ptr<SpecialFishInfo> info) {
  REPLACEABLE(this, info);
  if (!info || !IsOwnSeat(info->notice.cPos)) return;
  PENDING(ZQ_CircusSealPanel, "CircusSealPanel()->AddNotice(info), then AddSpeFishPanel with it");
}
