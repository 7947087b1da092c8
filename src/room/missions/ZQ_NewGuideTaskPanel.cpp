/*
 * Shows a road of five award slots on two rows, along which a fish eats candies as the current
 * task advances. TaskBegin fills the slots; TaskProgress and AddTask only queue what comes in. A
 * timer takes one progress notice at a time through ProgressBegin, Update swims the fish to its
 * goal, and ProgressEnd finishes the slot at 100 percent. TaskEnd then pays the award, refills the
 * slot from the queue and moves on, after the last slot to the first. The timer waits while
 * m_curProgress is set or m_bWaitForAni is true.
 */
#include "room/missions/ZQ_NewGuideTaskPanel.h"

#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/tables/TbFishBaseConfig.h"
#include "engine/content/Template.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "net/session/GDUtil.h"
#include "room/ZQ_GameContain.h"
#include "room/drops/PropGeneralInfo.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/missions/ZQ_TaskStartPanel.h"
#include "ui/kit/PropSlots.h"
#include "ui/kit/ZQ_AtlasManager.h"

using Props = ZQ_PropManage;

namespace {

constexpr double kSecondsUntilPolled = 1;
constexpr double kPollingSeconds = 0.5;
constexpr double kSecondsOfSliding = 0.6;
constexpr double kSecondsOfRest = 0.25;
constexpr const char* kAppear = "eff_xsrw_cx 1";
constexpr const char* kDisappear = "eff_xsrw_xs 1";

constexpr int kFirstSlotOfSecondRow = 2;
constexpr float kFirstRowY = -33;
constexpr Vec3 kStartOfSecondRow{155, -60, 0};
constexpr Vec3 kFacingBack{0, -180, 0};
constexpr Vec3 kTipOffset{15, -10, 0};

// The candies that show a slot's target: the row, its first and the one after its last.
struct Segment {
  int row;
  int from;
  int to;
};
// One entry for each slot, with the end left out: slot 0 has candies 0 to 6 of the first row, slot
// 4 has candies 10 to 13 of the second. A row's entries must join without a gap, or some candies
// would get no picture from ShowTask.
constexpr Segment kSegments[] = {{1, 0, 7}, {1, 7, 14}, {2, 0, 5}, {2, 5, 10}, {2, 10, 14}};

// Along the fish's way, how far behind and before it a candy is still in its mouth, and a button just behind it.
struct Reach {
  float from;
  float to;
};
// The first entry is for the row where the fish swims right, the second for the way back. With the
// fish at 100, candies from -20 up to but not including 83 are in its mouth on the first row, and
// those from 110 up to 205 on the second.
constexpr Reach kMouth[] = {{-120, -17}, {10, 105}};
constexpr Reach kJustBehind[] = {{-100, 0}, {0, 95}};

bool IsWithin(const Reach& reach, float x, float fishX) { return x >= fishX + reach.from && x < fishX + reach.to; }

bool IsFareOpen() { return ZQ_GlobalData::ifOpenExchangeTelFare == 1; }

// Prop 310 gives prop_310_small. The fishing ticket gets _2 before _small while the fare exchange
// is open, and -1 gives no picture.
std::string IconName(int propId) {
  if (propId == -1) return "";
  const bool isFare = propId == Props::m_sc_iFishingTicket && IsFareOpen();
  return fmt::format("prop_{}{}_small", propId, isFare ? "_2" : "");
}

std::string TargetPicture(const oneTaskInfo& task) {
  switch (task.iTaskType) {
    case GUIDE_TASK_CATCH_ANY:
      return "lw_newplayer_fishpic01";
    case GUIDE_TASK_CATCH_KIND:
      return fmt::format("taskFish_{}", task.iKillFishType);
    case GUIDE_TASK_UNLOCK_BET:
      return "qp_newer_task2";
    default:
      return "";
  }
}

// Coins are named without their amount. Fishing tickets are shown at a tenth of their number while
// the fare exchange is open, so that 50 reads as 5元.
std::string AwardText(const oneTaskInfo& task) {
  if (task.iAwardPropId == Props::g_iVoskPoint) return "金币";
  const std::string name = Props::getItemName(task.iAwardPropId);
  if (task.iAwardPropId != Props::m_sc_iFishingTicket) return fmt::format("{}个{}", task.iAwardPropNum, name);
  return IsFareOpen() ? fmt::format("{}元{}", task.iAwardPropNum / 10, name)
                      : fmt::format("{}{}", task.iAwardPropNum, name);
}

}  // namespace

void ZQ_NewGuideTaskPanel::Start() {
  REPLACEABLE(this);
  if (std::exchange(bStarted, true)) return;
  BasePanel::Start();
  // Kept because ShowTarget moves candies to the atlas of a fish and needs this one to bring them
  // back.
  panelAtlas = tips->Atlas();
  globalParam = GDUtil::GameGlobalParam();
  mySelf = GDUtil::GamePlayerNode();
  GuideTask = gameObject->Find("GuideTask");
  guideTaskAni = GuideTask->Get<ClipPlayer>();
  GuideTaskBg = GuideTask->Find("bg");
  m_spriGuideProp = {awardspr_0, awardspr_1, awardspr_2, awardspr_3, awardspr_4};
  tips->SetVisible(false);
  BindRow(m_oneListFish, 0);
  BindRow(m_TwoListFish, kCandiesInARow);
  // The pattern for the empty places is hidden once both rows have made their copies; the copies
  // are switched on one by one in BindRow.
  GuideTaskBg->Find("gray")->SetActive(false);
  for (int slot = 0; slot < kSlots; ++slot) {
    const Ref<GameObject> button = GuideTaskBg->Find(fmt::format("prop_{}", slot));
    m_spriPropBtn[slot] = button->Get<UIButton>();
    AddClick(button);
    m_listDianDian[slot] = GuideTaskBg->Find(fmt::format("gray_{}", slot));
    m_listDianDian[slot]->SetActive(false);
  }
  m_transFish = GuideTaskBg->Find("fish");
  // Must be read before GoToSlot(0), which takes this place as the start of the first slot.
  // GoToSlot also measures the way to the buttons, so they have to be bound by then.
  m_vecFishStartPos = m_transFish->LocalPosition();
  GoToSlot(0);
  Repeat(&ZQ_NewGuideTaskPanel::CheckTaskNotice, kSecondsUntilPolled, kPollingSeconds);
}

// Each candy lies on an empty place, which shows once it has been eaten.
void ZQ_NewGuideTaskPanel::BindRow(std::array<Ref<UISprite>, kCandiesInARow>& row, int first) {
  const Ref<GameObject> emptyPlace = GuideTaskBg->Find("gray");
  for (int i = 0; i < kCandiesInARow; ++i) {
    // The names count on across the rows: the second row begins at the number kCandiesInARow,
    // while its array begins at 0.
    row[i] = GuideTaskBg->Find<UISprite>(fmt::format("candy_{}", first + i));
    const Ref<GameObject> place = Clone(*emptyPlace, GuideTaskBg);
    place->SetLocalPosition(row[i]->gameObject->LocalPosition());
    place->SetActive(true);
  }
}

std::array<Ref<UISprite>, ZQ_NewGuideTaskPanel::kCandiesInARow>& ZQ_NewGuideTaskPanel::CurrentRow() {
  return IsInFirstRow() ? m_oneListFish : m_TwoListFish;
}

float ZQ_NewGuideTaskPanel::ButtonX(int slot) const { return m_spriPropBtn[slot]->gameObject->LocalPosition().x; }

void ZQ_NewGuideTaskPanel::TaskBegin(const NewGuideTaskBeginNotice& notice) {
  REPLACEABLE(this, notice);
  for (int slot = 0; slot < kSlots; ++slot) {
    m_listTaskInfo[slot] = {notice.iPropId[slot], notice.iPropNum[slot], notice.cTaskType[slot],
                            notice.iKillFishType[slot], notice.iKillFishNum[slot]};
    // An empty slot is wiped whole, so that no award or target sent along with it is kept.
    if (notice.cTaskType[slot] == GUIDE_TASK_NONE) m_listTaskInfo[slot] = {};
    ShowTask(slot);
  }
  m_iCurTaskProgress = 0;
  // The fish returns to the start of the current slot, which isn't changed here; the first
  // progress notice may still choose another.
  m_transFish->SetLocalPosition(m_vecFishBeginPos);
  ZQ_UIMediator::Instance()->TaskStartPanel()->ShowPanel(ZQ_TaskStartPanel::kBegun, true);
  ShowThisTop();
  ZQ_UIMediator::Instance()->TopControlPanel()->AddTop(this, true);
  // Notices that arrive while the panel slides in stay queued until this wait is over.
  WaitForAnimation(kSecondsOfSliding);
}

void ZQ_NewGuideTaskPanel::ShowThisTop() {
  REPLACEABLE(this);
  guideTaskAni->Replay(kAppear);
}

void ZQ_NewGuideTaskPanel::HideThisTop() {
  REPLACEABLE(this);
  guideTaskAni->Replay(kDisappear);
}

void ZQ_NewGuideTaskPanel::ShowTask(int slot) {
  const oneTaskInfo& task = m_listTaskInfo[slot];
  const bool isEmpty = task.iTaskType == GUIDE_TASK_NONE;
  ShowPropPicture(*m_spriGuideProp[slot], isEmpty ? "" : IconName(task.iAwardPropId));
  const Segment& segment = kSegments[slot];
  auto& row = segment.row == 1 ? m_oneListFish : m_TwoListFish;
  for (int i = segment.from; i < segment.to; ++i) ShowTarget(*row[i], task);
  Log::Info("UpdateTaskMuBiaoSpr::::sprName==={}===iIndex==={}", TargetPicture(task), slot);
}

void ZQ_NewGuideTaskPanel::ShowTarget(UISprite& candy, const oneTaskInfo& task) {
  const bool isFish = task.iTaskType == GUIDE_TASK_CATCH_KIND;
  // The atlas is set for other targets too, because the same candy may have shown a fish before.
  candy.SetAtlas(isFish ? ZQ_AtlasManager::GetInstance().GetTaskFishUIAtlas(task.iKillFishType) : panelAtlas);
  candy.SetSpriteName(TargetPicture(task));
}

void ZQ_NewGuideTaskPanel::TaskProgress(const NewGuideTaskNotice& notice) {
  REPLACEABLE(this, notice);
  if (notice.iTaskIndex < 0 || notice.iTaskIndex >= kSlots) return;
  // Only the first valid notice may move the fish to another slot, for a player whose road is
  // already under way. Later the slot changes only when a task ends, and the index of a notice is
  // no longer looked at.
  if (!std::exchange(m_bFirstProcess, true) && notice.iTaskIndex != m_iCurTaskIndex) GoToSlot(notice.iTaskIndex);
  m_listNewGuideTaskNotice.push_back({.iTaskProgress = notice.iTaskProgress, .cIfGetAward = notice.cIfGetAward});
}

void ZQ_NewGuideTaskPanel::AddTask(const AddNewGuideTaskNotice& notice) {
  REPLACEABLE(this, notice);
  // Waits here until a slot is finished; TakeNextTask then puts the oldest entry into that slot.
  m_listTaskInfoNext.push_back(
      {notice.iPropId, notice.iPropNum, notice.cTaskType, notice.iKillFishType, notice.iKillFishNum});
}

void ZQ_NewGuideTaskPanel::CheckTaskNotice() {
  REPLACEABLE(this);
  if (!m_curProgress && !m_bWaitForAni) ProgressBegin();
}

void ZQ_NewGuideTaskPanel::ProgressBegin() {
  REPLACEABLE(this);
  if (m_listNewGuideTaskNotice.empty()) return;
  const NewGuideTaskNotice notice = m_listNewGuideTaskNotice.front();
  m_listNewGuideTaskNotice.pop_front();
  // Drops a notice that would not move the fish forward: at 40, one of 30 or a second 40 is
  // ignored. At 0 any notice is taken, even one of 0. A dropped notice uses up this turn, and the
  // next one waits for the timer.
  if (m_iCurTaskProgress > 0 && m_iCurTaskProgress >= notice.iTaskProgress) return;
  m_curProgress = notice;
  m_iCurTaskProgress = notice.iTaskProgress;
  // Measured from the start of the slot and not from where the fish is. From x 155 with a length
  // of -200, 40 percent leads to 155 - 80 = 75.
  m_vecFishDestPos = m_vecFishBeginPos + Vec3(GUIDE_TASK_MOVE_LEN * notice.iTaskProgress / 100, 0, 0);
  m_bFishSwimming = true;
}

void ZQ_NewGuideTaskPanel::Update() {
  if (!m_bFishSwimming || !m_curProgress) return;
  const float direction = IsInFirstRow() ? 1 : -1;
  Vec3 place = m_transFish->LocalPosition();
  place.x += direction * fFishSpeed * static_cast<float>(Clock::Delta());
  // The sign makes one test serve both directions. Swimming left to 75, a fish at 74 gives -1 *
  // (75 - 74) = -1 and has arrived; ProgressEnd then puts it exactly on the goal, so a long frame
  // can't carry it past.
  if (direction * (m_vecFishDestPos.x - place.x) <= 0) return ProgressEnd();
  m_transFish->SetLocalPosition(place);
  RefreshCandyState();
}

void ZQ_NewGuideTaskPanel::RefreshCandyState() {
  REPLACEABLE(this);
  const float fishX = m_transFish->LocalPosition().x;
  RefreshButtons(fishX);
  // The oldest waiting task is the one that will take over the current slot, so the candies can
  // already come back with its target. With none waiting they get an empty task.
  const oneTaskInfo next = m_listTaskInfoNext.empty() ? oneTaskInfo{} : m_listTaskInfoNext.front();
  for (const Ref<UISprite>& candy : CurrentRow()) {
    const bool isEaten = IsWithin(kMouth[m_iLineIndex - 1], candy->gameObject->LocalPosition().x, fishX);
    // True only as the candy is about to vanish, so its picture changes once and unseen. It shows
    // again when the fish has swum far enough ahead.
    if (isEaten && candy->gameObject->ActiveSelf()) {
      ShowTarget(*candy, next);
      const std::string place = IsInFirstRow() ? "" : fmt::format("==index=={}", m_iCurTaskIndex);
      Log::Info("RefreshCandyState::::sprName==={}{}", TargetPicture(next), place);
    }
    candy->SetVisible(!isEaten);
  }
}

void ZQ_NewGuideTaskPanel::RefreshButtons(float fishX) {
  const int first = IsInFirstRow() ? 0 : kFirstSlotOfSecondRow;
  const int end = IsInFirstRow() ? kFirstSlotOfSecondRow : kSlots;
  for (int slot = first; slot < end; ++slot) {
    // Only a hidden button is looked at. It stays hidden while the fish is close in front of it:
    // on the first row with the fish at 100, for a button from 0 up to but not including 100.
    if (m_spriPropBtn[slot]->gameObject->ActiveSelf()) continue;
    if (IsWithin(kJustBehind[m_iLineIndex - 1], ButtonX(slot), fishX)) continue;
    m_spriPropBtn[slot]->SetVisible(true);
    m_spriGuideProp[slot]->gameObject->Get<ClipPlayer>()->Stop();
    // A slot without a task keeps its mark even after its button is back.
    if (m_listTaskInfo[slot].iTaskType != GUIDE_TASK_NONE) m_listDianDian[slot]->SetActive(false);
  }
}

void ZQ_NewGuideTaskPanel::ProgressEnd() {
  REPLACEABLE(this);
  if (!m_curProgress) return;
  m_transFish->SetLocalPosition(m_vecFishDestPos);
  m_bFishSwimming = false;
  // Set before TaskEnd, which may ask for the longer wait of a folding panel; the later request
  // has to be the one that counts.
  WaitForAnimation(kSecondsOfRest);
  if (m_curProgress->iTaskProgress > 99) TaskEnd();
  // Cleared last, because TaskEnd still reads from it whether an award is due. Until then the
  // timer starts no other notice.
  m_curProgress.reset();
}

// Holds back the queue for the given time. A new call moves the end of a wait that is already
// running.
void ZQ_NewGuideTaskPanel::WaitForAnimation(double seconds) {
  m_bWaitForAni = true;
  Reschedule(&ZQ_NewGuideTaskPanel::OnEffAniEnd, seconds);
}

void ZQ_NewGuideTaskPanel::OnEffAniEnd() {
  REPLACEABLE(this);
  m_bWaitForAni = false;
}

void ZQ_NewGuideTaskPanel::TaskEnd() {
  REPLACEABLE(this);
  m_iCurTaskProgress = 0;
  // The award has to drop while the slot still holds the finished task, so this comes before
  // TakeNextTask. That in turn comes before UpdateCurTaskIndex, which changes the index they both
  // use.
  if (m_curProgress && m_curProgress->cIfGetAward == 1) DropAward();
  ZQ_UIMediator::Instance()->TaskStartPanel()->ShowPanel(ZQ_TaskStartPanel::kCompleted, true);
  m_spriPropBtn[m_iCurTaskIndex]->SetVisible(false);
  m_listDianDian[m_iCurTaskIndex]->SetActive(true);
  TakeNextTask();
  UpdateCurTaskIndex();
}

void ZQ_NewGuideTaskPanel::UpdateCurTaskIndex() {
  REPLACEABLE(this);
  // After slot 4 comes (4 + 1) % 5 = 0, so the road starts again with whatever tasks have refilled
  // it.
  GoToSlot((m_iCurTaskIndex + 1) % kSlots);
  if (m_listTaskInfo[m_iCurTaskIndex].iTaskType != GUIDE_TASK_NONE) return;
  ZQ_TopControlPanel& top = *ZQ_UIMediator::Instance()->TopControlPanel();
  // Asked before RemoveTop, which may change what is on top.
  if (top.nowShowTop.Get() == this) HideThisTop();  // else it is folded already
  top.RemoveTop(this);
  WaitForAnimation(kSecondsOfSliding);
}

void ZQ_NewGuideTaskPanel::DropAward() {
  const oneTaskInfo& task = m_listTaskInfo[m_iCurTaskIndex];
  const std::shared_ptr<PropGeneralInfo> drop = ZQ_GameContain::Instance()->GetIdlePropGeneral();
  drop->iPos = mySelf->m_iTableNumExtra;
  // The button's place is turned into this panel's own coordinates, so the award falls from the
  // slot just finished.
  drop->position = gameObject->PointToLocal(m_spriPropBtn[m_iCurTaskIndex]->gameObject->Position());
  drop->iPropId = task.iAwardPropId;
  drop->iPropNum = task.iAwardPropNum;
  drop->m_iGlodNumWithoutTax = task.iAwardPropNum;
  drop->iBetValue = 1;
  drop->m_iExtraData = PropGeneralInfo::kRealGold;
  // The coins only raise the counter; any other prop is added when it is picked up.
  if (task.iAwardPropId == Props::g_iVoskPoint) mySelf->AddRealGold(task.iAwardPropNum);
  ZQ_GameContain::Instance()->AddPropGeneralInfo(drop);
}

void ZQ_NewGuideTaskPanel::TakeNextTask() {
  if (m_listTaskInfoNext.empty()) {
    m_spriGuideProp[m_iCurTaskIndex]->SetSpriteName("");
    m_listTaskInfo[m_iCurTaskIndex] = {};
    return;
  }
  m_listTaskInfo[m_iCurTaskIndex] = m_listTaskInfoNext.front();
  m_listTaskInfoNext.pop_front();
  // Draws the whole slot again, which also covers candies that were eaten before this task had
  // arrived.
  ShowTask(m_iCurTaskIndex);
}

void ZQ_NewGuideTaskPanel::GoToSlot(int slot) {
  m_iCurTaskIndex = slot;
  const int line = slot < kFirstSlotOfSecondRow ? 1 : 2;
  // m_iLineIndex already names the new row when LeaveRow runs, and LeaveRow relies on that. Going
  // down leaves slot 1 behind as the last of its row, going up leaves slot 4.
  if (std::exchange(m_iLineIndex, line) != line) LeaveRow(line == 2 ? kFirstSlotOfSecondRow - 1 : kSlots - 1);
  if (slot == 0) {
    m_vecFishBeginPos = m_vecFishStartPos;
  } else if (slot == kFirstSlotOfSecondRow) {
    m_vecFishBeginPos = kStartOfSecondRow;
  } else {
    // Within a row the fish starts where the last slot ended: slot 3 begins at the x of button 2
    // and at y -60.
    m_vecFishBeginPos = {ButtonX(slot - 1), IsInFirstRow() ? kFirstRowY : kStartOfSecondRow.y, 0};
  }
  m_transFish->SetLocalPosition(m_vecFishBeginPos);
  // Signed: negative on the second row, where the button lies to the left of the start.
  // ProgressBegin needs the sign to find the goal.
  GUIDE_TASK_MOVE_LEN = ButtonX(slot) - m_vecFishBeginPos.x;
  for (int i = 0; i < kSlots; ++i) {
    ClipPlayer& icon = *m_spriGuideProp[i]->gameObject->Get<ClipPlayer>();
    if (i == slot) {
      icon.Play();
      continue;
    }
    // Only the icon of the current slot moves; the others are also put back in place and size, so
    // that none rests in the middle of its motion.
    icon.Stop();
    icon.gameObject->SetLocalPosition(Vec3(0));
    icon.gameObject->SetLocalScale({1, 1, 0.7f});
  }
}

// The fish turns, and the row behind it fills up again.
void ZQ_NewGuideTaskPanel::LeaveRow(int lastSlot) {
  m_transFish->SetLocalEuler(IsInFirstRow() ? Vec3(0) : kFacingBack);
  // This is the row just left, as the index has changed already. RefreshCandyState handles only
  // the current row, so candies still in the fish's mouth would stay hidden without this.
  for (const Ref<UISprite>& candy : IsInFirstRow() ? m_TwoListFish : m_oneListFish) candy->SetVisible(true);
  // TaskEnd may just have hidden this button, and RefreshButtons no longer visits its row.
  m_spriPropBtn[lastSlot]->SetVisible(true);
  m_listDianDian[lastSlot]->SetActive(false);
}

void ZQ_NewGuideTaskPanel::OnPress(GameObject& go, bool state) {
  REPLACEABLE(this, go, state);
  for (int slot = 0; slot < kSlots; ++slot) {
    if (!go.Is(m_spriPropBtn[slot])) continue;
    // The text is made at the press from what the slot holds now, since a slot changes its task
    // along the way. The release, with state false, hides the tip.
    ShowTip(m_listTaskInfo[slot]);
    tips->gameObject->SetLocalPosition(go.LocalPosition() + kTipOffset);
    tips->SetVisible(state);
  }
}

void ZQ_NewGuideTaskPanel::ShowTip(const oneTaskInfo& task) {
  const std::string award = AwardText(task);
  if (task.iTaskType == GUIDE_TASK_CATCH_ANY) {
    taskinfolab->SetText(fmt::format("击杀{}条鱼,奖励{}", task.iKillFishNum, award));
  } else if (task.iTaskType == GUIDE_TASK_CATCH_KIND) {
    const std::string fish =
        TbFishBaseConfig::Instance->GetFishName(task.iKillFishType, ZQ_GlobalData::m_serverRoomType);
    taskinfolab->SetText(fmt::format("击杀{}条{},奖励{}", task.iKillFishNum, fish, award));
  } else if (task.iTaskType == GUIDE_TASK_UNLOCK_BET) {
    // For this type iKillFishNum holds the bet to be unlocked and not a number of fish.
    taskinfolab->SetText(fmt::format("解锁炮倍至{},奖励{}", task.iKillFishNum, award));
  }
}

void ZQ_NewGuideTaskPanel::testFunc() { REPLACEABLE(this); }
