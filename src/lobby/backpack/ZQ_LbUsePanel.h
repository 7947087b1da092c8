#pragma once

#include <string>

#include "lobby/backpack/CountDialog.h"

class UILabel;
class UISprite;

// Uses, melts or sells some pieces of one prop. What they yield is shown when the server has answered.
class ZQ_LbUsePanel : public StepDialog {
 public:
  enum UseType { kNone, kUse, kDecompose, kSell };

  Ref<UILabel> tip_lab;
  Ref<UILabel> get_prop_num;
  Ref<UISprite> get_prop_spr;
  Ref<UILabel> panel_title_lab;
  Ref<UIButton> close_btn;
  Ref<UIButton> confirm_btn;
  Ref<UISprite> goods_spr;
  Ref<UILabel> goods_name_lab;
  Ref<UILabel> prop_num_lab;
  Ref<UIButton> minus_btn;
  Ref<UIButton> plus_btn;
  Ref<GameObject> getPropObj;     // what the pieces yield
  Ref<GameObject> singleGoodObj;  // the prop itself

  int m_iUseMaxNum = 10;
  int m_iDecomposeMaxNum = 999;
  int m_iUseType = kNone;
  int64_t m_iExchangeRatio = 0;  // what one piece yields

  void Start() override;
  void DisplayUse(int goodsID);
  void DisplayDecompose(int goodsID, int ratio);
  void DisplaySell(int goodsID, int ratio);
  void DisplayAdvance(int goodsID, int64_t ratio);
  void Display(int goodsID);
  void AddPropNum(int num) override;
  void OnClick(GameObject& pressed) override;

 private:
  const UIButton& Fewer() const override { return *minus_btn; }
  const UIButton& More() const override { return *plus_btn; }
  void Announce(UseType type, const std::string& title, const std::string& tip, const std::string& yieldPicture);
  void ShowCount();
  void SendRequest() const;
};
