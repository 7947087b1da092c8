#pragma once

#include <cstdint>
#include <map>
#include <vector>

#include "engine/core/Maths.h"
#include "room/hud/scores/NumAni.h"

class GameObject;
class ScaleTween;
class UISprite;
class UITexture;
class ZQ_ZhuanpanPanel;

// A payout that waits for its wheel.
struct ZhuanPanInfo {
  int64_t m_iGoldNum = 0;  // the multiple
  int64_t m_iShotBet = 0;
  int m_iFishType = 0;
};

// One seat's reward wheel. A new payout replaces what it shows; only while its number rolls do great ones queue up, and
// the others are dropped.
class ZhuanPanItem : public Object {
 public:
  static constexpr int kUsualTicks = 228;
  static constexpr int kGodOfWealthTicks = 350;

  Ref<GameObject> mZhuanPanObj;
  int m_iPos = -1;
  Ref<ZQ_ZhuanpanPanel> zhuanPanPanel;

  Ref<UITexture> bg_spr;  // the ribbon, which carries the praise or the fish's name
  Ref<UISprite> lab_spr;
  Ref<UILabel> fish_name_lab;
  Ref<UISprite> fish_name_spr;
  Ref<UILabel> money_lab;
  Ref<UILabel> money_labself;
  Ref<UILabel> money_labself2;  // in the power rooms
  Ref<UILabel> gold_lab;        // the one of the three that this seat uses
  Ref<GameObject> baodian_self;
  Ref<ScaleTween> m_tweenScaleMoney;
  Ref<UISprite> fish_spr;
  Ref<UISprite> weaponFunc_spr;
  Ref<GameObject> gunBasePart;
  Ref<UISprite> gunBase_spr;
  Ref<UILabel> gunBaseLabel_num;
  Ref<GameObject> eff_zhuanpan_jinbi_01;  // the large burst of coins
  Ref<GameObject> eff_zhuanpan_jinbi_02;  // the small one
  Ref<GameObject> cameraShakeEff;         // the large one's flash

  NumAni m_numAni;
  std::map<int, Ref<GameObject>> m_dicEff;  // by gun
  Ref<GameObject> m_curEff;
  int m_iCurEffType = 0;
  int m_iFrameIndex = 0;  // ticks since the number has come to rest
  int zhuanpanShowTime = kUsualTicks;
  std::vector<ZhuanPanInfo> m_lisZhuanpanInfo;
  bool m_IfContoin = true;
  Vec3 m_goldNumPoint{0, 15, 0};
  bool m_bShowHBR = false;  // the god of wealth's wheel is up, and gives way to no other
  int m_iCloseAniEventId = 0;

  void Init(ZQ_ZhuanpanPanel& panel, GameObject& wheel, int iPos);
  void ShowZhuanPan(int64_t iGoldNum, int64_t iShotBet, int iFishType, int iGunBaseID, bool isWeaponFunc,
                    bool onlyShow);
  void ShowHBRZhuanPan(int64_t iGoldNum, int HBRLevel);
  void Tick();
  void OnNumAniProcess(int curGear, int MaxGear);
  void Close();

 private:
  static bool IsNormalRoom();
  void ChooseCoins();
  void ChooseAmountLabel();
  bool SkipForSkills(int64_t iGoldNum);
  void Open();
  void Vanish();

  // The forms of the wheel
  void OnlyShowZhuanPan();
  void SetShowZhuanPanWithWeaponFunc(int64_t iGoldNum, int iGunBaseID);
  void SetNormalShowZhuanPan(int64_t iGoldNum, int iGunBaseID);
  void ShowFloatFishZhuanPan(int64_t iGoldNum, int64_t iShotBet, int iFishType);
  void NormalRoomSetting(int64_t total, int64_t iGoldNum, int iFishType);
  void SuperRoomEnergyRoomSetting(int64_t total, int64_t iGoldNum, int iFishType);
  void SetHBRZhuanPan(int64_t amount, int HBRLevel);

  void SetGoldEffLevel(int64_t iGoldNum, int iFishType);
  void SpecialCaseSetting(int iFishType);
  void CheckZpEff();
  void ShowAmount(int64_t amount);
  void ShowLabel(const std::string& spriteName);
  void ShowPraise();
  void ShowCatch(int iFishType, bool withPicture);
  void ShowLargeBurst();
  void PlayCoinLight() const;
};
