/*
 * Moves a panel between hidden, entering, shown and leaving. With a clip, a timer of the clip's
 * length ends the transition; without one, the change is made at once. WidgetManager is told after
 * the state has changed. Awake sets AutoHide, and the first of Start, Show and ShowInstant uses it
 * up.
 */
#include "ui/framework/WidgetBasePanel.h"

#include "app/TimerManager.h"
#include "engine/widgets/UIPanel.h"
#include "ui/framework/WidgetManager.h"

void WidgetBasePanel::Awake() {
  WidgetLuaBehavior::Awake();
  WidgetManager::GetInstance().OnPanelAwake(this);
  ReadClips(*gameObject);
  HandOrderToNestedPanels();
  AutoHide = gameObject->ActiveSelf();
}

void WidgetBasePanel::HandOrderToNestedPanels() {
  const Ref<UIPanel> own = gameObject->Get<UIPanel>();
  if (!own) return;
  for (const Ref<UIPanel>& nested : gameObject->GetAllBelow<UIPanel>(Search::All)) {
    if (nested == own) continue;
    nested->useSortingOrder = own->useSortingOrder;
    // The order is added, so nested panels keep their places among themselves: 5 under 200 becomes
    // 205. A second run would add it twice.
    nested->sortingOrder += own->sortingOrder;
  }
}

void WidgetBasePanel::Start() {
  WidgetLuaBehavior::Start();
  if (std::exchange(AutoHide, false)) HideInstant();
}

void WidgetBasePanel::CountAsHiddenIfNew() {
  // Only the status changes, so that Show lets a new, active panel through and Start no longer
  // hides it.
  if (std::exchange(AutoHide, false)) m_status = ALREADY_LEAVE_SCREEN;
}

void WidgetBasePanel::Show() {
  CountAsHiddenIfNew();
  if (m_status != ALREADY_LEAVE_SCREEN) return;
  // ShowInstant sends its own report, so this branch must not reach OnPanelShow.
  if (!HasShowClip()) return ShowInstant();
  CompleteAfter(BeginEntering(*gameObject));
  WidgetManager::GetInstance().OnPanelShow(this);
}

void WidgetBasePanel::ShowInstant() {
  CountAsHiddenIfNew();
  if (IsShown()) return;
  BecomeShown(*gameObject);
  WidgetManager::GetInstance().OnPanelShowInstant(this);
}

void WidgetBasePanel::Hide() {
  if (IsHiddenOrLeaving()) return;
  if (!HasHideClip()) return HideInstant();
  CompleteAfter(BeginLeaving());
  WidgetManager::GetInstance().OnPanelHide(this);
}

void WidgetBasePanel::HideInstant() {
  if (m_status == ALREADY_LEAVE_SCREEN) return;
  BecomeHidden(*gameObject);
  WidgetManager::GetInstance().OnPanelHideInstant(this);
}

void WidgetBasePanel::CompleteAfter(float seconds) {
  TimerManager& timers = TimerManager::GetInstance();
  // One completion is pending at most. Without the cancel, hiding during an opening would let the
  // opening's timer end the closing early.
  if (_currentTimeEventID != kNoTimer) timers.CancelEvent(_currentTimeEventID);
  _currentTimeEventID = timers.AddEvent({this, &WidgetBasePanel::Complete}, seconds);
}

void WidgetBasePanel::Complete() {
  // A timer that has fired must not be cancelled later.
  _currentTimeEventID = kNoTimer;
  CompleteTransition(*gameObject);
}

void WidgetBasePanel::OnEventClick(GameObject& go) {
  if (IsShown()) WidgetLuaBehavior::OnEventClick(go);
}

void WidgetBasePanel::OnEventHover(GameObject& go, bool isHover) {
  if (IsShown()) WidgetLuaBehavior::OnEventHover(go, isHover);
}

void WidgetBasePanel::OnEventPress(GameObject& go, bool isPress) {
  if (IsShown()) WidgetLuaBehavior::OnEventPress(go, isPress);
}
