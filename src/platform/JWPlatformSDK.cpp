#include "platform/JWPlatformSDK.h"

#include "engine/core/Log.h"

namespace JWSDK {

// Both walk a copy, since a listener may take itself off.
void NotificationCenter::PostJWControllerEvent(Direction type, float angle) {
  for (const auto& [key, listener] : OrderedMap(listeners_)) {
    if (listener) listener->JWController(type, angle);
  }
}

void NotificationCenter::PostJWFire(bool isfire) {
  for (const auto& [key, listener] : OrderedMap(listeners_)) {
    if (listener) listener->JWFire(isfire);
  }
}

void JWPlatformSDK::JWController(Direction type, float angle) {
  if (isDebug) Log::Info("JWController {} {}", type == Direction::LEFT ? "LEFT" : "RIGHT", angle);
  NotificationCenter::GetInstance().PostJWControllerEvent(type, angle);
}

void JWPlatformSDK::JWFire(bool isfire) {
  if (isDebug) Log::Info("JWFire {}", isfire);
  NotificationCenter::GetInstance().PostJWFire(isfire);
}

}  // namespace JWSDK
