/*
 * Holds the widgets of a two-answer pop-up and the pair of callbacks that `Display` sets and
 * `OnClick` chooses from.
 */
#pragma once

#include <string>

#include "ui/framework/PopUpPanel.h"

class UIButton;
class UILabel;
class UISprite;

// A question with two answers, which the player may also leave unanswered.
class ZQ_CustomOptionPanel : public PopUpPanel {
 public:
  static inline Ref<ZQ_CustomOptionPanel> m_instance;

  Ref<UILabel> content;
  Ref<UIButton> customBtnA;
  Ref<UIButton> customBtnB;
  Ref<UILabel> labA;
  Ref<UILabel> labB;
  Ref<UISprite> quit_btn;
  // Run for `customBtnA`; both are cleared, not run, when `quit_btn` is pressed.
  Action customFunA;
  Action customFunB;

  static Ref<ZQ_CustomOptionPanel> Instance();
  void Start() override;
  void Display(const std::string& des, const std::string& labBtnA, const std::string& labBtnB, Action callBackA,
               Action callBackB);

  void OnClick(GameObject& pressed) override;
};
