/*
 * Finds objects by name and works them as a player would, with fed pointer and key input instead
 * of direct calls. `FindAll` collects the matches, `TryToReach` looks for a pixel at which the
 * event router would give a press to the object, and `ReachOrFail` takes the first match that has
 * one. `Press` and `Type` then feed input at that pixel, which takes effect only as later frames
 * consume it.
 */
#include "engine/widgets/UIDriver.h"

#include "engine/draw/Screen.h"
#include "engine/input/BoxCollider.h"
#include "engine/scene/Scene.h"
#include "engine/widgets/Rects.h"
#include "engine/widgets/UIEventRouter.h"
#include "engine/widgets/UIHit.h"
#include "engine/widgets/controls/UIInput.h"

namespace {

[[noreturn]] void Fail(std::string_view name, std::string_view why) {
  throw std::runtime_error(fmt::format("\"{}\" {}", name, why));
}

// A widget answers for itself. An object without one goes by the alpha of the nearest rect above
// it, and counts as shown if there is none.
bool IsShown(const GameObject& object) {
  if (!object.ActiveInHierarchy()) return false;
  if (const Ref<UIWidget> widget = object.Get<UIWidget>()) return widget->IsVisible();
  const Ref<UIRect> rect = object.GetAbove<UIRect>();
  return !rect || rect->FinalAlpha() >= UIRect::kFaintest;
}

// Those that show come first.
std::vector<Ref<GameObject>> FindAll(std::string_view name) {
  const std::string ending = fmt::format("/{}", name);
  std::vector<Ref<GameObject>> found;
  for (const Ref<GameObject>& root : Scene::Roots()) {
    root->Walk(Search::All, [&](GameObject& object) {
      // The slash in front makes whole names match: "Close" finds "Menu/Close" but not
      // "Menu/OldClose". The object's own name is compared first, which spares most objects the
      // building of a path.
      if (name.ends_with(object.name) && ("/" + object.Path()).ends_with(ending)) found.push_back(&object);
      return true;
    });
  }
  std::stable_partition(found.begin(), found.end(), [](const Ref<GameObject>& object) { return IsShown(*object); });
  return found;
}

// The middle first, and then a net of other points, since a part may be covered.
std::vector<Vec2> PointsOn(const BoxCollider& collider) {
  const Ref<Camera> camera = Camera::ForLayer(collider.gameObject->layer);
  if (!camera) return {};
  const Rect area = UIHit::AreaOf(collider);
  // Shares of the width and height, which give 25 points. The middle has to stay first, because
  // `TryToReach` names what covers the first point.
  constexpr std::array kShares{0.5f, 0.25f, 0.75f, 0.03f, 0.97f};
  std::vector<Vec2> points;
  for (const float y : kShares) {
    for (const float x : kShares) {
      const Vec2 pixel = camera->WorldToScreenPoint(collider.gameObject->PointToWorld({rects::At(area, {x, y}), 0}));
      if (rects::Between(Vec2(0), Screen::Size()).Contains(pixel)) points.push_back(pixel);
    }
  }
  return points;
}

struct Reach {
  Ref<GameObject> object;
  Vec2 point{0};
  std::string obstacle;
};

Reach TryToReach(GameObject& object) {
  if (!IsShown(object)) return {.obstacle = "is hidden"};
  const Ref<BoxCollider> collider = object.GetBelow<BoxCollider>();
  if (!collider) return {.obstacle = "has no hit area"};
  if (!collider->Enabled()) return {.obstacle = "is disabled"};
  const std::vector<Vec2> points = PointsOn(*collider);
  if (points.empty()) return {.obstacle = "is off the screen"};
  for (const Vec2& point : points) {
    // `TargetAt` also refuses a press that comes too soon after a click on something else, so the
    // same object may be reachable a moment later.
    if (UIEventRouter::TargetAt(point) == collider->gameObject) return {collider->gameObject, point};
  }
  const Ref<GameObject> cover = UIEventRouter::HitAt(points[0]);
  return {.obstacle = cover ? "is covered by " + cover->Path() : "is clipped away, or input is off"};
}

Reach ReachOrFail(std::string_view name) {
  std::string obstacle;
  for (const Ref<GameObject>& object : FindAll(name)) {
    const Reach reach = TryToReach(*object);
    if (reach.object) return reach;
    // Shown objects come first in the list, so the first obstacle is the one that tells most.
    if (obstacle.empty()) obstacle = reach.obstacle;
  }
  Fail(name, obstacle.empty() ? "doesn't exist" : obstacle);
}

void Click(Vec2 point) {
  Input::FeedPointer(point, true);
  Input::FeedPointer(point, false);
}

void Strike(Key key) {
  Input::FeedKey(key, true);
  Input::FeedKey(key, false);
}

}  // namespace

Ref<GameObject> UIDriver::Find(std::string_view name) {
  const std::vector<Ref<GameObject>> found = FindAll(name);
  return found.empty() ? nullptr : found.front();
}

bool UIDriver::Shows(std::string_view name) {
  const Ref<GameObject> object = Find(name);
  return object && IsShown(*object);
}

std::string UIDriver::TextOf(std::string_view name) {
  const Ref<GameObject> object = Find(name);
  if (!object) Fail(name, "doesn't exist");
  if (const Ref<UIInput> field = object->Get<UIInput>()) return field->GetValue();
  if (const Ref<UILabel> label = object->GetBelow<UILabel>()) return label->Text();
  Fail(name, "has no text");
}

bool UIDriver::CanPress(std::string_view name) {
  return std::ranges::any_of(FindAll(name),
                             [](const Ref<GameObject>& object) { return TryToReach(*object).object != nullptr; });
}

Vec2 UIDriver::PointOn(std::string_view name) { return ReachOrFail(name).point; }

void UIDriver::Press(std::string_view name) { Click(PointOn(name)); }

void UIDriver::Type(std::string_view name, const std::string& text) {
  const Reach reach = ReachOrFail(name);
  // Tested on the object that takes the press, which may be a child of the named one.
  if (!reach.object->Get<UIInput>()) Fail(name, "is no text field");
  Click(reach.point);
  // Control is let go before Delete, so the field gets a plain Delete with everything selected,
  // and then the new text.
  Input::FeedKey(Key::Control, true);
  Strike(Key::A);
  Input::FeedKey(Key::Control, false);
  Strike(Key::Delete);
  Input::FeedText(text);
}
