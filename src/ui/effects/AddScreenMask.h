#pragma once

#include <memory>
#include <string>

#include "engine/core/Maths.h"
#include "engine/draw/RenderPass.h"
#include "engine/scene/Component.h"

class AdditionalCameraData;
class Material;

// Covers the screen with the "_MaskColor" of a material.
class AddScreenMaskPass : public RenderPass {
 public:
  std::string m_passName;

  AddScreenMaskPass(const std::string& passName, RenderPassEvent passEvent, std::shared_ptr<Material> maskMat)
      : RenderPass(passEvent), m_passName(passName), m_maskMat(std::move(maskMat)) {}

  void Execute(const Camera& camera, QuadBatch& batch) override;

 private:
  std::shared_ptr<Material> m_maskMat;
};

// Darkens what lies behind the picture of its object's camera. It fades in when it is enabled, and out when it is
// disabled. A camera without `AdditionalCameraData` draws no mask.
class AddScreenMask : public Component {
 public:
  std::string PassName;
  ::RenderPassEvent RenderPassEvent = ::RenderPassEvent::BeforeRenderingOpaques;
  Color maskColor{0, 0, 0, 230 / 255.f};
  float fadeOutDuration = 0.3f;
  float fadeInDuration = 0.3f;

  // One that is shown already keeps its colour.
  void Show(Color color);
  void Show() { SetEnabled(true); }
  void Hide() { SetEnabled(false); }
  void ChangeMaskColor(Color color);
  void ResetPass();

  void Awake() override;
  void OnEnable() override;
  void OnDisable() override;
  void OnDestroy() override;

 private:
  void Fade(Action onComplete, bool isFadeOut);
  Routine MaskFadeEff(Action onComplete, bool isFadeOut);
  void Unhook();
  void OnBeginCameraRendering(RenderPasses& context, const Camera& camera);

  Ref<Camera> m_camera;
  Ref<AdditionalCameraData> m_cameraData;
  std::shared_ptr<Material> m_maskMat;
  std::shared_ptr<AddScreenMaskPass> m_blitPass;
  RoutineHandle fade_;
};
