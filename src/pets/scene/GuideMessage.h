#pragma once

#include "engine/core/Value.h"
#include "net/InsideMsgUtil.h"

namespace pets {

// The inside message by which the newcomer's guide is started, and by which it works the scene. It carries one of these
// and a number.
inline constexpr const char* kGuideMessage = "newGuide";

// The level at which a newcomer is led to a larger bowl, and that bowl.
inline constexpr int kGuidedLevel = 2;
inline constexpr int kGuidedCapacity = 3;

enum class GuideMessage {
  ShowPetSigns,  // 1 shows the icons and bubbles, 0 hides them
  PausePets,     // 1 pauses, 0 resumes
  TapPet,        // the pet's id
  ExpandGuide,
  Expand,
  BuyPetGuide,
  ConfirmPurchase,
  PressFood,
  Feed,      // 1 feeds, anything else stops
  RareProp,  // the step, from 1 to 3
  CloseInfo,
  ExchangeGuide,  // the step, from 1 to 3
  ShipGuide,
};

inline void SendGuideMessage(GuideMessage message, int data = 0) {
  InsideMsgUtil::SendInsideMsg(kGuideMessage, Value::ListOf(message, data));
}

}  // namespace pets
