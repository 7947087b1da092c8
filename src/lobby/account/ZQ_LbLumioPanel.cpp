/*
 * Opens and closes a plain notice: Start hides it after its one-time setup, Display does nothing
 * while it is already open, and both buttons close it alike.
 */
#include "lobby/account/ZQ_LbLumioPanel.h"

#include "engine/reflect/Replaceable.h"
#include "engine/widgets/controls/UIButton.h"
#include "ui/kit/PanelSounds.h"

void ZQ_LbLumioPanel::Start() {
  REPLACEABLE(this);
  if (StartOnce(Grow{.from = 0.01f}, Fade{})) Hide();
}

void ZQ_LbLumioPanel::Display() {
  REPLACEABLE(this);
  if (gameObject->ActiveSelf()) return;
  EnterScene();
  PlayPanelOpenSound();
}

void ZQ_LbLumioPanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (!pressed.Is(confirm_btn) && !pressed.Is(close_btn)) return;
  PlayPanelCloseSound();
  LeaveScene();
}
