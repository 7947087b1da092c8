#pragma once

#include "engine/scene/Component.h"

class UILabel;

// On an offer that opens by itself and costs something: the first press on it only asks, in place of one of its lines.
class AsksFirst : public Component {
 public:
  void Update() override;
  // For whoever has unfolded the offer himself, or is led to it: his next press takes it.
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
