#include "room/matches/ZQ_MatchResultPanel.h"

#include "app/motion/TransforUtil.h"
#include "app/sound/MusicManage.h"
#include "app/sound/PlaySound.h"
#include "assets/AssetsUtil.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/matches/ZQ_MatchProfiles.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/records/room/MatchRecords.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/seat/ZQ_PlayMainPanel.h"
#include "room/matches/ZQ_MatchPanel.h"
#include "room/matches/ZQ_MatchRulePanel.h"
#include "ui/kit/Widgets.h"

namespace {

enum LeaveReason { kStays, kCloses, kSignsUpAgain };
constexpr int kLeavingStep = 7;

int FinalPoints(const MatchResult& result) {
  constexpr uint64_t kWhole = 1000;
  const uint64_t bonus = result.sVipAdditionCoeff + result.sGunBetAdditionCoeff + result.sSignupAdditionCoeff;
  return result.iMatchPoint + result.iMatchPoint * bonus / kWhole;
}

}  // namespace

void ZQ_MatchResultPanel::Start() {
  REPLACEABLE(this);
  if (mBaseStarted) return;
  StartShow();
  cur_rank = rankPart_;
  rank_award = awardPart_;
  m_addCoeffLab = TransforUtil::GetBone("Label", sign_up_btn->gameObject)->Get<UILabel>();
}

void ZQ_MatchResultPanel::ShowPanel(const MatchResult& matchResult) {
  REPLACEABLE(this, matchResult);
  if (IsShown(*this)) return;
  ShowBonuses(matchResult);
  ShowFirstAward(matchResult);
  ShowPrize(matchResult.iCurRank);
  ShowNextAttempt();
  room::Me().m_iMatchHighestPoint = std::max(room::Me().m_iMatchHighestPoint, m_iFinalPoint);
  m_bIsGetRedGem = false;
  if (matchResult.sGemAwardNum != 0) addGemNum = matchResult.sGemAwardNum;

  for (const auto& part : {match_point_spr, vip_add_coeff_spr, bet_add_coeff_spr, challenge_add_coeff_spr, no_award_spr,
                           final_match_point_spr}) {
    part->SetVisible(false);
  }
  rank_award->SetActive(false);
  Show();
  m_iCurAniIndex = -1;
  m_iLeaveReason = kStays;
  PlayAni();
  ZQ_UIMediator::Instance()->MatchPanel()->ShowPanel(false);
  ZQ_UIMediator::Instance()->MatchRulePanel()->ShowPanel(false);
}

void ZQ_MatchResultPanel::ShowBonuses(const MatchResult& result) {
  match_point_lab->SetText(result.iMatchPoint);
  vip_add_coeff_lab->SetText(ZQ_MatchProfiles::BonusText(result.sVipAdditionCoeff));
  bet_add_coeff_lab->SetText(ZQ_MatchProfiles::BonusText(result.sGunBetAdditionCoeff));
  challenge_add_coeff_lab->SetText(ZQ_MatchProfiles::BonusText(result.sSignupAdditionCoeff));
  m_iFinalPoint = FinalPoints(result);
  m_iFinalShowPoint = 0;
  m_iAddShowPointOnce = CountStep(m_iFinalPoint);
  final_match_point_lab->SetText("0");
}

void ZQ_MatchResultPanel::ShowFirstAward(const MatchResult& result) {
  constexpr int kPointsForGems = ZQ_GameGlobalParam::m_iMatchGemAwardPoint;
  const bool hasWon = result.sGemAwardNum != 0;
  first_award_tip_lab->SetText(fmt::format("首次积分超过{}可获得", kPointsForGems));
  first_award_tip_lab->SetVisible(!hasWon && room::Me().m_iMatchHighestPoint < kPointsForGems);
  get_award_tip_lab->SetVisible(hasWon);
}

void ZQ_MatchResultPanel::ShowPrize(int rank) {
  const int level = ZQ_MatchProfiles::GetRankLev(rank);
  const auto prize = level < 0 ? nullptr : ZQ_MatchProfiles::GetMatchAttrByOrder(level);
  std::string award, picture;
  if (prize) {
    award = AmountOf(prize->m_iAwardType, prize->m_szAwardDescribe) + ZQ_PropManage::getItemName(prize->m_iAwardType);
    picture = fmt::format("prop_{}{}", prize->m_iAwardType, ZQ_PropManage::IsBullet(prize->m_iAwardType) ? "_2" : "");
  }
  ShowRank(rank, -213, award, picture);
  no_award_spr->gameObject->Find<UILabel>("Label")->SetText(ZQ_MatchProfiles::getLastRank());
}

void ZQ_MatchResultPanel::ShowNextAttempt() {
  const ZQ_GamePlayerNode& me = room::Me();
  const bool maySignUp = me.m_iMatchSignUpCount < ZQ_MatchProfiles::GetMatchConf()->m_iMaxSignUpCount;
  sign_up_btn->SetVisible(maySignUp);
  matchNoChance_spr->SetVisible(!maySignUp);
  if (!maySignUp) return;
  resign_cost_lab->SetText(me.GetMatchSignUpCost());
  m_addCoeffLab->SetText(fmt::format("(积分加成{}%)", me.GetNextSignScoreAdd() / 10));
}

void ZQ_MatchResultPanel::PlayAni() {
  REPLACEABLE(this);
  CancelLater(&ZQ_MatchResultPanel::PlayAni);
  const double pause = PlayStep(m_iCurAniIndex++);
  if (pause != kRests) Later(&ZQ_MatchResultPanel::PlayAni, pause);
}

// Gives the time until the next one.
double ZQ_MatchResultPanel::PlayStep(int step) {
  constexpr double kCountBegins = 0.4;
  switch (step) {
    case -1:
      PlayEntrance();
      return 0.5;
    case 0:
      Reveal(*match_point_spr->gameObject);
      return 0.3;
    case 1:
      Reveal(*vip_add_coeff_spr->gameObject);
      CancelLater(&ZQ_MatchResultPanel::AddShowPoint);
      Repeat(&ZQ_MatchResultPanel::AddShowPoint, kCountBegins, kFrame, Pace::OnceAFrame);
      return 0.3;
    case 2:
      Reveal(*bet_add_coeff_spr->gameObject);
      return 0.3;
    case 3:
      Reveal(*challenge_add_coeff_spr->gameObject);
      return 0.3;
    case 4:
      Reveal(*rank_award);
      return 0.4;
    case 5:
      if (!IsShown(*gun_award)) no_award_spr->SetVisible(true);
      PlaySound("matchresult");
      return addGemNum >= 1 ? 0.4 : kRests;
    case 6:
      AddRedGemAwardEff();
      PlaySound("zq_ruby");
      CreditGems();
      return kRests;
    case kLeavingStep:
      if (eff_RedGem_Award) eff_RedGem_Award->Destroy();
      PlayExit();
      HideAfter(0.3);
      return kRests;
  }
  return kRests;
}

void ZQ_MatchResultPanel::CreditGems() {
  if (m_bIsGetRedGem || addGemNum < 1) return;
  m_bIsGetRedGem = true;
  room::Me().AddGem(addGemNum);
  ZQ_UIMediator::Instance()->PlayMainPanel()->AddGem(std::exchange(addGemNum, 0), room::Me().m_iDisplayPos);
}

void ZQ_MatchResultPanel::AddShowPoint() {
  REPLACEABLE(this);
  if (!IsShown(*final_match_point_spr)) {
    final_match_point_spr->SetVisible(true);
    MusicManage::Play2DEffMusicLoop("other/matchpoint", 0);
  }
  m_iFinalShowPoint = std::min(m_iFinalShowPoint + m_iAddShowPointOnce, m_iFinalPoint);
  if (m_iFinalShowPoint >= m_iFinalPoint) {
    CancelLater(&ZQ_MatchResultPanel::AddShowPoint);
    MusicManage::Stop2DEffMusicLoop();
  }
  final_match_point_lab->SetText(m_iFinalShowPoint);
}

void ZQ_MatchResultPanel::AddRedGemAwardEff() {
  REPLACEABLE(this);
  CancelLater(&ZQ_MatchResultPanel::AddRedGemAwardEff);
  const char side = ZQ_GameTableItem::IsRightSlot(room::Me().m_iDisplayPos) ? 'R' : 'L';
  eff_RedGem_Award = AssetsUtil::Instantiate(fmt::format("eff_zuanshi_fly_{}_prefab", side), gameObject);
  eff_RedGem_Award->SetLocalScale(Vec3(1));
  eff_RedGem_Award->SetLocalPosition({-50, 40, 0});
  eff_RedGem_Award->SetActive(true);
}

void ZQ_MatchResultPanel::OnClick(GameObject& go) {
  REPLACEABLE(this, go);
  if (m_iLeaveReason != kStays) return;
  if (go.Is(close_btn)) Leave(kCloses);
  if (go.Is(sign_up_btn)) Leave(kSignsUpAgain);
}

void ZQ_MatchResultPanel::Leave(int reason) {
  if (IsPending(&ZQ_MatchResultPanel::AddShowPoint)) {  // else the count would be heard on without its window
    m_iFinalShowPoint = m_iFinalPoint;
    AddShowPoint();
  }
  m_iLeaveReason = reason;
  m_iCurAniIndex = kLeavingStep;
  PlayAni();
}

void ZQ_MatchResultPanel::Hide() {
  REPLACEABLE(this);
  BasePanel::Hide();
  CreditGems();  // unless the player has waited for them
  const Ref<ZQ_MatchPanel> signUp = ZQ_UIMediator::Instance()->MatchPanel();
  if (m_iLeaveReason == kSignsUpAgain) signUp->SignUp();
  if (m_iLeaveReason == kCloses) signUp->ShowPanel(true);
}
