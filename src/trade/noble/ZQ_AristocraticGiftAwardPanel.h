#pragma once

#include <array>
#include <vector>

#include "ui/dialogs/MessageCallBack.h"
#include "ui/framework/BasePanel.h"

class UILabel;
class UISprite;

// Shows at the day's first login what the week card (left) and the month card (right) have brought. The server has
// paid both before it answered the login, so collecting them credits nothing.
class ZQ_AristocraticGiftAwardPanel : public BasePanel {
 public:
  struct AwardInfo {
    Vec3 pos{0};
    int id = 0;
    int Num = 0;
  };

  Ref<UISprite> get_award_btn;
  Ref<UILabel> leftTip;
  Ref<UILabel> rightTip;
  Ref<UISprite> gift_title_new_hand;
  Ref<UISprite> gift_title_sliver;
  Ref<GameObject> leftAward;
  Ref<GameObject> rightAward;

  std::array<int, 5> m_iarrPropID{};
  std::array<int, 5> m_iarrPropnum{};
  std::vector<AwardInfo> arrSingleGoods;
  MessageCallBack m_CloseFunc;

  void Start() override;
  void Display(MessageCallBack closeFunc);
  void OnClick(GameObject& go) override;
  void OnReceiveAward();

 private:
  void ShowWeekCard();
  void ShowMonthCard();
  void Fill(GameObject& half, const std::vector<AwardInfo>& awards);
};
