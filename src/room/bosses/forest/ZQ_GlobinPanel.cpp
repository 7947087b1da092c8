/*
 * Pops up a short goblin animation with its effect over a mask, and has a timer take the panel
 * away after 1.8 seconds.
 */
#include "room/bosses/forest/ZQ_GlobinPanel.h"

#include "engine/motion/clips/SkeletonPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "room/bosses/PhaseEffects.h"

namespace {

constexpr double kShown = 1.8;

}  // namespace

void ZQ_GlobinPanel::Start() {
  REPLACEABLE(this);
  if (!StartOnce(Grow{}, Fade{0.3f, kLinear})) return;
  mask = gameObject->Find("mask");
  m_triggerPart = gameObject->Find("trigger_part");
  trigger = m_triggerPart->Find<SkeletonPlayer>("goblin");
  eff_yinbaoqi = trigger->gameObject->Find("eff_yinbaoqi");
  Hide();
}

void ZQ_GlobinPanel::Display(int param) {
  REPLACEABLE(this, param);
  mask->SetActive(true);
  EnterScene();
  // A second Display would else be cut short by the first one's timer: shown at 0 and again at 1,
  // the panel has to last until 2.8.
  CancelLater(&ZQ_GlobinPanel::HidePanel);
  m_triggerPart->SetActive(true);
  trigger->SetAnimation(0, "animation", false);
  RestartEffect(eff_yinbaoqi);
  Later(&ZQ_GlobinPanel::HidePanel, kShown);
}

void ZQ_GlobinPanel::HidePanel() {
  REPLACEABLE(this);
  LeaveScene();
}
