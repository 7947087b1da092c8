#pragma once

#include <memory>

#include "engine/core/ListenerList.h"
#include "engine/draw/Texture.h"
#include "engine/scene/Component.h"

class Camera;
class UITexture;

// Aims its object's camera at a texture of the pool while it is enabled.
class RenderTextureProvider : public Component {
 public:
  enum class DepthFormat { NoDepth = 0, NoStencil = 16, WithStencil = 24 };

  int Width = 1560;
  int Height = 720;
  RenderTextureDescriptor::Format RTFormat = RenderTextureDescriptor::Format::ArgbHalf;
  DepthFormat Format = DepthFormat::NoDepth;
  Event<std::shared_ptr<RenderTexture>> OnRenderTextureChange;

  std::shared_ptr<RenderTexture> GetRenderTexture() const { return _renderTexture; }

  void Awake() override;
  void OnEnable() override;
  void OnDisable() override;

 private:
  void Use(const std::shared_ptr<RenderTexture>& texture);

  Ref<Camera> _camera;
  std::shared_ptr<RenderTexture> _renderTexture;
};

// Shows a provider's texture on its object's widget. The provider may be changed at any time.
class RenderTextureAutoSetUI : public Component {
 public:
  Ref<RenderTextureProvider> RTProvider;

  void OnRenderTextureCreated(std::shared_ptr<RenderTexture> texture);

  void Awake() override;
  void OnDisable() override;

 private:
  void Update() override;
  void ListenTo(RenderTextureProvider* provider);

  Ref<RenderTextureProvider> _oldRTProvider;
  Ref<UITexture> _uiTexture;
};
