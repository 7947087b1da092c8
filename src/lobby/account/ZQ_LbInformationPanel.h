#pragma once

#include "ui/framework/PopUpPanel.h"

class UIButton;
class UILabel;
class UISlider;
class UISprite;

// The player's own card: who they are and how far they have come, with a way to change each of it.
class ZQ_LbInformationPanel : public PopUpPanel {
 public:
  // The check of the second password that is under way is for the safe box, and not for a present.
  static inline bool waitForOpen = false;

  Ref<UIButton> btn_confirm;  // leads to the portraits
  Ref<UIButton> btn_setnickname;
  Ref<UIButton> exit_go;
  Ref<UIButton> btnCopy;
  Ref<UIButton> btn_look_vip;
  Ref<UIButton> btn_look_month;
  Ref<UIButton> btn_bxx;     // the safe box
  Ref<UIButton> btn_anquan;  // the account's security
  Ref<UISprite> ChooseImageSpr1;
  Ref<UISprite> vip_spr;
  Ref<UILabel> nameTf;
  Ref<UILabel> idTf;
  Ref<UILabel> gun_spr;  // the caption of `gunTf`
  Ref<UILabel> gunTf;
  Ref<UILabel> levTf;
  Ref<UILabel> exp_lab;
  Ref<UILabel> time_lab;
  Ref<UILabel> month_spr;
  Ref<UISlider> exp_slider;
  // The two backgrounds that a recharge can earn.
  Ref<GameObject> objInfullBg1;
  Ref<GameObject> objInfullBg2;

  void Start() override;
  void Display();
  void Hide() override;
  void ShowNickname();
  void SetVIPSprite();
  void CheckGunLabel();
  void UpdateMonthTime();
  void OnClick(GameObject& pressed) override;

 private:
  void ShowLevel();
  void OpenSafeBox();
};
