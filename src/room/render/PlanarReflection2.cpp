/*
 * When the main camera begins rendering, this puts a reflection camera at the mirrored position,
 * gives the surface's material a texture and queues a pass that draws the upright sprites once
 * more, mirrored. The blur is a command list, written by `PostProcessTexture`, kept per camera in
 * `_cameras` and run at each rendering. `Start` has to supply the material first, since without it
 * no image is queued. The matrices build on each other: plane, mirror, view, clip plane,
 * projection.
 */
#include "room/render/PlanarReflection2.h"

#include <glm/ext/matrix_clip_space.hpp>
#include <glm/gtc/matrix_access.hpp>
#include <glm/matrix.hpp>

#include "assets/AssetsUtil.h"
#include "engine/content/TextAsset.h"
#include "engine/core/Log.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Screen.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/scene/GameObject.h"

namespace {

constexpr float kAlphaOfImage = 0.55f;

Mat4 WorldToCamera(const Camera& camera) {
  Mat4 view = glm::mat4_cast(glm::conjugate(camera.gameObject->Rotation()));
  view[3] = view * Vec4(-camera.gameObject->Position(), 1);
  // Objects look along +z, so the row for z changes sign: from (0, 0, -10) without rotation, the
  // origin lands at z = -10.
  return glm::row(view, 2, -glm::row(view, 2));
}

Mat4 ProjectionOf(const Camera& camera) {
  const float near = camera.nearClipPlane, far = camera.farClipPlane;
  if (!camera.orthographic) return glm::perspectiveRH_NO(glm::radians(camera.fieldOfView), camera.Aspect(), near, far);
  // `orthographicSize` is half the height: 5 at an aspect of 2 shows 20 by 10 units.
  const Vec2 half(camera.orthographicSize * camera.Aspect(), camera.orthographicSize);
  return glm::orthoRH_NO(-half.x, half.x, -half.y, half.y, near, far);
}

// Of a picture that lies flat.
Rect BoundsOnScreen(const SpriteRenderer& surface, const Camera& camera) {
  const Vec2 size = surface.ShownSize();
  Vec2 least = Screen::Size(), most(0);
  for (const Vec2& corner : {Vec2(0, 0), Vec2(0, 1), Vec2(1, 0), Vec2(1, 1)}) {
    // Corners are counted from the pivot: a pivot of (0.5, 0.5) and a size of (4, 2) give (-2, -1)
    // to (2, 1), laid on x and z.
    const Vec2 local = (corner - surface.pivot) * size;
    const Vec2 pixel = camera.WorldToScreenPoint(surface.gameObject->PointToWorld({local.x, 0, local.y}));
    least = glm::min(least, pixel);
    most = glm::max(most, pixel);
  }
  return {least.x, least.y, most.x - least.x, most.y - least.y};
}

// Runs before the opaque pictures, so that the image lies beneath what is drawn later. The mirror
// matrix is fixed when the pass is made, which is why a new one is queued each time.
class MirrorImagePass : public RenderPass {
 public:
  MirrorImagePass(Ref<SpriteRenderer> surface, Mat4 mirror, int layerMask)
      : RenderPass(RenderPassEvent::BeforeRenderingOpaques), surface_(surface), mirror_(mirror), mask_(layerMask) {}

  void Execute(const Camera& camera, QuadBatch& batch) override {
    batch.SetClip(BoundsOnScreen(*surface_, camera));
    batch.SetAlpha(kAlphaOfImage);
    for (Drawable* drawable : Drawable::All()) {
      if (drawable->IsGone() || !MaskHasLayer(mask_, drawable->gameObject->layer)) continue;
      const auto* picture = dynamic_cast<SpriteRenderer*>(drawable);
      if (!picture || picture->plane != Plane::XY || picture->turn != 0) continue;  // any other places itself
      // The object's own transform comes first, and the mirror acts on the world positions that
      // result.
      batch.SetTransform(mirror_ * drawable->gameObject->LocalToWorld());
      drawable->Draw(batch);
    }
  }

 private:
  Ref<SpriteRenderer> surface_;
  Mat4 mirror_;
  int mask_;
};

}  // namespace

void PlanarReflection2::Start() {
  if (const auto surface = gameObject->Get<Renderer>()) _sharedMaterial = surface->material;
  _blurShader = AssetsUtil::GetAsset<TextAsset>("KawaseBlur_shader");
  if (!_blurShader) Log::Error("缺少Hidden/KawaseBlur Shader");
}

void PlanarReflection2::OnEnable() {
  RenderPasses::BeginCameraRendering().AddOnce({this, &PlanarReflection2::OnBeginCameraRendering});
}

void PlanarReflection2::OnDisable() {
  RenderPasses::BeginCameraRendering().Remove({this, &PlanarReflection2::OnBeginCameraRendering});
}

void PlanarReflection2::OnDestroy() {
  if (_reflectionCamera) _reflectionCamera->gameObject->Destroy();
}

// A list that is out of date goes at once: the flag lasts for one frame, in which the mirror may not be drawn.
void PlanarReflection2::Update() {
  if (_blurParamChanged) _oldBlur = Blur();
  _blurParamChanged = Blur() != _oldBlur;
  if (_blurParamChanged) _cameras.clear();
}

void PlanarReflection2::OnBeginCameraRendering(RenderPasses& passes, const Camera& camera) {
  if (camera.gameObject->tag != "MainCamera" || !camera.Sees(gameObject->layer) || _insideRendering) return;
  _insideRendering = true;
  Guarded(Name(), [&] {
    if (!_reflectionCamera) _reflectionCamera = CreateReflectionCamera(camera);
    RenderReflection(camera, _reflectionCamera);
  });
  _insideRendering = false;
  if (!_reflectionCamera || !_sharedMaterial || !_sharedMaterial->HasProperty(_reflectionTex)) return;

  if (_blurOn) {
    if (!_bluredReflectionTexture) _bluredReflectionTexture = CreateTexture(camera);
    // The list must exist before the next line, since `BlurListOf` gives null for a camera without
    // one.
    PostProcessTexture(camera, *_reflectionCamera->targetTexture, *_bluredReflectionTexture);
    BlurListOf(camera)->Run();
  }
  _sharedMaterial->SetTexture(_reflectionTex, _blurOn ? _bluredReflectionTexture : _reflectionCamera->targetTexture);
  // The pass clips to the bounds of a sprite, so another kind of renderer gets just the texture.
  if (const auto surface = gameObject->Get<SpriteRenderer>()) {
    passes.EnqueuePass(
        std::make_shared<MirrorImagePass>(surface, CalculateReflectionMatrix(MirrorPlane()), _reflectionMask));
  }
}

Ref<Camera> PlanarReflection2::CreateReflectionCamera(const Camera& cam) {
  const Ref<Camera> camera = GameObject::Create(Name() + "Reflection" + cam.Name())->Add<Camera>();
  HoldCameraSettings(*camera);
  camera->targetTexture = CreateTexture(cam);
  return camera;
}

void PlanarReflection2::HoldCameraSettings(Camera& camera) {
  // These are set at creation and again before each reflection, so that changes to
  // `_reflectionMask` and `_reflectSkybox` take hold.
  camera.backgroundColor = {0, 0, 0, 1};
  camera.clears = !_reflectSkybox;
  camera.cullingMask = _reflectionMask;
  camera.allowMSAA = false;
  camera.SetEnabled(false);
}

int PlanarReflection2::Downsampled(int pixels) const {
  // 1000 pixels at 3 give 333; a `_downsample` of zero or less leaves the size as it is.
  return std::max(_downsample > 0 ? RoundToInt(pixels / _downsample) : pixels, 1);
}

std::shared_ptr<RenderTexture> PlanarReflection2::CreateTexture(const Camera&) const {
  return std::make_shared<RenderTexture>(
      RenderTextureDescriptor{Downsampled(Screen::Width()), Downsampled(Screen::Height())});
}

Vec4 PlanarReflection2::MirrorPlane() const {
  const Vec3 normal = gameObject->Up();
  // The offset lifts the plane along its normal: at height 2 with 0.07 it is (0, 1, 0, -2.07),
  // which holds the points with y = 2.07.
  return {normal, -glm::dot(normal, gameObject->Position()) - _clipPlaneOffset};
}

void PlanarReflection2::RenderReflection(const Camera& currentCam, Ref<Camera> reflectCamera) {
  if (!reflectCamera) return Log::Error("反射Camera无效");
  if (_sharedMaterial && !_sharedMaterial->HasProperty(_reflectionTex)) {
    return Log::Error("Shader中缺少_ReflectionTex属性");
  }
  HoldCameraSettings(*reflectCamera);
  const Mat4 mirror = CalculateReflectionMatrix(MirrorPlane());
  // World points are mirrored first and only then brought into the main camera's space.
  reflectionView = WorldToCamera(currentCam) * mirror;
  const Vec4 clipPlane = CameraSpacePlane(reflectionView, gameObject->Position(), gameObject->Up(), 1);
  reflectionProjection = CalculateObliqueMatrix(ProjectionOf(currentCam), clipPlane);

  _oldpos = currentCam.gameObject->Position();
  reflectCamera->gameObject->SetPosition(mirror * Vec4(_oldpos, 1));
  reflectCamera->gameObject->SetEuler(currentCam.gameObject->Euler() * Vec3(-1, 1, 1));
}

Mat4 PlanarReflection2::CalculateReflectionMatrix(Vec4 plane) {
  // Each point moves by twice its distance along the normal, which must have length one: with (0,
  // 1, 0, -2) a height of 5 becomes 5 - 2 * 3 = -1.
  return Mat4(1) - 2.f * glm::outerProduct(Vec4(Vec3(plane), 0), plane);
}

Vec4 PlanarReflection2::CameraSpacePlane(const Mat4& worldToCamera, Vec3 pos, Vec3 normal, float sideSign) const {
  const Vec3 point = worldToCamera * Vec4(pos + normal * _clipPlaneOffset, 1);
  const Vec3 facing = Normalized(Vec3(worldToCamera * Vec4(normal, 0))) * sideSign;
  return {facing, -glm::dot(point, facing)};
}

Mat4 PlanarReflection2::CalculateObliqueMatrix(Mat4 projection, Vec4 clipPlane) {
  // This is the corner of the view volume opposite the clip plane. Scaling by it keeps that corner
  // on the far plane, while the near plane, which is the sum of rows 2 and 3, becomes a multiple
  // of `clipPlane`.
  const Vec4 farCorner = glm::inverse(projection) * Vec4(glm::sign(Vec2(clipPlane)), 1, 1);
  return glm::row(projection, 2, clipPlane * (2 / glm::dot(clipPlane, farCorner)) - glm::row(projection, 3));
}

const std::shared_ptr<Material>& PlanarReflection2::BlurMaterial() {
  if (!_blurMaterial) {
    _blurMaterial = std::make_shared<Material>();
    if (_blurShader) _blurMaterial->shader = _blurShader->name;
  }
  return _blurMaterial;
}

const RenderCommands* PlanarReflection2::BlurListOf(const Camera& cam) const {
  // The pointer is good until `Update` clears the lists; adding other cameras doesn't move the
  // entries of a map.
  const auto found = _cameras.find(&cam);
  return found == _cameras.end() ? nullptr : &found->second;
}

void PlanarReflection2::PostProcessTexture(const Camera& cam, const RenderTexture& source, const RenderTexture& dest) {
  if (_cameras.contains(&cam)) return;
  RenderCommands& list = _cameras[&cam];
  list.name = "Blur Reflection Texture";
  // The source has been made smaller already, so `_downsample` counts twice: with 2, a screen
  // width of 1560 becomes 780 and here 390.
  const RenderTextureDescriptor small{Downsampled(source.Width()), Downsampled(source.Height()),
                                      source.Descriptor().format};
  list.GetTemporary("_Temp1", small);
  list.GetTemporary("_Temp2", small);
  list.Blit(source.name, "_Temp1");
  for (int i = 0; i < _blurIterations; ++i) {
    // The offset widens with each round: a size of 1 and a `_downsample` of 2 give 1, then 1.5.
    list.SetGlobalFloat("_Offset", i / _downsample + _blurSize);
    list.Blit("_Temp1", "_Temp2", BlurMaterial());
    // Each round goes there and back, so the result is in `_Temp1` whatever the number of rounds,
    // even for none.
    list.Blit("_Temp2", "_Temp1", BlurMaterial());
  }
  list.Blit("_Temp1", dest.name);
  list.ReleaseTemporary("_Temp1");
  list.ReleaseTemporary("_Temp2");
}
