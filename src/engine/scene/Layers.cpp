/*
 * Translates layer names to their numbers and tells which numbers have a name, both by a walk
 * through one small table.
 */
#include "engine/scene/Layers.h"

#include <algorithm>
#include <utility>

#include "engine/scene/GameObject.h"

namespace {

// Templates and culling masks use these numbers.
constexpr std::pair<std::string_view, int> kLayers[] = {
    {"Default", 0},    {"UI", kUILayer},          {"Role", 8},
    {"GameScene", 9},  {"BottomFish", 10},        {"GameFish", 11},
    {"TopFish", 12},   {"GameGun", 13},           {"GameUIFish", 14},
    {"TopUI", 15},     {"GameFishWithLight", 16}, {"Fish3", 17},
    {"GunEffect", 18}, {"StoryBoard", 19},        {"DebugTools", 20},
};

}  // namespace

int LayerNamed(std::string_view name) {
  for (const auto& [layerName, layer] : kLayers) {
    if (layerName == name) return layer;
  }
  // Not 0, which is a real layer, "Default". Names must match exactly, so "ui" ends here while
  // "UI" gives 5.
  return kNoLayer;
}

bool IsNamedLayer(int layer) {
  return std::ranges::any_of(kLayers, [=](const auto& named) { return named.second == layer; });
}
