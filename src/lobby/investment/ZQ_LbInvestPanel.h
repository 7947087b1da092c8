#pragma once

#include <array>

#include "requests/AwaitedReply.h"
#include "ui/framework/PopUpPanel.h"

class UIButton;
class UILabel;
class UISprite;

// Two plans that pay gold for ten days: one costs gold, the other money. The player model holds their state. Scripts
// open the panel, and tell it what a day has paid.
class ZQ_LbInvestPanel : public PopUpPanel {
 public:
  enum Plan { kForGold = 1, kForMoney = 2 };

  static inline Ref<ZQ_LbInvestPanel> m_instance;

  Ref<UIButton> invest_btn1;
  Ref<UIButton> invest_btn2;
  Ref<UIButton> receive_btn1;
  Ref<UIButton> receive_btn2;
  Ref<UISprite> invest_lab1;
  Ref<UISprite> invest_lab2;
  Ref<UISprite> receive_lab1;
  Ref<UISprite> receive_lab2;
  Ref<UILabel> left_time_lab1;
  Ref<UILabel> left_time_lab2;
  Ref<UILabel> already_receive_lab1;
  Ref<UILabel> already_receive_lab2;
  Ref<UISprite> gold_small;
  Ref<UISprite> gold_big;
  Ref<UIButton> close_btn;
  Ref<UILabel> open_time_lab;
  // The coins that flew last.
  Ref<GameObject> smallGoldObj;
  Ref<GameObject> bigGoldObj;
  int m_iReceiveMoney = 0;  // what the one that lands is worth

  static Ref<ZQ_LbInvestPanel> GetInstance();
  void Start() override;
  void Display();
  void Refresh();
  void OnClick(GameObject& pressed) override;
  void ConfirmInvestMoney();
  // Lets the coins fly to the home screen's counter, which they raise.
  void ReceiveMoney(int iMoney);
  void TweenCallBack(int investType);

 private:
  void Update() override;
  void Receive(Plan plan);
  void Join(Plan plan);

  AwaitedReply awaited_;
};
