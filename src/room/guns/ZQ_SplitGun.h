#pragma once

#include "room/guns/ZQ_AdvanceGun.h"

// The phantom to the left or right of a split gun. It has no base, no lock marker and no status effects.
class ZQ_SplitGun : public ZQ_AdvanceGun {
 public:
  static constexpr int kLeftGun = 0;
  static constexpr int kRightGun = 2;

  bool m_bLeftSplit = false;
  Vec3 m_orginPos{0};
  Vec3 m_offsetPos{0};
  bool m_bDispersion = false;  // aims from `m_offsetPos`
  int showNum = 3;
  Vec3 _vOffset{0.83f, 0, 0};  // from the main gun

  void SetSplitLeft(bool bLeft);
  void Init(int iBetValue, bool bSelf, int iPos, int iDisplayPos, GameObject& parentObj) override;
  void InitGunExtraRes() override;
  void Hide() override;

  void CopyGunStatus(const ZQ_AdvanceGun& gun);
  void AddStatus(int iStatus) override;
  void RemoveStatus(int iStatus, int isTimeOut) override;

  void DesplaySeatPos(int iDisplayPos) override;
  void RefushGunPos();
  void SetDispersion(bool bDispersion);
  void SetRight() override;
  void SetCent() override;
};
