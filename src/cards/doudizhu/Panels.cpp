/*
 * Turns the singletons of the table's panels into plain references. The header only declares their
 * classes, so including it doesn't draw in the panels; the full types are needed here, and a
 * caller that uses a panel's members needs that panel's own header too. The instance is looked up
 * at each call and nothing is kept here.
 */
#include "cards/doudizhu/Panels.h"

#include "cards/doudizhu/KXDDZ_Tools.h"
#include "cards/doudizhu/draw/KXDDZ_RewardPoolPanel.h"
#include "cards/doudizhu/panels/KXDDZ_GameBetPanel.h"
#include "cards/doudizhu/panels/KXDDZ_GameMsgWaitPanel.h"
#include "cards/doudizhu/panels/KXDDZ_GameResultPanel.h"
#include "cards/doudizhu/panels/KXDDZ_GameTaskPanel.h"
#include "cards/doudizhu/panels/KXDDZ_GameTipsPanel.h"
#include "cards/doudizhu/play/KXDDZ_GamePlayPanel.h"
#include "cards/doudizhu/shows/KXDDZ_GameAnimPanel.h"
#include "cards/doudizhu/shows/KXDDZ_GameEffPanel.h"
#include "cards/doudizhu/start/KXDDZ_GameStartPanel.h"

namespace KXDDZ {

KXDDZ_GameAnimPanel& AnimPanel() { return *KXDDZ_GameAnimPanel::GetInstance(); }
KXDDZ_GameBetPanel& BetPanel() { return *KXDDZ_GameBetPanel::GetInstance(); }
KXDDZ_GameEffPanel& EffPanel() { return *KXDDZ_GameEffPanel::GetInstance(); }
KXDDZ_GamePlayPanel& PlayPanel() { return *KXDDZ_GamePlayPanel::GetInstance(); }
KXDDZ_GameResultPanel& ResultPanel() { return *KXDDZ_GameResultPanel::GetInstance(); }
KXDDZ_RewardPoolPanel& RewardPoolPanel() { return *KXDDZ_RewardPoolPanel::GetInstance(); }
KXDDZ_GameStartPanel& StartPanel() { return *KXDDZ_GameStartPanel::GetInstance(); }
KXDDZ_GameTaskPanel& TaskPanel() { return *KXDDZ_GameTaskPanel::GetInstance(); }
KXDDZ_GameTipsPanel& TipsPanel() { return *KXDDZ_GameTipsPanel::GetInstance(); }
KXDDZ_GameMsgWaitPanel& WaitPanel() { return *KXDDZ_GameMsgWaitPanel::GetInstance(); }
// Reads `m_instance` directly, where the panels go through `GetInstance`. It has to be set before
// the first call.
KXDDZ_Tools& Tools() { return *KXDDZ_Tools::m_instance; }

}  // namespace KXDDZ
