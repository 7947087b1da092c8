#pragma once

#include "script/WidgetLuaBehavior.h"
#include "ui/framework/ClipPanel.h"

// A panel that opens and closes with clips, if it has any, and takes clicks, hovers and presses only while it is shown.
// Made on an active object, it hides itself at its first frame unless it has been opened by then.
class WidgetBasePanel : public WidgetLuaBehavior, public ClipPanel {
 public:
  bool AutoHide = false;

  void Awake() override;
  void Start() override;

  // `Show` acts only on a hidden panel, not on one that is still leaving.
  virtual void Show();
  virtual void ShowInstant();
  virtual void Hide();
  virtual void HideInstant();

  void OnEventClick(GameObject& go) override;
  void OnEventHover(GameObject& go, bool isHover) override;
  void OnEventPress(GameObject& go, bool isPress) override;

 private:
  static constexpr int kNoTimer = -1;

  void HandOrderToNestedPanels();
  void CountAsHiddenIfNew();
  void CompleteAfter(float seconds);
  void Complete();

  int _currentTimeEventID = kNoTimer;
};
