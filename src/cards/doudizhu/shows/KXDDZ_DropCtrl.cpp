/*
 * Rains props on a parent object: a repeating timer makes small waves, and each drop bounces,
 * flies to the end point and is destroyed there. The template is shared through propPfb, which
 * AddPropDrop must set before the first drop is made. Each arrival reports back, so one rain makes
 * fifteen calls.
 */
#include "cards/doudizhu/shows/KXDDZ_DropCtrl.h"

#include "app/TimerManager.h"
#include "engine/content/Template.h"
#include "engine/core/Random.h"
#include "engine/motion/Tweens.h"

namespace {

constexpr int kWaves = 5, kDropsOfAWave = 3;
constexpr float kSecondsBetweenWaves = 0.1f;
constexpr float kScatter = 50;
constexpr Vec3 kBounce{0, 60, 0};
constexpr float kBounceSeconds = 2;
constexpr int kBouncesASecond = 3;
constexpr float kSecondsUntilFlight = 1.8f, kFlightSeconds = 0.3f;

void Drop(GameObject& parent, Vec3 start, Vec3 end, const Action& arrived) {
  GameObject* drop = KXDDZ_DropCtrl::GetGoldGo();
  drop->SetParent(&parent, Keep::Local);
  drop->SetLocalPosition(KXDDZ_DropCtrl::GetRandPosition(start, kScatter));
  const Tween bounce = Tweens::PunchPosition(*drop, kBounce, kBounceSeconds, kBouncesASecond, 0).SetEase(Ease::Linear);
  // The flight starts at 1.8 seconds while the bounce would last 2, so the bounce is killed first;
  // otherwise both would move the drop. It arrives after 2.1 seconds.
  Tweens::LocalMove(*drop, end, kFlightSeconds)
      .SetDelay(kSecondsUntilFlight)
      .SetEase(Ease::Linear)
      .OnStart([bounce] { bounce.Kill(); })
      .OnComplete([drop, arrived] {
        KXDDZ_DropCtrl::RecycleGoldGo(*drop);
        arrived();
      });
}

}  // namespace

void KXDDZ_DropCtrl::AddPropDrop(std::shared_ptr<Template> propGo, GameObject& parent, Vec3 startPosition,
                                 Vec3 endPosition, Action endCallBack) {
  propPfb = propGo;
  // The waves run after this method has returned, so positions and callback are copied. The action
  // is tied to the parent, which it holds by reference.
  const Action wave(&parent, [=, &parent] {
    for (int i = 0; i < kDropsOfAWave; ++i) Drop(parent, startPosition, endPosition, endCallBack);
  });
  TimerManager::GetInstance().AddEvent(wave, 0, kSecondsBetweenWaves, kWaves, false);
}

Vec3 KXDDZ_DropCtrl::GetRandPosition(Vec3 startPosition, float randLength) {
  return startPosition + Vec3{Random::Range(-randLength, randLength), Random::Range(-randLength, randLength), 0};
}

Ref<GameObject> KXDDZ_DropCtrl::GetGoldGo() {
  if (!propPfb) throw std::logic_error("no rain has begun yet");
  return propPfb->Instantiate();
}

void KXDDZ_DropCtrl::RecycleGoldGo(GameObject& go) { go.Destroy(); }
