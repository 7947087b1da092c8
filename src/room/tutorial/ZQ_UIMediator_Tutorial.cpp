/*
 * Sets the room up with the player in seat 0, for the tutorial or, without s_bNeedNewerGuide, for
 * practice. The seat's bet, gold and position are settled before the panels are filled, since the
 * calls at the end read gold and position from it.
 */
#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/session/GDUtil.h"
#include "room/ZQ_GameMain.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/pool/ZQ_AwardPoolPanel.h"
#include "room/hud/seat/ZQ_PlaneInfoPanel.h"
#include "room/hud/seat/ZQ_PlayMainPanel.h"
#include "room/hud/tips/ZQ_GameTipPanel.h"
#include "room/tutorial/NewerGuideSteps.h"
#include "trade/offers/ZQ_GameLuaBrige.h"

namespace {

constexpr int kPracticeBet = 100;
constexpr int kTutorialBet = 1;

}  // namespace

void ZQ_UIMediator::AddNewer() {
  REPLACEABLE(this);
  bInit = true;
  InitPlayfieldPanels();

  ZQ_GamePlayerNode& me = room::Me();
  tableItem()->m_ArrSPlayers[0] = GDUtil::SharedMyPlay();
  me.m_iCurBetValue = ZQ_GlobalData::s_bNeedNewerGuide ? kTutorialBet : kPracticeBet;
  if (ZQ_GlobalData::s_bNeedNewerGuide) {
    // The gold has to be saved before it is set to 0. With 5000 gold, playerGoldMax gets 5000 and
    // the counter filled below starts at 0.
    Kelvaro::Common::GuidanceSystem::NewerGuideStep_5::playerGoldMax = me.getMoney();
    me.SetRealGold(0);
  }
  me.m_iDisplayPos = 0;

  InitOwnSeatPanels();
  PlaneInfoPanel()->HidePoCan();
  AwardPoolPanel()->Init();
  GameTipPanel()->Init();
  gameMain->delayDestory();
  ZQ_GameLuaBrige::GetInstance()->HideRebornGiftsIcon();

  PlaneInfoPanel()->AddPlayer(0);
  PlayMainPanel()->AddPlay(me.m_iTableNumExtra, me.m_iDisplayPos);
  PlayMainPanel()->AddMoney(me.getMoney(), me.m_iDisplayPos);
  PlayMainPanel()->AddGem(me.m_iIntegral(), me.m_iDisplayPos);
}
