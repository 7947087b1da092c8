#pragma once

#include <string>
#include <vector>

#include "ui/framework/BasePanelU5.h"

class UILabel;
class UIPanel;
class UISprite;
class UIWidget;

// The bar that opens when there are bulletins, scrolls them through one after the other, and closes again.
class BulletinTip : public BasePanelU5 {
 public:
  enum TipState { kClosed = 0, kOpening = 1, kOpen = 10 };  // it counts as closed while it closes

  Ref<UIWidget> container_tip;
  Ref<UISprite> spri_bg;
  Ref<UILabel> lb_txt;
  Ref<UIPanel> panel_info;                   // the window through which the text is seen
  std::vector<std::string> m_listBullCache;  // the oldest first
  int m_iStartPos = 0;
  int m_iEndPos = 0;
  float m_fCurPos = 0;
  int m_iTipState = kClosed;

  void Start() override;
  // Dropped when seven are waiting.
  void AddBull(const std::string& txtBull);
  void CleanAllBull();

  void ShowTip();
  void HideTip();
  // Starts the next text, or closes the bar and answers false.
  bool CheckHasTxtShow();
  void ShowTxtAnim(const std::string& txtBull);
  void OnTexAnimEnd();

 private:
  void Update() override;
  // While it doesn't, the bulletins wait.
  virtual bool MayOpen() const { return true; }
  void OnOpened();
  void Shut();
};
