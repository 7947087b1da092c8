/*
 * Moves a panel through its four states: a Begin function sets the passing state, starts the clip
 * and returns its length, and CompleteTransition settles the state when that time is over.
 * ReadClips has to come first, because the Begin functions use the player and the clip names
 * without checking them.
 */
#include "ui/framework/ClipPanel.h"

#include "engine/motion/clips/ClipPlayer.h"
#include "engine/scene/GameObject.h"

namespace {

constexpr float kShortestTransition = 0.001f;  // a timer needs an interval

}  // namespace

void ClipPanel::ReadClips(GameObject& object) {
  m_ani = object.Get<ClipPlayer>();
  if (!m_ani) return;
  m_ani->playOnEnable = false;
  std::vector<std::string> names = m_ani->ClipNames();
  // Fills up with empty names when there are fewer than two clips, so both indexes below exist and
  // HasShowClip or HasHideClip answers false.
  names.resize(2);
  m_aniNameShow = names[0];
  m_aniNameHide = names[1];
  m_aniShowLength = m_ani->Length(m_aniNameShow);
  m_aniHideLength = m_ani->Length(m_aniNameHide);
}

float ClipPanel::BeginEntering(GameObject& object) {
  object.SetActive(true);
  m_status = ENTERING_SCREEN;
  m_ani->Replay(m_aniNameShow);
  return std::max(m_aniShowLength, kShortestTransition);
}

float ClipPanel::BeginLeaving() {
  m_status = LEAVEING_SCREEN;
  m_ani->Replay(m_aniNameHide);
  return std::max(m_aniHideLength, kShortestTransition);
}

void ClipPanel::CompleteTransition(GameObject& object) {
  // In a settled state neither branch applies, so a call that comes after BecomeShown or
  // BecomeHidden changes nothing.
  if (m_status == LEAVEING_SCREEN) {
    BecomeHidden(object);
  } else if (m_status == ENTERING_SCREEN) {
    m_status = ALREADY_ENTER_SCREEN;
  }
}

void ClipPanel::BecomeShown(GameObject& object) {
  object.SetActive(true);
  m_status = ALREADY_ENTER_SCREEN;
}

void ClipPanel::BecomeHidden(GameObject& object) {
  object.SetActive(false);
  m_status = ALREADY_LEAVE_SCREEN;
}
