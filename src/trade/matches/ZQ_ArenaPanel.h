#pragma once

#include <vector>

#include "ui/dialogs/MessageCallBack.h"
#include "ui/framework/BasePanel.h"

class UIButton;
class UILabel;
class UISprite;

// The way into the two matches, with their opening hours and the weekly champion's prize.
class ZQ_ArenaPanel : public BasePanel {
 public:
  static inline Ref<ZQ_ArenaPanel> m_instance;
  // Each scene says which it is, and how one gets from there into a match.
  static inline bool m_bInGame = false;
  static inline MessageCallBack JumpMatchFunc;
  static inline MessageCallBack JumpFreeMatchFunc;

  Ref<UISprite> collision;
  Ref<UIButton> close_btn;
  Ref<UIButton> match_btn;
  Ref<UIButton> match_free_btn;
  Ref<UISprite> match_sign_spr;
  Ref<UISprite> match_free_sign_spr;
  Ref<UILabel> match_time_lab_0;
  Ref<UILabel> match_free_time_lab_0;
  Ref<UISprite> title;
  int m_iCurShowAniStatus = 0;  // how many buttons have appeared
  std::vector<Ref<UIButton>> listShowMatchBtn;
  bool m_bStart = false;

  static void JumpToFreeMatch();
  static Ref<ZQ_ArenaPanel> GetInstance();
  void Start() override;
  void Display();
  void Hide() override;

  void OnClick(GameObject& go) override;
  void NewerGuideFreeMatch();

  void ShowAni();
  void ActiveBtn();
  void PlayHide();

 private:
  void ShowTerms();
  void SpreadButtons();
  void EnterPrizeMatch();
  void EnterFreeMatch();
  void Jump(const MessageCallBack& jump);
};
