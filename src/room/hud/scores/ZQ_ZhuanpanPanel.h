#pragma once

#include <array>
#include <cstdint>
#include <memory>
#include <vector>

#include "ui/framework/BasePanel.h"

class ZhuanPanItem;

// The four seats' reward wheels, which celebrate a good kill. They only show; whoever calls them books the gold. A seat
// outside the table is ignored.
class ZQ_ZhuanpanPanel : public BasePanel {
 public:
  std::vector<std::shared_ptr<ZhuanPanItem>> m_arrZhuanpan;  // by seat
  std::array<Vec3, 4> pos{};                                 // by place on the screen

  void Init();
  void SetZhuanPanItemPos();

  // `iGoldNum` is a multiple of `iShotBet`, or with `iGunBase` the count of that prop.
  void ShowZhuanPan(int64_t iGoldNum, int64_t iShotBet, int iPos, int iGunBase, int iFishType, bool isWeaponFunc,
                    bool onlyShow);
  void ShowHBREndZhuanPan(int64_t iGoldNum, int HBRLevel, int iPos);
  void UpdateFrame();
  void RemovePlayer(int iRemovePos);

  Vec3 getPostion(int cPos);
  // Where the score of a show flies to before it is paid.
  Vec3 PlaceBeyond(int cPos);
  Vec3 getWorldPosition(int cPos);
  bool CheckShowZhuanPan(int cPos) const;

 private:
  void GetZhuanPanPos();
  void InitZhuanPanItem();
  void RestartTicks();
  ZhuanPanItem* WheelOf(int seat) const;
};
