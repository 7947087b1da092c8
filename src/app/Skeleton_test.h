#pragma once

#include "app/ServiceLocator.h"
#include "engine/scene/Component.h"

// Services that only the login wants, so that they stay out of other tests.

class ISampleClock : public IGameService {};
class ISampleLamp : public IGameService {};

class SampleClock : public Object, public ISampleClock {
 public:
  static constexpr ServiceConfigure kService{RegisterInScene::LOGIN_SCENE, false};

  void OnRegister() override {}
  void OnUnregister() override {}
};

class SampleLamp : public Component, public ISampleLamp {
 public:
  static constexpr ServiceConfigure kService{RegisterInScene::LOGIN_SCENE, true};
  static inline int lit = 0;

  void OnRegister() override { ++lit; }
  void OnUnregister() override { --lit; }
};
