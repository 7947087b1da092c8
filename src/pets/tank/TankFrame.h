#pragma once

#include <string>

#include "engine/scene/GameObject.h"

// Pets, paths and pellets share one frame, whose origin lies this far in front of the camera.
namespace pets {

inline constexpr float kTankDistance = 30;

inline Ref<GameObject> CreateTankFrame(const std::string& name, GameObject& aquarium) {
  const Ref<GameObject> frame = GameObject::Create(name, &aquarium);
  frame->SetLocalPosition({0, 0, kTankDistance});
  return frame;
}

}  // namespace pets
