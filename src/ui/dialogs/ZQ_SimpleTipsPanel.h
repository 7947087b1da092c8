#pragma once

#include <string>

#include "ui/framework/BasePanel.h"

class UILabel;
class UISprite;

// A line that asks the player to wait, counts its seconds down to 0 and then goes by itself.
class ZQ_SimpleTipsPanel : public BasePanel {
 public:
  using SimpleTipsCallBack = Action;

  static inline Ref<ZQ_SimpleTipsPanel> m_instance;

  Ref<UILabel> wait_lab;
  Ref<UILabel> count_lab;
  Ref<UILabel> wait_lab_dot;
  Ref<UISprite> wait_bg_spr;
  Ref<UISprite> mask;
  int m_iDotCount = 0;
  bool m_bAutoDotAni = false;
  int m_coutdown = 60;
  SimpleTipsCallBack m_tipsOverCallBack;  // not run by `Hide`

  static Ref<ZQ_SimpleTipsPanel> GetInstance();
  void Start() override;

  void Display(const std::string& content, SimpleTipsCallBack callBack, int timeOut, bool autoDotAni);
  void Hide() override;
  void Countdown();
  void ShowWaitDot();

 private:
  void LayOut();
};
