/*
 * Supplies small panels whose fields are named after the children of the sample prefab, so that a
 * test can read from a field whether binding found its child. They write what happens to them into
 * calls and starts, and MovingPanel and UsualPopUp add tweens with known offsets and times.
 */
#pragma once

#include "engine/widgets/UILabel.h"
#include "ui/framework/BasePanelNew.h"
#include "ui/framework/BasePanelU5.h"
#include "ui/framework/PopUpPanel.h"

// Panels for the tests. They stand in a header, since binding needs their class information.
namespace samples {

class PlainPanel : public BasePanel {
 public:
  Ref<UILabel> title;
  Ref<UILabel> hidden;
  Ref<UIWidget> twin;
  Ref<UIWidget> ok;
  std::vector<std::string> calls;

  void OnClick(GameObject& pressed) override { calls.push_back("click " + pressed.name); }
};

class MovingPanel : public PlainPanel {
 public:
  // The offset is added to the place in the prefab. Returning true asks for the tween; the values
  // left alone keep their defaults.
  bool SetMoveTween(float& offsetX, float& offsetY, float& duration, int& method) override {
    offsetY = -500;
    duration = 0.3f;
    return true;
  }
  bool SetScaleTween(float& scaleX, float& scaleY, float& duration, int& method) override {
    scaleX = scaleY = 0.5f;
    method = kEaseInOut;
    return true;
  }
  bool SetAlphaTween(float& startAlpha, float& endAlpha, float& duration, int& method) override {
    startAlpha = 0.2f;
    // Doubles the default that is passed in, so that the fade outlasts the other two tweens and
    // there is a time when it alone runs.
    duration *= 2;
    return true;
  }
  void FuncAfterActivePanel() override { calls.push_back("active"); }
};

class UsualPopUp : public PopUpPanel {
 public:
  int starts = 0;

  // Adds up the results of StartOnce, so that a repeated start would show in the count.
  void Start() override { starts += StartOnce(Slide{.from = {0, -500}}, Grow{.seconds = 0.4f, .from = 0.25f}); }
};

class ThoroughPanel : public BasePanelNew {
 public:
  Ref<UILabel> hidden;
};

class CardPanel : public BasePanelU5 {
 public:
  Ref<UILabel> title;
  Ref<UILabel> hidden;
};

}  // namespace samples
