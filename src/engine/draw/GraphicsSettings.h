#pragma once

#include <algorithm>
#include <string>
#include <string_view>
#include <vector>

#include "engine/scene/Component.h"

// What the game asks of the picture's quality. But for the first, the values are only kept and read back.
class GraphicsSettings {
 public:
  // Off, a window that is larger than the screen shows the screen's own pixels enlarged, which spares a slow machine
  // most of the work.
  static inline bool drawsWindowPixels = true;
  static inline std::vector<std::string> presetNames{"QuibHigh", "QuibLow"};
  static inline int preset = 0;
  // 0 when there is none of that name.
  static int PresetNamed(std::string_view name) {
    const auto found = std::ranges::find(presetNames, name);
    return found == presetNames.end() ? 0 : found - presetNames.begin();
  }
  static inline bool discardUnusedMips = false;
  static inline int textureLimit = 0;  // how many times textures are halved
};

// The same for one camera.
class TextureStreaming : public Component {
 public:
  float mipmapBias = 0;
};
