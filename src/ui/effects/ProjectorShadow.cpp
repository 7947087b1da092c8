/*
 * Casts shadows in two steps: a camera of its own collects the casters in a shadow map, and a
 * projector throws that map onto the scene. `Init` builds both objects and joins them through
 * `m_cameraRT`; `EnableShadow` subscribes to the start of camera drawing, which queues the pass
 * that fills the map. The pass and `ProjectorShadow` share one list of casters, so a renderer
 * added later is seen at the next drawing. `Init` and `EnableShadow` may come in either order,
 * since nothing is queued until the camera and the pass exist.
 */
#include "ui/effects/ProjectorShadow.h"

#include "engine/content/Content.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Material.h"
#include "engine/draw/Projector.h"
#include "engine/draw/Renderer.h"
#include "engine/scene/Layers.h"

namespace {

constexpr int kOpaqueQueue = 2000;
// Cameras draw by rising depth, so the map is filled before the ones that show its shadows.
constexpr float kBeforeAllCameras = -100;

// Serves the projector and the camera alike, so that both see with the same planes and size.
// `CameraSize` goes into one of two fields, and the other keeps its value.
template <class Lens>
void Aim(Lens& lens, const ProjectorConfig& config, Vec3 position, Quat rotation) {
  lens.gameObject->SetPosition(position);
  lens.gameObject->SetRotation(rotation);
  lens.nearClipPlane = config.CameraNearClipPlane;
  lens.farClipPlane = config.CameraFarClipPlane;
  lens.orthographic = config.Orthographic;
  (config.Orthographic ? lens.orthographicSize : lens.fieldOfView) = config.CameraSize;
}

}  // namespace

// Doesn't look for duplicates: a renderer added twice is listed twice, and `Remove` takes out
// both.
void ShadowCasters::AddFirst(Ref<Renderer> renderer) {
  std::erase(renderers, nullptr);
  renderers.insert(renderers.begin(), renderer);
}

bool ShadowCasters::Contains(Ref<Renderer> renderer) const {
  // Destroyed renderers may still stand in the list as null, and a null argument would match them.
  return renderer && std::count(renderers.begin(), renderers.end(), renderer.Get()) > 0;
}

void ShadowCasters::Remove(Ref<Renderer> renderer) { std::erase(renderers, renderer.Get()); }

void ProjectorShadowPass::Execute(const Camera& camera, QuadBatch&) {
  const auto map = std::dynamic_pointer_cast<ShadowMap>(camera.targetTexture);
  if (!map || !m_renderers || !m_shadowMat) return;
  // Has to come before the filter below, which reaches through each caster to its object.
  std::erase(m_renderers->renderers, nullptr);
  // Only the copy is filtered, so an inactive caster stays listed and has its shadow again once it
  // is active.
  map->silhouettes = m_renderers->renderers;
  std::erase_if(map->silhouettes, [](const Ref<Renderer>& caster) { return !caster->gameObject->ActiveInHierarchy(); });
}

void ProjectorShadow::Init(const ProjectorConfig& config) {
  const bool first = !m_parentObj;
  if (first) CreateObjects();
  ReleaseTexture();
  // The new map must exist before the projector and the camera are set up, as both take it from
  // `m_cameraRT`.
  m_cameraRT = std::make_shared<ShadowMap>(config.ShadowTexWidth, config.ShadowTexHeight);
  m_cameraRT->name = "ShadowRT";
  m_cameraRT->antiAliasing = first ? 1 : 2;
  SetUpProjector(config);
  SetUpCamera(config);

  const auto casterMaterial = std::make_shared<Material>();
  casterMaterial->shader = "QuibGame/ProjectShadowCaster_2D";
  m_casterPass = std::make_shared<ProjectorShadowPass>(RenderPassEvent::AfterRenderingTransparents, ShadowRenderer,
                                                       casterMaterial);
}

void ProjectorShadow::CreateObjects() {
  m_parentObj = GameObject::Create("Projector shadow");
  m_urpProjector = GameObject::Create("Projector", m_parentObj)->Add<Projector>();
  m_camera = GameObject::Create("ShadowCamera", m_parentObj)->Add<Camera>();
  m_camera->gameObject->Add<AdditionalCameraData>();
  m_urpProjector->gameObject->layer = m_camera->gameObject->layer = LayerNamed("GameScene");
  // The list may outlive the objects, for they can be destroyed from outside; the casters are kept
  // then.
  if (!ShadowRenderer) ShadowRenderer = std::make_shared<ShadowCasters>();
}

void ProjectorShadow::SetUpProjector(const ProjectorConfig& config) {
  Projector& projector = *m_urpProjector;
  Aim(projector, config, config.ProjectorPos, config.ProjectorRotate);
  const auto source = Content::LoadResource<Material>("shader/ProjectorShadow/ProjectorShadowMat");
  // A copy, so that the texture and intensity set here don't change the loaded resource. If that
  // is absent, a default material serves.
  projector.material = std::make_shared<Material>(source ? *source : Material());
  projector.material->SetTexture(Projector::kShadowTexture, m_cameraRT);
  projector.material->SetFloat(Projector::kIntensity, config.ShadowIntensity);
  projector.ignoreLayers = config.ProjectorIgnoreLayers;
  // Without the cast a map of 300 by 200 would give 1 instead of 1.5. The height must not be 0.
  projector.aspectRatio = static_cast<float>(config.ShadowTexWidth) / config.ShadowTexHeight;
  projector.renderQueueUpperBound = kOpaqueQueue;
  projector.renderPassEvent = RenderPassEvent::AfterRenderingTransparents;
}

void ProjectorShadow::SetUpCamera(const ProjectorConfig& config) {
  Aim(*m_camera, config, config.ShadowCameraPos, config.ShadowCameraRotate);
  // The camera draws no objects itself; the casters reach the map through the pass.
  m_camera->cullingMask = 0;
  m_camera->depth = kBeforeAllCameras;
  m_camera->clears = true;
  m_camera->targetTexture = m_cameraRT;
}

void ProjectorShadow::EnableShadow() {
  if (m_parentObj) m_parentObj->SetActive(true);
  // However often it is enabled, the handler is listed once, so the pass is queued once for each
  // drawing.
  RenderPasses::BeginCameraRendering().AddOnce({this, &ProjectorShadow::OnBeginCameraRendering});
}

void ProjectorShadow::DisableShadow() {
  if (m_parentObj) m_parentObj->SetActive(false);
  RenderPasses::BeginCameraRendering().Remove({this, &ProjectorShadow::OnBeginCameraRendering});
}

// May run again from the destructor, so each step copes with what is already gone. The handler has
// to be removed, as it points to this object.
void ProjectorShadow::Dispose() {
  DisableShadow();
  ReleaseTexture();
  m_casterPass = nullptr;
  ShadowRenderer = nullptr;
  if (m_parentObj) m_parentObj->Destroy();
}

void ProjectorShadow::ReleaseTexture() {
  // The member is emptied first and the old map marked through the returned pointer, so that
  // others who still hold it can see that it was released.
  if (m_cameraRT) std::exchange(m_cameraRT, nullptr)->state = RenderTexture::State::Released;
}

void ProjectorShadow::OnBeginCameraRendering(RenderPasses& context, const Camera& camera) {
  if (m_camera == &camera && m_casterPass) context.EnqueuePass(m_casterPass);
}
