#pragma once

#include "engine/scene/GameObject.h"

class UIButton;
class UILabel;
class UISprite;

// What the rows of the tasks and of the newcomers' ladders share: an award that may be raised by a bonus, and a button
// that claims it or leads to where it is earned.
class WelfareRow : public Object {
 public:
  Ref<UISprite> light;  // never lit
  Ref<UISprite> finish_spr;
  Ref<UILabel> content_lab;
  Ref<UIButton> receive_btn;
  Ref<UISprite> receive_spr;
  Ref<UILabel> receive_text_spr;

  int fullLen = 0;  // of the progress bar

 protected:
  void ShowClaimed();
  void ShowButton(bool isClaimable);
  void SetBar(UISprite& bar, float share);

  // Gold with the tasks' bonus, if the player has one. The arrow shows it.
  static int64_t WithBonus(int propId, int64_t count, UISprite& arrow);
};
