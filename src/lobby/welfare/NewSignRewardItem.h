#pragma once

#include <string>

#include "engine/scene/GameObject.h"

class UILabel;
class UISprite;

// One row of the sign-in's list of combinations.
class NewSignRewardItem : public Object {
 public:
  Ref<GameObject> GoRewardItem;
  int Index = 0;  // of the combination, from 1

  // The ending of a combination's pictures; empty when there is none of that number.
  static std::string KindOf(int index);
  void Init(GameObject& row);
  void SetRewardItemInfo(const std::string& awardStr, int awardNum, int index);
  void ShowChoosedEff();

 private:
  Ref<GameObject> highlight_;
  Ref<UISprite> icon_;
  Ref<UILabel> amount_;
  Ref<UISprite> title_;
  Ref<UILabel> description_;
};
