/*
 * Takes a panel round four states: hidden, entering, shown, leaving. `BindFields` fills the fields
 * and routes widget events here, and `BuildTweens` makes the tweens and leaves them disabled at
 * their start. `EnterScene` and `LeaveScene` then play them forward or backward. Each tween that
 * ends sets its flag, and `CheckFinal` closes the transition once all three flags are set. Events
 * pass only in the shown state.
 */
#include "ui/framework/TweenedPanel.h"

#include "app/util/FirstNamed.h"
#include "engine/input/BoxCollider.h"
#include "engine/motion/Curve.h"
#include "engine/reflect/ClassInfo.h"
#include "engine/widgets/UIEventListener.h"

// A call during a transition is dropped, not queued: a panel that is still leaving goes on until
// it is hidden.
void TweenedPanel::EnterScene() {
  if (m_status != ALREADY_LEAVE_SCREEN) return;
  gameObject->SetActive(true);
  OnActivatedToEnter();
  BeginTransition(ENTERING_SCREEN);
}

void TweenedPanel::LeaveScene() {
  if (m_status != ALREADY_ENTER_SCREEN) return;
  gameObject->SetActive(true);
  BeginTransition(LEAVEING_SCREEN);
}

// The status and the flags are set before anything plays, or the end of a very short tween could
// be overwritten. A tween that doesn't exist counts as ended: with only a fade, the scale and move
// flags are true at once, and the transition waits for `CallAlphaTween`.
void TweenedPanel::BeginTransition(PanelStatus transition) {
  m_status = transition;
  m_scaleFinal = !m_tweenScale;
  m_moveFinal = !m_tweenPosition;
  m_alphaFinal = !m_tweenAlpha;
  const bool forward = transition == ENTERING_SCREEN;
  if (m_tweenScale) m_tweenScale->Play(forward);
  if (m_tweenPosition) m_tweenPosition->Play(forward);
  if (m_tweenAlpha) m_tweenAlpha->Play(forward);
  // Without tweens no callback would ever come, so the transition has to end here.
  CheckFinal();
}

// Does nothing in the two resting states, so a late callback can't change them. The object is
// switched off only after the last tween, which keeps the panel visible while it leaves.
void TweenedPanel::CheckFinal() {
  if (!m_moveFinal || !m_scaleFinal || !m_alphaFinal) return;
  if (m_status == ENTERING_SCREEN) {
    m_status = ALREADY_ENTER_SCREEN;
  } else if (m_status == LEAVEING_SCREEN) {
    m_status = ALREADY_LEAVE_SCREEN;
    gameObject->SetActive(false);
  }
}

void TweenedPanel::CallMoveTween(WidgetTween& tween) {
  m_moveFinal = true;
  CheckFinal();
}

void TweenedPanel::CallScaleTween(WidgetTween& tween) {
  m_scaleFinal = true;
  CheckFinal();
}

void TweenedPanel::CallAlphaTween(WidgetTween& tween) {
  m_alphaFinal = true;
  CheckFinal();
}

void TweenedPanel::AddClick(const Ref<GameObject>& object) {
  UIEventListener& listener = UIEventListener::Get(*object);
  listener.onClick.Set({this, &TweenedPanel::EventClick});
  listener.onHover.Set({this, &TweenedPanel::EventHover});
  listener.onPress.Set({this, &TweenedPanel::EventPress});
  listener.onDrag.Set({this, &TweenedPanel::EventDrag});
  listener.onDrop.Set({this, &TweenedPanel::EventDrop});
}

// The panel's own handler runs before the registered callback. The status is tested once, so the
// callback still runs if the handler makes the panel leave. The other four events work alike.
void TweenedPanel::EventClick(GameObject& object) {
  if (m_status != ALREADY_ENTER_SCREEN) return;
  OnClick(object);
  m_mouseClickCallBack(object);
}

void TweenedPanel::EventHover(GameObject& object, bool over) {
  if (m_status != ALREADY_ENTER_SCREEN) return;
  OnHover(object, over);
  m_mouseHoverCallBack(object, over);
}

void TweenedPanel::EventPress(GameObject& object, bool down) {
  if (m_status != ALREADY_ENTER_SCREEN) return;
  OnPress(object, down);
  m_mousePressCallBack(object, down);
}

void TweenedPanel::EventDrag(GameObject& object, Vec2 delta) {
  if (m_status != ALREADY_ENTER_SCREEN) return;
  OnDrag(object, delta);
  m_mouseDragCallBack(object, delta);
}

void TweenedPanel::EventDrop(GameObject& object, GameObject& dragged) {
  if (m_status != ALREADY_ENTER_SCREEN) return;
  OnDrop(object, dragged);
  m_mouseDropCallBack(object, dragged);
}

// The components are gathered once, and each field is then looked up in that list. Private and
// const fields are passed over, as are those that aren't a `Ref`.
void TweenedPanel::BindFields(Search search, std::string_view otherClass) {
  m_arrComponents = gameObject->GetAllBelow<Component>(search);
  for (const auto& [field, address] : Instance::Of(*this).Fields()) {
    if (!field->isPublic || field->isConst || field->type->kind != TypeKind::Ref) continue;
    const std::string_view wanted = field->type->target;
    if (wanted.starts_with("UI") || wanted == otherClass) BindField(*field, address);
  }
}

void TweenedPanel::BindField(const FieldInfo& field, void* address) {
  // A field that is already filled keeps its value, and its object's events aren't routed here.
  if (ReadTarget(*field.type, address)) return;
  const Ref<Component> found = FirstNamed(m_arrComponents, field);
  if (!found) return;
  WriteTarget(*field.type, address, found);
  if (found->gameObject->Get<BoxCollider>()) AddClick(found->gameObject);
}

std::shared_ptr<Curve> TweenedPanel::getScaleCurve() {
  // An overshoot that settles on the final size.
  m_scaleCurve = Curve::Of({{0, 0}, {0.433f, 1.06f}, {0.587f, 0.973f}, {0.732f, 1.014f}, {0.88f, 1.001f}, {1, 1}});
  return m_scaleCurve;
}

// One `Timing` goes through all three questions, so what one sets is the next one's default. If
// the move question sets 0.3 seconds and the scale question leaves the duration alone, both tweens
// take 0.3, not 1.
void TweenedPanel::BuildTweens() {
  Timing timing;
  BuildMoveTween(timing);
  BuildScaleTween(timing);
  BuildAlphaTween(timing);
  if (!m_tweenPosition && !m_tweenScale && !m_tweenAlpha) m_status = ALREADY_ENTER_SCREEN;
}

void TweenedPanel::BuildMoveTween(Timing& timing) {
  Vec3 offset{0};
  if (!SetMoveTween(offset.x, offset.y, timing.duration, timing.method)) return;
  m_tweenPosition = gameObject->Add<PositionTween>();
  // The panel must already stand at its final place. From (100, 0, 0) with an offset of (-300, 0)
  // it starts at (-200, 0, 0).
  m_tweenPosition->to = gameObject->LocalPosition();
  m_tweenPosition->from = m_tweenPosition->to + offset;
  Prepare(*m_tweenPosition, timing, &TweenedPanel::CallMoveTween);
}

void TweenedPanel::BuildScaleTween(Timing& timing) {
  Vec3 from{1, 1, 0};
  if (!SetScaleTween(from.x, from.y, timing.duration, timing.method)) return;
  m_tweenScale = gameObject->Add<ScaleTween>();
  m_tweenScale->from = from;
  m_tweenScale->to = gameObject->LocalScale();
  m_tweenScale->curve = getScaleCurve();
  Prepare(*m_tweenScale, timing, &TweenedPanel::CallScaleTween);
  // Must follow the reading of `to` above, or the tween would end at the size it starts from.
  gameObject->SetLocalScale(from);
}

// Both ends default to 1, so a question that answers true without setting them gives no visible
// fade.
void TweenedPanel::BuildAlphaTween(Timing& timing) {
  float from = 1;
  float to = 1;
  if (!SetAlphaTween(from, to, timing.duration, timing.method)) return;
  m_tweenAlpha = gameObject->Add<AlphaTween>();
  m_tweenAlpha->from = from;
  m_tweenAlpha->to = to;
  m_tweenAlpha->curve = getAlphaCurve();
  Prepare(*m_tweenAlpha, timing, &TweenedPanel::CallAlphaTween);
}

void TweenedPanel::Prepare(WidgetTween& tween, Timing timing, void (TweenedPanel::*finished)(WidgetTween&)) {
  tween.duration = timing.duration;
  tween.method = static_cast<TweenMethod>(timing.method);
  // Disabled so that it doesn't run before `BeginTransition` plays it.
  tween.SetEnabled(false);
  // The three callbacks are virtual, and a call through the member pointer still reaches a
  // subclass's override.
  tween.finished.Add({this, [this, finished, &tween] { (this->*finished)(tween); }});
  tween.ResetToBeginning();
}
