/*
 * Runs the free match's sign-up dialog around one status. RefreshStatus derives m_iStatus from a
 * notice and the player's counts of shots and sign-ups, OnStatusChange picks the button's face by
 * it, and SignUp decides by it what a press does. Between a request and its answer
 * m_bAlreadySendSignUp blocks both a second request and the opening of the dialog. Start has to
 * run before Init, which copies the pattern that Start looks up. The page of prizes is set by the
 * arrows and recomputed from the scroll position.
 */
#include "room/matches/ZQ_FreeMatchPanel.h"

#include "data/profiles/matches/ZQ_FreeMatchProfile.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/layout/UIGrid.h"
#include "models/room/FishSocket.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "net/records/room/MatchRecords.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "room/ZQ_GameContain.h"
#include "room/drops/OwnDrop.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/pool/ZQ_AwardPoolPanel.h"
#include "room/hud/tips/ShowRoomTip.h"
#include "room/hud/tips/ZQ_ReadygoPanel.h"
#include "room/matches/ZQ_FreeMatchResultPanel.h"
#include "room/matches/ZQ_MatchRulePanel.h"
#include "room/payments/ZQ_InfullPanel.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/kit/PanelSounds.h"
#include "ui/kit/Widgets.h"

namespace {

using Rules = ZQ_FreeMatchProfile;

constexpr const char* kUnranked = "暂未入榜";
constexpr int kPageWidth = 350;
constexpr int kEndOfPrizes = -580;

}  // namespace

void ZQ_FreeMatchPanel::Start() {
  REPLACEABLE(this);
  if (!StartOnce(Grow{.seconds = 0.4f}, Fade{.seconds = 0.4f})) return;
  awardItem = award_list->gameObject->Find("award");
  // The pattern itself stays hidden. AddPrizes switches on each copy.
  awardItem->SetActive(false);
  Hide();
}

void ZQ_FreeMatchPanel::Init() {
  REPLACEABLE(this);
  constexpr int kPrizesOnAPage = 3;
  const Records<FreeMatchAttribute> prizes = Rules::GetAllFreeMatchAttri();
  // This is the index of the last page, counted from 0: eight prizes give 8 / 3 = 2, so pages 0 to
  // 2.
  m_iMaxPage = prizes.size() / kPrizesOnAPage;
  AddPrizes(*awardItem, {prizes.begin(), prizes.end()}, "award_spr", Vec3(0));
  // Until a ranking arrives every row shows its tip for an empty place.
  for (size_t i = 0; i < awards.size(); ++i) ShowRankPoints(i, 0, true);
  player_point_lab->SetText(room::Me().m_iFreeMatchRankPoint);
  player_rank_lab->SetText(kUnranked);
  ShowToday();
  OnStatusChange();
}

void ZQ_FreeMatchPanel::ShowToday() {
  ShowOpeningTime(Rules::GetFreeMatchTime());
  // The answer comes later through RefreshData, so until then the dialog shows the ranking it had.
  SendRankInfoReq();
}

void ZQ_FreeMatchPanel::SendRankInfoReq() {
  REPLACEABLE(this);
  room::Send(ZQ_GameUdpMsgType::UDP_FREE_MATCH_RANK_INFO_REQ, UdpFreeMatchRankInfoReqDef{.cPos = room::OwnSeat()});
}

void ZQ_FreeMatchPanel::ShowPanel(bool bShow) {
  REPLACEABLE(this, bShow);
  if (!bShow) return LeaveScene();
  if (m_bAlreadySendSignUp) return;  // a shot meanwhile would open it over the new attempt
  // The last shot is fired but the result is still to come, so there is nothing to sign up for and
  // a tip takes the dialog's place.
  if (m_iStatus == kPlaying && room::Me().m_iFreeMatchLeftShotNum < 1) {
    return ShowRoomTip("比赛已结束，请耐心等待比赛结果");
  }
  ShowToday();
  InitAwardPanel();
  EnterScene();
}

void ZQ_FreeMatchPanel::RefreshStatus(int iStatus) {
  REPLACEABLE(this, iStatus);
  const int signUps = room::Me().m_iFreeMatchSignUpNum;
  if (iStatus == MatchStatusNotice::kHasClosed) {
    m_iStatus = kOver;
  } else if (iStatus == MatchStatusNotice::kWillOpen) {
    m_iStatus = kNotBegun;
  } else if (iStatus == MatchStatusNotice::kIsOpen) {
    // Shots are tested first, so a running attempt counts as playing however many sign-ups there
    // were. With no shots and no sign-ups the first attempt is offered, and after that the rules
    // decide between another one and none. A notice of some other kind leaves the status as it
    // was.
    m_iStatus = room::Me().m_iFreeMatchLeftShotNum >= 1 ? kPlaying
                : signUps < 1                           ? kMaySignUp
                : Rules::IsCanResignUp(signUps)         ? kMaySignUpAgain
                                                        : kNoChance;
  }
  OnStatusChange();
  // A new day may have begun.
  if (IsShown(*this)) ShowToday();
  const auto result = ZQ_UIMediator::Instance()->Existing<ZQ_FreeMatchResultPanel>();
  // An open result offers the next attempt as well, and its price hangs on the same count of
  // sign-ups.
  if (result && IsShown(*result)) result->ShowNextAttempt();
  ZQ_UIMediator::Instance()->AwardPoolPanel()->SetFreeMatchCurStatus(m_iStatus);
}

void ZQ_FreeMatchPanel::OnStatusChange() {
  REPLACEABLE(this);
  const bool isPlaying = m_iStatus == kPlaying, hasNoChance = m_iStatus == kNoChance;
  const bool again = m_iStatus == kMaySignUpAgain;
  ShowButton(!isPlaying && !hasNoChance, isPlaying, hasNoChance);
  // While the button is hidden its first face is left as it was. The other face is set in any
  // case.
  if (!isPlaying && !hasNoChance) sign_up_spr->SetVisible(!again);
  resign_up_spr->SetVisible(again);
  // What follows is the price and bonus of a repeated attempt, which the first one does not have.
  if (!again) return;
  const int signUps = room::Me().m_iFreeMatchSignUpNum;
  resign_cost_lab->SetText(Rules::GetSignUpCost(signUps));
  resign_addition_lab->SetText(fmt::format("再次挑战加成{}%", Rules::GetSignUpAddition(signUps)));
}

void ZQ_FreeMatchPanel::RefreshUserData() {
  REPLACEABLE(this);
  player_point_lab->SetText(room::Me().m_iFreeMatchRankPoint);
  OnStatusChange();
}

int ZQ_FreeMatchPanel::GetCurMatchStatus() const {
  REPLACEABLE(this);
  return m_iStatus;
}

void ZQ_FreeMatchPanel::RefreshData(const UdpFreeMatchRankInfoDef& rankInfo) {
  REPLACEABLE(this, rankInfo);
  // Without a valid ranking the names are left alone and each row gets 0 points, which hides its
  // name and brings up the tip for an empty place.
  const bool isKnown = rankInfo.cAppearMatchRank != 0;
  if (isKnown) ShowNames({rankInfo.szPlayerNameFirst, rankInfo.szPlayerNameSecond, rankInfo.szPlayerNameThird});
  for (size_t i = 0; i < std::min(awards.size(), rankInfo.usRankPoint.size()); ++i) {
    ShowRankPoints(i, isKnown ? rankInfo.usRankPoint[i] : 0, true);
  }
  if (isKnown) ShowOwnRank(rankInfo);
  player_point_lab->SetText(room::Me().m_iFreeMatchRankPoint);
}

void ZQ_FreeMatchPanel::ShowOwnRank(const UdpFreeMatchRankInfoDef& ranks) {
  constexpr int kDoubtfulRank = 10, kLastPrize = 7, kLastRank = 15'000;
  Log::Info("rankInfo.usSelfRank real data ->{}", ranks.usSelfRank);
  const int points = room::Me().m_iFreeMatchRankPoint;
  // A rank of 10 is believed only if the points reach those of the eighth prize, at index 7. If
  // that takes 800, a player with 500 points is shown as unranked and one with 900 as tenth.
  const bool isBelowPrizes = ranks.usSelfRank == kDoubtfulRank && points < ranks.usRankPoint[kLastPrize];
  // Ranks outside 1 to 15,000 also read as unranked, and so does a player without points whatever
  // rank was sent.
  if (points == 0 || isBelowPrizes || ranks.usSelfRank < 1 || ranks.usSelfRank > kLastRank) {
    return player_rank_lab->SetText(kUnranked);
  }
  Log::Info("rankInfo.usSelfRank show ->{}", ranks.usSelfRank);
  player_rank_lab->SetText(ranks.usSelfRank);
}

void ZQ_FreeMatchPanel::SignUp() {
  REPLACEABLE(this);
  switch (m_iStatus) {
    case kNotBegun:
      return ShowAlert("比赛还未开始！" + open_time_lab->Text());
    case kMaySignUp:
    case kMaySignUpAgain:
      // The flag is tested first, so a press during a pending request neither sends another nor
      // raises the alert about gems. CheckSignUp shows that alert itself.
      if (m_bAlreadySendSignUp || !CheckSignUp()) return;
      room::Send(ZQ_GameUdpMsgType::UDP_FREE_MATCH_SIGN_UP, UdpFreeMatchSignUpDef{.cPos = room::OwnSeat()});
      // Stays set until OnSignUpSuccess or OnSignUpFailed clears it. Meanwhile Update keeps the
      // button disabled.
      m_bAlreadySendSignUp = true;
      return;
    case kPlaying:
      return ShowAlert("比赛还进行中！");
    case kOver:
      return ShowAlert("比赛时间已结束" + open_time_lab->Text());
    case kNoChance:
      return ShowAlert("比赛次数已用完");
    default:
      return ShowAlert("无比赛信息");
  }
}

bool ZQ_FreeMatchPanel::CheckSignUp() {
  REPLACEABLE(this);
  const int signUps = room::Me().m_iFreeMatchSignUpNum;
  // The day's first attempt needs no gems. For later ones, having exactly the price is enough.
  if (signUps <= 0 || room::Me().m_iIntegral() >= Rules::GetSignUpCost(signUps)) return true;
  ShowAlert("钻石不足，请前往充值！", {.confirmed = {this, &ZQ_FreeMatchPanel::ShowCrgeGemPanel}, .closable = true});
  return false;
}

void ZQ_FreeMatchPanel::ShowCrgeGemPanel() {
  REPLACEABLE(this);
  ZQ_UIMediator::Instance()->InfullPanel()->ShowRedGemCrgeNew(ZQ_InfullPanel::GemCrgeType::FreeMatch, {});
}

void ZQ_FreeMatchPanel::OnSignUpSuccess() {
  REPLACEABLE(this);
  // The new shots and sign-ups must be in the player's model by now, as RefreshStatus reads them
  // from there and not from the notice.
  RefreshStatus(MatchStatusNotice::kIsOpen);
  // Closing works although the flag is still set, because ShowPanel looks at the flag only when it
  // is to open.
  ShowPanel(false);
  m_bAlreadySendSignUp = false;
}

void ZQ_FreeMatchPanel::OnSignUpFailed() {
  REPLACEABLE(this);
  m_bAlreadySendSignUp = false;
}

void ZQ_FreeMatchPanel::OnGetMatchResult() {
  REPLACEABLE(this);
  // No notice has come; passing "open" makes the status be derived again, now that the attempt's
  // shots are gone.
  RefreshStatus(MatchStatusNotice::kIsOpen);
  ShowPanel(false);
}

void ZQ_FreeMatchPanel::showItemDrop(const std::vector<int>& propIds, const std::vector<int>& propNums) {
  REPLACEABLE(this, propIds, propNums);
  constexpr int kFirstX = -100, kDistance = 200;
  for (int i = 0; i < std::ssize(propIds); ++i) {
    // The props fall side by side, the first at -100, the second at 100 and the third at 300.
    const Vec3 from{kFirstX + kDistance * i, 0, 0};
    // There must be an amount for each prop, as at() throws if propNums is the shorter list.
    ZQ_GameContain::Instance()->AddPropGeneralInfo(NewOwnDrop(propIds[i], propNums.at(i), from));
  }
  delayReadyGo();
}

void ZQ_FreeMatchPanel::delayReadyGo() {
  REPLACEABLE(this);
  if (const auto countdown = ZQ_UIMediator::Instance()->ReadygoPanel()) countdown->ShowPanel();
}

void ZQ_FreeMatchPanel::OnClick(GameObject& go) {
  REPLACEABLE(this, go);
  if (go.Is(close_btn)) return ShowPanel(false);
  if (go.Is(left_arrow_spr)) {
    PlayButtonSound();
    OnClickLeftArrow();
  } else if (go.Is(right_arrow_spr)) {
    PlayButtonSound();
    OnClickRightArrow();
  } else if (go.Is(sign_up_btn)) {
    PlayButtonSound();
    SignUp();
  } else if (go.Is(rule_spr)) {
    PlayButtonSound();
    ZQ_UIMediator::Instance()->MatchRulePanel()->ShowPanel(true);
  }
}

void ZQ_FreeMatchPanel::InitAwardPanel() {
  REPLACEABLE(this);
  // Each opening starts on the first page, wherever the prizes were left.
  m_iShowIndex = 0;
  MoveAwardPanelByIndex();
  ShowArrows();
}

void ZQ_FreeMatchPanel::ShowArrows() {
  left_arrow_spr->SetVisible(m_iShowIndex != 0);
  right_arrow_spr->SetVisible(m_iShowIndex != m_iMaxPage);
}

void ZQ_FreeMatchPanel::OnClickLeftArrow() {
  REPLACEABLE(this);
  if (m_iShowIndex <= 0) return;
  --m_iShowIndex;
  ShowArrows();
  MoveAwardPanelByIndex();
}

void ZQ_FreeMatchPanel::OnClickRightArrow() {
  REPLACEABLE(this);
  if (m_iShowIndex >= m_iMaxPage) return;
  ++m_iShowIndex;
  ShowArrows();
  MoveAwardPanelByIndex();
}

void ZQ_FreeMatchPanel::MoveAwardPanelByIndex() {
  REPLACEABLE(this);
  // The last page is narrower than the others, so the target stops at the end of the prizes: page
  // 1 goes to -350, and page 2 to -580 instead of -700.
  if (m_iShowIndex >= 0 && m_iShowIndex <= m_iMaxPage) ScrollTo(std::max(kEndOfPrizes, -kPageWidth * m_iShowIndex));
}

void ZQ_FreeMatchPanel::PrizesMovedTo(int x) {
  constexpr int kStillFirstPage = -5;
  // Both numbers are negative to the left, so -400 / -350 gives page 1. The lines below correct
  // the ends of the range.
  m_iShowIndex = x / -kPageWidth;
  if (x == 0) m_iShowIndex = 0;
  // A drag of 5 units already counts as turning to the second page: -3 is still page 0, while -5
  // and -200 are page 1.
  if (x > -kPageWidth && x <= kStillFirstPage) m_iShowIndex = 1;
  // The end of the prizes lies short of a whole page, so division alone would give 1 at -580.
  if (x <= kEndOfPrizes) m_iShowIndex = m_iMaxPage;
  ShowArrows();
}

std::string ZQ_FreeMatchPanel::GetJdCardName(int iValue) {
  REPLACEABLE(iValue);
  return fmt::format("{}元京东卡", iValue);
}

std::string ZQ_FreeMatchPanel::GetJdCardSpriteNameByIndex(int rank) {
  REPLACEABLE(rank);
  if (rank == 1) return "qp_match_JDcard";
  return rank == 2 ? "qp_match_JDcard1" : "qp_match_JDcard2";
}
