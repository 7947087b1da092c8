#pragma once

#include <string>

#include "engine/core/Object.h"

class ClipPlayer;
class GameObject;

// The state of a panel that opens with the first clip of its object's player and closes with the second. The panel
// decides when a transition may begin, and times its end.
class ClipPanel {
 public:
  enum PanelStatus { ENTERING_SCREEN, ALREADY_ENTER_SCREEN, LEAVEING_SCREEN, ALREADY_LEAVE_SCREEN };
  static constexpr int kOrderStep = 100;  // between the sorting orders of two neighbouring `m_order`s

  PanelStatus m_status = ENTERING_SCREEN;
  Ref<ClipPlayer> m_ani;
  std::string m_aniNameShow;
  std::string m_aniNameHide;
  float m_aniShowLength = 0;
  float m_aniHideLength = 0;
  int SORT_ORDER = 0;
  int MASK_FLAG = 0;  // for scripts

  virtual ~ClipPanel() = default;

  bool IsShown() const { return m_status == ALREADY_ENTER_SCREEN; }
  bool IsHiddenOrLeaving() const { return m_status == LEAVEING_SCREEN || m_status == ALREADY_LEAVE_SCREEN; }

 protected:
  void ReadClips(GameObject& object);
  bool HasShowClip() const { return m_ani && !m_aniNameShow.empty(); }
  bool HasHideClip() const { return m_ani && !m_aniNameHide.empty(); }

  // Each plays its clip and gives the seconds after which `CompleteTransition` is due.
  float BeginEntering(GameObject& object);
  float BeginLeaving();
  void CompleteTransition(GameObject& object);
  // At once, without a clip.
  void BecomeShown(GameObject& object);
  void BecomeHidden(GameObject& object);
};
