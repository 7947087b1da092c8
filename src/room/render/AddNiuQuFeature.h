#pragma once

#include "app/QualityManager.h"
#include "engine/draw/SpriteRenderer.h"
#include "room/render/AddGrabTexToTargetFeature.h"

// A distortion, which only a `GrabScreenPass` draws. In place of the grabbed screen it has a picture of what lies
// behind it, and lets that `ripple`.
class GrabScreenSprite : public SpriteRenderer {
 public:
  DrawState GetDrawState() const override { return {.alpha = 0}; }
};

// Draws the distortions on some layers.
class GrabScreenPass : public RenderPass {
 public:
  std::string name;
  int layerMask;

  GrabScreenPass(std::string passName, int mask)
      : RenderPass(RenderPassEvent::AfterRenderingTransparents), name(std::move(passName)), layerMask(mask) {}

  void Execute(const Camera& camera, QuadBatch& batch) override;
};

// Grabs its camera's picture and then draws the distortions, unless the quality is low or the device small.
class AddNiuQuFeature : public AddGrabTexToTargetFeature, public IQualityListener {
 public:
  bool AddQualityListener = true;
  std::shared_ptr<GrabScreenPass> _niuquPass;
  ::QualityLevel QualityLevel = ::QualityLevel::Low;

  void Awake() override;
  void OnEnable() override;
  void OnDisable() override;
  void OnDestroy() override;
  void OnBeginCameraRendering(RenderPasses& context, const Camera& camera) override;
  void ResetPass() override;

  ::QualityLevel CheckQualityLevel() override { return QualityLevel; }
  void OnQualityChange(::QualityLevel level) override { QualityLevel = level; }

 private:
  bool ComesAfterInterface() const;
  void Listen();
  void StopListening();
};
