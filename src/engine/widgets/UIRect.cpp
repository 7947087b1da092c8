/*
 * Answers for a rectangle in the object tree: its alpha after all that it inherits, and its bounds
 * in other spaces. Each answer is worked out afresh from the objects, so nothing here needs
 * updating when they move. Enabling a rectangle also asks for a survey before drawing.
 */
#include "engine/widgets/UIRect.h"

#include "engine/draw/Camera.h"
#include "engine/widgets/Rects.h"

namespace {

void SurveyForDrawing() { UISurvey::Take(); }

}  // namespace

float UIRect::FinalAlpha() const {
  float alpha = 1;
  for (GameObject* object = gameObject; object; object = object->Parent()) {
    for (const Ref<UIRect>& rect : object->GetAll<UIRect>()) {
      // The rectangle asked about counts even while it is disabled; others on the way up are
      // skipped then.
      if (rect == this || rect->Enabled()) alpha *= rect->Alpha();
    }
  }
  return alpha;
}

Vec3 UIRect::WorldCenter() const { return gameObject->PointToWorld(Vec3(rects::At(LocalRect(), Vec2(0.5f)), 0)); }

bool UIRect::ContainsWorldPoint(Vec3 point) const { return LocalRect().Contains(gameObject->PointToLocal(point)); }

Rect UIRect::RectIn(const GameObject& space) const {
  // By local places where it lies below: that is exact, and holds while a panel above is scaled to nothing.
  const auto intoSpace = [&](Vec3 point) {
    if (!gameObject->IsBelow(space)) return space.PointToLocal(gameObject->PointToWorld(point));
    for (const GameObject* object = gameObject; object != &space; object = object->Parent()) {
      // Scale comes first, then rotation, then position, repeated up to `space`. Unrotated, a
      // point at 10 in an object at 5 with scale 2 becomes 25.
      point = object->LocalPosition() + object->LocalRotation() * (point * object->LocalScale());
    }
    return point;
  };
  return rects::Moved(LocalRect(), intoSpace);
}

Rect UIRect::ScreenRect() const {
  const Ref<Camera> camera = Camera::ForLayer(gameObject->layer);
  if (!camera) return {};
  return rects::Moved(LocalRect(),
                      [&](Vec3 point) { return camera->WorldToScreenPoint(gameObject->PointToWorld(point)); });
}

void UIRect::OnEnable() {
  Drawable::OnEnable();
  // Every rectangle hands over the same function, so many enabled together need just one survey.
  Preparing().AddOnce(&SurveyForDrawing);
}
