#pragma once

#include <string>

#include "app/Singleton.h"
#include "engine/core/Object.h"
#include "engine/core/OrderedMap.h"

// The input of an external controller.
namespace JWSDK {

enum class Direction { LEFT, RIGHT };

class Notification {
 public:
  virtual ~Notification() = default;
  virtual void JWController(Direction type, float angle) = 0;
  virtual void JWFire(bool isfire) = 0;
};

// Hands the input to its listeners, which are `Object`s, one for each key.
class NotificationCenter : public Singleton<NotificationCenter> {
 public:
  void AddEventListener(const std::string& key, Ref<Notification> notice) { listeners_[key] = notice; }
  void RemoveEventListener(const std::string& key) { listeners_.erase(key); }
  void PostJWControllerEvent(Direction type, float angle);
  void PostJWFire(bool isfire);

 private:
  OrderedMap<std::string, Ref<Notification>> listeners_;
};

class JWPlatformSDK : public Singleton<JWPlatformSDK> {
 public:
  bool isDebug = false;

  static JWPlatformSDK& Instance() { return GetInstance(); }
  void JWController(Direction type, float angle);
  void JWFire(bool isfire);
};

}  // namespace JWSDK
