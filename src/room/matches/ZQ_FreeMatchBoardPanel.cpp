/*
 * Shows each player's free match points on a board at his seat. Seats come in two numberings:
 * AddPlayer and OnGetMatchResult take the table's, and RefreshFreeMatchPoint takes the position on
 * the screen, by which the boards are indexed.
 */
#include "room/matches/ZQ_FreeMatchBoardPanel.h"

#include "engine/reflect/Replaceable.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/session/GDUtil.h"

void ZQ_FreeMatchBoardPanel::Start() {
  REPLACEABLE(this);
  StartBoards(0);
}

void ZQ_FreeMatchBoardPanel::FreeMatchAdjust() {
  REPLACEABLE(this);
  m_TaskAddPoint = 0;
  AdjustPostion();
  EnterScene();
}

void ZQ_FreeMatchBoardPanel::AddPlayer(int iPos) {
  REPLACEABLE(this, iPos);
  const ZQ_GameTableItem& table = *GDUtil::GameTableItem();
  if (!table.IsSeat(iPos)) return Log::Error("AddPlayer pos ->{}", iPos);
  const Ref<ZQ_GamePlayerNode> player = table.PlayerAt(iPos);
  if (!player || !ZQ_GameTableItem::IsRoomSeat(player->m_iDisplayPos))
    return Log::Error("AddPlayer newPlayer error {}", iPos);
  ShowBoard(player->m_iDisplayPos, player->m_iFreeMatchCurPoint);
  // ShowBoard comes first and this takes the board away again, for the own player only, when he
  // has no shots left. Other players keep theirs.
  const bool isIdle = player == GDUtil::GamePlayerNode() && player->m_iFreeMatchLeftShotNum < 1;
  if (isIdle) match_boards[player->m_iDisplayPos]->SetActive(false);
}

void ZQ_FreeMatchBoardPanel::RefreshFreeMatchPoint(int iCurMatchPoint, int iDisPlayPos) {
  REPLACEABLE(this, iCurMatchPoint, iDisPlayPos);
  if (ZQ_GameTableItem::IsRoomSeat(iDisPlayPos)) return ShowPoints(iCurMatchPoint, iDisPlayPos);
  Log::Error("ZQ_FreeMatchBoardPanel.RefreshFreeMatchPoint  --> {} --> {}", iDisPlayPos, iCurMatchPoint);
}

void ZQ_FreeMatchBoardPanel::OnGetMatchResult(int iPos) {
  REPLACEABLE(this, iPos);
  // A running bonus of one's own is dropped before AddPlayer draws the board anew.
  if (iPos == room::OwnSeat()) DropBonus();
  AddPlayer(iPos);
}
