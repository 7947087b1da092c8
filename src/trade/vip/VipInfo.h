#pragma once

#include <array>
#include <memory>
#include <string>

#include "engine/scene/Component.h"

class ClipPlayer;
class UIButton;
class UILabel;
class UISprite;
class UITexture;
struct VipAttribute;

// One of the four slots that show what a level's gift holds.
class GiftInfo {
 public:
  Ref<GameObject> gameObject;
  Ref<UISprite> prop_spr;
  Ref<UILabel> prop_lab;

  void Init(GameObject& slot);
  void InitData(const std::string& spr_name, int num, int propId);
};

// A page of the VIP panel: one level's gun, privileges, gift and box.
class VipInfo : public Component {
 public:
  Ref<GameObject> m_vipObj;
  Ref<UILabel> vipLevel;
  Ref<UILabel> totalNeed;
  Ref<UILabel> total_des_lab;

  Ref<UISprite> goods_name_spr;
  Ref<UITexture> gun_tex;
  Ref<UISprite> already_receive_spr;
  Ref<GameObject> already_receive_eff;
  Ref<UISprite> lock_spr;
  Ref<UISprite> vip_lock_bg;
  std::array<Ref<GameObject>, 15> effVips;  // by level, from 1
  Ref<GameObject> eff_vip;                  // the one that was made last
  Ref<GameObject> lastEffVip;               // the one that shows

  Ref<GameObject> privilegeGift;
  std::array<GiftInfo, 4> giftInfos;
  Ref<UILabel> vipText1;  // the name of a gift that is sold once
  Ref<UILabel> vipText2;  // and of a daily one
  Ref<UIButton> buy_btn;
  Ref<UILabel> buy_text;
  Ref<UISprite> alreadyGet;
  Ref<UISprite> redPoint;

  Ref<GameObject> vipBox;
  Ref<GameObject> vip_box_eff;
  Ref<UISprite> vipInfo_box_btn;
  Ref<ClipPlayer> box_ani;
  Ref<UILabel> vipInfo_box_award;

  int totalCost = 0;  // the player's recharge, in yuan
  int curIndex = 0;
  std::shared_ptr<VipAttribute> vipData;
  int m_iVipLevel = 0;
  int m_iGoodsID = 0;

  void Init(GameObject& go, int total);
  void InitTotal(int total);
  void Refresh(int iIndex);
  // _Texts.cpp
  static std::string GetPrivilegeText(int iVipLev, int iLottTime);

  Ref<GameObject> GetEffVip(int index);
  void SetVipEff(bool bIsActive);
  void SetHaveGun();
  void SetIsHaveGun(bool hasGun);

  // The pages behind those of the privilege gifts sell daily gifts.
  static bool IsPrivilegeGift(int index);
  void RefreshGiftInfo(int index);
  // Fills slot `index` and moves on to the next, unless there is nothing to show or no slot left.
  void InitGiftData(int& index, int num, int id);
  void RefreshGetState();
  void UpdateVipBox();

  // The steps in which the panel unlocks the gun.
  void PlayUnLockAni();
  void PlayGetGunAni();
  void StopLock();
  void HideReceiveEff();

 private:
  void Update() override;
  template <class Gift>
  void ShowGift(const Gift& gift);

  int day_ = 0;  // whose gifts it shows, as its `ServerDay::End`
};
