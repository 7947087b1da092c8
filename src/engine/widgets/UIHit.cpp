/*
 * Finds the frontmost collider and the scroll view under a pixel for one camera, from a fresh
 * survey of what is placed. `Topmost` picks by draw key, while `PointIn` and `AreaOf` bring pixel
 * and collider into the object's own plane to compare them.
 */
#include "engine/widgets/UIHit.h"

#include "engine/input/BoxCollider.h"
#include "engine/widgets/Rects.h"
#include "engine/widgets/UICanvas.h"
#include "engine/widgets/controls/UIScrollView.h"

namespace {

template <class T, class Covers>
const UISurvey::Placed<T>* Topmost(const std::vector<UISurvey::Placed<T>>& all, Vec2 pixel, const Camera& camera,
                                   Covers covers) {
  const UISurvey::Placed<T>* top = nullptr;
  for (const auto& placed : all) {
    // Cheap tests come first. Of equal keys the later one wins.
    if (top && placed.state.key < top->state.key) continue;
    if (placed.state.clip && !placed.state.clip->Contains(pixel)) continue;
    if (camera.Sees(placed.component->gameObject->layer) && covers(placed)) top = &placed;
  }
  return top;
}

}  // namespace

UIHit UIHit::At(Vec2 pixel, const Camera& camera) {
  const UISurvey survey = UISurvey::Take();
  const auto* collider = Topmost(survey.colliders, pixel, camera, [&](const auto& placed) {
    const std::optional<Vec2> point = PointIn(*placed.component->gameObject, pixel, camera);
    return point && AreaOf(*placed.component).Contains(*point) &&
           UIHitFilter::AllAccept(*placed.component->gameObject, pixel, camera);
  });
  GameObject* const object = collider ? collider->component->gameObject : nullptr;
  const auto* view = Topmost(survey.scrollViews, pixel, camera, [&](const auto& placed) {
    // A view that holds the hit object counts wherever the pixel is; another must be shown, clip
    // there and lie in front of the collider.
    if (object && object->IsBelow(*placed.component->gameObject)) return true;
    const bool shows = placed.state.clip && placed.state.alpha >= UIRect::kFaintest;
    return shows && (!collider || collider->state.key < placed.state.key);
  });
  return {object, view ? view->component : nullptr};
}

Rect UIHit::AreaOf(const BoxCollider& collider) {
  const Vec2 center = collider.center;
  const Vec2 half = glm::abs(Vec2(collider.size)) / 2.f;
  // A size of exactly 1, 1, 1 stands for no size of its own, and the widget's rectangle or the
  // bounds of its widgets are used.
  if (collider.size != Vec3(1)) return rects::Between(center - half, center + half);
  GameObject& object = *collider.gameObject;
  const Ref<UIWidget> widget = object.Get<UIWidget>();
  return widget ? widget->LocalRect() : WidgetBounds(object, object);
}

// Solved in the plane itself, since panels that pop up have no depth scale and so no inverse.
std::optional<Vec2> UIHit::PointIn(const GameObject& object, Vec2 pixel, const Camera& camera) {
  const Ray ray = camera.ScreenPointToRay(pixel);
  const Mat4& place = object.LocalToWorld();
  // Solves origin + t * direction = position + x * right + y * up; x and y are kept. A plane seen
  // edge-on has no solution.
  const glm::mat3 axes(Vec3(place[0]), Vec3(place[1]), -ray.direction);
  if (!std::isnormal(glm::determinant(axes))) return std::nullopt;
  return Vec2(glm::inverse(axes) * (ray.origin - Vec3(place[3])));
}
