/*
 * Finds the enabled boxes that a ray hits. Boxes enter a shared list when they are enabled and
 * leave it when they are disabled. `Raycast` and `RaycastAll` both walk that list through
 * `ForEachHit`, which filters by layer and reach and gets each distance from `Intersect`.
 */
#include "engine/input/BoxCollider.h"

#include <algorithm>
#include <cmath>

#include "engine/scene/GameObject.h"

namespace {

constexpr float kParallel = 1e-9f;

std::vector<BoxCollider*>& EnabledColliders() {
  // Never destroyed, so a collider that is disabled while the program's statics are torn down
  // still finds the list.
  static auto& colliders = *new std::vector<BoxCollider*>;
  return colliders;
}

template <class Take>
void ForEachHit(const Ray& ray, float reach, int layerMask, Take take) {
  for (BoxCollider* collider : BoxCollider::All()) {
    if (collider->IsGone() || !MaskHasLayer(layerMask, collider->gameObject->layer)) continue;
    const std::optional<float> distance = collider->Intersect(ray);
    if (distance && *distance <= reach) take(RayHit{collider, ray.At(*distance), *distance});
  }
}

}  // namespace

// Works along the object's axes without inverting its transform, since flat things often have a scale of 0.
std::optional<float> BoxCollider::Intersect(const Ray& ray) const {
  const Vec3 origin = gameObject->DirectionToLocal(ray.origin - WorldCenter());
  const Vec3 direction = gameObject->DirectionToLocal(ray.direction);
  const Vec3 half = glm::abs(size * gameObject->WorldScale()) / 2.f;
  float enters = -kEndlessRay;
  float leaves = kEndlessRay;
  for (int axis = 0; axis < 3; ++axis) {
    if (std::abs(direction[axis]) < kParallel) {
      // Such a ray never crosses this pair of faces, so it must already run strictly between them.
      // One within the plane of a flat box misses.
      if (!(std::abs(origin[axis]) < half[axis])) return std::nullopt;
      continue;
    }
    // With a half size of 1, an origin of -5 and a direction of 1 this gives 4 and 6. The box is
    // hit from the latest entry to the earliest exit over the axes.
    const float one = (-half[axis] - origin[axis]) / direction[axis];
    const float other = (half[axis] - origin[axis]) / direction[axis];
    enters = std::max(enters, std::min(one, other));
    leaves = std::min(leaves, std::max(one, other));
  }
  // Equal values still count as a hit, or a flat box could never be met.
  if (enters < 0 || enters > leaves) return std::nullopt;
  return enters;
}

Vec3 BoxCollider::WorldCenter() const { return gameObject->PointToWorld(center); }

const std::vector<BoxCollider*>& BoxCollider::All() { return EnabledColliders(); }

void BoxCollider::OnEnable() { EnabledColliders().push_back(this); }

void BoxCollider::OnDisable() { std::erase(EnabledColliders(), this); }

std::optional<RayHit> Raycast(const Ray& ray, float reach, int layerMask) {
  std::optional<RayHit> nearest;
  ForEachHit(ray, reach, layerMask, [&](const RayHit& hit) {
    // On a tie the collider that was enabled first wins, as it does in the stable sort below.
    if (!nearest || hit.distance < nearest->distance) nearest = hit;
  });
  return nearest;
}

std::vector<RayHit> RaycastAll(const Ray& ray, float reach, int layerMask) {
  std::vector<RayHit> hits;
  ForEachHit(ray, reach, layerMask, [&](const RayHit& hit) { hits.push_back(hit); });
  std::stable_sort(hits.begin(), hits.end(),
                   [](const RayHit& one, const RayHit& other) { return one.distance < other.distance; });
  return hits;
}
