#pragma once

#include <deque>
#include <string>

#include "cards/SingletonPanel.h"
#include "cards/holdem/DZPK_Msg.h"

class UILabel;

// The bar that slides in at the top, scrolls each bulletin through as often as it asks, and slides out again.
class DZPK_BulletinPanel : public DZPK_SingletonPanel<DZPK_BulletinPanel> {
 public:
  int m_iLastShowTime = 0;  // the passes that are left
  bool m_bShowing = false;
  float m_fMoveSpeed = 0;
  Ref<UILabel> m_pTxtShow;
  std::deque<KXDZBullNoticeSeverDef> m_lstNoticeCache;

  void GameInit();
  void OnInit();

  // Dropped when five are waiting.
  virtual void HandleNoticeMsg(const KXDZBullNoticeSeverDef& notice);
  virtual void ShowNotice(const KXDZBullNoticeSeverDef& notice);
  virtual void ShowNotice(const std::string& text, Color color, int iShowTimes, float fMoveSpeed);
  void StartShowTxt();
  void CallBackShowEnd();

 private:
  void SlideIn();
  void SlideOut();
  void Shut() { SetVisible(false); }
};
