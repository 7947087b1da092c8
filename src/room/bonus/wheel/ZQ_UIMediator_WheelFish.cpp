#include "engine/reflect/Replaceable.h"
#include "room/bonus/HandOver.h"
#include "room/bonus/wheel/ZQ_ZhuanPanFishPanel.h"

void ZQ_UIMediator::HandleShowZhuanPanFishPanelNotices(std::shared_ptr<SpecialFishInfo> info) {
  REPLACEABLE(this, info);
  hand_over::ToPanel(*this, info, &ZQ_UIMediator::ZhuanPanFishPanel);
}
