#pragma once

#include <cstdint>
#include <map>
#include <memory>
#include <vector>

#include "ui/framework/BasePanel.h"

class ClipPlayer;
class ScaleTween;
class UILabel;
class UISprite;

// One seat's badge.
class SmallPanelItem : public Object {
 public:
  Ref<GameObject> playerGoldContant;
  Ref<UILabel> playerGoldLab;
  Ref<ScaleTween> m_effTweenScaleZhuanPan;
  Ref<ClipPlayer> m_arrCloseAni;
  Ref<UISprite> nameSprArr;
  Ref<UISprite> IconSprArr;
  int iHideID = 0;
  int iHideAniID = 0;
  bool bIsPlaying = false;
  std::map<int, Ref<GameObject>> mEffObjDict;  // by gun skin
  int mCurEffId = 0;

  SmallPanelItem(GameObject& badge, int seat);
  void GetGold(int64_t lMoney, int iPos, int fishType);
  void Hide();

 private:
  void GetZhuanPanEff(GameObject& badge, int seat);
  void Place(int seat);
  void BeginToClose();
};

// Shows for three seconds at a seat what a special fish has paid it. It books nothing.
class ZQ_BombFishSmallPanel : public BasePanel {
 public:
  bool bStarted = false;
  std::vector<std::shared_ptr<SmallPanelItem>> mSmallPanelItemList;  // by seat

  void Start() override;
  void GetGold(int64_t lMoney, int iPos, int fishType);
  using BasePanel::Hide;
  void Hide(int iPos);
  bool IsShownAt(int seat) const;
};
