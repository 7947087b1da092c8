#pragma once

#include "lobby/backpack/ObjPropInfo.h"

class ZQ_LbSafePanel;

// A square of either grid of the safe box.
class SafeObjPropInfo : public PropCell {
 public:
  enum Side { kBag = 0, kSafe = 1 };

  Ref<ZQ_LbSafePanel> m_pSafePanel;
  Ref<UISprite> icon_spr;
  Ref<UILabel> skill_book_lv;
  int SafeOrSelf = kBag;

  explicit SafeObjPropInfo(ZQ_LbSafePanel* panel);
  void HidePropSomeInfo() override;
  void SetShowPropInfo(int iGoodsID);
  void Update();
};
