#pragma once

#include <array>
#include <map>
#include <memory>
#include <vector>

#include "room/drops/ZQ_SingleNum.h"
#include "ui/framework/BasePanel.h"

class IFishAutoFireInfo;
class IFishEntity;
class UISprite;
class WidgetTween;
class ZQ_GameGlobalParam;
class ZQ_GamePlayerNode;

// The layer over the fish on which numbers rise, drops fly, and the markers follow the fish that the player has locked.
class ZQ_DropPanel : public BasePanel {
 public:
  static constexpr int PRELOAD_SINGLENUM_COUNT = 10;
  static inline Vec3 vY20{0, 20, 0};

  // One marker for each of the seat's guns
  Ref<UISprite> aimFish0;
  Ref<UISprite> aimFish1;
  Ref<UISprite> aimFish2;
  std::vector<Ref<UISprite>> m_aimFishs;
  std::vector<std::vector<Ref<WidgetTween>>> m_arrAimFishTweens;
  std::array<int, 3> m_iLastLockMainId{};
  std::array<int, 3> m_iLastLockSubId{};
  std::array<Ref<IFishEntity>, 3> m_iLastLockFish;
  std::array<double, 3> m_fLastDisappearTime{};
  int m_iNeedHideAimIcon = 0;  // how many want them hidden

  bool m_bEnergyRoom = false;
  bool bStarted = false;

  void Start() override;
  Ref<GameObject> propContainTrans();
  Ref<ZQ_GameGlobalParam> getGlobalParam();
  Ref<ZQ_GamePlayerNode> getPlayerNode();

  void AddGoldNum(int64_t iGoldVal, int64_t iBetValue, Vec3 position, int iPos, bool bSpeKill);
  // Shows a multiple.
  void AddGold(GameObject& parent, int goldNum, Vec3 position, int ScaleLevel);
  void AddSP(int64_t iAddSP, Vec3 vPos);
  void PreloadGoldNum();
  Ref<ZQ_SingleNum> GetSingleNum(SingleNumType numType);
  void OnNumPlayOver(ZQ_SingleNum& singleNum);

  // Every false needs its true.
  void SetAimIconShowState(bool bState);
  void UpdateAim(int iIndex, bool bDirectMove);

 private:
  void Update() override;
  Ref<ZQ_SingleNum> NewNumber(SingleNumType kind);
  void StepAside(const ZQ_SingleNum& number, float farthest) const;
  void FollowLock(int gun);
  void HideMarker(int gun);
  void MoveMarkerTo(int gun, int mainId, int subId);
  void PlaceMarkerIn3D(int gun, const IFishAutoFireInfo& points);

  Ref<ZQ_GameGlobalParam> globalParam;
  Ref<ZQ_GamePlayerNode> playerNode;
  Ref<GameObject> m_propContainTrans;
  std::vector<std::shared_ptr<ZQ_SingleNum>> numbers_;
  std::map<SingleNumType, std::vector<Ref<ZQ_SingleNum>>> _singleNumsByType;  // the idle ones
};
