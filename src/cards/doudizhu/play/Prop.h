#pragma once

#include "engine/core/Object.h"

class GameObject;
class UILabel;
class UISprite;

namespace KXDDZ {

// A slot of the prop bar: how many the player owns or else the price in rubies, and a shade once it has been used.
class Prop : public Object {
 public:
  static constexpr int kPeepSlot = 0, kGoodCardSlot = 1, kCardReaderSlot = 2;

  Ref<UISprite> prop_spr;
  Ref<UISprite> prop_shadow;
  Ref<UILabel> prop_num_lab;
  Ref<UISprite> ruby_icon;
  Ref<UILabel> prop_tips_lab;  // its name, shown on a long press
  Ref<GameObject> tf;
  int iPropId = 0;

  explicit Prop(GameObject& slot);
  // 0 where the bar has no such slot.
  static int GetIPropIdByIndex(int index);

  void SetPropLab();
  void SetSpr();
  void SetTipsLab();
  void SetShadow();
};

}  // namespace KXDDZ
