/*
 * Folds the player's award pool in and out, counts its gold up to the current sum, and leads on to
 * the lottery and the two matches. Start finds and hides the widgets, so it has to run before
 * Init, which shows the panel. Unfolding through HandleExtend refreshes the figures and books
 * HideAwardPool, which folds the pool again unless a press puts it off. The figures come from
 * room::Me() at each refresh; the panel itself keeps just the fold state and the progress of the
 * count.
 */
#include "room/hud/pool/ZQ_AwardPoolPanel.h"

#include "assets/AssetsUtil.h"
#include "data/config/Stringutil.h"
#include "data/global/LoginSwitches.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/matches/ZQ_FreeMatchProfile.h"
#include "data/profiles/matches/ZQ_MatchProfiles.h"
#include "data/profiles/prizes/ZQ_NewerTaskProfiles.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "net/session/GDUtil.h"
#include "room/hud/PassesShots.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/bar/ZQ_OperationPanel.h"
#include "room/hud/pool/ZQ_PoChanGuide.h"
#include "room/hud/tips/ZQ_GameTipPanel.h"
#include "room/lottery/ZQ_LottPanel.h"
#include "room/matches/ZQ_FreeMatchPanel.h"
#include "room/matches/ZQ_MatchPanel.h"
#include "trade/matches/MatchEntry.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/dialogs/ZQ_AlertPanel.h"
#include "ui/kit/PanelSounds.h"
#include "ui/kit/Widgets.h"

using Global = ZQ_GlobalData;

namespace {

constexpr int kActivityId = 21;
constexpr double kSecondsUntilFolding = 6;
constexpr double kSecondsOfBeckoning = 30;
constexpr int kFullBarWidth = 96;
constexpr int kCountTicks = 200;
constexpr double kCountTick = 0.01;

// Null for an unknown one of `ZQ_MatchPanel::Status`.
const char* PictureOfStatus(int status, bool mayPlayAgain, const char* idle) {
  // A played match that can be entered again has its own picture. With no entries left it looks
  // like one not begun or over, and that idle picture differs between the two matches, so the
  // caller passes it in.
  switch (status) {
    case ZQ_MatchPanel::kMaySignUp:
      return "lw_match_dwbm";
    case ZQ_MatchPanel::kPlaying:
      return "lw_match_ckpm";
    case ZQ_MatchPanel::kPlayed:
      return mayPlayAgain ? "lw_match_cxtz" : idle;
    case ZQ_MatchPanel::kNotBegun:
    case ZQ_MatchPanel::kOver:
      return idle;
    default:
      return nullptr;
  }
}

}  // namespace

void ZQ_AwardPoolPanel::Start() {
  REPLACEABLE(this);
  // The position below is shifted relative to where the panel stands, so a second run would add
  // the notch and the rise again.
  if (std::exchange(bStarted, true)) return;
  BasePanel::Start();
  PlayFolding(true);
  // The backward play comes last, so the pool ends up folded, in step with m_bCurExtend being
  // false.
  PlayFolding(false);
  eff_Award = gameObject->FindDeep("eff_Award");
  eff_Award->SetActive(false);
  eff_newerTask = gameObject->FindDeep("eff_newerTask");
  newerTask_ = gameObject->FindDeep("newerTask");
  newerTask_->SetActive(false);

  free_match_spr->SetVisible(false);
  match_spr->SetVisible(false);
  GameObject& glow = *AssetsUtil::Instantiate("eff_infull_tip_prefab", match_spr->gameObject);
  glow.SetLocalPosition(Vec3(0));
  glow.SetActive(true);
  m_tweenPosMatch = match_spr->gameObject->Get<PositionTween>();
  m_tweenPosMatch->SetEnabled(false);

  for (const Ref<UILabel>& number : {gold_num_lab, curAwardFishNum_lab, needAwardFishNum_lab}) {
    number->SetText("0123456789");
  }
  SetVisible(false);
  const float rise = Global::IsSuperRoom() || Global::IsEnergyRoomNewUI() ? 0 : 20;
  gameObject->SetLocalPosition(gameObject->LocalPosition() + Vec3(NotchWidth(), rise, 0));
  ShowPicture(*control, "lw_fight_btn_lott");
}

void ZQ_AwardPoolPanel::Init() {
  REPLACEABLE(this);
  // Returning here leaves the panel as Start left it, hidden.
  if (Global::IsCaiShenRoom()) return;
  BindLuaScript();
  if (const Ref<GameObject> root = gameObject->Find("awardRoot")) column_.Add(kActivityId, *root);
  // The label's count begins at the present sum, so the first unfolding doesn't count up from
  // zero.
  m_iCurGoldNumInLab = room::Me().m_iCurAwardPoolGoldNum;
  SetVisible(true);
  if (CanDraw() && !Global::s_bNeedNewerGuide) HandleExtend(true);
  ShowNewerTaskOrMatch();
  UpdateNewerTaskProgess();
}

void ZQ_AwardPoolPanel::BindLuaScript() {
  REPLACEABLE(this);
  if (!Global::IsEnergyRoom()) column_.Bind();
}

void ZQ_AwardPoolPanel::OnDestroy() {
  REPLACEABLE(this);
  // HidePool may have released the same id before, so Release has to accept that.
  column_.Release(kActivityId);
}

bool ZQ_AwardPoolPanel::CanDraw() const { return room::Me().m_iCurAwardFishNum >= room::Me().m_iNeedAwardFishNum; }

void ZQ_AwardPoolPanel::PlayFolding(bool outward) {
  contain->gameObject->Get<ScaleTween>()->Play(outward);
  contain->gameObject->Get<AlphaTween>()->Play(outward);
}

// Asking for the state the pool is already in still refreshes the figures or puts out the effect,
// but returns before the animation and the countdown. A repeated true therefore doesn't keep the
// pool open longer.
void ZQ_AwardPoolPanel::HandleExtend(bool bIsExtend) {
  REPLACEABLE(this, bIsExtend);
  bIsExtend ? UpdateAwardPool() : eff_Award->SetActive(false);
  if (std::exchange(m_bCurExtend, bIsExtend) == bIsExtend) return;
  PlayFolding(bIsExtend);
  if (!bIsExtend) return;
  Reschedule(&ZQ_AwardPoolPanel::HideAwardPool, kSecondsUntilFolding);
}

void ZQ_AwardPoolPanel::HideAwardPool() {
  REPLACEABLE(this);
  // Drops the booked call when this one came from elsewhere, so it can't fold a later unfolding
  // too early.
  CancelLater(&ZQ_AwardPoolPanel::HideAwardPool);
  if (m_bCurExtend) HandleExtend(false);
}

void ZQ_AwardPoolPanel::UpdateAwardPool() {
  REPLACEABLE(this);
  const bool canDraw = CanDraw();
  click_lott_lab->SetVisible(canDraw);
  needFishContain->SetVisible(!canDraw);
  award_fish_lab->SetVisible(!canDraw);
  // The effect is switched separately from the two sprites, so it has to check them itself. After
  // HidePool a refresh would otherwise light it over a hidden pool.
  eff_Award->SetActive(canDraw && IsShown(*contain) && IsShown(*control));
  if (!canDraw) ShowFishCaught();

  m_iShowGoldNum = room::Me().m_iCurAwardPoolGoldNum;
  // The count is meant to take 200 ticks of 0.01 seconds: from 0 to 9000 it adds 45 a tick and
  // ends in about two seconds. The division cuts off the rest, so a difference of 250 goes up by 1
  // and takes 250 ticks. The lower limit of 1 keeps differences under 200 moving.
  m_iAddGoldOnce = std::max((m_iShowGoldNum - m_iCurGoldNumInLab) / kCountTicks, 1);
  // A count still running is dropped first, so that two don't add to the label at once.
  CancelLater(&ZQ_AwardPoolPanel::UpdateGoldNum);
  Repeat(&ZQ_AwardPoolPanel::UpdateGoldNum, 0, kCountTick);
}

void ZQ_AwardPoolPanel::ShowFishCaught() {
  const int caught = room::Me().m_iCurAwardFishNum;
  const int needed = room::Me().m_iNeedAwardFishNum;
  curAwardFishNum_lab->SetText(caught);
  needAwardFishNum_lab->SetText(needed);
  awardFishBar->SetVisible(caught >= 1);
  // UpdateAwardPool calls this only while fish are short, and here at least one is caught, so
  // `needed` is 2 or more and can't divide by zero. 7 of 10 fish give a width of 67.
  if (caught >= 1) awardFishBar->SetWidth(caught * kFullBarWidth / needed);
}

void ZQ_AwardPoolPanel::UpdateGoldNum() {
  REPLACEABLE(this);
  // The tick that finds the goal reached stops the count but still writes the label, so the number
  // appears even when there was nothing to count. If the sum has fallen, the minimum below takes
  // the label straight down to it.
  if (m_iCurGoldNumInLab >= m_iShowGoldNum) CancelLater(&ZQ_AwardPoolPanel::UpdateGoldNum);
  // The sum is taken in 64 bits so that it can't overflow near the top of an int.
  m_iCurGoldNumInLab = std::min<int64_t>(int64_t{m_iCurGoldNumInLab} + m_iAddGoldOnce, m_iShowGoldNum);
  gold_num_lab->SetText(Stringutil::GetNumText(Global::CLIENT_BET * m_iCurGoldNumInLab, true));
}

bool ZQ_AwardPoolPanel::ShowPoChanGuide() {
  REPLACEABLE(this);
  if (!CanDraw()) return false;
  UpdateAwardPool();
  // Unfolds without setting m_bCurExtend or booking a fold, so a pool that was folded stays out
  // beside the hint. HideAwardPool does nothing while the flag is false.
  PlayFolding(true);
  contain->gameObject->Get<PassesShots>()->TakePresses();
  ZQ_UIMediator::Instance()->PoChanGuide()->ShowAwardGuide();
  return true;
}

void ZQ_AwardPoolPanel::ShowNewerTaskOrMatch() {
  REPLACEABLE(this);
  match_spr->SetVisible(!room::Me().IfShowNewerTask() && GDUtil::GameGlobalParam()->IsMatchRoom());
}

void ZQ_AwardPoolPanel::UpdateNewerTaskProgess() {
  REPLACEABLE(this);
  const ZQ_GamePlayerNode& me = room::Me();
  newerTask_->SetActive(me.IfShowNewerTask());
  if (!me.IfShowNewerTask()) return;
  const int needed = ZQ_NewerTaskProfiles::GetNewerTaskAttribute(me.m_iNewTaskStep)->m_iTaskNeedNum;
  int progress = 0;
  if (me.m_iNewTaskStep == 0) {
    progress = me.m_iAllShotNum;
    task_name_lab->SetText(fmt::format("发射{}发子弹", needed));
  } else if (me.m_iNewTaskStep <= 2) {
    // Progress is compared in the server's units, while the text shows the need multiplied by
    // CLIENT_BET. Steps above 2 keep a progress of 0 and the name already in the label.
    progress = me.m_iCurMaxBetValue_Sever;
    task_name_lab->SetText(fmt::format("解锁{}倍炮", needed * Global::CLIENT_BET));
  }
  const bool done = progress >= needed;
  need_task_lab->SetText(needed);
  cur_task_lab->SetText(progress);
  // The cast keeps the fraction: 30 of 120 fill a quarter, where whole numbers would give 0. A
  // need of 0 counts as done and isn't divided by.
  task_progress_spr->SetFillAmount(done ? 1 : static_cast<float>(progress) / needed);
  eff_newerTask->SetActive(done);
  click_task_lott_lab->SetVisible(done);
  taskContain->SetVisible(!done);
  if (done) task_name_lab->SetText("");
}

// The pool doesn't fold under a press.
void ZQ_AwardPoolPanel::OnPress(GameObject& go, bool pressed) {
  if (pressed) Reschedule(&ZQ_AwardPoolPanel::HideAwardPool, kSecondsUntilFolding);
}

void ZQ_AwardPoolPanel::OnClick(GameObject& go) {
  REPLACEABLE(this, go);
  if (go.Is(control)) {
    HandleExtend(!m_bCurExtend);
    // A pool unfolded by hand takes presses at once. One that HandleExtend unfolds by itself
    // doesn't get this call, so shots fired at that spot go on.
    contain->gameObject->Get<PassesShots>()->TakePresses();
    PlayButtonSound();
  } else if (go.Is(contain)) {
    OpenLottery();
  } else if (go.Is(match_spr)) {
    OpenMatch();
  } else if (go.Is(free_match_spr)) {
    OpenFreeMatch();
  } else if (unionButton && go.Is(unionButton->m_btnObj.Get())) {
    unionButton->m_unionContainer->SetActive(!unionButton->m_unionContainer->ActiveSelf());
  }
}

void ZQ_AwardPoolPanel::OpenLottery() {
  // Normally this folds the pool behind the lottery. After ShowPoChanGuide the flag may still be
  // false, and then the call marks the pool as unfolded and books its folding.
  HandleExtend(!m_bCurExtend);
  ZQ_UIMediator::Instance()->PoChanGuide()->HidePanel();
  ZQ_UIMediator::Instance()->LottPanel()->ShowPanel();
  ZQ_OperationPanel::FoldWarheadsIn();
}

void ZQ_AwardPoolPanel::OpenMatch() {
  ZQ_AlertPanel& alert = *ZQ_AlertPanel::GetInstance();
  if (!Global::ifLoginParams2[login_switches::kMayJoinMatch]) {
    ShowAlert(kRechargeTooLowForMatch, {.seconds = 0});
    return;
  }
  if (!alert.showUpdateVersion(FUNC_TYPE_OPEN::MATCH)) return;
  if (ZQ_UIMediator::Instance()->MatchPanel()->ShowPanel(true)) {
    ZQ_OperationPanel::FoldWarheadsIn();
    PlayButtonSound();
  }
  // The tip is told and the beckoning ends whether or not the match panel opened; the two refusals
  // above skip both.
  ZQ_UIMediator::Instance()->GameTipPanel()->OnTipOperation(ZQ_GameTipPanel::kOpenedMatch);
  StopMatchTween();
}

void ZQ_AwardPoolPanel::OpenFreeMatch() {
  if (!ZQ_AlertPanel::GetInstance()->showUpdateVersion(FUNC_TYPE_OPEN::ALL_MATCH)) return;
  PlayButtonSound();
  ZQ_UIMediator::Instance()->FreeMatchPanel()->ShowPanel(true);
}

void ZQ_AwardPoolPanel::ClickMatchButton() {
  REPLACEABLE(this);
  // Goes through OnClick so that a call from code meets the same checks as a real click.
  OnClick(*match_spr->gameObject);
}

void ZQ_AwardPoolPanel::SetCurMatchStatus(int iStatus) {
  REPLACEABLE(this, iStatus);
  if (Global::s_bIsNewer) return;
  // The button appears before the status is looked up, so an unknown status shows it with its old
  // picture and movement.
  match_spr->SetVisible(true);
  const auto match = ZQ_MatchProfiles::GetMatchConf();
  const bool mayPlayAgain = match && room::Me().m_iMatchSignUpCount < match->m_iMaxSignUpCount;
  const char* picture = PictureOfStatus(iStatus, mayPlayAgain, "lw_match_djs");
  if (!picture) return;
  ShowPicture(*curState_spr, picture);
  if (iStatus != ZQ_MatchPanel::kMaySignUp) return m_tweenPosMatch->SetEnabled(false);
  m_tweenPosMatch->Replay();
  Later(&ZQ_AwardPoolPanel::StopMatchTween, kSecondsOfBeckoning);
}

void ZQ_AwardPoolPanel::SetFreeMatchCurStatus(int iStatus) {
  REPLACEABLE(this, iStatus);
  const bool mayPlayAgain = room::Me().m_iFreeMatchSignUpNum < ZQ_FreeMatchProfile::RESIGN_UP_MAX_NUM;
  if (const char* picture = PictureOfStatus(iStatus, mayPlayAgain, "lw_match_mfs")) {
    ShowPicture(*free_curState_spr, picture);
  }
}

void ZQ_AwardPoolPanel::StopMatchTween() {
  REPLACEABLE(this);
  m_tweenPosMatch->SetEnabled(false);
  // A stop still booked would cut short the next beckoning.
  CancelLater(&ZQ_AwardPoolPanel::StopMatchTween);
}

void ZQ_AwardPoolPanel::HidePool() {
  contain->SetVisible(false);
  control->SetVisible(false);
  // UpdateAwardPool leaves the effect off from here on, as it finds both sprites hidden.
  eff_Award->SetActive(false);
  column_.Release(kActivityId);
}

void ZQ_AwardPoolPanel::MatchAdjust() {
  REPLACEABLE(this);
  HidePool();
}

void ZQ_AwardPoolPanel::PowerAdjust() {
  REPLACEABLE(this);
  HidePool();
}

void ZQ_AwardPoolPanel::FastMatchAdjust() {
  REPLACEABLE(this);
  MatchAdjust();
  match_spr->SetVisible(false);
  SetVisible(false);
}

void ZQ_AwardPoolPanel::FreeMatchAdjust() {
  REPLACEABLE(this);
  MatchAdjust();
  match_spr->SetVisible(false);
  free_match_spr->SetVisible(true);
}
