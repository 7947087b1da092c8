/*
 * Shows the task of a game in two forms, a large window that moves away and a small one that
 * stays. ShowTaskUI goes the whole way: it fills both, starts the tweens and leaves the rest to
 * two callbacks, LightUp after a second and MoveFinishCallBack at the end of the move, which sends
 * KXDDZ_PLAY_DEALANIM_MSG. ShowAgain skips the move and sends nothing. Neither shows a task that
 * pays no rubies at the selected base point.
 */
#include "cards/doudizhu/panels/KXDDZ_GameTaskPanel.h"

#include "cards/doudizhu/KXDDZ_Tools.h"
#include "cards/doudizhu/Panels.h"
#include "cards/doudizhu/Widgets.h"
#include "cards/doudizhu/model/KXDDZ_GamePlayerNode.h"
#include "cards/doudizhu/net/KXDDZ_Msg.h"
#include "cards/doudizhu/panels/KXDDZ_GameBackPanel.h"
#include "cards/doudizhu/rules/KXDDZ_Define.h"
#include "engine/motion/TweenGroup.h"
#include "engine/widgets/UITexture.h"
#include "net/InsideMsgUtil.h"

using namespace KXDDZ;

namespace {

constexpr float kSecondsUntilTheLight = 1;

int AmountOf(const TaskInfo& task) { return task.iAwardNum.at(Player().GetCurSeletPointIndex()); }
bool PaysRubies(const TaskInfo& task) { return task.iAwardID == KXDDZ_PROP_RUBY && AmountOf(task) > 0; }

}  // namespace

void KXDDZ_GameTaskPanel::InitBase() {
  REPLACEABLE(this);
  SingletonPanel::InitBase();
  GameObject& window = *bigwindow->gameObject;
  light = window.FindDeep("light");
  toplightSpr = window.FindDeep("toplightSpr");
  bWindow_playTween = window.Get<TweenGroup>();
  light_playTween = light->Get<TweenGroup>();
  // The target is read once, so the window flies to where big_move_pos stood when the panel was
  // set up.
  window.Get<PositionTween>()->to = PlaceOf(*KXDDZ_GameBackPanel::GetInstance()->big_move_pos);
  m_MoveFinshCallBack = {this, &KXDDZ_GameTaskPanel::MoveFinishCallBack};
  bWindow_playTween->finished.Add(m_MoveFinshCallBack);
  toplightSpr->SetActive(false);
  zhezhaoSpr->SetVisible(false);
}

void KXDDZ_GameTaskPanel::ShowTaskUI(int index) {
  REPLACEABLE(this, index);
  const TaskInfo& task = Player().m_taskInfo;
  // Leaving here starts no move, so MoveFinishCallBack doesn't run and this panel sends no deal
  // message for such a task.
  if (index < 0 || index >= std::ssize(task.iAwardNum) || !PaysRubies(task)) return;
  Display();
  smallwindow->SetVisible(false);
  SetInfo(task);
  // An earlier move has left the window at its target and ShowAgain leaves it transparent, so both
  // are reset before the replay.
  bigwindow->gameObject->SetLocalPosition(Vec3(0));
  bigwindow->SetAlpha(1);
  moving_ = true;
  Replay(*bWindow_playTween);
  Tools().WaitForSec(kSecondsUntilTheLight, {this, &KXDDZ_GameTaskPanel::LightUp});
}

void KXDDZ_GameTaskPanel::ShowAgain() {
  if (!PaysRubies(Player().m_taskInfo)) return;
  Display();
  SetInfo(Player().m_taskInfo);
  bigwindow->SetAlpha(0);
  smallwindow->SetVisible(true);
}

void KXDDZ_GameTaskPanel::LightUp() {
  toplightSpr->SetActive(true);
  Replay(*light_playTween);
}

void KXDDZ_GameTaskPanel::SetInfo(const TaskInfo& taskInfo) {
  REPLACEABLE(this, taskInfo);
  const std::string amount = AmountText(AmountOf(taskInfo));
  topTaskSpr->SetSpriteName(fmt::format("zvddz_task_item_{}", taskInfo.iTaskID));
  taskSpr->SetSpriteName(fmt::format("zvddz_task_b_item_{}", taskInfo.iTaskID));
  topRewardNumLab->SetText(amount);
  if (taskInfo.iAwardID != KXDDZ_PROP_RUBY) return;
  rewardSpr->SetSpriteName(KXDDZ_Define::SPRITE_NAME_RUBY);
  topRewardSpr->SetSpriteName(KXDDZ_Define::SPRITE_NAME_RUBY);
  rewardnumLab->SetText(amount);
}

void KXDDZ_GameTaskPanel::MoveFinishCallBack() {
  REPLACEABLE(this);
  // Cleared before the message goes out, so whoever handles it already finds the move over.
  moving_ = false;
  toplightSpr->SetActive(false);
  smallwindow->SetVisible(true);
  InsideMsgUtil::SendInsideMsg(KXDDZ_Msg::KXDDZ_PLAY_DEALANIM_MSG);
}
