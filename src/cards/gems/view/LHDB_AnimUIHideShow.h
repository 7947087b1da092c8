#pragma once

#include <vector>

#include "engine/scene/Component.h"

// Clears the stage for the treasure box: the controls slide off to the sides, and board and ores vanish.
class LHDB_AnimUIHideShow : public Component {
 public:
  enum State { kShown, kHidden };

  Ref<GameObject> wdt_top_left;
  Ref<GameObject> btn_start;
  Ref<GameObject> btn_cancel_guaji;
  Ref<GameObject> btn_guaji;
  Ref<GameObject> btn_guaji_z;
  Ref<GameObject> lhdb_BetMoneyList;
  Ref<GameObject> wdt_win_record;
  Ref<GameObject> wdt_money;
  Ref<GameObject> btn_big_win;
  Ref<GameObject> wdt_ore;
  Ref<GameObject> wdt_stone;
  std::vector<Ref<GameObject>> m_listMoveRight;
  std::vector<Ref<GameObject>> m_listMoveLeft;
  State m_iState = kShown;

  void StartHideAnim();
  void StartShowAnim();
  State GetState() const { return m_iState; }
  void OnBtnDebug() { m_iState == kShown ? StartHideAnim() : StartShowAnim(); }

 private:
  void SetBoardAlpha(float alpha);
};
