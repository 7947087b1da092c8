#include "app/motion/BezierUtil.h"

void Framework::Components::BezierMove::Init(Vec3 startPoint, Vec3 controlPoint, Vec3 endPoint, bool local,
                                             float seconds, Ease ease, EventCallback callback) {
  Begin(startPoint, controlPoint, endPoint, local, seconds, ease, [callback] { callback(Event::Complete); });
}

void BezierUtil::Add(GameObject& go, Vec3 startPoint, Vec3 controlPoint, Vec3 endPoint, bool isLocal, float duration,
                     BezierMove::Ease ease, BezierMove::EventCallback callback) {
  go.Add<BezierMove>()->Init(startPoint, controlPoint, endPoint, isLocal, duration, ease, std::move(callback));
}
