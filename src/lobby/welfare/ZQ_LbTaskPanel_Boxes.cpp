/*
 * Turns a task list's points into the state of the four boxes and the width of the bar, and
 * carries a box from click to award. ShowBoxes redraws everything, then AimBar sets slowGlow
 * ticking towards the new width. A claim starts in ClickBox, which keeps the box in isSendMsg;
 * PresentBox plays the opening, and delayEffFun and delayOpen follow it on timers. FindBoxes has
 * to run before the rest, which use the parts that it collects.
 */
#include "app/sound/PlaySound.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "lobby/drops/ZQ_LbDropPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/scene/Lobby.h"
#include "lobby/welfare/ZQ_LbTaskPanel.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "trade/awards/ZQ_GetAwardPanel.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/kit/PanelSounds.h"

using namespace lobby;

namespace {

constexpr int kNoBox = -1;
constexpr int kStepsAfterBox = 20;
constexpr double kBarTick = 0.05;
// Both delays count from PresentBox, so the burst shows for 1.2 - 0.75 = 0.45 seconds before
// delayOpen hides it.
constexpr double kBurstDelay = 0.75;
constexpr double kOpeningSeconds = 1.2;

}  // namespace

void ZQ_LbTaskPanel::FindBoxes() {
  for (int i = 0; i < TaskList::kBoxes; ++i) {
    const auto part = [&](const char* name) { return gameObject->FindDeep(fmt::format("{}{}", name, i + 1)); };
    const Ref<GameObject> root = part("box");
    boxes_[i] = {.closed = root->Find("box"),
                 .opened = root->Find<UIWidget>("box_open"),
                 .burst = root->Find("eff_baodian"),
                 .opening = root->Get<ClipPlayer>(),
                 .shake = root->Get<RotationTween>(),
                 .mark = part("boxAward"),
                 .points = part("boxPoint")->Get<UILabel>(),
                 .tip = part("tip_lab_"),
                 .glow = part("eff_hy_bx_glow_"),
                 .rays = part("eff_fangshe_")};
    const Box& box = boxes_[i];
    for (const Ref<GameObject>& hidden : {box.mark, box.tip, box.burst}) hidden->SetActive(false);
    box.points->SetVisible(false);
    RestBox(box);
    AddClick(std::vector{box.closed, Ref<GameObject>(box.opened->gameObject)});
  }
  // The first list always moves the bar.
  if (fackCurLength == 0) fackCurLength = boxProgressBar->Width() + 1;
}

// Switching the shake off doesn't undo the angle it had reached, so rotation and scale are put
// back explicitly.
void ZQ_LbTaskPanel::RestBox(const Box& box) {
  box.shake->SetEnabled(false);
  box.glow->SetActive(false);
  box.rays->SetActive(false);
  box.opening->Stop();
  box.shake->gameObject->SetLocalEuler(Vec3(0));
  box.shake->gameObject->SetLocalScale(Vec3(1));
}

void ZQ_LbTaskPanel::ShowBoxes(const TaskList& list) {
  // The previous list's timers end first: AimBar may return without starting slowGlow, and the
  // sound repeats only while a box waits to be opened.
  CancelLater(&ZQ_LbTaskPanel::PlayBoxSound);
  CancelLater(&ZQ_LbTaskPanel::slowGlow);
  myActPt->SetText(list.Points());
  for (int i = 0; i < TaskList::kBoxes; ++i) {
    const Box& box = boxes_[i];
    const bool isOpened = i < list.OpenedBoxes();
    RestBox(box);
    box.points->SetText(list.PointsForBox(i));
    box.points->SetVisible(!isOpened);
    box.mark->SetActive(isOpened);
    box.tip->SetActive(false);
    box.closed->SetActive(!isOpened);
    // Both alphas are set outright, so a redraw doesn't depend on where an earlier opening
    // stopped.
    box.closed->Get<UISprite>()->SetAlpha(1);
    box.opened->SetVisible(true);
    box.opened->SetAlpha(isOpened ? 1 : 0);
  }
  if (const int next = list.BoxToOpen(); next != kNoBox) {
    if (gameObject->ActiveInHierarchy()) Repeat(&ZQ_LbTaskPanel::PlayBoxSound, 0.5, 1.5);
    boxes_[next].glow->SetActive(true);
    boxes_[next].rays->SetActive(true);
    boxes_[next].shake->Replay();
  }
  AimBar(list);
}

void ZQ_LbTaskPanel::PlayBoxSound() { PlaySound("task_box_shake"); }

// The first box whose points aren't reached has the bar's end in its stretch.
int ZQ_LbTaskPanel::BarWidthFor(const TaskList& list) const {
  const int points = std::max(list.Points(), 0);
  for (int box = 0; box < TaskList::kBoxes; ++box) {
    const int needed = list.PointsForBox(box);
    const int from = boxBar[2 * box], to = boxBar[2 * box + 1];
    // An exact match fills the stretch: just reaching box 0 gives 120. One point more lands beyond
    // 145, as no stretch covers 120 to 145.
    if (needed == points) return to;
    if (needed < points) continue;
    const int before = box == 0 ? 0 : list.PointsForBox(box - 1);
    // The divisor is above 0 here, because `needed` exceeds the points and `before` doesn't. If
    // box 0 needed 40 and box 1 needed 80, 60 points would give 145 + 0.5 * 95 = 192.5, cut to
    // 192.
    return static_cast<int>(from + static_cast<float>(points - before) / (needed - before) * (to - from));
  }
  return boxBar.back();
}

int ZQ_LbTaskPanel::LeastBarWidth() const {
  const UISpriteData* picture = boxProgressBar->GetAtlasSprite();
  return picture ? static_cast<int>(picture->border.x + picture->border.z) : 0;
}

void ZQ_LbTaskPanel::AimBar(const TaskList& list) {
  const int target = BarWidthFor(list);
  // A bar with any progress is at least as wide as its picture's left and right borders; 0 stays
  // 0, which hides it.
  targetLength = target <= 0 ? 0 : std::max(target, LeastBarWidth());
  if (targetLength == fackCurLength) return;
  // With one step the bar jumps. With 20, going from 120 to 240 adds 6 a tick and takes about a
  // second. A distance under 20 divides to 0, so the width is then set at once instead of ticking
  // without moving.
  everyLength = (targetLength - fackCurLength) / tagetPesent;
  if (everyLength != 0) return Repeat(&ZQ_LbTaskPanel::slowGlow, 0, kBarTick);
  SetBarWidth(targetLength);
}

void ZQ_LbTaskPanel::SetBarWidth(int width) {
  fackCurLength = width;
  boxProgressBar->SetWidth(width);
  boxProgressBar->SetVisible(width > 0 && width >= LeastBarWidth());
}

void ZQ_LbTaskPanel::slowGlow() {
  REPLACEABLE(this);
  const int next = fackCurLength + everyLength;
  // The bar can shrink too, for instance on a switch to a view with fewer points. A step that
  // would reach or pass the target lands exactly on it, which absorbs the remainder of the
  // division.
  const bool isUnderWay = everyLength > 0 ? next < targetLength : next > targetLength;
  SetBarWidth(isUnderWay ? next : targetLength);
  if (isUnderWay) return;
  CancelLater(&ZQ_LbTaskPanel::slowGlow);
  tagetPesent = 1;
}

// A claim that the server has refused, or never answered, is over.
bool ZQ_LbTaskPanel::IsClaimingBox() {
  const bool isUnanswered = ZQ_LbHttpMsgReq::MsgTypeWhetherSendReq(ZQ_LbMsgType::GET_NEW_DAILY_TASK_BOX_AWARD_REQ) ||
                            ZQ_LbHttpMsgReq::MsgTypeWhetherSendReq(ZQ_LbMsgType::GET_NEW_WEEK_TASK_BOX_AWARD_REQ);
  // This query also clears isSendMsg. It spares a claim whose delayOpen is still pending, because
  // the opening needs the box's number until then.
  if (!isUnanswered && !IsPending(&ZQ_LbTaskPanel::delayOpen)) isSendMsg = kNoBox;
  return isSendMsg != kNoBox;
}

void ZQ_LbTaskPanel::ClickBox(int box) {
  const TaskList list = Shown();
  // Boxes open strictly in order, so the count of opened ones is also the index of the next. With
  // two opened, 0 and 1 are done, 3 is too early, and only 2 goes on to the points check.
  if (box < list.OpenedBoxes()) return ShowAlert("该箱子奖励已领取！");
  if (box > list.OpenedBoxes()) return ShowAlert("请先领取当前箱子奖励！");
  if (list.Points() < list.PointsForBox(box)) return ShowAlert("活跃度不足,请先去完成任务！");
  lastPos.push_back(ZQ_LbDropPanel::Instance()->PlaceOf(*boxes_[box].closed));
  m_iCurShowTask > 0 ? ZQ_LbHttpMsgReq::SendGetNewWeekTaskBoxAwardReq()
                     : ZQ_LbHttpMsgReq::SendGetNewDailyTaskBoxAwardReq();
  isSendMsg = box;
  PlayButtonSound();
}

void ZQ_LbTaskPanel::PresentBox() {
  // Set ahead of the reflash in delayOpen, so that the bar glides after a box where it otherwise
  // jumps.
  tagetPesent = kStepsAfterBox;
  if (isSendMsg != kNoBox) {
    RestBox(boxes_.at(isSendMsg));
    boxes_[isSendMsg].opening->Play();
    Later(&ZQ_LbTaskPanel::delayEffFun, kBurstDelay);
  }
  Later(&ZQ_LbTaskPanel::delayOpen, kOpeningSeconds);
}

void ZQ_LbTaskPanel::delayEffFun() {
  REPLACEABLE(this);
  if (isSendMsg != kNoBox) boxes_.at(isSendMsg).burst->SetActive(true);
}

void ZQ_LbTaskPanel::delayOpen() {
  REPLACEABLE(this);
  if (isSendMsg != kNoBox) boxes_.at(isSendMsg).burst->SetActive(false);
  isSendMsg = kNoBox;
  Lobby().GetAwardPanel()->Display(lastAward);
  if (!lastPos.empty()) lastPos.pop_back();
  reflash(0, m_iCurShowTask);
}
