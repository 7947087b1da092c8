/*
 * Runs the show of a treasure box, credits its gold and calls back after closing. ShowBox picks
 * the scene, StartOpenBox resets the counters, and RollTo sets StartRoll ticking until the target
 * is reached; CheckStep then rolls to the next amount or hands over to Finish, which credits the
 * last one and schedules HidePanel. OnClick skips ahead only by changing the shared counters, so
 * skipped and watched shows are credited in the same place.
 */
#include "lobby/boxes/ZQ_LbBaoXiangPanel.h"

#include "app/sound/MusicManage.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/motion/clips/StateAnimator.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "lobby/home/ZQ_LbPlayMainPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/session/GDUtil.h"

namespace {

constexpr double kPause = 1.5;  // before each amount
constexpr double kTick = 0.01;
constexpr int kTicksAStep = 150;
constexpr double kClosingDelay = 2;
constexpr const char* kRollingSound = "baoxiang_szsz";

}  // namespace

void ZQ_LbBaoXiangPanel::Start() {
  REPLACEABLE(this);
  // A second start would hide a panel that is already in use.
  if (mBaseStarted) return;
  BasePanel::Start();
  vip_daily_baoxiang = gameObject->Find("vip_daily_bx_all");
  vip_level_baoxiang = gameObject->Find("vip_level_bx_all");
  Hide();
}

void ZQ_LbBaoXiangPanel::ShowBoxNotAddMoney(int iType, const std::vector<int>& tableGoldStep, MessageCallBack func,
                                            bool IsVipDailyBox) {
  REPLACEABLE(this, iType, tableGoldStep, func, IsVipDailyBox);
  // Set before ShowBox, since an empty list ends the showing inside that call. Finish and the
  // branch for an empty list put it back.
  isNotAddMoney = true;
  ShowBox(iType, tableGoldStep, func, IsVipDailyBox);
}

void ZQ_LbBaoXiangPanel::ShowBox(int iType, const std::vector<int>& tableGoldStep, MessageCallBack func,
                                 bool IsVipDailyBox) {
  REPLACEABLE(this, iType, tableGoldStep, func, IsVipDailyBox);
  // Comes first, because the steps below use the references that it finds in the chosen box.
  SetShowInfo(IsVipDailyBox);
  Show();
  SetParams();
  // Must be stored before StartOpenBox, which closes at once and calls it when the list is empty.
  callBackFunc = func;
  StartOpenBox(iType, tableGoldStep);
}

void ZQ_LbBaoXiangPanel::SetShowInfo(bool IsVipDailyBox) {
  REPLACEABLE(this, IsVipDailyBox);
  vip_daily_baoxiang->SetActive(IsVipDailyBox);
  vip_level_baoxiang->SetActive(!IsVipDailyBox);
  GameObject& box = IsVipDailyBox ? *vip_daily_baoxiang : *vip_level_baoxiang;
  animtor_baoxiang = box.Find<StateAnimator>("bx/baoxiang");
  tweenScaleGold = box.Find<ScaleTween>("win_num");
  goldLab = box.Find<UILabel>("win_num/win_num");
  goNormalEffExplode = box.Find("top/1");
  goSpecialEffExplode = box.Find("top/4");
}

void ZQ_LbBaoXiangPanel::SetParams() {
  REPLACEABLE(this);
  goNormalEffExplode->SetActive(false);
  goSpecialEffExplode->SetActive(false);
}

void ZQ_LbBaoXiangPanel::StartOpenBox(int iType, const std::vector<int>& tableGoldStep) {
  REPLACEABLE(this, iType, tableGoldStep);
  tableGoldNumStep = tableGoldStep;
  if (tableGoldNumStep.empty()) {
    isNotAddMoney = false;
    return HidePanel();
  }
  // A closing still pending from an earlier showing would otherwise hide this one.
  CancelAllLater();
  animtor_baoxiang->SetInteger("BOXTYPE", iType);
  animtor_baoxiang->SetTrigger("BEGIN");
  goldNowNum = goldNowStep = goldNowTargetNum = 0;
  goldLab->SetText("0");
  RollTo(tableGoldNumStep.front());
  MusicManage::Play2DEffMusic("baoxiang_luodi");
  MusicManage::Play2DEffMusic("baoxiang_dakai", 0.5f);
  MusicManage::Play2DEffMusic(kRollingSound, kPause);
}

void ZQ_LbBaoXiangPanel::RollTo(int target) {
  // Measured from the old target, so it comes before the new one is stored. From 0 to 3,000 the
  // step is 20, for 150 ticks; from 100 to 300 it is 1, for 200. The minimum of 1 keeps
  // differences below 150 from standing still.
  goldNowAddNum = std::max((target - goldNowTargetNum) / kTicksAStep, 1);
  goldNowTargetNum = target;
  Repeat(&ZQ_LbBaoXiangPanel::StartRoll, kPause, kTick);
}

void ZQ_LbBaoXiangPanel::StartRoll() {
  REPLACEABLE(this);
  goldLab->SetText(goldNowNum * ZQ_GlobalData::CLIENT_BET);
  // The text is written before this test, so the target itself is shown too. Equality is enough
  // because the line below never passes the target.
  if (goldNowNum == goldNowTargetNum) return CheckStep();
  goldNowNum = std::min(goldNowNum + goldNowAddNum, goldNowTargetNum);
}

void ZQ_LbBaoXiangPanel::CheckStep() {
  REPLACEABLE(this);
  // Before RollTo, which schedules the same method again after a pause.
  CancelLater(&ZQ_LbBaoXiangPanel::StartRoll);
  tweenScaleGold->ResetToBeginning();
  tweenScaleGold->Play(true);
  if (++goldNowStep >= std::ssize(tableGoldNumStep)) return Finish();
  goNormalEffExplode->Restart();
  MusicManage::Play2DEffMusic("baoxiang_szzttd");
  MusicManage::Play2DEffMusic(kRollingSound, kPause);
  RollTo(tableGoldNumStep[goldNowStep]);
}

void ZQ_LbBaoXiangPanel::Finish() {
  goSpecialEffExplode->Restart();
  MusicManage::Play2DEffMusic("baoxiang_sszztd");
  if (!std::exchange(isNotAddMoney, false)) {
    // The plain amount is credited; CLIENT_BET multiplies only the text on the label.
    GDUtil::LobbyPlayerNode()->AddMoney(goldNowTargetNum);
    ZQ_LbMainMediator::Instance()->PlayMainPanel()->AddMoney(goldNowTargetNum);
  }
  Later(&ZQ_LbBaoXiangPanel::HidePanel, kClosingDelay);
}

void ZQ_LbBaoXiangPanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (!pressed.Is(btn_skip) || goldNowStep >= std::ssize(tableGoldNumStep)) return;
  // The running timer does the rest: with {100, 300} the step becomes 1 and both numbers 300, so
  // the next tick goes to CheckStep, which counts to 2 and finishes.
  goldNowStep = std::ssize(tableGoldNumStep) - 1;
  goldNowNum = goldNowTargetNum = tableGoldNumStep.back();
}

void ZQ_LbBaoXiangPanel::HidePanel() {
  REPLACEABLE(this);
  CancelAllLater();
  MusicManage::Stop2DEffMusicLoop();
  Hide();
  // The callback leaves the member before it runs, so one that opens the panel again keeps the
  // callback it sets.
  std::exchange(callBackFunc, {})();
}
