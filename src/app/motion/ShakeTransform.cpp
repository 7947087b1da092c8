#include "app/motion/ShakeTransform.h"

#include "app/TaskManager.h"
#include "engine/core/Clock.h"
#include "engine/core/Random.h"
#include "engine/scene/GameObject.h"

namespace {

Vec3 PointInUnitSphere() {
  while (true) {
    const Vec3 point{Random::Range(-1.f, 1.f), Random::Range(-1.f, 1.f), Random::Range(-1.f, 1.f)};
    if (glm::dot(point, point) <= 1) return point;
  }
}

}  // namespace

void ShakeTransform::Awake() { _startPos = gameObject->Position(); }

void ShakeTransform::Begin(Action onShakeComplete) {
  // A shake in progress has moved the object aside, and the new one must not end there.
  if (shaking_.IsRunning()) gameObject->SetPosition(_startPos);
  shaking_.Stop();
  _startPos = gameObject->Position();
  _timer = 0;
  mOnShakeComplete = std::move(onShakeComplete);
  shaking_ = Common::Util::TaskManager::GetInstance().StartRoutine(Shake());
}

Routine ShakeTransform::Shake() {
  const Ref<ShakeTransform> self = this;
  co_await Wait::NextFrame();
  while (self && _timer < _time) {
    _timer += std::max(Clock::Delta(), _delayBetweenShakes);
    _randomPos = _startPos + PointInUnitSphere() * _distance;
    gameObject->SetPosition(_randomPos);
    co_await (_delayBetweenShakes > 0 ? Wait::Seconds(_delayBetweenShakes) : Wait::NextFrame());
  }
  if (!self) co_return;
  gameObject->SetPosition(_startPos);
  if (!mOnShakeComplete) co_return;
  gameObject->SetLocalScale(Vec3(1));
  shaking_ = {};  // the callback may begin the next shake
  std::exchange(mOnShakeComplete, {})();
}
