/*
 * Lets the player step through the base points on offer and start a game with one. The chosen
 * point is kept in the player's node, and the label shows it multiplied by CLIENT_BET. The check
 * of the money reads the point back from the label, so each change of the point must be followed
 * by RefreshScreenPoint.
 */
#include "cards/doudizhu/panels/KXDDZ_GameBetPanel.h"

#include "app/sound/PlaySound.h"
#include "cards/doudizhu/KXDDZ_GameAssetPath.h"
#include "cards/doudizhu/Panels.h"
#include "cards/doudizhu/Widgets.h"
#include "cards/doudizhu/model/KXDDZ_GamePlayerNode.h"
#include "cards/doudizhu/net/KXDDZMsg.h"
#include "cards/doudizhu/panels/KXDDZ_GameTaskPanel.h"
#include "cards/doudizhu/panels/KXDDZ_GameTipsPanel.h"
#include "cards/doudizhu/start/KXDDZ_GameStartPanel.h"
#include "data/global/GlobalHelpers.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/widgets/UISprite.h"

using namespace KXDDZ;

void KXDDZ_GameBetPanel::OnClick(GameObject& go) {
  REPLACEABLE(this, go);
  if (go.Is(increaseBtn)) IncreaseBtnEvent();
  if (go.Is(addBtn)) AddBtnEvent();
  if (go.Is(startBtn)) StartBtnEvent();
}

void KXDDZ_GameBetPanel::SetVisible(bool b) {
  REPLACEABLE(this, b);
  SingletonPanel::SetVisible(b);
}

void KXDDZ_GameBetPanel::RefreshScreenPoint() {
  REPLACEABLE(this);
  const KXDDZ_GamePlayerNode& me = Player();
  betPointLab->SetText(me.iCanSelectPoint.empty() ? "" : std::to_string(me.iSelectPoint * ZQ_GlobalData::CLIENT_BET));
}

void KXDDZ_GameBetPanel::RefreshBet() {
  REPLACEABLE(this);
  wildcardRule->SetVisible(Player().m_roomInfo.bMode == kWildcardMode);
  Step(0);
}

// Round and round.
void KXDDZ_GameBetPanel::Step(int by) {
  KXDDZ_GamePlayerNode& me = Player();
  if (const int count = me.iCanSelectPoint.size(); count > 0) {
    // Adding the count keeps the index from going negative: with five points, a step of -1 from
    // index 0 gives (0 - 1 + 5) % 5 = 4, the last one.
    me.iSelectPoint = me.iSelectPointHistory = me.iCanSelectPoint[(me.GetCurSeletPointIndex() + by + count) % count];
  }
  RefreshScreenPoint();
}

void KXDDZ_GameBetPanel::TurnToCanSelectMinPoint() {
  REPLACEABLE(this);
  // Sets the current point only; iSelectPointHistory keeps what the player last stepped to.
  Player().iSelectPoint = Player().GetCanSelectMinPoint();
  RefreshScreenPoint();
}

bool KXDDZ_GameBetPanel::IsMoneyEnoughToStart() {
  REPLACEABLE(this);
  const int point = NumberOn(*betPointLab) / global_data::BetDivisor();
  return Player().iMoney >= Player().GetThisPointNeedMoney(point);
}

void KXDDZ_GameBetPanel::IncreaseBtnEvent() {
  REPLACEABLE(this);
  if (Player().GetCurSeletPointIndex() != 0) PlaySound(KXDDZ_GameAssetPath::s_music_btnAddPoint);
  Step(-1);
}

void KXDDZ_GameBetPanel::AddBtnEvent() {
  REPLACEABLE(this);
  PlaySound(KXDDZ_GameAssetPath::s_music_btnAddPoint);
  Step(1);
}

void KXDDZ_GameBetPanel::StartBtnEvent() {
  REPLACEABLE(this);
  const KXDDZ_GamePlayerNode& me = Player();
  // The network is checked first, so its tip appears even if no point is on offer. An empty offer
  // also leaves the label blank, with no number for the money check to read.
  if (!KXDDZ_GameTipsPanel::RequireNetwork() || me.iCanSelectPoint.empty()) return;
  if (!IsMoneyEnoughToStart()) {
    TipsPanel().ShowTips(MONEY_NOT_ENOUGH, true, true);
    TipsPanel().OpenTimer();
    // Nothing is sent after the fall to the lowest point, so the player has to press start again.
    return TurnToCanSelectMinPoint();
  }
  KXDDZMsg::SendGameStartReq(me.iSelectPoint);
  StartPanel().SetNeedHideBtnVisible(false);
  // The task has an award for each base point on offer, hence the index and not the point.
  if (me.bHasTask) TaskPanel().ShowTaskUI(me.GetCurSeletPointIndex());
}
