#pragma once

#include <optional>
#include <vector>

#include "engine/core/ListenerList.h"
#include "engine/core/Maths.h"
#include "engine/scene/Component.h"

class Camera;
struct Touch;

// Lets the player drag, fling and pinch the large widget of its object within the screen, and scripts steer the view.
// A double tap returns to the default scale. The mouse counts as a finger. Its bounds are taken once, at the start.
class UIScreenDragScaleController : public Component {
 public:
  enum class State { Static, MovingOrZooming };

  float m_dragBounce = 50;          // the width of the damping band inside each limit
  float m_dragBounceFactor = 0.1f;  // the share of the way out of a band that one frame covers
  float m_dragFactor = 0.1f;        // the share of a fling's speed that one frame takes
  float m_scaleMin = 0.5f;
  float m_scaleMax = 2;
  float m_scaleFactor = 0.1f;
  float m_scaleInBounce = 0.2f;  // how far a pinch may go beyond the range
  float m_scaleOutBounce = 0.05f;
  float m_defaultScale = 1;
  Event<State> StateChangedEvent;

  bool TOUCH_ENABLE() const { return m_touchEnable; }
  void TOUCH_ENABLE(bool enable);
  // A move at constant scale counts as `Static`, unless a finger makes it.
  State STATE() const { return m_state; }
  void STATE(State state);

  // Each of these switches touch off, and leaves it so. A position is a point of the unscaled content.
  void Stop(Action callback);
  void AutoMoveByTime(Vec2 position, float duration, Action callback);
  void AutoMoveBySpeed(Vec2 position, float speed, Action callback);
  void AutoZoom(float scale, Action callback);

  // The local position that puts a point of the content in the middle of the screen.
  Vec2 TransformPoint(Vec2 point) const;
  // Applies the pending position, within the limits or, with `bBounce`, within their bands.
  void AdaptLocalPosition(bool bBounce);
  void StopDrag();
  float SELF_MIN_X() const { return LowerLimit().x; }
  float SELF_MAX_X() const { return UpperLimit().x; }
  float SELF_MIN_Y() const { return LowerLimit().y; }
  float SELF_MAX_Y() const { return UpperLimit().y; }
  void DebugLogTouchPhase() const;

  void Start() override;

 private:
  void Update() override;
  void FollowTouches(const std::vector<Touch>& touches);
  void FollowFinger(const Touch& finger);
  void Drag(Vec2 point);
  void FollowPinch(const Touch& first, const Touch& second);
  void Pinch(Vec2 center, float distance);
  void CheckDoubleClick();
  void StepAutoMove();
  void StepAutoZoom();
  void SpringScaleBack();
  void Coast(int axis);
  float SlowedSpeed(int axis, float place) const;
  void UpdateState();
  void ReportRest(State state);

  Vec2 Position() const;
  float Scale() const;
  Vec2 LowerLimit() const;
  Vec2 UpperLimit() const;
  Vec2 Limited(Vec2 position, bool inner) const;
  Vec2 InParent(Vec2 pixel) const;
  void MoveTo(Vec2 position, bool inner = false);
  void ScaleAboutPinch(float scale);

  Ref<Camera> m_camera;
  Rect screen_;   // in the parent's space
  Rect content_;  // in its own
  Vec2 m_tmpPoint{0};
  bool m_touchEnable = true;
  State m_state = State::Static;
  std::optional<Vec2> m_lastLocalPositioin;
  std::optional<float> m_lastLocalScale;
  std::optional<double> m_lastClickTime;
  std::vector<Action> awaitingRest_;

  bool m_bDrag = false;
  Vec2 m_lastDragPoint{0};
  double m_lastDragTime = 0;
  Vec2 speed_{0};

  bool m_bScale = false;
  Vec2 m_centerInParent{0};
  Vec2 m_centerInSelf{0};
  float m_lastDistance = 0;
  double m_lastScaleTime = 0;

  bool m_bAutoMove = false;
  float m_autoMoveDuration = 0;
  float m_autoMoveTime = 0;
  Vec2 m_autoMoveBeginPosition{0};
  Vec2 m_autoMoveEndPosition{0};
  Action m_autoMoveCallback;

  bool m_bAutoZoom = false;
  float m_autoZoomScale = 1;
  float m_autoZoomFactor = 1;
  Vec2 m_autoZoomTmp{0};
  Action m_autoZoomCallback;
};
