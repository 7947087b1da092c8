#pragma once

#include "ui/framework/BasePanel.h"

// The lobby's mascot, who slides in beside the mode tiles. Its figure is loaded when it is first shown.
class ZQ_LbStartRolePanel : public BasePanel {
 public:
  Ref<GameObject> lobbySkeleton;
  RoutineHandle loadRoleCoroutine;
  bool needHidePanel = false;  // once the figure is loaded

  void SetTween();
  // Slides; the two after it act at once.
  void ShowPanel(bool bShow);
  void Show() override;
  void Hide() override;
  Routine LoadRole();
  // Does nothing unless a script replaces it.
  void ChangeView();

 private:
  PositionTween& Slide();
  void SlideNow(bool in);
};
