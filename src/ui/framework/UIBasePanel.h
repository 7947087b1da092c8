#pragma once

#include "script/ILuaTimelineRes.h"
#include "script/UILuaBehavior.h"
#include "ui/framework/ClipPanel.h"

class UICanvas;
class UICanvasGroup;
struct UIPanelInfo;

// A panel on a canvas. It starts hidden, opens and closes with clips if it has any, and takes pointer events (but for
// the wheel) only while it is shown.
class UIBasePanel : public UILuaBehavior, public ClipPanel {
 public:
  Ref<UICanvasGroup> m_canvasGroup;
  Ref<UICanvas> m_canvas;

  void Awake() override;
  void TakeOrderAndMask(const UIPanelInfo& info);

  // `Show` also turns back a panel that is still leaving.
  virtual void Show();
  virtual void ShowInstant();
  virtual void Hide();
  virtual void HideInstant();

  // These three do nothing without a canvas group.
  void SetInteractEnable(bool enable);
  void SetRaycastsEnable(bool enable);
  void SetAlpha(float alpha);
  void SetSortOrder(int order);

  void OnEventClick(GameObject& go) override;
  void OnEventHover(GameObject& go, bool isHover, const PointerEventData& data) override;
  void OnEventPress(GameObject& go, bool isPress, const PointerEventData& data) override;
  void OnEventBeginDrag(GameObject& go, const PointerEventData& data) override;
  void OnEventEndDrag(GameObject& go, const PointerEventData& data) override;
  void OnEventDrag(GameObject& go, const PointerEventData& data) override;

 private:
  void HandOrderToNestedCanvases();
  void CompleteAfter(float seconds);
  void CancelCompletion();

  int m_hideEventId = 0;  // the timer that ends the running transition, in either direction
};

// A panel on a canvas whose logic is all in a script.
class LuaUIPanel : public UIBasePanel, public ILuaTimelineRes {
 public:
  ::LuaTable GetLuaTable() const override { return LuaTable(); }
  void BindingLuaFunc() override;
};
