/*
 * Moves its own object to scroll the content below it through a panel's window. A drag moves it
 * directly and measures a speed; on release the content either springs back into its bounds or
 * coasts on until friction has used up the momentum. The wheel uses the same spring, and
 * StopMoving ends spring and coasting before another movement takes over. LateUpdate drives the
 * speed and the coasting.
 */
#include "engine/widgets/controls/UIScrollView.h"

#include "engine/core/Clock.h"
#include "engine/widgets/Rects.h"
#include "engine/widgets/controls/UISpring.h"

namespace {

constexpr float kFriction = 3.5f;        // momentum falls to 1/e in the inverse of this, in seconds
constexpr float kEdgeFriction = 30;      // the same beyond the bounds
constexpr float kSpeedSmoothing = 20;    // the same for how long a drag's speed is remembered
constexpr float kRestingSpeed = 25;      // units a second
constexpr float kEdgeResistance = 0.4f;  // how much of a drag beyond the bounds is followed
constexpr float kTolerance = 0.1f;

bool Matters(Vec2 distance) { return glm::length(distance) > kTolerance; }

}  // namespace

void UIScrollView::Awake() { Panel(); }

void UIScrollView::OnDisable() {
  momentum_ = Vec2(0);
  held_ = false;
  dragging_ = false;
  coasting_ = false;
}

Ref<UIPanel> UIScrollView::Panel() const { return gameObject->GetOrAdd<UIPanel>(); }

Rect UIScrollView::Bounds() const { return WidgetBounds(*gameObject, *gameObject); }

Rect UIScrollView::Window() const {
  const Ref<UIPanel> panel = Panel();
  const Rect rect = panel->LocalRect();
  return rects::Between(rects::Min(rect) + panel->clipSoftness, rects::Max(rect) - panel->clipSoftness);
}

// By how much the content is larger than the window.
Vec2 UIScrollView::Slack() const { return rects::Size(Bounds()) - rects::Size(Window()); }

bool UIScrollView::ShouldMove() const { return !disableDragIfFits || Matters(glm::max(Slack(), 0.f) * Axes()); }

Vec3 UIScrollView::PositionAfter(Vec2 shift) const {
  // The shift is in the content's units, the position in its parent's.
  return gameObject->LocalPosition() + Vec3(shift, 0) * gameObject->LocalScale();
}

// The move that brings the content back into its bounds, once it has been moved by `shift`.
Vec2 UIScrollView::Correction(Vec2 shift) const {
  if (!restrictWithinPanel) return Vec2(0);
  const Rect content = Bounds();
  const Rect window = Window();
  // These two moves align the lower and the upper edges. Content from 20 to 220 in a window from 0
  // to 100 may move by -120 to -20, so the nearest correction is -20. Content from 0 to 60 gets 0
  // and 40, the wrong way round for a range, and rests where the pivot puts it between them.
  const Vec2 most = rects::Min(window) - rects::Min(content) - shift;
  const Vec2 least = rects::Max(window) - rects::Max(content) - shift;
  const Vec2 resting = glm::mix(most, least, PivotOffset(contentPivot));
  Vec2 correction;
  for (const int axis : {0, 1}) {
    correction[axis] = least[axis] <= most[axis] ? std::clamp(0.f, least[axis], most[axis]) : resting[axis];
  }
  return correction * Axes();
}

void UIScrollView::ResetPosition() {
  const Vec2 pivot = PivotOffset(contentPivot);
  // Drag amounts count from the top, pivots from the bottom.
  SetDragAmount(pivot.x, 1 - pivot.y);
}

void UIScrollView::ReturnToOrigin() {
  StopMoving();
  Panel()->ScrollTo(Vec3(0));
}

void UIScrollView::SetDragAmount(float x, float y) {
  StopMoving();
  if (!gameObject->GetBelow<UIWidget>()) return;
  const Vec2 share{x, 1 - y};
  // Lays the same share of content and window over each other: at 0 the left edges meet, at 0.5
  // the centres.
  Panel()->ScrollTo(PositionAfter((rects::At(Window(), share) - rects::At(Bounds(), share)) * Axes()));
}

Vec2 UIScrollView::DragAmount() const {
  const Rect content = Bounds();
  const Rect window = Window();
  const Vec2 passed{window.x - content.x, rects::Max(content).y - rects::Max(window).y};
  const Vec2 slack = Slack();
  return {slack.x > 0 ? Clamp01(passed.x / slack.x) : 0, slack.y > 0 ? Clamp01(passed.y / slack.y) : 0};
}

void UIScrollView::MoveRelative(Vec3 offset) { Panel()->ScrollTo(gameObject->LocalPosition() + offset); }

void UIScrollView::SpringTo(Vec3 position, float strength) {
  StopMoving();
  UISpring::Begin(*gameObject, position, strength)->onFinished.Add({this, [this] { onStoppedMoving(); }});
}

void UIScrollView::StopMoving() {
  momentum_ = Vec2(0);
  coasting_ = false;
  if (const Ref<UISpring> spring = gameObject->Get<UISpring>()) spring->SetEnabled(false);
}

bool UIScrollView::RestrictWithinBounds(bool instant) {
  const Vec2 correction = Correction();
  if (!Matters(correction)) return false;
  const Vec3 inside = PositionAfter(correction);
  if (instant) {
    StopMoving();
    Panel()->ScrollTo(inside);
    return true;
  }
  Vec3 target = inside;
  // Each listener gets the same place, and the last answer counts.
  SpringCallBack.ForEach([&](const Callback<Vec3(Vec3)>& adjust) { target = adjust(inside); });
  SpringTo(target, springStrength);
  return true;
}

void UIScrollView::Press(bool down) {
  held_ = down;
  if (down) {
    momentum_ = Vec2(0);  // a press catches the list; if it was coasting, it comes to rest in its next step
    return;
  }
  // A press that never became a drag ends here, so onDragFinished comes just after a drag that was
  // announced.
  if (!std::exchange(dragging_, false)) return;
  coasting_ = !RestrictWithinBounds(false);
  onDragFinished();
}

void UIScrollView::Drag(Vec2 distance) {
  if (!dragging_) {
    if (!ShouldMove()) return;
    StopMoving();
    dragging_ = true;
    onDragStarted();
  }
  distance *= Axes();
  // A correction against the drag means that it leads further out: with -30 to correct, a drag of
  // 10 moves 4.
  if (glm::dot(Correction(), distance) < 0) distance *= kEdgeResistance;
  Panel()->ScrollTo(PositionAfter(distance));
  draggedThisFrame_ += distance;
}

void UIScrollView::Scroll(float notches) {
  if (dragging_ || wheelStep == 0 || !ShouldMove()) return;
  Vec2 shift = (CanMoveVertically() ? Vec2(0, -1) : Vec2(1, 0)) * notches * wheelStep;
  if (const Ref<UISpring> spring = gameObject->Get<UISpring>(); spring && spring->Enabled()) {
    // Adds what the running spring has still to go, so quick notches add up; SpringTo stops that
    // spring afterwards.
    shift += Vec2(spring->target - gameObject->LocalPosition());
  }
  SpringTo(PositionAfter(shift + Correction(shift)), springStrength);
}

void UIScrollView::LateUpdate() {
  const Vec2 dragged = std::exchange(draggedThisFrame_, Vec2(0));
  const float seconds = Clock::UnscaledDelta();
  if (seconds <= 0) return;
  // At 1/60 second the old speed weighs exp(-1/3), about 0.72, and the new one 0.28, which evens
  // out jerky drags.
  if (dragging_) momentum_ = Lerp(dragged / seconds, momentum_, std::exp(-kSpeedSmoothing * seconds));
  if (coasting_) Coast();
}

void UIScrollView::Coast() {
  if (const Ref<UISpring> spring = gameObject->Get<UISpring>(); spring && spring->Enabled()) {
    momentum_ = Vec2(0);
    coasting_ = false;
    return;
  }
  const float seconds = Clock::UnscaledDelta();
  Panel()->ScrollTo(PositionAfter(momentum_ * seconds));
  // The exponential makes the slowdown the same at any frame rate.
  momentum_ *= std::exp(-(Matters(Correction()) ? kEdgeFriction : kFriction) * seconds);
  if (glm::length(momentum_) >= kRestingSpeed) return;
  StopMoving();
  // Out of bounds, the spring reports the stop when it finishes; otherwise it is reported here.
  if (!RestrictWithinBounds(false)) onStoppedMoving();
}
