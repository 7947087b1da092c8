/*
 * Plays the result of a free match as a timed sequence and then leads on to the next attempt.
 * ShowPanel fills the labels, hides the parts and starts ShowAni, which schedules itself again
 * after the pause that PlayStep returns, until a step rests. A click jumps to the leaving step,
 * and Hide acts on the choice kept in m_iClickBtn. The gems won wait in m_iAddGemNum until the
 * sequence or Hide hands them over, whichever comes first.
 */
#include "room/matches/ZQ_FreeMatchResultPanel.h"

#include "app/sound/MusicManage.h"
#include "app/sound/PlaySound.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/matches/ZQ_FreeMatchProfile.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "net/records/room/MatchRecords.h"
#include "room/ZQ_GameContain.h"
#include "room/drops/PropGeneralInfo.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/matches/ZQ_FreeMatchPanel.h"
#include "ui/kit/PropSlots.h"
#include "ui/kit/Widgets.h"

namespace {

using Rules = ZQ_FreeMatchProfile;

enum Choice { kNone, kClosed, kSignUpAgain, kConfirmed };
// Comes after the step that rests, so the timer does not get here by itself; OnClick sets it.
constexpr int kLeavingStep = 6;
constexpr double kPause = 0.3;

}  // namespace

void ZQ_FreeMatchResultPanel::Start() {
  REPLACEABLE(this);
  if (mBaseStarted) return;
  StartShow();
  m_rank_obj = rankPart_;
  m_rank_award_obj = awardPart_;
  MusicManage::SetOtherMusicLoop(MATCH_SOURCE, true);
}

void ZQ_FreeMatchResultPanel::Init() {
  REPLACEABLE(this);
  first_award_tip_lab->SetText(fmt::format("首次积分超过{}可获得", Rules::AWARD_GEM_POINT));
  first_award_tip_lab->gameObject->Find<UILabel>("award_num")->SetText(Rules::AWARD_GEM_NUM);
  get_award_tip_lab->gameObject->Find<UILabel>("award_num")->SetText(Rules::AWARD_GEM_NUM);
}

void ZQ_FreeMatchResultPanel::ShowPanel(const UdpFreeMatchResultDef& result) {
  REPLACEABLE(this, result);
  // A result that arrives while one is on show is dropped, so the running sequence and its waiting
  // gems stay untouched.
  if (IsShown(*this)) return;
  match_point_lab->SetText(result.usMatchPoint);
  // The coefficient is in thousandths, so 250 reads as 25%.
  challenge_add_coeff_lab->SetText(fmt::format("{}%", result.usSignUpAdditionCoeff / 10));
  final_match_point_lab->SetText("0");
  m_selfFreeMatchPoint = result.usFinalMatchPoint;
  ShowPrize(result.usMatchRank);
  for (const auto& part : {match_point_spr, challenge_add_coeff_spr, no_award_spr, final_match_point_spr}) {
    part->SetVisible(false);
  }
  m_rank_award_obj->SetActive(false);
  ShowFirstAward(result);
  ShowNextAttempt();
  Show();
  // Has to be reset for each result, as the last one left it past the leaving step. -1 plays the
  // entrance.
  m_iCurAniIndex = -1;
  m_iClickBtn = kNone;
  ShowAni();
}

void ZQ_FreeMatchResultPanel::ShowPrize(int rank) {
  // Rank 0 stands for no rank and is not looked up. Without a prize the award and the picture stay
  // empty.
  const auto prize = rank == 0 ? nullptr : Rules::GetFreeMatchAttriByRank(rank);
  std::string award, picture;
  if (prize) {
    const int prop = prize->m_iAwardType;
    award = fmt::format("{}x{}", ZQ_PropManage::getItemName(prop), AmountOf(prop, prize->m_szAwardDescribe));
    picture = BagPicture(prop);
  }
  ShowRank(rank, -233, award, picture);
  const auto prizes = Rules::GetAllFreeMatchAttri();
  // The last prize's last rank is the lowest that wins anything, provided the list is in order of
  // rank.
  const int lastRank = prizes.empty() ? 0 : prizes.back()->m_iLastRank;
  no_award_spr->gameObject->Find<UILabel>("Label")->SetText(lastRank);
}

void ZQ_FreeMatchResultPanel::ShowFirstAward(const UdpFreeMatchResultDef& result) {
  Log::Info("免费赛奖励钻石->{}", result.usGemAwardNum);
  m_iAddGemNum = result.usGemAwardNum;
  get_award_tip_lab->SetVisible(m_iAddGemNum != 0);
  // The hint is for those who got no gems and are still short of the points. Whoever has the
  // points but got no gems sees neither label.
  first_award_tip_lab->SetVisible(m_iAddGemNum == 0 && result.usFinalMatchPoint < Rules::AWARD_GEM_POINT);
}

void ZQ_FreeMatchResultPanel::ShowNextAttempt() {
  const int signUps = room::Me().m_iFreeMatchSignUpNum;
  // Also called by the sign-up panel while this one is open, so both faces are set each time and
  // not only the one that appears.
  const bool maySignUp = Rules::IsCanResignUp(signUps);
  confirm_spr->SetVisible(!maySignUp);
  resign_up_spr->SetVisible(maySignUp);
  if (!maySignUp) return;
  resign_cost_lab->SetText(signUps == 0 ? 0 : Rules::GetSignUpCost(signUps));  // a new day has begun
  resign_coeff_lab->SetText(fmt::format("（积分加成{}%)", Rules::GetSignUpAddition(signUps)));
}

void ZQ_FreeMatchResultPanel::ShowAni() {
  REPLACEABLE(this);
  // A click calls this directly while a step may be waiting. Without the cancel that step would
  // run as well.
  CancelLater(&ZQ_FreeMatchResultPanel::ShowAni);
  // The index moves on before the next call is scheduled. Undisturbed, the entrance starts at 0
  // seconds, the first part appears at 0.5, the total begins to count at 1.1 and the gems fall at
  // 2.0.
  const double pause = PlayStep(m_iCurAniIndex++);
  if (pause != kRests) Later(&ZQ_FreeMatchResultPanel::ShowAni, pause);
}

// Gives the time until the next one.
double ZQ_FreeMatchResultPanel::PlayStep(int step) {
  switch (step) {
    case -1:
      PlayEntrance();
      return 0.5;
    case 0:
      Reveal(*match_point_spr->gameObject);
      return kPause;
    case 1:
      Reveal(*challenge_add_coeff_spr->gameObject);
      return kPause;
    case 2:
      final_match_point_spr->SetVisible(true);
      ShowSelfPoint();
      return kPause;
    case 3:
      Reveal(*m_rank_award_obj);
      return kPause;
    case 4:
      if (!IsShown(*gun_award)) no_award_spr->SetVisible(true);
      PlaySound("matchresult");
      return kPause;
    case 5:
      AddRedGemShow();
      return kRests;
    case kLeavingStep:
      PlayExit();
      // Leaves time for the exit to play. The player's choice is carried out only in Hide, after
      // that.
      HideAfter(kPause);
      return kRests;
  }
  return kRests;
}

void ZQ_FreeMatchResultPanel::ShowSelfPoint() {
  REPLACEABLE(this);
  constexpr double kCountBegins = 0.1;
  m_showPoint = 0;
  m_showAddPoint = CountStep(m_selfFreeMatchPoint);
  PlaySound("matchpoint");
  // A count still running from before would otherwise add its steps to the new one.
  CancelLater(&ZQ_FreeMatchResultPanel::AddShowPoint);
  Repeat(&ZQ_FreeMatchResultPanel::AddShowPoint, kCountBegins, kFrame, Pace::OnceAFrame);
}

void ZQ_FreeMatchResultPanel::AddShowPoint() {
  REPLACEABLE(this);
  // The last step is cut to the total: with 1000 points and a step of 30, 990 is followed by 1000.
  // A total of 0 ends at the first call.
  m_showPoint = std::min(m_showPoint + m_showAddPoint, m_selfFreeMatchPoint);
  if (m_showPoint >= m_selfFreeMatchPoint) CancelLater(&ZQ_FreeMatchResultPanel::AddShowPoint);
  final_match_point_lab->SetText(m_showPoint);
}

// The next attempt may be paid with them while they still fall, so the drop only raises the counter.
void ZQ_FreeMatchResultPanel::AddRedGemShow() {
  REPLACEABLE(this);
  constexpr int kShotOfGems = 200;
  CancelLater(&ZQ_FreeMatchResultPanel::AddRedGemShow);
  if (m_iAddGemNum == 0) return;
  room::Me().AddGem(m_iAddGemNum);
  ZQ_GameContain& driver = *ZQ_GameContain::Instance();
  const std::shared_ptr<PropGeneralInfo> drop = driver.GetIdlePropGeneral();
  drop->iPos = room::OwnSeat();
  drop->position = first_award_tip_lab->gameObject->LocalPosition();
  drop->iPropId = ZQ_PropManage::g_iRedGemID;
  // Taking the amount also clears it, so the second call, from the sequence or from Hide, returns
  // early and the gems are paid once.
  drop->iPropNum = std::exchange(m_iAddGemNum, 0);
  drop->iShotId = drop->iClickId = kShotOfGems;
  drop->m_bDisplayGoldNum = false;
  drop->m_bIsShowInUI = drop->m_bIsFromInfull = true;
  driver.AddPropGeneralInfo(drop);
}

void ZQ_FreeMatchResultPanel::OnClick(GameObject& go) {
  REPLACEABLE(this, go);
  // The first choice stands, and presses during the exit are ignored.
  if (m_iClickBtn != kNone || !(go.Is(close_btn) || go.Is(sign_up_btn))) return;
  // The sign-up button has two meanings, told apart by the face that ShowNextAttempt last gave it.
  m_iClickBtn = go.Is(close_btn) ? kClosed : IsShown(*confirm_spr) ? kConfirmed : kSignUpAgain;
  m_iCurAniIndex = kLeavingStep;
  ShowAni();
}

void ZQ_FreeMatchResultPanel::Hide() {
  REPLACEABLE(this);
  BasePanel::Hide();
  // Comes before SignUp, whose check of the price must already count these gems.
  AddRedGemShow();  // unless the player has waited for it
  const Ref<ZQ_FreeMatchPanel> signUp = ZQ_UIMediator::Instance()->FreeMatchPanel();
  // Signs up directly, without opening the dialog. The other two choices open it, and a panel
  // hidden without a click does neither.
  if (m_iClickBtn == kSignUpAgain) signUp->SignUp();
  if (m_iClickBtn == kClosed || m_iClickBtn == kConfirmed) signUp->ShowPanel(true);
}
