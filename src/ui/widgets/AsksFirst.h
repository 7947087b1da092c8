#pragma once

#include "engine/scene/Component.h"

class UILabel;

// On an offer that opens by itself and costs something: the first press on it only asks, in place of one of its lines.
// The next one takes it, if it leaves a second to read and the pointer has stayed on the offer or its handle.
class AsksFirst : public Component {
 public:
  void Update() override;
  // Counts as the first press, for whoever has unfolded the offer himself or is led to it.
  void Ask();
  // Hears of a press on the offer or its handle, and says whether that takes the offer.
  bool TakePress();

 private:
  void Withdraw();

  Ref<GameObject> handle_;  // what unfolds the offer
  Ref<UILabel> line_;
  std::string question_;
  std::string statement_;  // what the line says as long as nobody is asked
  bool isAsking_ = false;
  bool isPointerHere_ = false;
  double askedAt_ = 0;
};
