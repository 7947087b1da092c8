/*
 * Scales canvases to the screen, decides whether hits and presses count, and fetches late atlases.
 * Hit filters and groups share one walk from an object up through its parents, where a single
 * enabled refusal settles the answer.
 */
#include "engine/widgets/UICanvas.h"

#include "engine/draw/Camera.h"
#include "engine/draw/Screen.h"
#include "engine/widgets/UIRoot.h"
#include "engine/widgets/UISprite.h"

namespace {

template <class T, class Test>
bool AllAbove(GameObject& start, Test test) {
  for (GameObject* object = &start; object; object = object->Parent()) {
    for (const Ref<T>& found : object->GetAll<T>()) {
      // `T` may be an interface that isn't a component itself, hence the cast to ask whether it is
      // enabled.
      if (found.template As<Component>()->Enabled() && !test(*found)) return false;
    }
  }
  return true;
}

}  // namespace

Ref<Camera> UICanvas::WorldCamera() const { return worldCamera ? worldCamera : Camera::ForLayer(gameObject->layer); }

float UICanvasScaler::ScaleFactor(Vec2 screenSize) const {
  const Vec2 ratio = screenSize / glm::max(referenceResolution, 1.f);
  // Blending logarithms treats doubling and halving alike. For ratios 2 and 1 and a match of 0.5,
  // the factor is 2^0.5, about 1.41.
  return std::exp2(Lerp(std::log2(ratio.x), std::log2(ratio.y), Clamp01(matchWidthOrHeight)));
}

void UICanvasScaler::Apply() { gameObject->SetLocalScale(Vec3(ScaleFactor(Screen::Size()) * UIRoot::UnitsPerPixel())); }

void UICanvasScaler::OnEnable() {
  Screen::Resized().Add({this, &UICanvasScaler::Apply});
  // The screen may have changed while this was disabled and not listening.
  Apply();
}

void UICanvasScaler::OnDisable() { Screen::Resized().Remove({this, &UICanvasScaler::Apply}); }

bool UIHitFilter::AllAccept(GameObject& object, Vec2 screenPoint, const Camera& eventCamera) {
  return AllAbove<UIHitFilter>(
      object, [&](const UIHitFilter& filter) { return filter.IsRaycastLocationValid(screenPoint, eventCamera); });
}

bool UICanvasGroup::IsInteractable(GameObject& object) {
  return AllAbove<UICanvasGroup>(object, [](const UICanvasGroup& group) { return group.interactable; });
}

Event<const std::string&, UILateAtlas::Answer>& UILateAtlas::Requested() {
  static auto& requested = *new Event<const std::string&, Answer>;
  return requested;
}

void UILateAtlas::Start() {
  Requested()(tag, Answer(this, [this](std::shared_ptr<UIAtlas> atlas) {
                // An empty answer leaves the sprite as it was.
                if (atlas) gameObject->Get<UISprite>()->SetAtlas(atlas);
              }));
}
