#pragma once

#include "engine/motion/WidgetTween.h"
#include "engine/scene/GameObject.h"

// Restarts the alpha, position and scale tweens of its object whenever it is enabled again.
class WidgetTweenAutoPlay : public Component {
 public:
  void Start() override {
    m_ta = gameObject->Get<AlphaTween>();
    m_tp = gameObject->Get<PositionTween>();
    m_ts = gameObject->Get<ScaleTween>();
  }

  void OnEnable() override {
    for (const Ref<WidgetTween>& tween : {m_ta, m_tp, m_ts}) {
      if (!tween) continue;
      tween->ResetToBeginning();
      tween->PlayForward();
    }
  }

 private:
  Ref<WidgetTween> m_ta;
  Ref<WidgetTween> m_tp;
  Ref<WidgetTween> m_ts;
};
