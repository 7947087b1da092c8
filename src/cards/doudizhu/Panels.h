#pragma once

class KXDDZ_GameAnimPanel;
class KXDDZ_GameBetPanel;
class KXDDZ_GameEffPanel;
class KXDDZ_GameMsgWaitPanel;
class KXDDZ_GamePlayPanel;
class KXDDZ_GameResultPanel;
class KXDDZ_GameStartPanel;
class KXDDZ_GameTaskPanel;
class KXDDZ_GameTipsPanel;
class KXDDZ_RewardPoolPanel;
class KXDDZ_Tools;

// Short ways to the panels that call one another. Each makes its panel, if the scene has none yet.
namespace KXDDZ {

KXDDZ_GameAnimPanel& AnimPanel();
KXDDZ_GameBetPanel& BetPanel();
KXDDZ_GameEffPanel& EffPanel();
KXDDZ_GamePlayPanel& PlayPanel();
KXDDZ_GameResultPanel& ResultPanel();
KXDDZ_RewardPoolPanel& RewardPoolPanel();
KXDDZ_GameStartPanel& StartPanel();
KXDDZ_GameTaskPanel& TaskPanel();
KXDDZ_GameTipsPanel& TipsPanel();
KXDDZ_GameMsgWaitPanel& WaitPanel();
KXDDZ_Tools& Tools();

}  // namespace KXDDZ
