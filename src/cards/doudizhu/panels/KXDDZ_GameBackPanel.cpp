/*
 * Turns a tap on the reselect area into lowering the raised cards.
 */
#include "cards/doudizhu/panels/KXDDZ_GameBackPanel.h"

#include "cards/doudizhu/hand/CardSpriteManage.h"
#include "cards/doudizhu/hand/KXDDZ_CardClickCtrl.h"
#include "cards/doudizhu/play/KXDDZ_GamePlayPanel.h"

void KXDDZ_GameBackPanel::OnClick(GameObject& go) {
  REPLACEABLE(this, go);
  if (go.Is(ReSelectArea)) ReSelectEvent();
}

void KXDDZ_GameBackPanel::ReSelectEvent() {
  REPLACEABLE(this);
  KXDDZ_CardClickCtrl::bFirstClick = false;
  // With no card raised, the place in the tips is kept; only the first-click flag is cleared.
  if (CardSpriteManage::GetSelectCards().empty()) return;
  CardSpriteManage::ResetAllSelectCard();
  KXDDZ_GamePlayPanel::tipsIndex = 0;
}
