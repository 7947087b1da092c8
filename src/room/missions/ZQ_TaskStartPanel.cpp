/*
 * Shows one of three mission banners with its clip and sound, and takes it away again after a
 * short while. Start finds the banners by their numbered names, which ShowPanel later changes, so
 * the lookup has to come first. DelayTaskStart and TaskStart both end in ShowPanel, the former
 * after a wait.
 */
#include "room/missions/ZQ_TaskStartPanel.h"

#include "app/sound/PlaySound.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"

constexpr double kSecondsShown = 2;
constexpr double kSecondsAfterAnother = 5;
constexpr const char* kSounds[] = {"mission_fail", "mission_end", "mission_start"};

void ZQ_TaskStartPanel::Start() {
  REPLACEABLE(this);
  if (!StartOnce(Grow{0.4f}, Fade{0.4f})) return;
  for (size_t i = 0; i < m_arrTaskTip.size(); ++i) {
    m_arrTaskTip[i] = gameObject->Find(fmt::format("{}_{}", OBJ_SHOW_NAME, i));
  }
  SetVisible(false);
}

void ZQ_TaskStartPanel::ShowPanel(int iType, bool needFlyAni) {
  REPLACEABLE(this, iType, needFlyAni);
  for (int i = 0; i < std::ssize(m_arrTaskTip); ++i) {
    // With iType 2, child 2 is named "start_all" and the others "start_all_0" and "start_all_1",
    // so just one child bears the name that the clips move.
    m_arrTaskTip[i]->name = i == iType ? OBJ_SHOW_NAME : fmt::format("{}_{}", OBJ_SHOW_NAME, i);
    m_arrTaskTip[i]->SetActive(i == iType);
  }
  if (m_status == LEAVEING_SCREEN) PopUpPanel::Hide();
  EnterScene();
  Reschedule(&ZQ_TaskStartPanel::Hide, kSecondsShown);
  gameObject->Get<ClipPlayer>()->Replay(needFlyAni ? "ZQ_Taskstart" : "ZQ_game_renwu");
  if (iType >= kFailed && iType <= kBegun) PlaySound(kSounds[iType]);
}

void ZQ_TaskStartPanel::DelayTaskStart() {
  REPLACEABLE(this);
  Reschedule(&ZQ_TaskStartPanel::TaskStart, kSecondsAfterAnother);
}

void ZQ_TaskStartPanel::TaskStart() {
  REPLACEABLE(this);
  ShowPanel(kBegun, false);
}

void ZQ_TaskStartPanel::Hide() {
  REPLACEABLE(this);
  CancelLater(&ZQ_TaskStartPanel::Hide);
  LeaveScene();
}
