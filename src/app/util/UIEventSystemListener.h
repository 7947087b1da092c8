#pragma once

#include "engine/core/ListenerList.h"
#include "engine/input/PointerEventData.h"
#include "engine/scene/Component.h"
#include "engine/widgets/UIEventReceiver.h"

class UISlider;

// Hands the pointer events of a canvas's graphic to others. A scroll view or a slider above it goes on following drags.
class UIEventSystemListener : public Component, public UIEventReceiver {
 public:
  Event<GameObject&> onClick;
  Event<GameObject&, bool, const PointerEventData&> onHover;
  Event<GameObject&, bool, const PointerEventData&> onPress;
  Event<GameObject&, const PointerEventData&> onBeginDrag;
  Event<GameObject&, const PointerEventData&> onEndDrag;
  Event<GameObject&, const PointerEventData&> onDrag;
  Event<GameObject&, const PointerEventData&> onScroll;

  // The object's one listener; added if it has none.
  static UIEventSystemListener& Get(GameObject& go);

  // Whether the graphic of its object takes hits.
  void TOUCH_ENABLE(bool enable);

  void OnClickGo(const PointerEventData& data) { onClick(*gameObject); }
  void OnHoverGo(bool isHover, const PointerEventData& data) { onHover(*gameObject, isHover, data); }
  void OnPressGo(bool isPress, const PointerEventData& data) { onPress(*gameObject, isPress, data); }
  void OnBeginDragGo(const PointerEventData& data) { onBeginDrag(*gameObject, data); }
  void OnEndDragGo(const PointerEventData& data) { onEndDrag(*gameObject, data); }
  void OnDragGo(const PointerEventData& data) { onDrag(*gameObject, data); }
  void OnScrollGo(const PointerEventData& data) { onScroll(*gameObject, data); }

  void OnEnable() override;

 private:
  void OnHover(bool over) override { OnHoverGo(over, Pointer()); }
  void OnPress(bool down) override;
  void OnClick() override;
  void OnDragStart() override;
  void OnDrag(Vec2 pixels) override;
  void OnDragEnd() override { OnEndDragGo(Pointer()); }
  void OnScroll(float notches) override;
  PointerEventData Pointer() const;

  Ref<UISlider> m_slider;
  Vec2 pressedAt_{0};
  bool dragged_ = false;
};
