#pragma once

#include <memory>

#include "engine/content/TextAsset.h"
#include "engine/scene/Component.h"

// The post-processing of a scene. Its settings are kept and can be read back; none of them is drawn.
class Volume : public Component {
 public:
  std::shared_ptr<TextAsset> profile;  // JSON
};
