#pragma once

#include "lobby/backpack/CountDialog.h"

class UILabel;
class UISlider;
class UISprite;

// Exchanges one prop for cards of a mythical animal, of which there are three, each at its own price.
class ZQ_LbUsePaPanel : public StepDialog {
 public:
  Ref<UIButton> close_btn;
  Ref<UIButton> confirm_btn;
  Ref<UILabel> prop_num_lab;
  Ref<UILabel> prop_havenum_lab;
  Ref<UIButton> btn_down;
  Ref<UIButton> btn_up;
  Ref<UIButton> btn_select_1;
  Ref<UIButton> btn_select_2;
  Ref<UIButton> btn_select_3;
  Ref<UISprite> spr_kuang1;
  Ref<UISprite> spr_kuang2;
  Ref<UISprite> spr_kuang3;
  Ref<UILabel> label_select_1;
  Ref<UILabel> label_select_2;
  Ref<UILabel> label_select_3;
  Ref<UISlider> slider_num;

  int m_iUseMaxNum = 10;  // what is held
  uint8_t m_iCurSlect = 0;
  bool m_isDragValueChange = true;  // false while code moves the slider
  int Ratio1 = 0;
  int Ratio2 = 0;
  int Ratio3 = 0;

  void Start() override;
  void DisplayUse(int goodsID);
  void Display(int goodsID);
  void onSelect(int index);
  void AddPropNum(int num) override;
  void refreshbtn();
  void sliderchange();
  int GetRatio(int index);
  int GetPAID(int index);
  void OnClick(GameObject& pressed) override;

 private:
  const UIButton& Fewer() const override { return *btn_down; }
  const UIButton& More() const override { return *btn_up; }
  void ShowOnSlider();
};
