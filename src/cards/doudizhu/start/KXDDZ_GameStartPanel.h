#pragma once

#include "cards/SingletonPanel.h"
#include "cards/doudizhu/rules/KXDDZ_CardManage.h"
#include "engine/motion/Tween.h"

class UIButton;
class UILabel;
class UISlider;
class UISprite;
class UIWidget;

// The frame that is always around the table: the purse, the stakes, the buttons to leave and to have the turns played,
// and at the left the two side panels that offer the next base point and the draw.
class KXDDZ_GameStartPanel : public SingletonPanel<KXDDZ_GameStartPanel> {
 public:
  enum SidePanelStatus { kClosed = 0, kOpen = 1, kMoving = 2 };
  enum InfullKind { kGoldInfull = 0, kRubyInfull = 1 };

  Ref<UILabel> coin_num_lab, ruby_num_lab;
  Ref<UIButton> coin_add_btn, ruby_add_btn;
  Ref<UISprite> coinspr, ruby_spr;
  Ref<UILabel> timeslabel, betlabel;
  Ref<UISprite> logo;
  Ref<UISprite> basespr;  // stands for the base cards while they are put away
  Ref<UISprite> pointbg;  // a press on it shows them
  Ref<UIButton> exit_btn, music_btn, host_btn;
  Ref<UIWidget> left_center, left_bottom;  // the side column, and the purse
  Ref<GameObject> eff_gem, eff_money;

  Ref<UIButton> up_point_btn, up_point;
  Ref<UILabel> up_nextpoint_lab, upp_award_lab, upp_slider_lab;
  Ref<UISlider> upp_slider_bg;
  Ref<GameObject> up_point_panel1, up_point_panel2;  // while rubies are missing, and once they are there
  Ref<GameObject> eff_lineglow1;

  Ref<UIButton> lott_btn, lott_bg;
  Ref<UISprite> lottInfo;
  Ref<UISlider> lott_slider;
  Ref<UILabel> lott_slider_lab, lott_poolnum_lab;
  Ref<GameObject> eff_lineglow;

  int upBasePanelStatus = kClosed;
  int lottPanelStatus = kClosed;
  bool bCanUpBasepoint = false;
  bool bHost = false;  // the own turns play themselves
  bool bSetIphoneX = false;
  int64_t viewGoldNum = 0;  // where the gold counter's roll is

  void InitBase() override;
  void Init();
  void OnPress(GameObject& go, bool pressed) override;
  void OnClick(GameObject& go) override;
  // After a game.
  void PanelReset();
  void RecrgeEvent(int InfullType);
  void SetRecrgeBtnVisible(bool bVisible);

  void RefreshUserInfo(bool needScroll);
  void RefreshUserMoney(bool music);
  void RefreshUserRuby();
  // These two put the true amounts on their counters when the rolls are over.
  void beginAddNum();
  void beginAddRubyNum();
  void RefreshTopPoint(bool needScroll);

  void AskToLeave();
  // For a game that begins or ends while the question is open: only during one does leaving cost gold.
  void RenewQuestion();
  void SetScreenCanClick(bool bCanClick);
  void ScreenEvent();
  void HideBaseCard();

  void HostBtnEvent();
  // Chooses a play now, and makes it a moment later unless the turn has ended by then.
  void HostDealCards();
  void CancelHostPlay();
  // Only hides.
  void SetTuoGuanBtnVisible(bool bVisible);
  // The mark over the hand shows the hosting, so the button stays as it is.
  void SetHostButtonSprite(bool bOpen);

  // KXDDZ_GameStartPanel_Sides.cpp
  void SetNeedHideBtnVisible(bool bVisible);
  void SetUpgradeOffered(bool offered);
  void OpenUppSPanel();
  void CloseUppSPanel();
  void RefreshUppPanelInfo();
  void SetUpBaseEffVisible(bool b);
  void SetDrawOffered(bool offered);
  void OpenLottSpanel();
  void CloseLottSpanel();
  void AutoCloseLott(bool bAuto);
  void RefreshLottPanelInfo(bool bScroll);
  void SetLottEffVisible(bool b);

 private:
  void LateUpdate() override;
  void ShowGold(int64_t gold);
  void MakeHostPlay();

  void InitSidePanels();
  void OnSideClick(GameObject& pressed);
  void AskForUpgrade();
  void OpenDraw();
  void ShowWhetherDrawIsReady();
  void OpenWhatIsReady();
  void SlideColumn(float x, float delay);
  Vec3 HomeOfColumn() const;

  Tween goldRoll_;
  KXDDZ::Cards hostPlay_;
  int64_t hostingEndedAt_ = 0;  // by its button, in steady milliseconds
};
