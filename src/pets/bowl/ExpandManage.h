#pragma once

#include "pets/kit/PagedPart.h"

class UISprite;

// The page that buys the next larger bowl, and shows its lock opening.
class ExpandManage : public PanelPiece {
 public:
  Ref<UILabel> cur_capacity_lab;
  Ref<UILabel> next_capacity_lab;
  Ref<UILabel> unlock_lab;
  Ref<UILabel> expand_price_lab;
  Ref<UILabel> own_money_lab;
  Ref<UIButton> expand_confirm_btn;
  Ref<UISprite> lock_spr;
  Ref<UISprite> suo;         // the padlock on it
  Ref<UISprite> expand_spr;  // price and button; hidden from the request until its outcome
  Ref<GameObject> m_effExpand;
  int m_iUnlockLev = 0;  // 0 when there is no larger bowl
  int m_iExpandPrice = 0;
  int m_iEffStep = 0;

  void Init(GameObject& Obj);
  void RefreshData();
  void ShowMoney();
  void TryExpand();
  // Says why not.
  bool CheckExpand() const;
  void OnExpandFailed();

  // Plays the next step of the show, and tells how many have been played.
  int ShowExpandEff();
  void ShowExpandResult();
  void OnExpandEffOver();

  Clickables GetColiderObj() const override;
  bool CheckClick(GameObject& go) override;
};
