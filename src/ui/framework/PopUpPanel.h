#pragma once

#include <optional>

#include "ui/framework/BasePanel.h"

// The usual pop-up: a panel that starts once, and enters and leaves with the tweens that it names when it does.
//   void ZQ_RulePanel::Start() {
//     REPLACEABLE(this);
//     if (StartOnce(Grow{0.4f}, Fade{0.4f})) Hide();
//   }
// A script can still replace the three tween questions for one class of panel.
class PopUpPanel : public BasePanel {
 public:
  // From that share of its size.
  struct Grow {
    float seconds = 0.3f;
    int method = kEaseInOut;
    float from = 0.5f;
  };
  struct Fade {
    float seconds = 0.3f;
    int method = kEaseInOut;
    float from = 0;
    float to = 1;
  };
  // From that far beside its place.
  struct Slide {
    float seconds = 0.3f;
    int method = kEaseInOut;
    Vec2 from{0};
  };

  bool bStarted = false;

  bool SetMoveTween(float& offsetX, float& offsetY, float& duration, int& method) override;
  bool SetScaleTween(float& scaleX, float& scaleY, float& duration, int& method) override;
  bool SetAlphaTween(float& startAlpha, float& endAlpha, float& duration, int& method) override;

 protected:
  // Binds the fields and builds the tweens, of which there may be none. False when it has run before.
  template <class... Tweens>
  bool StartOnce(const Tweens&... tweens) {
    if (std::exchange(bStarted, true)) return false;
    (Use(tweens), ...);
    BasePanel::Start();
    return true;
  }

 private:
  void Use(const Grow& grow) { grow_ = grow; }
  void Use(const Fade& fade) { fade_ = fade; }
  void Use(const Slide& slide) { slide_ = slide; }

  std::optional<Grow> grow_;
  std::optional<Fade> fade_;
  std::optional<Slide> slide_;
};
