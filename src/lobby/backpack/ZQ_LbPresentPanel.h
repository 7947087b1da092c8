#pragma once

#include <string>

#include "lobby/backpack/CountDialog.h"

class UIInput;
class UILabel;
class UISprite;
struct PropDescription;

// How many pieces of a prop are to go, and to whom: to another player, or into the own safe box. The player model's
// `m_iPresentPropID` and its neighbours say what it is about.
class ZQ_LbPresentPanel : public CountDialog {
 public:
  static constexpr int kDeposit = 2;  // a `m_iPresentType`, besides those of `SendPresentReqDef`

  Ref<UIButton> close_btn;
  Ref<UIButton> confirm_btn;
  Ref<UISprite> goods_spr;
  Ref<UILabel> goods_name_lab;
  Ref<UIInput> userid_input;
  Ref<UISprite> sociaty_title_spr;  // the title of a deposit
  Ref<UILabel> present_lab;
  Ref<UILabel> prop_num_lab;
  Ref<UIButton> minus_btn;
  Ref<UIButton> plus_btn;
  Ref<UILabel> skill_lab;
  uint32_t m_iUUID = 0;
  bool m_isSafe = false;

  void Start() override;
  void Display();
  void DisplayType(int iType);
  void OnClick(GameObject& pressed) override;
  void OnPress(GameObject& object, bool down) override;
  void ChangePropNum();

  // How many pieces go at a time between the bag and the safe box; -1 for an unknown prop.
  static int getSingleTime(int propId);
  // The least that can be parted with, if the player holds fewer; else 0.
  static int MissingBatch(const PropDescription& prop, int held);
  static bool IsNumeric(const std::string& number);

 private:
  void TakeProp(const std::string& picture);
  void LimitCount();
  void StopCounting();
  void Deposit();
  void AskForReceiver();
};
