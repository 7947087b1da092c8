#pragma once

#include <string>

#include "ui/canvas/GuideController.h"

class UIButton;

// The engine has a `Step` too, so this one stands in a namespace. Templates name it "guide::Step".
namespace guide {

// One step of a tutorial: it shows its object, and points the tutorial's mask at a widget.
class Step : public Component {
 public:
  std::string EventName;  // a method of the step, which is called in the frame after `Excute`
  Ref<UIWidget> target;
  GuideType guideType = GuideType::Rect;
  float scale = 1;
  float scaleTime = 1;
  TranslateType translateType = TranslateType::Direct;
  float transTime = 1;
  Ref<UIWidget> targetPos;  // is kept at the middle of the mask's hole
  float delayTime = 0;      // only templates use this and `btn`
  Ref<GuideController> guideController;
  Ref<UIButton> btn;

  void Excute(GuideController& guideController, UICanvas& canvas);

 private:
  void Update() override;
  void CallEvent();
};

}  // namespace guide
