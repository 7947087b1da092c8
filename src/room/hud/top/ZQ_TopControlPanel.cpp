/*
 * Keeps a list of widgets of which one is current, and steps through them in a ring. AddTop and
 * RemoveTop keep nowShowTop and showIndex in line with the list, and ShowNextTop moves both on.
 * The panel and its button show while there are at least two widgets.
 */
#include "room/hud/top/ZQ_TopControlPanel.h"

#include "engine/core/Log.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UISprite.h"
#include "models/room/RoomClock.h"

void ZQ_TopControlPanel::Start() {
  REPLACEABLE(this);
  if (mBaseStarted) return;
  BasePanel::Start();
  changeBtn->SetVisible(false);
  Hide();
}

int ZQ_TopControlPanel::IndexOf(const TopControlInterface* control) const {
  const auto found = std::ranges::find(controlPanels, control, &Ref<TopControlInterface>::Get);
  return found == controlPanels.end() ? -1 : found - controlPanels.begin();
}

void ZQ_TopControlPanel::AddTop(Ref<TopControlInterface> control, bool top) {
  REPLACEABLE(this, control, top);
  if (IndexOf(control) < 0) controlPanels.push_back(control);
  // The first widget stays open as it is. Later, `top` makes the newcomer current and folds the
  // former one; without it the newcomer is folded.
  if (!nowShowTop) {
    nowShowTop = control;
  } else if (nowShowTop.Get() != control.Get()) {
    (top ? std::exchange(nowShowTop, control) : control)->HideThisTop();
  }
  showIndex = IndexOf(nowShowTop);
  if (showIndex < 0) Log::Error("ZQ_TopControlPanel:IndexError");
  const bool hasChoice = controlPanels.size() > 1;
  changeBtn->SetVisible(hasChoice);
  hasChoice ? Show() : Hide();
}

void ZQ_TopControlPanel::RemoveTop(Ref<TopControlInterface> control) {
  REPLACEABLE(this, control);
  if (IndexOf(control) < 0) return;
  if (nowShowTop.Get() == control.Get()) {
    nowShowTop = nullptr;
    // The successor is chosen before the erase, while showIndex still fits the list. With A, B and
    // C and A current, B opens at index 1, and the search below corrects that to 0. The removed
    // widget is not told to fold.
    if (controlPanels.size() > 1) ShowNextTop(false);
  }
  std::erase_if(controlPanels, [&](const Ref<TopControlInterface>& each) { return each.Get() == control.Get(); });
  showIndex = IndexOf(nowShowTop);
  if (controlPanels.size() <= 1) Hide();
}

void ZQ_TopControlPanel::ShowNextTop(bool hideNowShow) {
  REPLACEABLE(this, hideNowShow);
  if (controlPanels.empty()) return;
  if (hideNowShow && nowShowTop) nowShowTop->HideThisTop();
  // Wraps from the last to the first; an index of -1 leads to 0.
  showIndex = (showIndex + 1) % std::ssize(controlPanels);
  nowShowTop = controlPanels.at(showIndex);
  nowShowTop->ShowThisTop();
}

void ZQ_TopControlPanel::OnClick(GameObject& go) {
  REPLACEABLE(this, go);
  // A second click within the same second is ignored, so the widgets change at most once a second.
  if (!go.Is(changeBtn) || RoomNowSeconds() == lastRecordTick) return;
  lastRecordTick = RoomNowSeconds();
  ShowNextTop(true);
}
