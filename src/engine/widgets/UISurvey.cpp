/*
 * Walks the scene's tree from its roots and works out for each active object the sort key, alpha,
 * clip, tint and scale that it passes down. Panels, groups and widgets store the result for
 * drawing, while colliders and scroll views are collected in lists for the hit search.
 */
#include "engine/widgets/UISurvey.h"

#include <glm/ext/matrix_transform.hpp>

#include "engine/input/BoxCollider.h"
#include "engine/scene/Scene.h"
#include "engine/widgets/Rects.h"
#include "engine/widgets/UICanvas.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UIScrollView.h"

namespace {

void EnterButton(const UIButton& button, UIPlacement& placement) {
  placement.tint = placement.tint * button.ShownTint();
  if (button.ShownScale() == 1) return;
  const Vec3 center = button.gameObject->Position();
  const Vec3 scale{button.ShownScale(), button.ShownScale(), 1};
  // Scales about the button's center: at 1.1, a point 10 to its right ends up 11 to its right.
  placement.swell = glm::translate(glm::scale(glm::translate(placement.swell, center), scale), -center);
}

void EnterPanel(const UIPanel& panel, DrawState& state) {
  if (panel.useSortingOrder) state.key.order = panel.sortingOrder;
  // A panel of depth 0 keeps the depth and opening of the panel around it, and so moves with its
  // window.
  if (panel.depth != 0) {
    state.key.panelDepth = panel.depth;
    state.key.opened = panel.Opened();
  }
  state.key.panelPlace = state.key.place;
  state.key.depth = 0;
  state.alpha *= panel.Alpha();
  if (!panel.clipping) return;
  Rect window = panel.ScreenRect();
  // Widens the window to the right: a peek of 30 on a view 300 wide gives 1.1 times the width.
  if (panel.peek > 0) window.width *= 1 + panel.peek / panel.ViewSize().x;
  state.clip = state.clip ? rects::Intersection(*state.clip, window) : window;
}

}  // namespace

UISurvey UISurvey::Take() {
  UISurvey survey;
  for (const Ref<GameObject>& root : Scene::Roots()) survey.Visit(*root, {});
  return survey;
}

// The placement is a copy, so what an object adds reaches its children but not its siblings.
void UISurvey::Visit(GameObject& object, UIPlacement placement) {
  if (!object.ActiveSelf()) return;
  // Counting from 1 leaves 0 to mean that no panel has been entered.
  placement.state.key.place = ++visited_;
  // Asking this first spares the world's many objects two searches.
  const auto inPanel = [&] { return placement.state.key.panelPlace != 0; };
  if (const Ref<UIButton> button = inPanel() ? object.Get<UIButton>() : nullptr) EnterButton(*button, placement);
  EnterRects(object, placement);
  // Asked again after the rects, since this object may itself be the panel.
  const Ref<BoxCollider> collider = inPanel() ? object.Get<BoxCollider>() : nullptr;
  if (collider && collider->Enabled()) NoteCollider(object, *collider, placement.state);
  for (int i = 0; i < object.ChildCount(); ++i) Visit(*object.Child(i), placement);
}

void UISurvey::EnterRects(GameObject& object, UIPlacement& placement) {
  // Panels come before groups and groups before widgets, whatever the order of the components,
  // because a panel resets the depth and a widget's alpha builds on both.
  const std::vector<Ref<UIRect>> all = object.GetAll<UIRect>();
  for (const Ref<UIRect>& rect : all) {
    const Ref<UIPanel> panel = rect.As<UIPanel>();
    if (!panel || !panel->Enabled()) continue;
    EnterPanel(*panel, placement.state);
    rect->placement_ = placement;
    const Ref<UIScrollView> view = object.Get<UIScrollView>();
    if (view && view->Enabled()) scrollViews.push_back({view, placement.state});
  }
  for (const Ref<UIRect>& rect : all) {
    if (!rect.As<UICanvasGroup>() || !rect->Enabled()) continue;
    placement.state.alpha *= rect->Alpha();
    rect->placement_ = placement;
  }
  for (const Ref<UIRect>& rect : all) {
    const Ref<UIWidget> widget = rect.As<UIWidget>();
    if (!widget || !widget->Enabled()) continue;
    placement.state.key.depth = widget->Depth();
    placement.state.alpha *= widget->Alpha();
    rect->placement_ = placement;
  }
}

void UISurvey::NoteCollider(GameObject& object, BoxCollider& collider, DrawState state) {
  // What has faded out takes no hits either.
  if (state.alpha < UIRect::kFaintest) return;
  if (const Ref<UIWidget> own = object.Get<UIWidget>()) {
    if (!own->Enabled()) return;
  } else if (const auto below = object.GetAllBelow<UIWidget>(); !below.empty()) {
    // A bare hit area stands where the hindmost of its widgets does.
    state.key.depth = std::ranges::min(below, {}, [](const Ref<UIWidget>& widget) { return widget->Depth(); })->Depth();
  }
  colliders.push_back({&collider, state});
}
