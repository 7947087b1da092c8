#pragma once

#include "ui/dialogs/MessageCallBack.h"
#include "ui/framework/PopUpPanel.h"

class UIButton;
class UILabel;
class UISprite;

// A small offer of the one-yuan package, for scripts: they make it, and say what buying does.
class ZQ_FirstCrgePanel : public PopUpPanel {
 public:
  Ref<UIButton> confirm_btn;
  Ref<UIButton> close_btn;
  Ref<UILabel> btn_lab;
  Ref<UISprite> goods0_spr;
  Ref<UILabel> goods_num0_lab;
  Ref<UISprite> goods1_spr;
  Ref<UILabel> goods_num1_lab;
  Ref<UISprite> mask;
  Ref<GameObject> singleGoods0;
  Ref<GameObject> singleGoods1;
  Ref<GameObject> popup;

  MessageCallBackWithParam InfullFun;
  MessageCallBack OnCloseFunc;

  void Start() override;
  void Init(MessageCallBackWithParam infullFunc);
  void Display(MessageCallBack afterCloseFunc);
  void Infull(int iInfullNum);
  void OnClick(GameObject& pressed) override;
};
