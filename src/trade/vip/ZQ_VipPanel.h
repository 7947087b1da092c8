#pragma once

#include <array>
#include <optional>
#include <vector>

#include "net/records/lobby/ShopRecords.h"
#include "ui/dialogs/MessageCallBack.h"
#include "ui/framework/PopUpPanel.h"

class ClipPlayer;
class UIButton;
class UILabel;
class UIPanel;
class UIProgressBar;
class UISprite;
class VipInfo;
class WidgetTween;

// The player's VIP level, the way to the next, and a page for each level with its gun, gift and box. After a purchase
// that has raised the level, it counts up to the new total. Totals of recharge are in whole yuan here.
class ZQ_VipPanel : public PopUpPanel {
 public:
  static inline Ref<ZQ_VipPanel> m_instance;
  static inline MessageCallBack OnInfullFunc;                 // leads to the shop
  static inline MessageCallBackWithParam OnBuyPrivilegeFunc;  // sells a level's gift, by its item

  Ref<UIButton> close_btn;
  Ref<UIButton> crge_btn;
  Ref<UISprite> vipNow;
  Ref<UIProgressBar> vip_slider;
  Ref<UILabel> crge_lab;
  Ref<UILabel> next_crge_lab;
  Ref<UILabel> cost_lab;
  Ref<UILabel> next_vip_lab;
  Ref<UISprite> max_spr_normal;
  Ref<GameObject> vip_next_info;
  Ref<GameObject> vip_max_Info;
  Ref<GameObject> eff_vip_slider;
  std::vector<Ref<WidgetTween>> effVipTween;
  Ref<GameObject> level_up_eff;

  // The box of the next level, and the preview of one that is out of reach.
  Ref<GameObject> vip_box;
  Ref<GameObject> vip_box_eff;
  Ref<UISprite> vip_box_btn;
  Ref<ClipPlayer> box_ani;
  Ref<UILabel> vip_box_award;
  Ref<GameObject> vipBoxAwardPanel;
  Ref<UILabel> vip_box_awardLabel;
  Ref<UISprite> vip_box_label_bg;
  Ref<UILabel> vip_box_level_Label;
  Ref<UISprite> vip_box_spr;
  Ref<UIButton> vip_box_crge_btn;
  Ref<UIButton> vip_box_close_btn;
  int getVipBoxIndex = 0;  // the level whose box was last asked for

  // Two pages take turns in the view.
  Ref<UIButton> privilege_before_btn;
  Ref<UIButton> privilege_next_btn;
  Ref<UIPanel> showView;
  Ref<GameObject> vipInfoPrefab;
  std::array<Ref<VipInfo>, 2> vipInfos;
  int vipInfoIndex = 0;
  Ref<VipInfo> nowVipInfo;
  Ref<VipInfo> nextVipInfo;
  int m_iCurShowIndex = -1;  // the level of the page
  int showViewWidth = 0;
  Vec3 targetPos{0};

  int m_iTotalInfullNum = 0;  // while it counts up: where to
  int iVipLevel = 0;
  MessageCallBack OnCloseFunc;
  bool m_bVisible = false;

  // The count-up.
  int m_iInfullNumShow = 0;
  int m_iVipLevShow = 0;
  int m_iNextCrgeNum = 0;
  int m_iAddNumOnce = 0;
  bool bIsContinue = false;
  bool bIsUnlock = false;

  static Ref<ZQ_VipPanel> GetInstance();
  static bool CheckIsActive();
  static std::optional<PrivilegeGiftDef> GetPrivilegeGiftByItemID(int itemID);
  void Start() override;
  void Display(int iTotalInfullNum, MessageCallBack afterCloseFunc);
  void SetVisible(bool bVisible);
  void OnClick(GameObject& pressed) override;
  void UpdateVipLevel(int total);

  Ref<VipInfo> GetVipInfo();
  void PrivilegeShow(int page);
  void ChangePrivilegeShow(bool next);
  void BuyPrivillegeGift();
  void OnBuyPrivillegeGift(int vipLevel);

  void UpdateVipBox();
  void GetVipAward(int level);
  void ShowVipBoxInfo(int level);
  void OnGetBoxAward();

  // _LevelUp.cpp
  void OnVipLevUp(int iInfullNumBefore, int iInfullNumNow, MessageCallBack afterCloseFunc);
  void CheckInfullNum();
  void AddInfullNum();
  void PlayUnLockGunAni();

 private:
  void FindObjects();
  void GoToShop();
  void PlaySliderEffect();
  void ShowCountedTotal();
  void TurnToReachedLevel();
  void PresentGun();
  void EndUnlocking();
};
