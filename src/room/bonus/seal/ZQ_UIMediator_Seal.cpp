#include "engine/reflect/Replaceable.h"
#include "room/bonus/BonusEndings.h"
#include "room/bonus/seal/ZQ_CircusSealPanel.h"
#include "room/fish/SpecialFishInfo.h"
#include "room/hud/ZQ_UIMediator.h"

// Each call hides the panel, unless a game is running.
Ref<ZQ_CircusSealPanel> ZQ_UIMediator::CircusSealPanel() {
  REPLACEABLE(this);
  const Ref<ZQ_CircusSealPanel> panel = Lazy<ZQ_CircusSealPanel>(m_centerAnchor);
  if (panel && !panel->mIsPanelRunning) panel->Hide();
  return panel;
}

void ZQ_UIMediator::HandleCircusSealPanelNotices(std::shared_ptr<SpecialFishInfo> info) {
  REPLACEABLE(this, info);
  if (!info || !IsOwnSeat(info->notice.cPos)) return;
  const Ref<ZQ_CircusSealPanel> panel = CircusSealPanel();
  if (!panel) {  // that costs the show, but not the prize
    const KillSpecialFishDetailhNoticeDef& kill = info->notice;
    return bonus_endings::PayAndBroadcast(kill.iTotalBet, kill.iShotBet, info->fishType, kill.iMainID);
  }
  panel->AddNotice(info);
  AddSpeFishPanel(info->notice.cPos, panel);
}
