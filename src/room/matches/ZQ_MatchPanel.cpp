#include "room/matches/ZQ_MatchPanel.h"

#include "app/motion/TransforUtil.h"
#include "app/sound/MusicManage.h"
#include "data/config/Stringutil.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/matches/ZQ_MatchProfiles.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/layout/UIGrid.h"
#include "models/room/FishSocket.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "net/records/room/MatchRecords.h"
#include "net/records/room/ZQ_GameUdpMsgType.h"
#include "net/session/GDUtil.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/pool/ZQ_AwardPoolPanel.h"
#include "room/hud/tips/ZQ_TipsPanel.h"
#include "room/matches/ZQ_MatchBoardPanel.h"
#include "room/matches/ZQ_MatchResultPanel.h"
#include "room/matches/ZQ_MatchRulePanel.h"
#include "room/payments/ZQ_InfullPanel.h"
#include "trade/matches/MatchEntry.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/kit/PanelSounds.h"
#include "ui/kit/Widgets.h"

using Global = ZQ_GlobalData;

namespace {

constexpr int kTenths = 10;  // bonuses count in tenths of a percent
constexpr const char* kVoiceSource = "UI_Guide";
constexpr int kPageCount = 3;
constexpr int kPagePlaces[kPageCount] = {-23, -369, -715};

const ZQ_GameGlobalParam& Room() { return *GDUtil::GameGlobalParam(); }
const MatchConfAttribute& Rules() { return *ZQ_MatchProfiles::GetMatchConf(); }
bool HasSignUpsLeft() { return room::Me().m_iMatchSignUpCount < Rules().m_iMaxSignUpCount; }
int64_t ShownLeastBet() { return Rules().m_iMinBet * Global::CLIENT_BET; }

}  // namespace

void ZQ_MatchPanel::Start() {
  REPLACEABLE(this);
  m_bIncludeInactive = true;
  if (!StartOnce()) return;
  award = award_list->gameObject->Find("award");
  award->SetActive(false);
  m_AddCoeffLab = TransforUtil::GetBone("Label", resign_up_spr->gameObject)->Get<UILabel>();
  Hide();
}

void ZQ_MatchPanel::Init() {
  REPLACEABLE(this);
  std::vector<std::shared_ptr<MatchAttribute>> prizes;
  for (int order = 0; order < AWARD_LEVEL_COUNT; ++order) {
    if (const auto prize = ZQ_MatchProfiles::GetMatchAttrByOrder(order)) prizes.push_back(prize);
  }
  AddPrizes(*award, prizes, "gun_award_spr", Vec3(1));
  const auto champion = ZQ_MatchProfiles::getWeekAward();
  if (champion && !champion->awardNums.empty()) dtLab->SetText(fmt::format("X{}", champion->awardNums.front()));
  ShowToday();
}

void ZQ_MatchPanel::AskForRanking() { room::Send(ZQ_GameUdpMsgType::UDP_MATCH_REQ, MatchReq{.cPos = room::OwnSeat()}); }

bool ZQ_MatchPanel::ShowPanel(bool bIsShow) {
  REPLACEABLE(this, bIsShow);
  if (!bIsShow) {
    Hide();
    MusicManage::StopAudioSource(kVoiceSource);
    return true;
  }
  const auto result = ZQ_UIMediator::Instance()->Existing<ZQ_MatchResultPanel>();
  const bool showsResult = result && IsShown(*result);
  if (m_iCurStatus == kUnknown || showsResult || IsShown(*this) || room::Me().m_bAlreadySignUpReq) return false;
  ShowToday();
  m_iCurAwardIndex = 0;
  MoveToAwardShow();
  Show();
  MusicManage::PlayWithAudioSource(kVoiceSource, "Main/Engineer/sound/UISound/da_jiang_sai", Global::g_f2DEffVolum,
                                   false);
  return true;
}

void ZQ_MatchPanel::ShowToday() {
  ShowOpeningTime(Rules().m_szOpenTime);
  if (m_iCurStatus != kNotBegun) AskForRanking();
  ShowOwnPoints();
}

void ZQ_MatchPanel::ShowOwnPoints() {
  const ZQ_GamePlayerNode& me = room::Me();
  player_point_lab->SetText(me.m_iMatchHighestPoint);
  player_week_point_lab->SetText(me.m_iCurWeekMatchPoint);
  const bool hasGems = me.m_iMatchHighestPoint >= ZQ_GameGlobalParam::m_iMatchGemAwardPoint;
  ruby100_spr->SetVisible(!hasGems);
  ruby100_lab->SetText(hasGems
                           ? fmt::format("每重新挑战一次积分加成增加{}％\n最高加成{}％",
                                         Rules().m_iSignScoreAddOnce / kTenths, Rules().m_iMaxSignScoreAdd / kTenths)
                           : "每日首次积分超过2400赠[ffff00]100[-]");
  ruby100_lab->SetColor(Color(1));
  m_AddCoeffLab->SetText(fmt::format("再次挑战加成{}%", me.GetNextSignScoreAdd() / kTenths));
}

void ZQ_MatchPanel::RefreshUserData(int iMatchStatus) {
  REPLACEABLE(this, iMatchStatus);
  switch (iMatchStatus) {
    case MatchStatusNotice::kWillOpen:
      m_iCurStatus = kNotBegun;
      SetStatusWaitBegin();
      break;
    case MatchStatusNotice::kIsOpen:
      // Shots come first: an attempt may have begun on the day before, when today's sign-ups are still to come.
      if (room::Me().m_iMatchLeftShotNum >= 1) {
        m_iCurStatus = kPlaying;
        SetStatusChallaging();
      } else if (room::Me().m_iMatchSignUpCount < 1) {
        m_iCurStatus = kMaySignUp;
        SetStatusWaitSign();
      } else {
        m_iCurStatus = kPlayed;
        SetStatusChallageOver();
      }
      break;
    case MatchStatusNotice::kHasClosed:
      m_iCurStatus = kOver;
      SetStatusMatchOver();
      break;
    default:
      return Log::Info("Get wrong Match Status : {}", iMatchStatus);
  }
  // A new day may have begun.
  if (IsShown(*this)) ShowToday();
  const auto result = ZQ_UIMediator::Instance()->Existing<ZQ_MatchResultPanel>();
  if (result && IsShown(*result)) result->ShowNextAttempt();
  ZQ_UIMediator::Instance()->AwardPoolPanel()->SetCurMatchStatus(m_iCurStatus);
}

void ZQ_MatchPanel::SetStatusWaitBegin() {
  REPLACEABLE(this);
  matching_lab->SetVisible(false);
  matchNoChance_lab->SetVisible(false);
  SetSignUpSpriDisabled(true);
  resign_up_spr->SetVisible(false);
  continue_match_spr->SetVisible(false);
}

void ZQ_MatchPanel::SetStatusWaitSign() {
  REPLACEABLE(this);
  SetStatusWaitBegin();
  sign_up_btn->SetVisible(true);
}

void ZQ_MatchPanel::SetStatusMatchOver() {
  REPLACEABLE(this);
  SetStatusWaitBegin();
  sign_up_btn->SetVisible(true);
}

void ZQ_MatchPanel::SetStatusChallaging() {
  REPLACEABLE(this);
  if (Room().m_bIsMatchRoom) return ShowButton(false, true, false);
  ShowButton(true, false, false);
  SetSignUpSpriDisabled(false);
  resign_up_spr->SetVisible(false);
  continue_match_spr->SetVisible(true);
}

void ZQ_MatchPanel::SetStatusChallageOver() {
  REPLACEABLE(this);
  const bool maySignUp = HasSignUpsLeft();
  ShowButton(maySignUp, false, !maySignUp);
  continue_match_spr->SetVisible(false);
  if (!maySignUp) return;
  SetSignUpSpriDisabled(!Room().m_bIsMatchRoom);
  resign_up_spr->SetVisible(Room().m_bIsMatchRoom);
  resign_cost_lab->SetText(room::Me().GetMatchSignUpCost());
}

void ZQ_MatchPanel::SetSignUpSpriDisabled(bool bAbled) {
  REPLACEABLE(this, bAbled);
  constexpr Vec3 kAlone{0, 3, 0}, kOverBet{0, 10, 0};
  sign_up_spr->SetVisible(bAbled);
  if (!bAbled) return;
  const bool lacksBet = int64_t{room::Me().m_iCurMaxBetValue_Sever} < ZQ_MatchProfiles::GetMinBet();
  sign_up_spr->gameObject->SetLocalPosition(lacksBet ? kOverBet : kAlone);
  gun100_Label->SetVisible(lacksBet);
  if (lacksBet) gun100_Label->SetText(fmt::format("需解锁{}倍炮", ShownLeastBet()));
}

void ZQ_MatchPanel::HandleClickSignUp() {
  REPLACEABLE(this);
  switch (m_iCurStatus) {
    case kNotBegun:
      return ShowAlert("比赛还未开始！" + Rules().m_szOpenTime);
    case kMaySignUp:
    case kPlayed:
      return SignUp();
    case kPlaying:
      if (HasGoldForPrizeMatch(room::Me().GetRealGold(), {this, &ZQ_MatchPanel::ShowCrgePanel})) {
        return ZQ_UIMediator::Instance()->MatchBoardPanel()->GoToMatchRoom();
      }
      ShowPanel(false);
      return;
    case kOver:
      return ShowAlert("比赛已经结束！" + Rules().m_szOpenTime);
  }
}

void ZQ_MatchPanel::SignUp() {
  REPLACEABLE(this);
  ZQ_GamePlayerNode& me = room::Me();
  if (!MaySignUp() || me.m_bAlreadySignUpReq) return;
  if (Room().m_bIsMatchRoom) {
    room::Send(
        ZQ_GameUdpMsgType::UDP_MATCH_SIGN_UP,
        MatchSignUp{
            .cPos = room::OwnSeat(), .cCostType = 1, .uiCostNum = static_cast<uint32_t>(me.GetMatchSignUpCost())});
    me.m_bAlreadySignUpReq = true;
  } else {
    ZQ_UIMediator::Instance()->TipsPanel()->ChangeMatchRoomTip();
  }
  ShowPanel(false);
}

// An alert says what is missing.
bool ZQ_MatchPanel::MaySignUp() {
  const ZQ_GamePlayerNode& me = room::Me();
  if (!HasBetForMatch(me.m_iCurMaxBetValue_Sever, Rules().m_iMinBet)) return false;
  if (!HasSignUpsLeft()) {
    ShowAlert("今日挑战次数已用完，明天再继续吧！", {.closable = true});
    return false;
  }
  const bool hasGems = me.m_iIntegral() >= me.GetMatchSignUpCost();
  if (hasGems && me.GetRealGold() > 0) return true;
  if (!hasGems) {
    ShowAlert("钻石不足，请前往充值！", {.confirmed = {this, &ZQ_MatchPanel::ShowCrgeGemPanel}, .closable = true});
  } else {
    ShowAlert("金币不足，请前往充值！", {.confirmed = {this, &ZQ_MatchPanel::ShowCrgePanel}, .closable = true});
  }
  ShowPanel(false);
  return false;
}

void ZQ_MatchPanel::ShowCrgeGemPanel() {
  REPLACEABLE(this);
  ZQ_UIMediator::Instance()->InfullPanel()->ShowRedGemCrgeNew(ZQ_InfullPanel::GemCrgeType::Match, {});
}

void ZQ_MatchPanel::ShowCrgePanel() {
  REPLACEABLE(this);
  ZQ_UIMediator::Instance()->InfullPanel()->ShowMoneyCrgeNew(ZQ_InfullPanel::MoneyCrgeType::Match, {});
}

void ZQ_MatchPanel::OnClick(GameObject& go) {
  REPLACEABLE(this, go);
  if (go.Is(close_btn)) {
    ShowPanel(false);
    m_iCurAwardIndex = 0;
    return MoveToAwardShow();
  }
  if (go.Is(sign_up_btn)) {
    HandleClickSignUp();
  } else if (go.Is(rule_spr)) {
    ZQ_UIMediator::Instance()->MatchRulePanel()->ShowPanel(true);
  } else if (go.Is(left_arrow_spr) || go.Is(right_arrow_spr)) {
    MoveAwardShow(go.Is(right_arrow_spr));
  } else {
    return;
  }
  PlayButtonSound();
}

void ZQ_MatchPanel::MoveAwardShow(bool bIsRight) {
  REPLACEABLE(this, bIsRight);
  if (bIsRight && m_iCurAwardIndex < kPageCount) ++m_iCurAwardIndex;
  if (!bIsRight && m_iCurAwardIndex >= 1) --m_iCurAwardIndex;
  MoveToAwardShow();
}

void ZQ_MatchPanel::MoveToAwardShow() {
  REPLACEABLE(this);
  if (m_iCurAwardIndex < 0 || m_iCurAwardIndex >= kPageCount) return ScrollTo(0);
  ShowArrows(m_iCurAwardIndex > 0, m_iCurAwardIndex < kPageCount - 1);
  ScrollTo(kPagePlaces[m_iCurAwardIndex]);
}

void ZQ_MatchPanel::ShowArrows(bool left, bool right) {
  left_arrow_spr->SetVisible(left);
  right_arrow_spr->SetVisible(right);
}

bool ZQ_MatchPanel::IsSigningUp() const { return room::Me().m_bAlreadySignUpReq; }

void ZQ_MatchPanel::PrizesMovedTo(int x) {
  constexpr int kDraggedPage = -510;
  m_iCurAwardIndex = x / kDraggedPage;
  if (x == 0) m_iCurAwardIndex = 0;
  if (x > kDraggedPage && x < kPagePlaces[0]) m_iCurAwardIndex = 1;
  const bool isAtEnd = x <= kPagePlaces[kPageCount - 1];
  if (isAtEnd) m_iCurAwardIndex = kPageCount - 1;
  ShowArrows(m_iCurAwardIndex != 0, !isAtEnd);
}

void ZQ_MatchPanel::RefreshRankData(const MatchRankInfo& matchRankInfo) {
  REPLACEABLE(this, matchRankInfo);
  const MatchRankInfo& ranks = matchRankInfo;
  player_rank_lab->SetText(ranks.usCurSelfRank > 0     ? std::to_string(ranks.usCurSelfRank)
                           : m_iCurStatus == kNotBegun ? "暂无排名"
                                                       : "暂未入榜");
  ShowNames({ranks.szPlayerNameOne, ranks.szPlayerNameTwo, ranks.szPlayerNameThree});
  for (size_t i = 0; i < std::min(awards.size(), ranks.uiRankPoint.size()); ++i) {
    ShowRankPoints(i, ranks.uiRankPoint[i], m_iCurStatus > kNotBegun);
  }
  ShowChampion(ranks);
}

void ZQ_MatchPanel::ShowChampion(const MatchRankInfo& ranks) {
  const bool isKnown = ranks.uiChampionPoint != 0;
  week_rank_name_lab->SetVisible(isKnown);
  week_rank_point_lab->SetVisible(isKnown);
  no_week_rank_lab->SetVisible(!isKnown);
  if (!isKnown) return;
  week_rank_name_lab->SetText(Masked(Stringutil::ReduceSurplus(ranks.szPlayerNameChampion)));
  week_rank_point_lab->SetText(ranks.uiChampionPoint);
}
