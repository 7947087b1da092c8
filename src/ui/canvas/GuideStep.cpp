/*
 * Runs one tutorial step: Excute shows its object, queues the named method and aims the mask, and
 * Update then keeps targetPos on the hole's centre.
 */
#include "ui/canvas/GuideStep.h"

#include "engine/core/Log.h"
#include "engine/reflect/ClassInfo.h"
#include "engine/scene/GameObject.h"

namespace guide {

void Step::Excute(GuideController& guideController, UICanvas& canvas) {
  this->guideController = &guideController;
  SetVisible(true);
  if (!EventName.empty()) Later(&Step::CallEvent, 0);
  guideController.Guide(canvas, target, guideType, scale, scaleTime, translateType, transTime);
}

void Step::CallEvent() {
  // The name is looked up at run time, so a misspelt one shows up only here.
  if (!CallMethod(Instance::Of(*this), EventName)) Log::Error("The step {} has no method {}", Name(), EventName);
}

void Step::Update() {
  if (targetPos && guideController) targetPos->gameObject->SetLocalPosition(guideController->Center());
}

}  // namespace guide
