#pragma once

#include "engine/scene/Component.h"

class UILabel;
class UISprite;

// A cell that shows a prop and its count. Only scripts make it.
class OnlineGiftRewardItem : public Component {
 public:
  Ref<UISprite> propSprite_0;
  Ref<UISprite> propSprite_1;  // a second picture over the first
  Ref<UILabel> propNum;

  void Init();
  void SetPropData(int propId, int propCount);

 private:
  void ShowLargePicture(const std::string& name, int width, int height, float y);
};
