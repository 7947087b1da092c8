/*
 * Takes a newcomer's task from its arrival to its award, reading it from newerTaskInfo in the
 * player's model. UpdateNextTask announces it, ShowPanel opens the card, and RefreshUI redraws it
 * until the goal is met. newPlayerTaskStep then moves from SHOWN through COMPLETE and CLAIMABLE to
 * CLAIMED, by a tap or by a timer. onGetAward drops the award and ends the task, and HidePanel
 * schedules UpdateNextTask again, which closes the circle. NewPlayerTaskAdjust must come first,
 * since it sets the mode and binds the glow.
 */
#include "app/TimerManager.h"
#include "app/sound/MusicManage.h"
#include "app/sound/PlaySound.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/rules/Guns.h"
#include "data/rules/Newcomers.h"
#include "data/tables/TbFishBaseConfig.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/UITexture.h"
#include "engine/widgets/layout/UITable.h"
#include "models/room/Me.h"
#include "models/room/RoomClock.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "net/session/GameRecord.h"
#include "room/ZQ_GameContain.h"
#include "room/drops/PropGeneralInfo.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/bar/ZQ_OperationPanel.h"
#include "room/missions/ZQ_TaskPanel.h"
#include "ui/kit/PropSlots.h"

using Props = ZQ_PropManage;

namespace {

constexpr int kFullBarWidth = 133;
constexpr float kAwardScale = 0.6f;
constexpr int kRecordOfFirstStep = 900;
constexpr Vec2 kGlowFits{308, 77};  // the button that the glow is drawn for

constexpr double kSecondsOfTheSlideIn = 1.4;
constexpr double kSecondsUntilStamp = 0.2;
constexpr double kSecondsUntilLogged = 0.5;
constexpr float kSecondsUntilClaimed = 5;

constexpr int kTicketEntries = 10;
constexpr float kDropBelowCard = 300;
constexpr int kShotIdOfAward = 600;

using enum rules::NewcomerTask;

constexpr std::pair<rules::NewcomerTask, const char*> kTexts[] = {
    {CatchAny, "捕获任意鱼"},       {CatchBoss, "捕获boss鱼"},
    {CatchSpecial, "捕获特殊鱼"},   {CatchNormal, "获普通鱼"},
    {CatchAwardFish, "捕获奖金鱼"}, {UseViolent, "使用狂暴"},
    {UseClone, "使用分身"},         {UseLock, "使用锁定"},
    {UseFreeze, "使用冰冻"},        {UseGourd, "使用葫芦"},
    {UseArtifact, "使用神器"},      {WinGold, "捕鱼获得金币"},
    {WinGoldAgain, "捕鱼获得金币"}, {Fire, "炮台发射"},
    {DrawLottery, "免费抽奖"},      {ClaimRanking, "领取排行榜奖励"},
    {DrawFortune, "财神抽奖"},      {UnlockBet, "解锁炮倍"},
};

// Getters rather than positions are kept, so a button's place is asked for each time the pointer
// is set.
constexpr std::pair<rules::NewcomerTask, Vec3 (ZQ_OperationPanel::*)() const> kSkillButtons[] = {
    {UseViolent, &ZQ_OperationPanel::GetViolentBtnPos}, {UseClone, &ZQ_OperationPanel::GetCloneBtnPos},
    {UseLock, &ZQ_OperationPanel::GetLockBtnPos},       {UseFreeze, &ZQ_OperationPanel::GetIceBtnPos},
    {UseGourd, &ZQ_OperationPanel::GetGourdBtnPos},     {UseArtifact, &ZQ_OperationPanel::GetArtifactBtnPos},
};

std::string AmountText(int propId, int64_t count) { return Props::getItemNumText(propId, count, false, true, true); }

std::string FigureText(int kind, int figure) {
  const rules::NewcomerTask task{kind};
  if (task == WinGold || task == WinGoldAgain) return AmountText(Props::g_iVoskPoint, figure);
  // The bet is widened to 64 bits before the multiplication, so a large figure does not overflow
  // an int.
  return std::to_string(task == UnlockBet ? int64_t{figure} * ZQ_GlobalData::CLIENT_BET : figure);
}

}  // namespace

void ZQ_TaskPanel::NewPlayerTaskAdjust() {
  REPLACEABLE(this);
  // Set before MissionInit, which would otherwise look for the rows of a mission in this card.
  isNewPlayerTask = NEWCOMER_TASK;
  eff_tweenPos_show = m_newPlayerTaskTweenPosition;
  eff_tweenPos_show->ResetToBeginning();
  Task->SetActive(false);
  NewPlayerTask->SetActive(false);
  MissionInit(*NewPlayerTask);
}

bool ZQ_TaskPanel::MayShowTask() const {
  // The task's presence is part of the test, so callers that pass it may read newerTaskInfo
  // without a check of their own.
  return !sendingMsg && isNewPlayerTask == NEWCOMER_TASK && canShowPanel &&
         !ZQ_GlobalData::bShowSevenDayPhoneChargeAni && room::Me().newerTaskInfo;
}

void ZQ_TaskPanel::StartNewPlayerTask() {
  REPLACEABLE(this);
  if (!MayShowTask()) return;
  // A panel that is already on is only refreshed in place; otherwise the task makes its full
  // entrance.
  gameObject->ActiveSelf() ? onNewPlayerTaskUpdate() : UpdateNextTask();
}

void ZQ_TaskPanel::onNewPlayerTaskUpdate() {
  REPLACEABLE(this);
  if (NewPlayerTask->ActiveSelf() && gameObject->ActiveSelf()) RefreshUI();
}

void ZQ_TaskPanel::UpdateNextTask() {
  REPLACEABLE(this);
  CancelLater(&ZQ_TaskPanel::UpdateNextTask);
  // MayShowTask stands first because the next test reads the task. An id of 0 brings no card, and
  // isGoToShowPanel turns away a second call until HidePanel resets it, so one task does not enter
  // twice.
  if (!MayShowTask() || room::Me().newerTaskInfo->iTaskID == 0 || isGoToShowPanel != -1) return;
  NewPlayerTask->SetLocalPosition(newPlayerTaskPos);
  bg_glow->SetAlpha(0);
  MusicManage::Play2DEffMusic("kirin/Roller_bet_fly");
  Reschedule(&ZQ_TaskPanel::laterCallIn, kSecondsOfTheSlideIn);
  isGoToShowPanel = 1;
}

void ZQ_TaskPanel::laterCallIn() {
  REPLACEABLE(this);
  Reschedule(&ZQ_TaskPanel::ShowPanel, 0);
}

void ZQ_TaskPanel::HandleExtend(bool extend) {
  REPLACEABLE(this, extend);
  if (extend) {
    RefreshUI();
  } else {
    for (const Ref<GameObject>& sign : {eff_JL_TX, prop_guide}) sign->SetActive(false);
  }
  // The refresh above runs on every call, the slide only when the state changes. ShowPanel's call
  // slides the card in; the later one from GetAwardShowUp finds it extended and just updates it.
  if (std::exchange(m_bCurExtend, extend) != extend) {
    if (!extend) {
      m_newPlayerTaskTweenPosition->PlayReverse();
      // Leaves before the last line, which would light the glow again on a card that is sliding
      // away with its award unclaimed.
      return SetStamp(false);
    }
    NewPlayerTask->SetActive(true);
    m_newPlayerTaskTweenPosition->PlayForward();
  }
  eff_JL_TX->SetActive(newPlayerTaskStep > COMPLETE);
}

bool ZQ_TaskPanel::IsComplete() const {
  const NewerTaskAskResDef& task = *room::Me().newerTaskInfo;
  // The caller must have checked that a task exists. Progress has to equal the need exactly, so a
  // task that needs 0 is complete at progress 0.
  return rules::IsNewcomerTask(task.iTaskID) && task.iTaskData == task.iTaskParams[0];
}

void ZQ_TaskPanel::RefreshUI() {
  REPLACEABLE(this);
  // From CLAIMABLE on the card is frozen; a redraw would take away the stamp and the glow.
  if (newPlayerTaskStep > COMPLETE || !room::Me().newerTaskInfo) return;
  const NewerTaskAskResDef& task = *room::Me().newerTaskInfo;
  if (IsComplete()) {
    // Sent on each refresh that finds the task complete, not just the first. Step 3 is recorded as
    // 903.
    GameRecord::getInstance()->SendRecord(ZQ_GlobalData::m_iUserId, task.iTaskStep + kRecordOfFirstStep, 0);
  }
  ShowTaskText();
  PointAtSkill();
  ShowProgress();
  ShowAward();
  eff_JL_TX->SetActive(false);
  SetStamp(false);
  // Only the first refresh after completion gets past this. While the stamp is being waited for
  // the step is COMPLETE, so further updates redraw without repeating the sound or the schedule.
  if (!IsComplete() || !normalObj->ActiveSelf() || newPlayerTaskStep != SHOWN) return;
  newPlayerTaskStep = COMPLETE;
  PlaySound("newer_task_comp");
  ChangeToGetAward();
}

void ZQ_TaskPanel::ShowTaskText() {
  taskText->SetActive(true);
  const NewerTaskAskResDef& task = *room::Me().newerTaskInfo;
  const rules::NewcomerTask kind{task.iTaskID};
  if (kind == CatchKind) {
    const std::string fish = TbFishBaseConfig::Instance->GetFishName(task.iTaskParams[1], globalParam()->m_iRoomType);
    taskNumLab->SetText("捕获" + fish);
  } else if (kind == CatchWorth) {
    taskNumLab->SetText(fmt::format("捕获{}倍以上鱼[-]", task.iTaskParams[1]));
  }
  // The two kinds worded above have no entry in the table, so the search does not overwrite them.
  // A kind found in neither place keeps the text that was there.
  const auto text = std::ranges::find(kTexts, kind, [](const auto& entry) { return entry.first; });
  if (text != std::end(kTexts)) taskNumLab->SetText(text->second);
}

void ZQ_TaskPanel::PointAtSkill() {
  const NewerTaskAskResDef& task = *room::Me().newerTaskInfo;
  const auto button = std::ranges::find(kSkillButtons, rules::NewcomerTask{task.iTaskID},
                                        [](const auto& entry) { return entry.first; });
  if (button == std::end(kSkillButtons)) return prop_guide->SetPosition(Vec3(0));
  const ZQ_OperationPanel& bar = *ZQ_UIMediator::Instance()->OperationPanel();
  prop_guide->SetPosition((bar.*button->second)());
  // The pointer shows until the skill has been used once: on at progress 0, off from 1.
  prop_guide->SetActive(task.iTaskData < 1);
}

void ZQ_TaskPanel::ShowProgress() {
  const NewerTaskAskResDef& task = *room::Me().newerTaskInfo;
  const int needed = task.iTaskParams[0];
  curNum_lab->SetText(FigureText(task.iTaskID, task.iTaskData));
  needNum_lab->SetText(FigureText(task.iTaskID, needed));
  awardFishBar->SetVisible(task.iTaskData > 0);
  if (task.iTaskData <= 0) return;
  // Progress beyond the need is capped so that the bar does not outgrow its frame. With 3 of 4 the
  // width is 3 * 133 / 4 = 99, and a need of 0 gives width 0 instead of a division by zero.
  const int64_t reached = std::min(task.iTaskData, needed);
  awardFishBar->SetWidth(needed == 0 ? 0 : reached * kFullBarWidth / needed);
}

bool ZQ_TaskPanel::GivesTicket() const {
  const auto& notice = room::Me().newTaskInfoNotice;
  // Entries with a negative id are not counted: ten filled ones make a ticket, nine do not, and
  // without a notice there is none.
  return notice && std::ranges::count_if(notice->sAwardPropId, [](int16_t id) { return id >= 0; }) >= kTicketEntries;
}

void ZQ_TaskPanel::ShowAward() {
  const NewerTaskAskResDef& task = *room::Me().newerTaskInfo;
  const int propId = task.iTaskAwardPropIDs[0];
  const bool ticket = GivesTicket();
  lottSpr->SetVisible(ticket);
  awardSpr->SetVisible(!ticket);
  if (ticket) {
    lottSpr->gameObject->SetLocalScale(Vec3(kAwardScale));
    return awardNumLab->SetText("x1");
  }
  ShowPropPicture(*awardSpr, "prop_" + Props::getIcon(propId));
  awardSpr->gameObject->SetLocalScale(Vec3(kAwardScale));
  awardNumLab->SetText(AmountText(propId, task.iTaskAwardPropNums[0]) + Props::getItemNameStr(propId, false));
  // Done last, since the new picture and text may change the widths that the table lays out. The
  // parent need not have a table.
  if (const Ref<UITable> table = awardSpr->gameObject->Parent()->Get<UITable>()) table->Reposition();
}

void ZQ_TaskPanel::ChangeToGetAward() {
  REPLACEABLE(this);
  Reschedule(&ZQ_TaskPanel::GetAwardShowUp, kSecondsUntilStamp);
}

void ZQ_TaskPanel::GetAwardShowUp() {
  REPLACEABLE(this);
  // Must be set before HandleExtend below: its RefreshUI then returns at once and leaves the stamp
  // in place.
  newPlayerTaskStep = CLAIMABLE;
  if (room::Me().newerTaskInfo->iTaskParams[0] == 0) bMoneyGuide = true;
  SetStamp(true);
  MusicManage::Play2DEffMusic("kirin/ql_fall4");
  // The glow is stretched to the real button: one of 154 by 77 gives a scale of 0.5 by 1.
  eff_JL_TX->SetLocalScale({click_getAward_btn->Width() / kGlowFits.x, click_getAward_btn->Height() / kGlowFits.y, 1});
  eff_JL_TX->SetActive(true);
  Later(&ZQ_TaskPanel::LogGlow, kSecondsUntilLogged);
  // bIsWaitingAutoGet says whether the stored id still belongs to a running timer. An older one is
  // cancelled so that a single automatic claim is pending.
  if (bIsWaitingAutoGet) TimerManager::GetInstance().CancelEvent(iAutoGetAwardId);
  iAutoGetAwardId = TimerManager::GetInstance().AddEvent({this, &ZQ_TaskPanel::ClaimByItself}, kSecondsUntilClaimed);
  bIsWaitingAutoGet = true;
  HandleExtend(true);
  ZQ_UIMediator::Instance()->TopControlPanel()->AddTop(this, true);
}

void ZQ_TaskPanel::LogGlow() {
  // The log comes half a second later, when the task may already be gone.
  if (room::Me().newerTaskInfo) Log::Info("showLBEff->{}", room::Me().newerTaskInfo->iTaskID);
}

void ZQ_TaskPanel::ClaimByItself() {
  // The timer has just fired, so the flag is cleared first and getAwardBtn does not cancel a spent
  // id. The rest goes the way of a tap.
  bIsWaitingAutoGet = false;
  OnClick(*click_getAward_btn->gameObject);
}

void ZQ_TaskPanel::getAwardBtn(bool needPushNewer) {
  REPLACEABLE(this, needPushNewer);
  // A second tap finds CLAIMED and stops here, so the award is requested once.
  if (newPlayerTaskStep != CLAIMABLE) return;
  if (std::exchange(bIsWaitingAutoGet, false)) TimerManager::GetInstance().CancelEvent(iAutoGetAwardId);
  PlaySound("zq_research");
  newPlayerTaskStep = CLAIMED;
  // Holds back the next task until HidePanel clears it.
  sendingMsg = true;
  // With a ticket no request goes out from here, though the step and the flag have changed all the
  // same.
  if (!GivesTicket()) room::Me().GetNewerTaskAwardReq();
  if (needPushNewer) ZQ_UIMediator::Instance()->OperationPanel()->delayShowNewer();
}

void ZQ_TaskPanel::onGetAward() {
  REPLACEABLE(this);
  onDropAward();
  TaskEnd();
}

void ZQ_TaskPanel::onDropAward() {
  REPLACEABLE(this);
  ZQ_GamePlayerNode& me = room::Me();
  // The award is read from the record of the completed task, not from newerTaskInfo, which
  // describes the current one. That record must be present when this is called.
  const int propId = me.newerTaskCompInfo->iTaskAwardPropIDs[0];
  const int count = me.newerTaskCompInfo->iTaskAwardPropNums[0];
  // Only ids from 0 up to, but not including, the first gun fly out as a drop; for others the task
  // still ends in onGetAward.
  if (propId < 0 || propId >= rules::kFirstGun) return;
  const std::shared_ptr<PropGeneralInfo> drop = ZQ_GameContain::Instance()->GetIdlePropGeneral();
  // With the card's place at height 460, the drop starts at 160.
  drop->position = newPlayerTaskPos - Vec3(0, kDropBelowCard, 0);
  drop->iPropId = propId;
  drop->iPropNum = count;
  drop->m_bIsDelayShow = false;
  drop->iBetValue = 1;
  drop->iShotId = kShotIdOfAward;
  drop->iPos = me.m_iTableNumExtra;
  drop->m_bIsShowInUI = true;
  drop->m_iExtraData = propId == Props::g_iRedGemID ? 0 : 1;
  // Gold replaces the extra value set above and is added to the player's own figures here; for
  // other awards this method only makes the drop.
  if (propId == Props::g_iVoskPoint) {
    drop->m_iExtraData = PropGeneralInfo::kRealGold;
    me.AddRealGold(count);
    me.m_iAddMoneyLott += count;
    me.m_activeTime = RoomNowMs();
    me.ListGain(count);
    Log::Info("AddPropGeneralInfo ZQ_TaskPanel onDropAward");
  }
  // Handed over last, once all fields are filled, as the drop comes from a pool of idle ones and
  // may carry old values.
  ZQ_GameContain::Instance()->AddPropGeneralInfo(drop);
}

bool ZQ_TaskPanel::GetIsMoneyGuide() const {
  REPLACEABLE(this);
  return bMoneyGuide;
}
