#pragma once

#include <memory>
#include <string_view>
#include <vector>

#include "engine/motion/WidgetTween.h"
#include "engine/scene/GameObject.h"

struct FieldInfo;

// What `BasePanel` and `BasePanelU5` share: fields that bind to the widgets of their name, widget events that arrive
// only while the panel is shown, and entering and leaving with up to three tweens.
class TweenedPanel : public Component {
 public:
  enum PanelStatus { ENTERING_SCREEN, ALREADY_ENTER_SCREEN, LEAVEING_SCREEN, ALREADY_LEAVE_SCREEN };
  // The `method` of the three tween questions.
  static constexpr int kLinear = static_cast<int>(TweenMethod::Linear);
  static constexpr int kEaseInOut = static_cast<int>(TweenMethod::EaseInOut);

  std::vector<Ref<Component>> m_arrComponents;
  Callback<void(GameObject&)> m_mouseClickCallBack;
  Callback<void(GameObject&, bool)> m_mouseHoverCallBack;
  Callback<void(GameObject&, bool)> m_mousePressCallBack;
  Callback<void(GameObject&, Vec2)> m_mouseDragCallBack;
  Callback<void(GameObject&, GameObject&)> m_mouseDropCallBack;
  Ref<ScaleTween> m_tweenScale;
  Ref<PositionTween> m_tweenPosition;
  Ref<AlphaTween> m_tweenAlpha;
  std::shared_ptr<Curve> m_scaleCurve;
  PanelStatus m_status = ALREADY_LEAVE_SCREEN;
  bool m_moveFinal = true;
  bool m_alphaFinal = true;
  bool m_scaleFinal = true;

  // The first acts only on a hidden panel, the second only on a shown one.
  virtual void EnterScene();
  virtual void LeaveScene();
  void CheckFinal();

  // Routes the object's click, hover, press, drag and drop here, in place of wherever they went.
  void AddClick(const Ref<GameObject>& object);
  void registerMouseClick(Callback<void(GameObject&)> listener) { m_mouseClickCallBack = listener; }
  void registerMouseHover(Callback<void(GameObject&, bool)> listener) { m_mouseHoverCallBack = listener; }
  void RegisterEventPressCallBack(Callback<void(GameObject&, bool)> listener) { m_mousePressCallBack = listener; }
  void RegisterEventDragCallBack(Callback<void(GameObject&, Vec2)> listener) { m_mouseDragCallBack = listener; }
  void RegisterEventDropCallBack(Callback<void(GameObject&, GameObject&)> listener) { m_mouseDropCallBack = listener; }

  void EventClick(GameObject& object);
  void EventHover(GameObject& object, bool over);
  void EventPress(GameObject& object, bool down);
  void EventDrag(GameObject& object, Vec2 delta);
  void EventDrop(GameObject& object, GameObject& dragged);

  virtual void OnClick(GameObject& pressed) {}
  virtual void OnHover(GameObject& object, bool over) {}
  virtual void OnPress(GameObject& object, bool down) {}
  virtual void OnDrag(GameObject& object, Vec2 delta) {}
  virtual void OnDrop(GameObject& object, GameObject& dragged) {}

  // Asked once, in the order move, scale, alpha, with one duration and method among them. True builds that tween.
  virtual bool SetMoveTween(float& offsetX, float& offsetY, float& duration, int& method) { return false; }
  virtual bool SetScaleTween(float& scaleX, float& scaleY, float& duration, int& method) { return false; }
  virtual bool SetAlphaTween(float& startAlpha, float& endAlpha, float& duration, int& method) { return false; }
  virtual std::shared_ptr<Curve> getScaleCurve();
  virtual std::shared_ptr<Curve> getAlphaCurve() { return nullptr; }

  // A tween has ended, in either direction.
  virtual void CallMoveTween(WidgetTween& tween);
  virtual void CallScaleTween(WidgetTween& tween);
  virtual void CallAlphaTween(WidgetTween& tween);

 protected:
  // Fills each empty public `Ref` field whose class begins with "UI", or is `otherClass`, with the first component of
  // exactly that class on an object named like the field; and routes its events here if it has a box collider.
  void BindFields(Search search, std::string_view otherClass = {});
  // A panel without any is shown from then on.
  void BuildTweens();
  virtual void OnActivatedToEnter() {}

 private:
  struct Timing {
    float duration = 1;
    int method = kLinear;
  };

  void BindField(const FieldInfo& field, void* address);
  void BuildMoveTween(Timing& timing);
  void BuildScaleTween(Timing& timing);
  void BuildAlphaTween(Timing& timing);
  void Prepare(WidgetTween& tween, Timing timing, void (TweenedPanel::*finished)(WidgetTween&));
  void BeginTransition(PanelStatus transition);
};
