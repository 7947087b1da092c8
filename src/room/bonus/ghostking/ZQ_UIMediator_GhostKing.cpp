#include "engine/reflect/Replaceable.h"
#include "room/bonus/BonusEndings.h"
#include "room/bonus/ghostking/ZQ_GhostKingPanel.h"
#include "room/fish/SpecialFishInfo.h"
#include "room/hud/ZQ_UIMediator.h"

void ZQ_UIMediator::HandleGhostKingPanelNotices(std::shared_ptr<SpecialFishInfo> info) {
  REPLACEABLE(this, info);
  if (!info || !IsOwnSeat(info->notice.cPos)) return;
  const Ref<ZQ_GhostKingPanel> panel = GhostKingPanel();
  if (!panel) {  // that costs the game, but not the prize
    const KillSpecialFishDetailhNoticeDef& kill = info->notice;
    return bonus_endings::PayAndBroadcast(kill.iTotalBet, kill.iShotBet, info->fishType, kill.iMainID);
  }
  panel->AddNotice(info);
  AddSpeFishPanel(info->notice.cPos, panel);
}
