/*
 * Lets the user drag, fling and pinch a piece of content larger than the screen, and moves or
 * zooms it on request. Each Update first follows the fingers or an automatic motion, then springs
 * the scale back into its range, then lets the position coast, and last compares the result with
 * the frame before to set the state. Stop relies on that state to report rest. Places are in the
 * parent's units, and nearly all moves go through MoveTo, which keeps the content within limits
 * that depend on its current scale.
 */
#include "ui/canvas/UIScreenDragScaleController.h"

#include <numbers>

#include "engine/core/Clock.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Screen.h"
#include "engine/input/Input.h"
#include "engine/widgets/Rects.h"
#include "engine/widgets/UIHit.h"
#include "engine/widgets/UIWidget.h"

namespace {

using Phase = Touch::Phase;

constexpr int kX = 0;
constexpr int kY = 1;
constexpr Vec2 kBandResistance{0.5f, 1};
constexpr float kNewestSpeedShare = 0.9f;
constexpr float kFastestFling = 5000;
constexpr float kRestingSpeed = 0.01f;
constexpr float kSpeedThroughBand = 50;
constexpr float kBandFriction = 0.5f;
constexpr float kScaleSpring = 0.5f;
constexpr double kDoubleTapSeconds = 0.5;

// Without real touches the pointer acts as a single finger. The frame of its release is included,
// though it is no longer held, so that a drag sees its end. A release overrides a press in the
// same frame.
std::vector<Touch> Fingers() {
  if (!Input::Touches().empty() || !(Input::PointerHeld() || Input::PointerUp())) return Input::Touches();
  Phase phase = Input::PointerDelta() == Vec2(0) ? Phase::Stationary : Phase::Moved;
  if (Input::PointerDown()) phase = Phase::Began;
  if (Input::PointerUp()) phase = Phase::Ended;
  return {{.phase = phase, .position = Input::PointerPosition()}};
}

}  // namespace

void UIScreenDragScaleController::Start() {
  m_camera = Camera::Main();
  if (!m_camera || !m_camera->Sees(gameObject->layer)) m_camera = Camera::ForLayer(gameObject->layer);
  screen_ = rects::Between(InParent(Vec2(0)), InParent(Screen::Size()));
  content_ = gameObject->Get<UIWidget>()->LocalRect();
  // Adding the overshoot here means that even a pinch to m_scaleMin - m_scaleOutBounce still fills
  // the screen's width.
  m_scaleMin = std::max(m_scaleMin, screen_.width / std::max(content_.width, 1.f)) + m_scaleOutBounce;
  // Keeps the range in order, which the clamps below need.
  m_scaleMax = std::max(m_scaleMax, m_scaleMin);
}

void UIScreenDragScaleController::TOUCH_ENABLE(bool enable) {
  m_touchEnable = enable;
  // The end of the touch will not be seen any more, so a drag or pinch left on would block
  // coasting and rest for good.
  if (!enable) m_bDrag = m_bScale = false;
}

void UIScreenDragScaleController::STATE(State state) {
  if (std::exchange(m_state, state) != state) StateChangedEvent(state);
}

void UIScreenDragScaleController::Stop(Action callback) {
  TOUCH_ENABLE(false);
  if (m_state == State::Static) return callback();
  awaitingRest_.push_back(std::move(callback));
  StateChangedEvent.AddOnce({this, &UIScreenDragScaleController::ReportRest});
}

void UIScreenDragScaleController::ReportRest(State state) {
  if (state != State::Static) return;
  StateChangedEvent.Remove({this, &UIScreenDragScaleController::ReportRest});
  // The list is emptied before the calls, so a callback may call Stop again without changing the
  // list being walked.
  for (const Action& callback : std::exchange(awaitingRest_, {})) callback();
}

void UIScreenDragScaleController::AutoMoveByTime(Vec2 position, float duration, Action callback) {
  TOUCH_ENABLE(false);
  m_bAutoZoom = false;
  m_bAutoMove = true;
  m_autoMoveTime = 0;
  m_autoMoveDuration = duration;
  m_autoMoveCallback = std::move(callback);
  m_autoMoveBeginPosition = Position();
  // The end lies inside the bands, so nothing springs back after arrival. Touch stays off then,
  // until someone turns it on.
  m_autoMoveEndPosition = Limited(TransformPoint(position), true);
}

void UIScreenDragScaleController::AutoMoveBySpeed(Vec2 position, float speed, Action callback) {
  // Measures to the limited end rather than the requested one, so a place out of reach does not
  // stretch the duration.
  const float distance = glm::distance(Position(), Limited(TransformPoint(position), true));
  AutoMoveByTime(position, speed > 0 ? distance / speed : 0, std::move(callback));
}

void UIScreenDragScaleController::AutoZoom(float scale, Action callback) {
  TOUCH_ENABLE(false);
  m_bAutoMove = false;
  m_bAutoZoom = true;
  m_autoZoomCallback = std::move(callback);
  m_autoZoomScale = glm::clamp(scale, m_scaleMin, m_scaleMax);
  m_autoZoomFactor = Scale() > m_autoZoomScale ? -1 : 1;
  // The position as it would be at scale 1. Multiplied by each new scale, it keeps the content
  // under the parent's origin in place: 300 at scale 2 becomes 150 at scale 1.
  m_autoZoomTmp = Position() / Scale();
}

Vec2 UIScreenDragScaleController::TransformPoint(Vec2 point) const {
  // The position that brings a point of the content to the middle of the screen. With the middle
  // at 0 and a scale of 2, the point 100 needs -200.
  return rects::At(screen_, Vec2(0.5f)) - point * Vec2(gameObject->LocalScale());
}

void UIScreenDragScaleController::AdaptLocalPosition(bool bBounce) {
  m_tmpPoint = Limited(m_tmpPoint, bBounce);
  gameObject->SetLocalPosition({m_tmpPoint, 0});
}

void UIScreenDragScaleController::StopDrag() {
  m_bDrag = false;
  speed_ = Vec2(0);
}

void UIScreenDragScaleController::DebugLogTouchPhase() const {
  // Indexed by the phase's value, so the names must keep the order of Touch::Phase.
  constexpr std::array kPhaseNames{"Began", "Moved", "Stationary", "Ended"};
  std::string phases;
  for (const Touch& touch : Input::Touches()) phases += fmt::format("{}|", kPhaseNames[static_cast<int>(touch.phase)]);
  Log::Info("touchCount = {}:{}", Input::Touches().size(), phases);
}

void UIScreenDragScaleController::Update() {
  if (m_touchEnable) FollowTouches(Fingers());
  if (!m_touchEnable && m_bAutoMove) {
    StepAutoMove();
  } else if (!m_touchEnable && m_bAutoZoom) {
    StepAutoZoom();
  }
  if (!m_bScale) SpringScaleBack();
  if (!m_bDrag && !m_bScale && !m_bAutoMove && !m_bAutoZoom) {
    Coast(kX);
    Coast(kY);
  }
  // Comes last, to compare places after all of this frame's movement.
  UpdateState();
}

void UIScreenDragScaleController::FollowTouches(const std::vector<Touch>& touches) {
  if (touches.empty()) return;
  if (touches.size() == 1) {
    FollowFinger(touches[0]);
  } else {
    FollowPinch(touches[0], touches[1]);
  }
  if (touches[0].phase == Phase::Ended) CheckDoubleClick();
}

void UIScreenDragScaleController::FollowFinger(const Touch& finger) {
  if (finger.phase == Phase::Began) {
    m_bDrag = true;
    speed_ = Vec2(0);
    m_lastDragTime = Clock::RealNow();
    m_lastDragPoint = InParent(finger.position);
  } else if (finger.phase == Phase::Moved && m_bDrag) {
    Drag(InParent(finger.position));
  } else if (finger.phase == Phase::Ended) {
    m_bDrag = false;
    speed_ = glm::clamp(speed_, -kFastestFling, kFastestFling);
  }
}

void UIScreenDragScaleController::Drag(Vec2 point) {
  const Vec2 moved = point - std::exchange(m_lastDragPoint, point);
  Vec2 position = Position();
  for (const int axis : {kX, kY}) {
    const float toUpper = UpperLimit()[axis] - position[axis];
    const float room = toUpper < m_dragBounce ? toUpper : position[axis] - LowerLimit()[axis];
    // In a band the movement shrinks with the room left. With 25 of 50 left, y follows at a half
    // and x at a quarter. At the limit or beyond, the factor is 0.
    position[axis] += moved[axis] * (room < m_dragBounce ? Clamp01(room / m_dragBounce) * kBandResistance[axis] : 1);
  }
  MoveTo(position);

  const double now = Clock::RealNow();
  const float seconds = now - std::exchange(m_lastDragTime, now);
  // The speed comes from the finger's full movement, not the damped one. A jump from 0 to 600
  // counts as 540. Two samples at the same instant are skipped, as they would divide by zero.
  if (seconds > 0) speed_ = Lerp(speed_, moved / seconds, kNewestSpeedShare);
}

void UIScreenDragScaleController::FollowPinch(const Touch& first, const Touch& second) {
  const float distance = glm::distance(first.position, second.position);
  if (first.phase == Phase::Began || second.phase == Phase::Began) {
    // Otherwise the first finger's drag would go on as a fling once the pinch ends.
    StopDrag();
    m_bScale = true;
    m_lastScaleTime = Clock::RealNow();
    m_lastDistance = distance;
    Log::Info("开始放大");
  } else if (first.phase == Phase::Ended || second.phase == Phase::Ended) {
    m_bScale = false;
    Log::Info("放大结束");
  } else if ((m_bScale && first.phase == Phase::Moved) || second.phase == Phase::Moved) {
    Pinch((first.position + second.position) / 2.f, distance);
    Log::Info("正在放大");
  } else {
    return;
  }
  DebugLogTouchPhase();
}

void UIScreenDragScaleController::Pinch(Vec2 center, float distance) {
  const double now = Clock::RealNow();
  const float seconds = now - std::exchange(m_lastScaleTime, now);
  const float spread = distance - std::exchange(m_lastDistance, distance);
  m_centerInParent = InParent(center);
  // The point of the content under the fingers. Both centres are kept after the pinch, because the
  // spring back scales about them too.
  m_centerInSelf = (m_centerInParent - Position()) / Vec2(gameObject->LocalScale());
  ScaleAboutPinch(glm::clamp(Scale() + spread * m_scaleFactor * seconds, m_scaleMin - m_scaleOutBounce,
                             m_scaleMax + m_scaleInBounce));
}

void UIScreenDragScaleController::CheckDoubleClick() {
  const double now = Clock::RealNow();
  if (m_lastClickTime && now - *m_lastClickTime < kDoubleTapSeconds) {
    // AutoZoom turns touch off, so its callback has to turn it on again.
    AutoZoom(m_defaultScale, {this, [this] { m_touchEnable = true; }});
  }
  m_lastClickTime = now;
}

void UIScreenDragScaleController::StepAutoMove() {
  m_autoMoveTime = std::min(m_autoMoveDuration, m_autoMoveTime + Clock::Delta());
  const float progress = m_autoMoveDuration > 0 ? m_autoMoveTime / m_autoMoveDuration : 1;
  // Eases in and out: a quarter of the time covers about 15% of the way, and half the time covers
  // half.
  const float eased = (1 - std::cos(std::numbers::pi_v<float> * progress)) / 2;
  gameObject->SetLocalPosition({Lerp(m_autoMoveBeginPosition, m_autoMoveEndPosition, eased), 0});
  if (progress < 1) return;
  m_bAutoMove = false;
  // The flag is cleared and the callback taken out before the call, so the callback can start
  // another move that stays in force.
  std::exchange(m_autoMoveCallback, nullptr)();
}

void UIScreenDragScaleController::StepAutoZoom() {
  // The scale changes by its own size per second, so going from 2 to 1 takes ln 2, about 0.7 s.
  // The clamp makes the last step land exactly on the goal, which the comparison below relies on.
  const float scale = std::clamp(Scale() * (1 + m_autoZoomFactor * Clock::Delta()), std::min(Scale(), m_autoZoomScale),
                                 std::max(Scale(), m_autoZoomScale));
  gameObject->SetLocalScale({scale, scale, 0});
  MoveTo(m_autoZoomTmp * scale, true);
  if (scale != m_autoZoomScale) return;
  m_bAutoZoom = false;
  std::exchange(m_autoZoomCallback, nullptr)();
}

// Halves the excess on each frame, as in 2.2, 2.1, 2.05 for a maximum of 2.
void UIScreenDragScaleController::SpringScaleBack() {
  const float resting = glm::clamp(Scale(), m_scaleMin, m_scaleMax);
  const float next = Lerp(Scale(), resting, kScaleSpring);
  // Halving stalls one bit short of the range, which would pin the view to the last pinch for good.
  if (resting != Scale()) ScaleAboutPinch(next == Scale() ? resting : next);
}

void UIScreenDragScaleController::Coast(int axis) {
  Vec2 position = Position();
  if (std::abs(speed_[axis]) > kRestingSpeed) {
    position[axis] += speed_[axis] * Clock::Delta();
    speed_[axis] = SlowedSpeed(axis, position[axis]);
    return MoveTo(position);
  }
  // Only once the speed is spent does the axis spring out of the band, by a fixed share of the
  // remaining way per frame.
  const float inside = Limited(position, true)[axis];
  if (inside == position[axis]) return;
  position[axis] = Lerp(position[axis], inside, m_dragBounceFactor);
  MoveTo(position);
}

// The speed is signed here: a band stops every fling to the left or down at once.
float UIScreenDragScaleController::SlowedSpeed(int axis, float place) const {
  const float room = std::min(UpperLimit()[axis] - place, place - LowerLimit()[axis]);
  const bool inBand = room <= m_dragBounce;
  // A fling that reaches the limit, or is slow within a band, ends here, and Coast can begin the
  // spring on the next frame.
  if (room <= 0 || (inBand && speed_[axis] < kSpeedThroughBand)) return 0;
  return Lerp(speed_[axis], 0.f, inBand && axis == kX ? kBandFriction : m_dragFactor);
}

void UIScreenDragScaleController::UpdateState() {
  // On the first update there is no earlier value, and nothing counts as moved.
  const bool moved = m_lastLocalPositioin && *m_lastLocalPositioin != Position();
  const bool zoomed = m_lastLocalScale && *m_lastLocalScale != Scale();
  // Without a finger, place and scale must both have changed, so a plain coast already counts as
  // Static.
  STATE(m_bDrag || m_bScale || (moved && zoomed) ? State::MovingOrZooming : State::Static);
  m_lastLocalPositioin = Position();
  m_lastLocalScale = Scale();
}

Vec2 UIScreenDragScaleController::Position() const { return gameObject->LocalPosition(); }

float UIScreenDragScaleController::Scale() const { return gameObject->LocalScale().x; }

Vec2 UIScreenDragScaleController::LowerLimit() const {
  // Here the content's right and top edges meet the screen's. A screen edge at 640 and a content
  // edge at 1640 give -1000 at scale 1 and -2640 at scale 2.
  return rects::Max(screen_) - rects::Max(content_) * Vec2(gameObject->LocalScale());
}

Vec2 UIScreenDragScaleController::UpperLimit() const {
  return rects::Min(screen_) - rects::Min(content_) * Vec2(gameObject->LocalScale());
}

// Content that leaves no room on an axis is centred there.
Vec2 UIScreenDragScaleController::Limited(Vec2 position, bool inner) const {
  const float inset = inner ? m_dragBounce : 0;
  const Vec2 middle = (LowerLimit() + UpperLimit()) / 2.f;
  // Content 1000 wide on a screen of 1280 has limits of 140 and -140, the wrong way round. Taking
  // the middle into both bounds turns them into 0 and 0, so the clamp stays valid.
  return glm::clamp(position, glm::min(LowerLimit() + inset, middle), glm::max(UpperLimit() - inset, middle));
}

Vec2 UIScreenDragScaleController::InParent(Vec2 pixel) const {
  return UIHit::PointIn(*gameObject->Parent(), pixel, *m_camera).value_or(Vec2(0));
}

void UIScreenDragScaleController::MoveTo(Vec2 position, bool inner) {
  m_tmpPoint = position;
  AdaptLocalPosition(inner);
}

void UIScreenDragScaleController::ScaleAboutPinch(float scale) {
  gameObject->SetLocalScale({scale, scale, 0});
  // Puts the pinched point back under the fingers: with the centre at 200 and the content's point
  // at 50, a scale of 2 gives 100 and 2.2 gives 90.
  MoveTo(m_centerInParent - scale * m_centerInSelf);
}
