#pragma once

#include <optional>

#include "engine/core/ListenerList.h"
#include "engine/widgets/UIPanel.h"
#include "engine/widgets/UIWidget.h"

// Scrolls what is below its clipping panel, by moving its own object. A drag or the wheel anywhere in its window
// reaches it, unless something in front covers it.
class UIScrollView : public Component {
 public:
  enum class Movement { Horizontal, Vertical, Unrestricted };

  Movement movement = Movement::Vertical;
  Pivot contentPivot = Pivot::TopLeft;  // where `ResetPosition` leads, and where content that fits comes to rest
  bool restrictWithinPanel = true;
  bool disableDragIfFits = true;
  float wheelStep = 90;
  float springStrength = 13;

  Event<> onDragStarted;
  Event<> onDragFinished;
  Event<> onStoppedMoving;
  // May alter where a spring back into the bounds comes to rest. The last listener's answer holds.
  ListenerList<Callback<Vec3(Vec3)>> SpringCallBack;

  Ref<UIPanel> Panel() const;
  // The box around its enabled widgets, in its own space.
  Rect Bounds() const;
  bool CanMoveHorizontally() const { return movement != Movement::Vertical; }
  bool CanMoveVertically() const { return movement != Movement::Horizontal; }
  // 1 for each direction in which it moves, and else 0.
  Vec2 Axes() const { return {CanMoveHorizontally(), CanMoveVertically()}; }
  bool IsHeld() const { return held_; }
  bool IsDragging() const { return dragging_; }

  void ResetPosition();
  // To its parent's origin, for a list that begins there and whose content isn't laid out yet.
  void ReturnToOrigin();
  // (0, 0) shows the content's top left, (1, 1) its bottom right.
  void SetDragAmount(float x, float y);
  Vec2 DragAmount() const;
  void MoveRelative(Vec3 offset);
  void SpringTo(Vec3 position, float strength);
  Vec2 Momentum() const { return momentum_; }
  // Ends both momentum and spring.
  void StopMoving();
  // Tells whether it was out of bounds.
  bool RestrictWithinBounds(bool instant);

  // What the pointer does to it. Distances are in its own units.
  void Press(bool down);
  void Drag(Vec2 distance);
  void Scroll(float notches);

  void Awake() override;
  void OnDisable() override;

 private:
  void LateUpdate() override;
  void Coast();
  Rect Window() const;
  Vec2 Slack() const;
  Vec3 PositionAfter(Vec2 shift) const;
  Vec2 Correction(Vec2 shift = Vec2(0)) const;
  bool ShouldMove() const;

  Vec2 momentum_{0};  // units a second
  Vec2 draggedThisFrame_{0};
  bool held_ = false;
  bool dragging_ = false;
  bool coasting_ = false;
};
