#pragma once

#include "cards/SingletonPanel.h"
#include "engine/widgets/UISprite.h"

// Blocks the table while the game waits for its server; `SetVisible` switches it.
class DZPK_PendingPanel : public DZPK_SingletonPanel<DZPK_PendingPanel> {
 public:
  Ref<UISprite> m_mask;

  void GameInit() { OnInit(); }
  void OnInit() { m_mask = gameObject->Find<UISprite>("Mask"); }
};
