// From one level to the next, and from the last through the treasure box to the first.

#include "cards/gems/LHDB_GamePlayerNode.h"
#include "cards/gems/board/LHDB_WdtOre.h"
#include "cards/gems/box/LHDB_BaoHe.h"
#include "cards/gems/box/LHDB_PassAll.h"
#include "cards/gems/view/LHDB_AnimChangeLV.h"
#include "cards/gems/view/LHDB_GameView.h"
#include "cards/gems/view/LHDB_WdtWinRecord.h"
#include "engine/core/Log.h"

// The first callback runs when the curtain has closed, the second when it is gone.
void LHDB_GameView::ChangeLevel() {
  LHDB_AnimChangeLV::Show(gameObject->Parent(), {this, &LHDB_GameView::CallBackAnimChangeLvClosed},
                          {this, &LHDB_GameView::CallBackAnimChangeLvEnd});
}

// Swaps level, board, background and records while the curtain hides them. The player node is
// changed first, since the calls below read the new level and ore count from it.
void LHDB_GameView::CallBackAnimChangeLvClosed() {
  Log::Info("CallBackAnimChangeLvClosed----");
  HideUIAnim(false);
  LHDB_GamePlayerNode& me = Me();
  me.m_iOreLastNum = lhdb::kOresOfALevel;
  // With three levels, 1 becomes 2, and 3 becomes 3 % 3 + 1 = 1.
  me.m_iCurLevel = me.m_iCurLevel % me.MAX_LEVEL + 1;
  m_scriptStoneLogic->StartNewLv(me.m_iCurLevel, me.m_iOreLastNum, me.GetMinDispelNum());
  ShowGameLevel(me.m_iCurLevel);
  m_scriptWdtWinRecord->Clean(false);
}

void LHDB_GameView::CallBackAnimChangeLvEnd() {
  // Until here m_bPlaying has kept OnBtnStart from starting a play behind the curtain.
  Me().m_bPlaying = false;
  AwaitAutoStart();
}

// From the end of the last level until the curtain has closed behind the box.
bool LHDB_GameView::IsBoxOwed() const {
  // Read from the board and not from a flag, so it also holds after a return to a finished last
  // level.
  return Me().m_iCurLevel == LHDB_GamePlayerNode::MAX_LEVEL && m_scriptWdtOre->GetCurLvOreNum() == 0;
}

void LHDB_GameView::OnPassAll() {
  Log::Info("OnPassAll----");
  LHDB_PassAll::Show(gameObject->Parent(), {this, &LHDB_GameView::OnBtnOpenBaoHe});
}

void LHDB_GameView::OnBtnOpenBaoHe() {
  Ask(LHDB_Msg::OPEN_BAOHE_REQ, lhdb::OpenBaoheReqDef{.iUserID = Me().m_iUserID});
}

void LHDB_GameView::HandleOpenBaoheRes(const lhdb::OpenBaoheResDef& pMsgRes) {
  askedAt_.reset();
  // The box belongs to the background object, so it is looked up there at the time of the answer.
  const Ref<LHDB_BaoHe> box = game_bg ? game_bg->Get<LHDB_BaoHe>() : nullptr;
  if (box) box->ShowBaoHe(pMsgRes.iAwardIndex, pMsgRes.iPropID, pMsgRes.iPropNum);
}

// Gold rolls up on the label, the second currency is just added, and any other prize changes
// neither. The way on to the first level is the same in each case.
void LHDB_GameView::CallBackBaoHeGameEnd(int iPropID, int64_t iPropNum) {
  if (iPropID == LHDB_PROP_ID::PROP_ID_MONEY) {
    Me().m_iMoney = Me().m_iMoney + iPropNum;
    RollToGold();
  } else if (iPropID == LHDB_PROP_ID::PROP_ID_SECOND_MONEY) {
    Me().m_iDiamond += iPropNum;
  }
  ChangeLevel();
}
