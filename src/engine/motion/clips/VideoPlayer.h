#pragma once

#include <memory>

#include "engine/scene/Component.h"

class RenderTexture;

// Says where a video is to be shown. It decodes none, so its texture stays clear.
class VideoPlayer : public Component {
 public:
  enum class RenderMode { Camera, Texture };

  RenderMode renderMode = RenderMode::Camera;
  std::shared_ptr<RenderTexture> targetTexture;
};
