#pragma once

#include <optional>
#include <vector>

#include "engine/draw/Camera.h"

// A box in its object's space that rays can hit while it is enabled. It may be flat.
class BoxCollider : public Component {
 public:
  Vec3 center{0};
  Vec3 size{1};

  // How far along the ray it is met. A ray that starts inside doesn't meet it.
  std::optional<float> Intersect(const Ray& ray) const;
  Vec3 WorldCenter() const;

  // Those that are enabled, oldest first.
  static const std::vector<BoxCollider*>& All();

  void OnEnable() override;
  void OnDisable() override;
};

struct RayHit {
  Ref<BoxCollider> collider;
  Vec3 point{0};
  float distance = 0;
};

inline constexpr float kEndlessRay = 1e30f;

// The nearest collider on a layer of the mask; and all of them, nearest first.
std::optional<RayHit> Raycast(const Ray& ray, float reach = kEndlessRay, int layerMask = Camera::kAllLayers);
std::vector<RayHit> RaycastAll(const Ray& ray, float reach = kEndlessRay, int layerMask = Camera::kAllLayers);
