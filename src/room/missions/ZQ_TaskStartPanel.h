#pragma once

#include <array>

#include "ui/framework/PopUpPanel.h"

// Announces for two seconds that a mission has begun, or how it has ended.
class ZQ_TaskStartPanel : public PopUpPanel {
 public:
  enum Banner : int { kFailed, kCompleted, kBegun };

  // The clips move the child of that name, which is the chosen banner.
  static inline const std::string OBJ_SHOW_NAME = "start_all";

  std::array<Ref<GameObject>, 3> m_arrTaskTip;

  void Start() override;
  void ShowPanel(int iType, bool needFlyAni);
  void DelayTaskStart();
  void TaskStart();
  void Hide() override;
};
