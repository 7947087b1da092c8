#pragma once

#include <string>
#include <vector>

#include "cards/SingletonPanel.h"

class UIScrollView;

// The rules of Hold'em on a page that scrolls.
class DZPK_GameRulePanel : public DZPK_SingletonPanel<DZPK_GameRulePanel> {
 public:
  Ref<GameObject> m_mask;
  Ref<UIScrollView> m_scrollView;
  Ref<GameObject> m_btnClose;
  std::vector<Ref<GameObject>> m_lstContent;

  void GameInit() { OnInit(); }
  void OnInit();
  void Open();
  // Writes the page at its first call.
  void SetContent();
  Ref<GameObject> CreateDescLabel(const std::string& szText, int fontSize, Color color);
  void onBtnClose();
  // Looks each second whether the link stands, and then asks for a seat.
  Routine DelaySitDown();
};
