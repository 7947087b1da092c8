/*
 * Lends the video player a pooled texture from enabling to disabling and tells the video panel
 * about it. `Awake` must have found the player first, and both ways out go through
 * `ReturnTexture`.
 */
#include "room/render/GenerateVideoRT.h"

#include "assets/RenderTexturePool.h"
#include "engine/motion/clips/VideoPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "ui/dialogs/ZQ_VideoPlayPanel.h"

void GenerateVideoRT::Awake() {
  REPLACEABLE(this);
  _videoPlayer = gameObject->Get<VideoPlayer>();
  _videoPlayer->renderMode = VideoPlayer::RenderMode::Texture;
}

void GenerateVideoRT::OnEnable() {
  REPLACEABLE(this);
  _renderTexture = RenderTexturePool::Borrow({Width, Height, RTFormat});
  _videoPlayer->targetTexture = _renderTexture;
  ZQ_VideoPlayPanel::GetInstance()->SetVideoRT(_renderTexture, _videoPlayer);
}

void GenerateVideoRT::OnDisable() {
  REPLACEABLE(this);
  ReturnTexture();
}

void GenerateVideoRT::OnDestroy() {
  REPLACEABLE(this);
  // After `OnDisable` the member is null, so nothing is given back a second time.
  if (_renderTexture) ReturnTexture();
}

// At the end of a scene the panel may be gone already, and mustn't be made anew.
void GenerateVideoRT::ReturnTexture() {
  // Player and panel let go before the pool gets the texture, which it may then lend to someone
  // else.
  if (_videoPlayer) _videoPlayer->targetTexture = nullptr;
  if (const auto panel = ZQ_VideoPlayPanel::Existing()) panel->SetVideoRT(nullptr, _videoPlayer);
  RenderTexturePool::GiveBack(std::exchange(_renderTexture, nullptr));
}
