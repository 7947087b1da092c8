#pragma once

#include "engine/core/Maths.h"
#include "engine/scene/Component.h"

class UILabel;

// On an offer that opens by itself and costs something: the first press on it only asks, in place of one of its lines.
// The next one takes it, if it leaves time to read and comes at the same place, and the pointer has stayed on the offer
// or its handle.
class AsksFirst : public Component {
 public:
  void Update() override;
  // For a press that can't take the offer.
  void Ask();
  // Hears of one that can, and says whether it does.
  bool TakePress();

 private:
  void Withdraw();

  Ref<GameObject> handle_;  // what unfolds the offer
  Ref<UILabel> line_;
  std::string question_;
  std::string statement_;  // what the line says as long as nobody is asked
  bool isAsking_ = false;
  bool isPointerHere_ = false;
  double pressedAt_ = 0;
  Vec2 pressedPoint_{0};
};
