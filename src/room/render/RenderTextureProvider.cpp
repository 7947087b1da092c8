/*
 * Lends a pooled texture to a camera and passes it on to a widget. The provider announces each
 * change through its event; the widget's side subscribes to it and compares providers in every
 * update to notice an exchange.
 */
#include "room/render/RenderTextureProvider.h"

#include "assets/RenderTexturePool.h"
#include "engine/draw/Camera.h"
#include "engine/widgets/UITexture.h"

void RenderTextureProvider::Awake() { _camera = gameObject->Get<Camera>(); }

void RenderTextureProvider::OnEnable() {
  Use(RenderTexturePool::Borrow({Width, Height, RTFormat, static_cast<int>(Format)}));
}

void RenderTextureProvider::OnDisable() {
  // Held here so that the camera and the listeners let go before the pool gets the texture back
  // and may lend it out again.
  const std::shared_ptr<RenderTexture> texture = _renderTexture;
  Use(nullptr);
  RenderTexturePool::GiveBack(texture);
}

void RenderTextureProvider::Use(const std::shared_ptr<RenderTexture>& texture) {
  _renderTexture = texture;
  if (_camera) _camera->targetTexture = texture;
  OnRenderTextureChange(texture);
}

void RenderTextureAutoSetUI::Awake() { _uiTexture = gameObject->Get<UITexture>(); }

void RenderTextureAutoSetUI::OnRenderTextureCreated(std::shared_ptr<RenderTexture> texture) {
  if (_uiTexture) _uiTexture->SetMainTexture(texture);
}

void RenderTextureAutoSetUI::OnDisable() {
  // This also forgets the provider, so the first update after enabling subscribes afresh.
  ListenTo(nullptr);
  if (RTProvider) OnRenderTextureCreated(nullptr);
}

void RenderTextureAutoSetUI::Update() {
  if (RTProvider.Get() == _oldRTProvider.Get()) return;
  ListenTo(RTProvider);
  // The provider may have announced its texture before anyone listened, so the present one is
  // fetched.
  if (RTProvider) OnRenderTextureCreated(RTProvider->GetRenderTexture());
}

void RenderTextureAutoSetUI::ListenTo(RenderTextureProvider* provider) {
  const Callback<void(std::shared_ptr<RenderTexture>)> show{this, &RenderTextureAutoSetUI::OnRenderTextureCreated};
  if (_oldRTProvider) _oldRTProvider->OnRenderTextureChange.Remove(show);
  if (provider) provider->OnRenderTextureChange.Add(show);
  _oldRTProvider = provider;
}
