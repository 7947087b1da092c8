#pragma once

#include "ui/framework/BasePanel.h"

class ClipPlayer;
class UIButton;
class UILabel;
class UISlider;
class UISprite;

// The counters at the top left: the bowl's fill, level and experience, money, charm, energy and love; and the buttons
// for bonds, notices and the draw. Its eye hides all menus, so that one can just watch.
class ZQ_FPAquariumPanel : public BasePanel {
 public:
  static constexpr const char* CALL_AQUARIUM_INFO_PANEL = "callAquariumInfoPanel";  // carries the tab
  static constexpr const char* SET_MENU_SHOW = "setMenuShow";
  static constexpr const char* CALL_FRIEND_LOTT_PANEL = "callFriendLottPanel";
  static constexpr const char* FP_CALL_NOTICE_PANEL = "fpCallNoticePanel";

  Ref<UISprite> aquarium_spr;
  Ref<UISprite> capacity_spr;
  Ref<UISprite> bar01_glass_spr;
  Ref<UILabel> capacity_lab;
  Ref<UILabel> player_name_lab;
  Ref<UILabel> level_lab;
  Ref<UISprite> exp_spr;
  Ref<UISprite> exp_progress_spr;
  Ref<UILabel> exp_lab;
  Ref<UISprite> coin_spr;
  Ref<UILabel> fish_money_lab;
  Ref<UIButton> fish_money_add_btn;  // the template's script takes it up
  Ref<UISprite> charm_spr;
  Ref<UILabel> charm_lab;
  Ref<UISprite> energy_spr;
  Ref<UISprite> energy_tips_spr;
  Ref<UILabel> energy_lab;
  Ref<UISlider> energy_slider;
  Ref<UISprite> friendly_degree_spr;
  Ref<UISprite> friendly_degree_tips_spr;
  Ref<UILabel> friendly_degree_lab;
  Ref<UISlider> friendly_degree_slider;
  Ref<UIButton> lott_btn;
  Ref<UIButton> buff_btn;
  Ref<UISprite> buff_bg_spr;
  Ref<UILabel> buff_tips_lab;
  Ref<UIButton> notice_btn;
  Ref<UISprite> notice_reddot_spr;
  Ref<UIButton> eye_btn;
  Ref<UISprite> eye_spr;

  Ref<GameObject> aquarium_main_part;  // what the eye slides away
  Ref<GameObject> self_info_part;      // what a visit hides
  Ref<GameObject> friend_part;
  Ref<GameObject> m_effCapacity;  // the surface of the water in the bowl
  Ref<GameObject> m_effExp;
  Ref<GameObject> m_effFishMoney;
  Ref<GameObject> m_effAquariumGlow;
  Ref<GameObject> m_effLott;
  Ref<ClipPlayer> m_animCapacity;
  Ref<ScaleTween> m_expTween;
  Ref<ScaleTween> m_coinTween;
  Ref<PositionTween> m_menuTween;
  bool m_bAllowHideMenu = true;

  void Start() override;
  void Init();
  void RefreshData();
  void RefreshFriendData();
  void RefreshCharm();
  // Lists the bonds, with that one lit.
  void RefreshBuff(int iBuffIndex);
  // Marks that bond's pets in the water.
  void ShowBuff(int iIndex);
  void AddProp(int iPropId);
  // A visit can't do without the menus, and has no eye to bring them back.
  void ShowMenuForVisit();
  void ShowSelf();
  void ShowOther();
  void ShowFriendPart() {}
  void HideMenuCD();

  void OnClick(GameObject& pressed) override;
  void OnHover(GameObject& object, bool over) override;
  void OnPress(GameObject& object, bool down) override;
  bool SetAlphaTween(float& startAlpha, float& endAlpha, float& duration, int& method) override;

 private:
  void CreateEffects();
  void ShowFill(int pets, int capacity);
  void SetRippleSpeed(float speed);
  void ShowMenu(bool shows);
  void ChooseNextBond();
};
