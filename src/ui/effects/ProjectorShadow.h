#pragma once

#include <memory>
#include <vector>

#include "engine/draw/RenderPass.h"
#include "engine/scene/GameObject.h"

class Material;
class Projector;
class Renderer;
class ShadowMap;

struct ProjectorConfig {
  int ShadowTexHeight = 0;
  int ShadowTexWidth = 0;
  float CameraNearClipPlane = 0;
  float CameraFarClipPlane = 0;
  bool Orthographic = false;
  int CameraSize = 0;  // the orthographic size, or the field of view
  int ProjectorIgnoreLayers = 0;
  Vec3 ProjectorPos{0};
  Quat ProjectorRotate{1, 0, 0, 0};
  Vec3 ShadowCameraPos{0};
  Quat ShadowCameraRotate{1, 0, 0, 0};
  float ShadowIntensity = 0;
};

// The renderers that cast shadows, newest first.
struct ShadowCasters {
  std::vector<Ref<Renderer>> renderers;

  void AddFirst(Ref<Renderer> renderer);
  bool Contains(Ref<Renderer> renderer) const;
  void Remove(Ref<Renderer> renderer);
};

// Puts the active casters into the shadow map that its camera is aimed at.
class ProjectorShadowPass : public RenderPass {
 public:
  ProjectorShadowPass(RenderPassEvent passEvent, std::shared_ptr<ShadowCasters> renderers,
                      std::shared_ptr<Material> shadowMat)
      : RenderPass(passEvent), m_renderers(std::move(renderers)), m_shadowMat(std::move(shadowMat)) {}

  void Execute(const Camera& camera, QuadBatch& batch) override;

 private:
  std::shared_ptr<ShadowCasters> m_renderers;
  std::shared_ptr<Material> m_shadowMat;
};

// The shadows of a room's fish: a camera that notes their silhouettes, and a projector that casts them.
class ProjectorShadow : public Object {
 public:
  std::shared_ptr<ShadowCasters> ShadowRenderer;  // null before `Init` and after `Dispose`

  ~ProjectorShadow() override { Dispose(); }

  // A further call aims it anew, and keeps the casters.
  void Init(const ProjectorConfig& config);
  void EnableShadow();
  void DisableShadow();
  void Dispose();

 private:
  void CreateObjects();
  void SetUpCamera(const ProjectorConfig& config);
  void SetUpProjector(const ProjectorConfig& config);
  void ReleaseTexture();
  void OnBeginCameraRendering(RenderPasses& context, const Camera& camera);

  Ref<GameObject> m_parentObj;
  Ref<Projector> m_urpProjector;
  Ref<Camera> m_camera;
  std::shared_ptr<ShadowMap> m_cameraRT;
  std::shared_ptr<ProjectorShadowPass> m_casterPass;
};
