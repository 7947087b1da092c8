/*
 * Scales screen pixels to the units that the panels are laid out in, places signs above points in
 * the water, and holds small helpers for tips, prop icons and effects.
 */
#include "pets/hud/PanelFrame.h"

#include "assets/AssetsUtil.h"
#include "engine/core/Strings.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Screen.h"

namespace pets {

Vec2 PixelsToFrame(Vec2 pixels) { return pixels * kPanelFrame / Screen::Size(); }

Vec3 SignPlaceOver(Vec3 world) {
  constexpr float kLift = 40;
  const Vec2 middle(Screen::Width() / 2, Screen::Height() / 2);
  // The middle is taken off in pixels, before the scaling. On a 1600x900 screen, pixel (1200, 450)
  // becomes (400, 0), then (300, 0), and the lift makes it (300, 40).
  const Vec2 place = PixelsToFrame(Vec2(Camera::Main()->WorldToScreenPoint(world)) - middle);
  return {place.x, place.y + kLift, 0};
}

int TipWidth(const std::string& text) {
  constexpr int kCharacter = 20;
  constexpr int kMargins = 60;
  return str::Length(text) * kCharacter + kMargins;
}

std::string PropSprite(int propId) { return fmt::format("prop_{}", propId); }

Ref<GameObject> AddEffect(const std::string& key, GameObject& parent) {
  const Ref<GameObject> effect = AssetsUtil::Instantiate(key, &parent);
  effect->ResetLocal();
  effect->SetLayerOfTree(parent.layer);
  return effect;
}

}  // namespace pets
