#pragma once

#include <string>

#include "engine/scene/GameObject.h"

// What the aquarium's panels share.
namespace pets {

// They count the screen as this many units, whatever its shape. A template stretches the layers that follow the water.
inline constexpr Vec2 kPanelFrame{1200, 720};

// From screen pixels to that frame, counted from the bottom left.
Vec2 PixelsToFrame(Vec2 pixels);
// The place above a point in the water for an icon or a bubble, counted from the middle of the frame.
Vec3 SignPlaceOver(Vec3 world);

int TipWidth(const std::string& text);
std::string PropSprite(int propId);
// A new copy of an effect, at its parent's origin.
Ref<GameObject> AddEffect(const std::string& key, GameObject& parent);

}  // namespace pets
