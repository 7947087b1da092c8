#pragma once

#include <string_view>

inline constexpr int kNoLayer = -1;

// The number of a layer, such as 5 for "UI"; `kNoLayer` for an unknown name. Layers.cpp lists them.
int LayerNamed(std::string_view name);
bool IsNamedLayer(int layer);
