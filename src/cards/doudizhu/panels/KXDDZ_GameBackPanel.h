#pragma once

#include "cards/SingletonPanel.h"

class UIWidget;

// The hall and the table. A tap on them lowers the raised cards.
class KXDDZ_GameBackPanel : public SingletonPanel<KXDDZ_GameBackPanel> {
 public:
  Ref<UIWidget> ReSelectArea;
  Ref<UIWidget> big_move_pos;  // where the task's window comes to rest

  void OnClick(GameObject& go) override;
  void ReSelectEvent();
};
