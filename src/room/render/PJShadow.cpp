/*
 * Builds a camera with the projector's settings and a shadow map in which the sprites it sees are
 * noted. `RenderObjects` runs from `Start` and makes texture, camera and settings in that order.
 * From then on `NoteSilhouettes` refills the list when that camera begins rendering, until `Clear`
 * drops the texture.
 */
#include "room/render/PJShadow.h"

#include "engine/core/Log.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Projector.h"
#include "engine/draw/Screen.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/scene/GameObject.h"
#include "engine/scene/Layers.h"

namespace {

constexpr float kBeforeAllCameras = -100;

}  // namespace

void PJShadow::RenderObjects() {
  // The flag is static, so one object's set-up keeps all others out; without a screen width the
  // texture would have no size.
  if (isRendering || Screen::Width() == 0) return;
  if (!pj) pj = gameObject->Get<Projector>();
  if (!pj) return;
  isRendering = true;
  Guarded(Name(), [this] { InitCamera(*CreateLightSpaceCam(pj->material.get()), *pj); });
  isRendering = false;
}

void PJShadow::CreateShadowTexture(Material* material) {
  // With a `shadowSize` of 0.5, a screen of 1560x720 gives 780x360.
  const Vec2 size = Screen::Size() * shadowSize;
  Log::Info("准备创建{}x{}的RenderTexture", size.x, size.y);
  shadowTex = std::make_shared<ShadowMap>(ToInt(size.x), ToInt(size.y), RenderTextureDescriptor::Format::Argb32);
  Log::Info("创建出了RenderTexture {}x{}", shadowTex->Width(), shadowTex->Height());
  if (material && material->HasProperty(Projector::kShadowTexture)) {
    material->SetTexture(Projector::kShadowTexture, shadowTex);
  }
}

Ref<Camera> PJShadow::CreateLightSpaceCam(Material* material) {
  if (!shadowTex) CreateShadowTexture(material);
  if (curCam) return curCam;
  curCam = GameObject::Create("ProjectorCam", pj ? pj->gameObject : gameObject)->Add<Camera>();
  curCam->targetTexture = shadowTex;
  curCam->depth = kBeforeAllCameras;
  RenderPasses::BeginCameraRendering().AddOnce({this, &PJShadow::NoteSilhouettes});
  return curCam;
}

void PJShadow::InitCamera(Camera& camera, const Projector& projector) {
  // Only the first call copies the projector's settings; later changes to them don't reach the
  // camera.
  if (std::exchange(camHaveInit, true)) return;
  camera.clears = true;
  camera.backgroundColor = {1, 1, 1, 0};
  camera.farClipPlane = projector.farClipPlane;
  camera.nearClipPlane = projector.nearClipPlane;
  camera.orthographic = projector.orthographic;
  camera.fieldOfView = projector.fieldOfView;
  camera.orthographicSize = projector.orthographicSize;
  camera.cullingMask = 1 << LayerNamed("Fish3");
}

void PJShadow::NoteSilhouettes(RenderPasses&, const Camera& camera) {
  // The event comes for other cameras too, and after `Clear` there is no texture to fill.
  if (curCam != &camera || !shadowTex) return;
  shadowTex->silhouettes.clear();
  for (Drawable* drawable : Drawable::All()) {
    if (drawable->IsGone() || !camera.Sees(drawable->gameObject->layer)) continue;
    if (auto* picture = dynamic_cast<SpriteRenderer*>(drawable)) shadowTex->silhouettes.push_back(picture);
  }
}

void PJShadow::Clear() {
  if (!shadowTex) return;
  shadowTex->silhouettes.clear();
  // The material may still share the texture, so its state has to say that it is finished;
  // resetting the member alone wouldn't.
  std::exchange(shadowTex, nullptr)->state = RenderTexture::State::Destroyed;
}
