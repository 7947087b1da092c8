#pragma once

#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Strings.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/model/RoomClock.h"
#include "room/model/ZQ_GameGlobalParam.h"
#include "room/model/ZQ_GamePlayerNode.h"
#include "room/model/ZQ_GameTableItem.h"

// What the files of the seats' panels share.
namespace seat_hud {

using Global = ZQ_GlobalData;

inline constexpr float kGunX = 300;  // of a double-sided table

inline bool IsSlot(int slot) { return ZQ_GameTableItem::IsRoomSeat(slot); }
inline bool IsRightSlot(int slot) { return slot == 1 || slot == 3; }
inline float NotchWidth() { return Global::IsNotch() ? 50 : 0; }
inline bool IsShown(const Component& widget) { return widget.gameObject->ActiveSelf(); }

// What a unit of the server's money is shown as.
inline int64_t CurrencyFactor() { return Global::IsEnergyRoom() ? Global::ENERGY_BET : Global::CLIENT_BET; }
inline int64_t AsShown(int64_t amount) { return Global::IsNotGoldMatchRoom() ? amount : amount * CurrencyFactor(); }

inline void SetX(GameObject& object, float x) {
  const Vec3 place = object.LocalPosition();
  object.SetLocalPosition({x, place.y, place.z});
}

// At the picture's own size.
inline void ShowPicture(UISprite& sprite, const std::string& name) {
  sprite.SetSpriteName(name);
  sprite.MakePixelPerfect();
}

}  // namespace seat_hud
