#include "room/matches/ZQ_MatchBoardPanel.h"

#include "app/sound/PlaySound.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/matches/ZQ_MatchProfiles.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/session/GDUtil.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/tips/ZQ_ReadygoPanel.h"
#include "room/hud/tips/ZQ_TipsPanel.h"
#include "room/matches/ZQ_MatchPanel.h"
#include "trade/matches/MatchEntry.h"
#include "ui/dialogs/ZQ_AlertPanel.h"
#include "ui/kit/Widgets.h"

using Global = ZQ_GlobalData;

namespace {

constexpr double kSecondsUntilStart = 0.5;

}  // namespace

void ZQ_MatchBoardPanel::Start() {
  REPLACEABLE(this);
  if (StartBoards(NotchWidth())) shot_part = match_board->FindDeep("shot_part");
}

void ZQ_MatchBoardPanel::MatchAdjust() {
  REPLACEABLE(this);
  m_TaskAddPoint = 0;
  AdjustPostion();
  EnterScene();
  CheckIsMatchBet();
  Later(&ZQ_MatchBoardPanel::ShowMatchStart, kSecondsUntilStart);
}

void ZQ_MatchBoardPanel::CheckIsMatchBet() {
  REPLACEABLE(this);
  if (!IsShown(*this)) return;
  const ZQ_GamePlayerNode& me = room::Me();
  const int64_t bet = me.m_iCurBetValue, highest = me.m_iCurMaxBetValue();
  const int64_t least = ZQ_MatchProfiles::GetMatchConf()->m_iMatchChangeBetMin;
  const bool counts = bet == highest || bet >= least;
  const bool mayRaise = !counts && highest > least;
  shot_num_lab->SetVisible(counts);
  warning_spr->SetVisible(!counts && !mayRaise);
  min_bet_spr->SetVisible(mayRaise);
  min_bet_lab->SetText(mayRaise ? std::to_string(least) : "");
}

void ZQ_MatchBoardPanel::OnSignUpSuccess() {
  REPLACEABLE(this);
  if (GDUtil::GameGlobalParam()->m_iRoomType != ROOM_MATCH) {
    return ZQ_UIMediator::Instance()->TipsPanel()->ChangeMatchRoomTip();
  }
  ZQ_GamePlayerNode& me = room::Me();
  me.m_bAlreadySignUpReq = false;
  match_board->SetActive(true);
  RefreshMatchShotNum(me.m_iMatchLeftShotNum);
  RefreshMatchPoint(me.m_iMatchCurPoint, me.m_iDisplayPos);
  ShowMatchStart();
}

void ZQ_MatchBoardPanel::RefreshMatchShotNum(int iCurMatchShotNum) {
  REPLACEABLE(this, iCurMatchShotNum);
  if (std::exchange(m_iLeftShotNum, iCurMatchShotNum) == iCurMatchShotNum) return;
  shot_num_lab->SetText(iCurMatchShotNum);
  if (iCurMatchShotNum < 1) match_board->SetActive(false);
}

void ZQ_MatchBoardPanel::RefreshMatchPoint(int iCurMatchPoint, int iDisPlayPos) {
  REPLACEABLE(this, iCurMatchPoint, iDisPlayPos);
  if (!GDUtil::GamePlayerNode()) return Log::Info("RefreshMatchPoint playerNode is null!");
  for (const int position : {OwnPosition(), iDisPlayPos}) {
    if (!ZQ_GameTableItem::IsRoomSeat(position))
      return Log::Info("RefreshMatchPoint Display Pos is error! {}", position);
  }
  ShowPoints(iCurMatchPoint, iDisPlayPos);
}

void ZQ_MatchBoardPanel::OwnPointsChanged() { PlaySound("match_pt_jump"); }

void ZQ_MatchBoardPanel::OnMatchShot(int iCurMatchPoint, int iDisPlayPos) {
  REPLACEABLE(this, iCurMatchPoint, iDisPlayPos);
  RefreshMatchPoint(iCurMatchPoint, iDisPlayPos);
}

void ZQ_MatchBoardPanel::ShowMatchStart() {
  REPLACEABLE(this);
  CancelLater(&ZQ_MatchBoardPanel::ShowMatchStart);
  if (!std::exchange(Global::g_bIsShowMatchStart, false)) return;
  ZQ_UIMediator& ui = *ZQ_UIMediator::Instance();
  if (const auto signUp = ui.MatchPanel()) signUp->ShowPanel(false);
  if (const auto countdown = ui.ReadygoPanel()) countdown->ShowPanel();
}

void ZQ_MatchBoardPanel::AddPlayer(int iPos) {
  REPLACEABLE(this, iPos);
  const Ref<ZQ_GamePlayerNode> player = GDUtil::GameTableItem()->PlayerAt(iPos);
  if (!player || !ZQ_GameTableItem::IsRoomSeat(player->m_iDisplayPos))
    return Log::Error("there is no board for seat {}", iPos);
  ShowBoard(player->m_iDisplayPos, player->m_iMatchCurPoint);
  if (player != GDUtil::GamePlayerNode()) return;
  const int shots = player->m_iMatchLeftShotNum;
  if (shots < 1) return match_boards[player->m_iDisplayPos]->SetActive(false);
  m_iLeftShotNum = shots;
  shot_num_lab->SetText(shots);
}

void ZQ_MatchBoardPanel::OnMatchOver(bool bIsSelfMatchOver) {
  REPLACEABLE(this, bIsSelfMatchOver);
  if (!IsShown(*this)) return;
  if (bIsSelfMatchOver) {
    DropBonus();
    return match_board->SetActive(false);
  }
  ZQ_AlertPanel::GetInstance()->DisplayExitGame("比赛结束，记得明天再来参加哦！", "", true, 0);
}

void ZQ_MatchBoardPanel::GoToMatchRoom() {
  REPLACEABLE(this);
  GoToPrizeMatch();
}
