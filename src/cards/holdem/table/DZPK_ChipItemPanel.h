#pragma once

#include "ui/framework/BasePanel.h"

class UISprite;

// One chip on the table.
class DZPK_ChipItemPanel : public BasePanel {
 public:
  Ref<UISprite> m_imgChipValue;
  int iValue = 0;
  Vec2 ptStart{0};  // of its last flight
  Vec2 ptEnd{0};

  void GameInit() { OnInit(); }
  void OnInit();
};
