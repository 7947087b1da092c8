#pragma once

#include <memory>

#include "engine/draw/Texture.h"
#include "engine/scene/Component.h"

class VideoPlayer;

// While it is enabled, its object's video player has a texture of the pool, which the video panel shows.
class GenerateVideoRT : public Component {
 public:
  int Width = 1560;
  int Height = 720;
  RenderTextureDescriptor::Format RTFormat = RenderTextureDescriptor::Format::ArgbHalf;

  void Awake() override;
  void OnEnable() override;
  void OnDisable() override;
  void OnDestroy() override;

 private:
  void ReturnTexture();

  std::shared_ptr<RenderTexture> _renderTexture;
  Ref<VideoPlayer> _videoPlayer;
};
