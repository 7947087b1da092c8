#pragma once

#include "engine/widgets/UICanvas.h"

// What lies behind a window, and keeps presses from the scene.
class UIBackdrop : public Component {
 public:
  bool letsType = false;  // into the field that it covers, since it only has the player wait

  // Whether a window is open that has one.
  static bool CoversScene();

  void OnEnable() override;
  void OnDisable() override;
};

// On what may open by itself over the scene with something to buy or to choose. Unless the player has just clicked on
// something, the presses of its first second are meant for what it covers, and don't count.
class UIUnasked : public UICanvasGroup {
 public:
  void OnEnable() override;

 private:
  void TakePresses() { interactable = true; }
};

// On a window that only shows something: it closes when the player has something better to see.
class UIGivesWay : public Component {
 public:
  static void CloseAll();
};

// Marks what closes its window when it is pressed, so that Escape presses it, too.
class UICloseButton : public Component {};
// For what closes its window, or folds it, only at times.
void LetEscapePress(GameObject& button, bool let);

// Marks a button for which a double click is one click: its second half would undo the first, or mean something else.
class UISingleClick : public Component {};

// Marks the main button of a form or a question, so that Enter presses it, too.
class UISubmitButton : public Component {
 public:
  void OnEnable() override;
  double ShownAt() const { return shownAt_; }

 private:
  double shownAt_ = 0;
};
