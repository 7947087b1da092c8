/*
 * Opens and closes a panel on a canvas, and tells the `UIManager` of each step. With a clip,
 * `Show` and `Hide` start it and set a timer for its length, which completes the transition;
 * without one, and in the instant versions, the state changes at once. Pointer events go on to the
 * script behaviour only while the panel is shown. `LuaUIPanel` adds the binding of the components
 * that a script lists.
 */
#include "ui/framework/UIBasePanel.h"

#include "app/TimerManager.h"
#include "app/motion/TransUtil.h"
#include "engine/widgets/UICanvas.h"
#include "engine/widgets/UIWidget.h"
#include "script/ComponentList.h"
#include "ui/framework/UIManager.h"

void UIBasePanel::Awake() {
  AutoBinding();
  UIManager::GetInstance().OnPanelAwake(this);
  m_canvasGroup = gameObject->GetBelow<UICanvasGroup>();
  ReadClips(*gameObject);
  HandOrderToNestedCanvases();
  // `HideInstant` returns at once on a hidden panel, so the status has to say shown for it to do
  // its work here.
  m_status = ALREADY_ENTER_SCREEN;
  HideInstant();
}

// Only stores the values; `SetSortOrder` is what changes the canvas.
void UIBasePanel::TakeOrderAndMask(const UIPanelInfo& info) {
  SORT_ORDER = info.m_order * kOrderStep;
  MASK_FLAG = info.m_mask;
}

// Renderers need no share of it, since they take the order of the canvas that they stand in.
void UIBasePanel::HandOrderToNestedCanvases() {
  const Ref<UICanvas> own = gameObject->Get<UICanvas>();
  if (!own) return;
  for (const Ref<UICanvas>& nested : gameObject->GetAllBelow<UICanvas>(Search::All)) {
    // Makes a nested order relative to the panel's: 2 inside a panel at 100 becomes 102. A second
    // run would add the 100 again, so this belongs in `Awake` alone.
    if (nested != own && nested->useSortingOrder) nested->sortingOrder += own->sortingOrder;
  }
}

void UIBasePanel::Show() {
  if (!IsHiddenOrLeaving()) return;
  if (HasShowClip()) {
    CompleteAfter(BeginEntering(*gameObject));
  } else {
    BecomeShown(*gameObject);
  }
  // Sent when the clip begins, not when it ends.
  UIManager::GetInstance().OnPanelShow(this);
}

void UIBasePanel::ShowInstant() {
  if (IsShown()) return;
  BecomeShown(*gameObject);
  UIManager::GetInstance().OnPanelShowInstant(this);
}

void UIBasePanel::Hide() {
  if (IsHiddenOrLeaving()) return;
  // The manager then hears of an instant hide, not of `OnPanelHide`.
  if (!HasHideClip()) return HideInstant();
  CompleteAfter(BeginLeaving());
  UIManager::GetInstance().OnPanelHide(this);
}

// Unlike `Hide`, this also acts on a panel that is already leaving, and cuts its clip short. The
// timer goes first, so that it can't fire for a transition that is over.
void UIBasePanel::HideInstant() {
  if (m_status == ALREADY_LEAVE_SCREEN) return;
  CancelCompletion();
  BecomeHidden(*gameObject);
  UIManager::GetInstance().OnPanelHideInstant(this);
}

// One timer at most is pending: turning back a leaving panel with a show clip replaces the timer
// of the hide clip.
void UIBasePanel::CompleteAfter(float seconds) {
  CancelCompletion();
  const Action complete{this, [this] {
                          // Cleared first, since the event is spent and mustn't be cancelled
                          // later. An id of 0 means that no timer runs.
                          m_hideEventId = 0;
                          CompleteTransition(*gameObject);
                        }};
  m_hideEventId = TimerManager::GetInstance().AddEvent(complete, seconds);
}

void UIBasePanel::CancelCompletion() {
  if (m_hideEventId != 0) TimerManager::GetInstance().CancelEvent(std::exchange(m_hideEventId, 0));
}

void UIBasePanel::SetInteractEnable(bool enable) {
  if (m_canvasGroup) m_canvasGroup->interactable = enable;
}

void UIBasePanel::SetRaycastsEnable(bool enable) {
  if (m_canvasGroup) m_canvasGroup->blocksRaycasts = enable;
}

void UIBasePanel::SetAlpha(float alpha) {
  if (m_canvasGroup) m_canvasGroup->SetAlpha(alpha);
}

// Without a canvas `SORT_ORDER` stays as it was too. Nested canvases aren't moved along.
void UIBasePanel::SetSortOrder(int order) {
  if (!m_canvas) m_canvas = gameObject->Get<UICanvas>();
  if (m_canvas) m_canvas->sortingOrder = SORT_ORDER = order;
}

void UIBasePanel::OnEventClick(GameObject& go) {
  if (IsShown()) UILuaBehavior::OnEventClick(go);
}

void UIBasePanel::OnEventHover(GameObject& go, bool isHover, const PointerEventData& data) {
  if (IsShown()) UILuaBehavior::OnEventHover(go, isHover, data);
}

void UIBasePanel::OnEventPress(GameObject& go, bool isPress, const PointerEventData& data) {
  if (IsShown()) UILuaBehavior::OnEventPress(go, isPress, data);
}

void UIBasePanel::OnEventBeginDrag(GameObject& go, const PointerEventData& data) {
  if (IsShown()) UILuaBehavior::OnEventBeginDrag(go, data);
}

// The end of a drag is dropped as well if the panel is no longer shown by then, so a script can't
// count on getting one for each beginning.
void UIBasePanel::OnEventEndDrag(GameObject& go, const PointerEventData& data) {
  if (IsShown()) UILuaBehavior::OnEventEndDrag(go, data);
}

void UIBasePanel::OnEventDrag(GameObject& go, const PointerEventData& data) {
  if (IsShown()) UILuaBehavior::OnEventDrag(go, data);
}

// Each item names a child and the type wanted on it. What is found goes into the list's `comps`
// under the child's name, and only widgets have their events registered.
void LuaUIPanel::BindingLuaFunc() {
  UIBasePanel::BindingLuaFunc();
  const ComponentList list = ComponentList::Of(LuaTable());
  for (const auto& [child, type] : list.items) {
    const Ref<Component> component = TransUtil::GetComponent(*gameObject, child, type);
    if (!component) Log::Warning("{} comp missing:{}", Name(), child);
    list.comps.Set(child, component);
    if (component.As<UIWidget>()) RegisterEvent(*component->gameObject);
  }
}
