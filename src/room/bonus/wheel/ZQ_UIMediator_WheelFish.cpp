/*
 * Ties the wheel fish's type to its handler, which passes the notice of such a kill to the wheel
 * panel through the shared hand-over.
 */
#include "engine/reflect/Replaceable.h"
#include "models/room/FishTypes.h"
#include "room/bonus/HandOver.h"
#include "room/bonus/wheel/ZQ_ZhuanPanFishPanel.h"

namespace {

const BonusGames kGame = {{FishTypes::g_iZhuanPanFish, &ZQ_UIMediator::HandleShowZhuanPanFishPanelNotices}};

}  // namespace

void ZQ_UIMediator::HandleShowZhuanPanFishPanelNotices(std::shared_ptr<SpecialFishInfo> info) {
  REPLACEABLE(this, info);
  hand_over::ToPanel(*this, info, &ZQ_UIMediator::ZhuanPanFishPanel);
}
