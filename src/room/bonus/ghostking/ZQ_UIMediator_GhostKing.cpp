/*
 * Registers, while static objects are built, the handler that passes notices of the ghost king
 * fish on to the ghost king's panel.
 */
#include "engine/reflect/Replaceable.h"
#include "models/room/FishTypes.h"
#include "room/bonus/HandOver.h"
#include "room/bonus/ghostking/ZQ_GhostKingPanel.h"

namespace {

const BonusGames kGame = {{FishTypes::g_iGhostKingFish, &ZQ_UIMediator::HandleGhostKingPanelNotices}};

}  // namespace

void ZQ_UIMediator::HandleGhostKingPanelNotices(std::shared_ptr<SpecialFishInfo> info) {
  REPLACEABLE(this, info);
  hand_over::ToPanel(*this, info, &ZQ_UIMediator::GhostKingPanel);
}
