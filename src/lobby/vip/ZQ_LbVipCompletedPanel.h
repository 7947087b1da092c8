#pragma once

#include "ui/dialogs/MessageCallBack.h"
#include "ui/framework/BasePanelNew.h"

class UILabel;
class UISprite;

// Tells up to how much a VIP's gold is made up each day: now, at the next level, and at the highest.
class ZQ_LbVipCompletedPanel : public BasePanelNew {
 public:
  Ref<UILabel> center_max_num;
  Ref<UILabel> max_num;
  Ref<UILabel> now_num;
  Ref<UILabel> next_num;
  Ref<UISprite> vip_box_left;
  Ref<UISprite> vip_box_right;
  Ref<UISprite> btn_close;
  Ref<UISprite> btn_tsvip;
  Ref<GameObject> centerMax;
  Ref<GameObject> center;
  MessageCallBack callBackFunc;  // called once, when the panel has closed

  void Start() override;
  void Display(MessageCallBack afterCloseFunc);
  void Show() override;
  void Hide() override;
  void OnClick(GameObject& pressed) override;
  void CheckVipComplementCard();
};
