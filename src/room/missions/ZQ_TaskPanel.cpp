/*
 * Runs a card of goals in one of two modes, a timed match mission or the newcomer's tasks, with
 * isNewPlayerTask deciding which branch the shared steps take. For a mission, MatchAdjust binds
 * the card, TaskBegin fills it and schedules ShowPanel, and success or failure leads through
 * TaskEnd to HidePanel. Nearly every transition is a delayed call, so steps cancel or reschedule
 * pending ones to keep an old mission from acting on a new one. m_bInScoreTask in the player's
 * model tells the next mission whether this one is still on show.
 */
#include "room/missions/ZQ_TaskPanel.h"

#include "app/sound/PlaySound.h"
#include "assets/AssetsUtil.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/UITexture.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/matches/ZQ_FreeMatchBoardPanel.h"
#include "room/matches/ZQ_MatchBoardPanel.h"
#include "ui/kit/ZQ_AtlasManager.h"

namespace {

constexpr Color kUnderWay{1, 1, 1};
constexpr Color kNeeded{1, 0.84705883f, 0};
constexpr Color kDone{0, 1, 0};
constexpr float kFishScale = 0.45f;
constexpr float kStampScale = 3;
constexpr Vec3 kMissionPlace{0, 145, 0};
constexpr Vec3 kPointsPlace{-22, 0, 0};

constexpr double kSecondsUntilShown = 1.5;
constexpr double kSecondsAfterAnother = 6.5;  // the mission before is still being celebrated
constexpr double kSecondsUntilPoints = 1.5;
constexpr double kSecondsUntilEnd = 3.5;
constexpr double kSecondsOfHiding = 0.3;
constexpr double kSecondsBetweenTasks = 2;

// Minutes are not carried into hours: 75 gives 01:15 and 3600 gives 60:00.
std::string ClockText(int seconds) { return fmt::format("{:02}:{:02}", seconds / 60, seconds % 60); }

// The effect is created switched off, so it plays only once a later step activates it.
Ref<GameObject> Effect(const char* key, GameObject& parent, Vec3 place) {
  const Ref<GameObject> effect = AssetsUtil::Instantiate(key, &parent);
  effect->SetLocalPosition(place);
  effect->SetLocalScale(Vec3(1));
  effect->SetActive(false);
  return effect;
}

}  // namespace

void ZQ_TaskPanel::Start() {
  REPLACEABLE(this);
  // The exchange marks the panel as started before any work, so a second call returns without
  // binding again.
  if (std::exchange(bStarted, true)) return;
  BasePanel::Start();
  Task = gameObject->Find("Task");
  prop_guide = gameObject->Find("NewPlayerTask/prop_guide");
  NewPlayerTask = gameObject->Find("NewPlayerTask/TaskPanel");
  normalObj = NewPlayerTask->FindDeep("normalObj");
  taskText = normalObj->FindDeep("taskText");
  eff_JL_TX = NewPlayerTask->FindDeep("eff_JL_TX");
  newPlayer_btn = NewPlayerTask->FindDeep("newPlayer_btn");
  AddClick(newPlayer_btn);
  newPlayerTaskPos = {0, 460, 0};
  m_newPlayerTaskTweenPosition = NewPlayerTask->Get<PositionTween>();
  NewPlayerTask->SetActive(false);
  compelete_spr->gameObject->SetLocalScale(Vec3(kStampScale));
  compelete_sprShow = compelete_spr->gameObject->Get<ScaleTween>();
  SetStamp(false);
  SetVisible(false);
}

// The stamp falls onto the card.
void ZQ_TaskPanel::SetStamp(bool shown) {
  isCompeleteSprShow = shown;
  compelete_spr->SetVisible(shown);
  if (shown) return compelete_sprShow->Replay();
  // Hiding also stops and rewinds the tween, so a half-finished fall does not go on unseen.
  compelete_sprShow->SetEnabled(false);
  compelete_sprShow->ResetToBeginning();
}

void ZQ_TaskPanel::MissionInit(GameObject& card) {
  REPLACEABLE(this, card);
  eff_task_show = Effect("eff_task_show_prefab", *gameObject, Vec3(0));
  const Ref<GameObject> glow = eff_task_show->FindDeep("glow1");
  bg_glow = glow->Get<UITexture>();
  eff_tweenAlp_glow = glow->Get<AlphaTween>();
  // The mode must be set before this call. A newcomer's card stops here with only the glow bound,
  // so the row widgets stay empty, which is what TaskBegin tests.
  if (isNewPlayerTask == NEWCOMER_TASK) return;
  award_point_lab = card.FindDeep("award_point_lab")->Get<UILabel>();
  for (int row = 0; row < kRows; ++row) {
    const Ref<GameObject> mission = card.FindDeep(fmt::format("mission_{}", row));
    m_TaskFishSprs[row] = mission->Find<UISprite>("fish_spr");
    m_CurFishLabs[row] = mission->Find<UILabel>("cur_fish_lab");
    m_NeedFishLabs[row] = mission->Find<UILabel>("need_fish_lab");
    m_slashLabs[row] = mission->Find<UILabel>("slash");
  }
}

void ZQ_TaskPanel::MatchAdjust() {
  REPLACEABLE(this);
  isNewPlayerTask = MATCH_MISSION;
  eff_add_jifen = Effect("eff_add_jifen_prefab", *gameObject, kPointsPlace);
  eff_tweenPos_show = Task->Get<PositionTween>();
  eff_tweenPos_show->ResetToBeginning();
  Task->SetActive(true);
  NewPlayerTask->SetActive(false);
  MissionInit(*Task);
}

void ZQ_TaskPanel::TaskBegin() {
  REPLACEABLE(this);
  if (!m_TaskFishSprs[0]) return;  // only a match has missions
  // Stored before the null test: without a current mission the old one is dropped too, and the
  // progress and success handlers then do nothing.
  m_CurTask = room::Me().m_CurMatchTask;
  if (!m_CurTask) return;
  award_point_lab->SetText(fmt::format("+{}", m_CurTask->iRewardPointNum));
  for (int row = 0; row < kRows; ++row) {
    const int kind = m_CurTask->sKillType[row];
    UISprite& fish = *m_TaskFishSprs[row];
    fish.SetAtlas(ZQ_AtlasManager::GetInstance().GetTaskFishUIAtlas(kind));
    fish.SetSpriteName(fmt::format("taskFish_{}", kind));
    fish.MakePixelPerfect();
    fish.gameObject->SetLocalScale(Vec3(kFishScale));
    m_CurFishLabs[row]->SetText("0");
    m_CurFishLabs[row]->SetColor(kUnderWay);
    m_NeedFishLabs[row]->SetText(m_CurTask->cKillNum[row]);
    m_NeedFishLabs[row]->SetColor(kNeeded);
    m_slashLabs[row]->SetColor(kNeeded);
  }
  // With the card switched off the texts are filled in, but neither the clock nor the delayed
  // appearance starts.
  if (!Task->ActiveSelf()) return;
  m_iTimeLimit = m_CurTask->iTimeLimit;
  // A clock left from the mission before is stopped first, so that two do not count the same
  // seconds down.
  CancelLater(&ZQ_TaskPanel::UpdateTime);
  Repeat(&ZQ_TaskPanel::UpdateTime, 0, 1);
  Task->SetLocalPosition(kMissionPlace);
  bg_glow->SetAlpha(0);
  eff_add_jifen->SetActive(false);
  award_point_lab->SetVisible(true);
  // The flag is read here before the next line sets it: a first mission appears after 1.5 seconds,
  // one that follows while the flag is still up after 6.5.
  Reschedule(&ZQ_TaskPanel::ShowPanel, room::Me().m_bInScoreTask ? kSecondsAfterAnother : kSecondsUntilShown);
  room::Me().m_bInScoreTask = true;
}

void ZQ_TaskPanel::UpdateTime() {
  REPLACEABLE(this);
  time_lab->SetText(ClockText(m_iTimeLimit));
  // The time is shown before it is lowered, so zero is seen too: a limit of 2 shows 00:02, 00:01
  // and 00:00, and the third call stops the clock.
  if (m_iTimeLimit-- > 0) return;
  m_iTimeLimit = 0;
  CancelLater(&ZQ_TaskPanel::UpdateTime);
}

void ZQ_TaskPanel::CheckTaskProcess() {
  REPLACEABLE(this);
  if (!m_CurTask) return;
  for (int row = 0; row < kRows; ++row) {
    const int kills = room::Me().m_iCurMatchTaskFishNum[row];
    m_CurFishLabs[row]->SetText(kills);
    // A row turns green when the count equals the need. Nothing here turns it back; TaskBegin
    // restores the colours for the next mission.
    if (kills != m_CurTask->cKillNum[row]) continue;
    for (const auto& label : {m_CurFishLabs[row], m_NeedFishLabs[row], m_slashLabs[row]}) label->SetColor(kDone);
  }
}

void ZQ_TaskPanel::OnTaskSuccess() {
  REPLACEABLE(this);
  if (!m_CurTask) return;
  for (int row = 0; row < kRows; ++row) {
    // Both figures are set to the need, so the card reads as full even if the last kill was not
    // yet counted on it.
    m_CurFishLabs[row]->SetText(m_CurTask->cKillNum[row]);
    m_NeedFishLabs[row]->SetText(m_CurTask->cKillNum[row]);
  }
  Reschedule(&ZQ_TaskPanel::ShowAddPointEff, kSecondsUntilPoints);
  // Counted from the success, the points burst at 1.5 seconds, the end comes at 3.5 and the card
  // is hidden 0.3 later.
  Reschedule(&ZQ_TaskPanel::TaskEnd, kSecondsUntilEnd);
}

void ZQ_TaskPanel::OnTaskFailed() {
  REPLACEABLE(this);
  TaskEnd();
}

void ZQ_TaskPanel::ShowAddPointEff() {
  REPLACEABLE(this);
  CancelLater(&ZQ_TaskPanel::ShowAddPointEff);
  eff_add_jifen->SetActive(true);
  if (globalParam()->m_bIsMatchRoom) ZQ_UIMediator::Instance()->MatchBoardPanel()->OnTaskPointAdd();
  if (globalParam()->m_bIsFreeMatchRoom) ZQ_UIMediator::Instance()->FreeMatchBoardPanel()->OnTaskPointAdd();
  PlaySound("mission_addpoint");
}

void ZQ_TaskPanel::ShowPanel() {
  REPLACEABLE(this);
  CancelLater(&ZQ_TaskPanel::ShowPanel);
  SetVisible(true);
  eff_tweenAlp_glow->Replay();
  if (isNewPlayerTask != NEWCOMER_TASK) {
    eff_task_show->SetActive(true);
    return eff_tweenPos_show->Replay();
  }
  // The step has to go back before HandleExtend: after a claim it is CLAIMED, and RefreshUI would
  // refuse to draw the new task.
  newPlayerTaskStep = SHOWN;
  NewPlayerTask->SetActive(true);
  IsShowPlayerTask = true;
  HandleExtend(true);
  ZQ_UIMediator::Instance()->TopControlPanel()->AddTop(this, false);
}

void ZQ_TaskPanel::TaskEnd() {
  REPLACEABLE(this);
  // With the panel off there is nothing to hide, but a mission may still be waiting for its
  // delayed appearance.
  if (!gameObject->ActiveSelf()) return ForgetMission();
  CancelLater(&ZQ_TaskPanel::TaskEnd);
  if (isNewPlayerTask == NEWCOMER_TASK) IsShowPlayerTask = false;
  Reschedule(&ZQ_TaskPanel::HidePanel, kSecondsOfHiding);
}

// Whose card may still have to come.
void ZQ_TaskPanel::ForgetMission() {
  if (isNewPlayerTask == NEWCOMER_TASK) return;
  // A mission that ends within its waiting time would otherwise show its card after it is over.
  CancelLater(&ZQ_TaskPanel::ShowPanel);
  room::Me().m_bInScoreTask = false;
}

void ZQ_TaskPanel::MatchOver() {
  CancelLater(&ZQ_TaskPanel::ShowAddPointEff);  // it would burst over the result
  // TaskEnd forgets the mission by itself only while the panel is off, so a visible card needs
  // this call to cancel a following one.
  ForgetMission();
  TaskEnd();
}

void ZQ_TaskPanel::HidePanel() {
  REPLACEABLE(this);
  CancelLater(&ZQ_TaskPanel::HidePanel);
  ZQ_UIMediator::Instance()->TopControlPanel()->RemoveTop(this);
  HandleExtend(false);
  // This and isGoToShowPanel must be reset before UpdateNextTask runs, because either one would
  // keep the next newcomer's task from coming in.
  sendingMsg = false;
  // Either effect can be empty: the points effect is made only for matches, and both are missing
  // until the card is set up.
  for (const Ref<GameObject>& effect : {eff_task_show, eff_add_jifen}) {
    if (effect) effect->SetActive(false);
  }
  room::Me().m_bInScoreTask = false;
  isGoToShowPanel = -1;
  if (isNewPlayerTask == NEWCOMER_TASK) {
    // Returns with the panel itself left visible; only the card has been slid back, ready for the
    // next task two seconds later.
    return Reschedule(&ZQ_TaskPanel::UpdateNextTask, kSecondsBetweenTasks);
  }
  if (eff_tweenPos_show) eff_tweenPos_show->ResetToBeginning();
  NewPlayerTask->SetActive(false);
  SetVisible(false);
}

void ZQ_TaskPanel::OnClick(GameObject& go) {
  REPLACEABLE(this, go);
  // The automatic claim comes through here as well; getAwardBtn ignores whatever arrives before
  // the award is claimable or after it was taken.
  if (go.Is(click_getAward_btn)) getAwardBtn(false);
}

void ZQ_TaskPanel::BossCome() { REPLACEABLE(this); }
void ZQ_TaskPanel::BossGone() { REPLACEABLE(this); }
void ZQ_TaskPanel::ShowThisTop() {
  REPLACEABLE(this);
  HandleExtend(true);
}
void ZQ_TaskPanel::HideThisTop() {
  REPLACEABLE(this);
  HandleExtend(false);
}
