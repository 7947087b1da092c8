/*
 * Passes the notice of an octopus kill to the octopus panel and the HUD, or pays the player's own
 * prize at once when there is no panel.
 */
#include "room/bosses/octopus/ZQ_OctopusFish.h"

#include "data/FishMetaInfo.h"
#include "engine/reflect/Replaceable.h"
#include "room/bonus/BonusEndings.h"
#include "room/bonus/octopus/ZQ_OctopusPanel.h"
#include "room/fish/SpecialFishInfo.h"
#include "room/hud/ZQ_UIMediator.h"

namespace {

const FishMetaInfo kFishTypes(std::type_identity<ZQ_OctopusFish>(), {1602});

}  // namespace

void ZQ_OctopusFish::HandleKillNotice(std::shared_ptr<SpecialFishInfo> info) {
  REPLACEABLE(this, info);
  ZQ_UIMediator& ui = *ZQ_UIMediator::Instance();
  const Ref<ZQ_OctopusPanel> panel = ui.OctopusPanel();
  if (!panel && IsKilledByMe()) {  // that costs the show, but not the prize
    const KillSpecialFishDetailhNoticeDef& kill = info->notice;
    return bonus_endings::PayAndBroadcast(kill.iTotalBet, kill.iShotBet, info->fishType, kill.iMainID);
  }
  // Someone else's kill without a panel still goes on to the HUD, with a null panel.
  if (panel) panel->AddNotice(info);
  ui.HandleGamingUIFishNotice(info, panel);
  ui.ResetWaitPanelTime();
}
