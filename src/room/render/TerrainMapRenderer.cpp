/*
 * Each update places the map camera over the followed view, then publishes its size, position and
 * texture under global names. The fitting must come first, since publishing reads the values back
 * from the camera.
 */
#include "room/render/TerrainMapRenderer.h"

#include "engine/draw/Camera.h"
#include "engine/draw/Material.h"
#include "engine/scene/GameObject.h"
#include "room/render/RenderCommands.h"

void TerrainMapRenderer::OnEnable() {
  tempTex = std::make_shared<RenderTexture>(
      RenderTextureDescriptor{.width = resolution, .height = resolution, .depthBits = 24});
}

void TerrainMapRenderer::OnDisable() {
  // The texture is only marked; the next `OnEnable` replaces it with a new one.
  if (tempTex) tempTex->state = RenderTexture::State::Released;
}

void TerrainMapRenderer::Update() {
  SetUpCam();
  DrawDiffuseMap();
}

void TerrainMapRenderer::SetUpCam() {
  if (followCam && isFollowCam) CoverView();
  if (!camToDrawWith) camToDrawWith = gameObject->GetBelow<Camera>();
  if (!isFollowCam || !camToDrawWith) return;
  camToDrawWith->cullingMask = layer;
  camToDrawWith->orthographicSize = size;
  camToDrawWith->gameObject->SetParent(gameObject, Keep::World);
  camToDrawWith->gameObject->SetPosition(centerPos);
}

void TerrainMapRenderer::CoverView() {
  const auto corner = [this](float x, float y) { return followCam->ViewportToWorldPoint({x, y, drawDistance}); };
  const Vec3 points[] = {corner(0, 0), corner(0, 1), corner(1, 1), corner(1, 0), followCam->gameObject->Position()};
  Vec3 sum(0);
  // Starting from 0 keeps the map camera from sinking below height 0, even when the whole view
  // does.
  float top = 0, widest = 0;
  for (const Vec3& point : points) {
    sum += point;
    top = std::max(top, point.y);
    // Distances are taken on the ground plane, so differences in height do not widen the map.
    for (const Vec3& other : points) widest = std::max(widest, std::hypot(point.x - other.x, point.z - other.z));
  }
  centerPos = {sum.x / std::size(points), top, sum.z / std::size(points)};
  // An orthographic size is half a height: points 32 apart give 16.
  size = widest / 2;
}

void TerrainMapRenderer::DrawToMap(const std::string& target) {
  if (!camToDrawWith) return;
  camToDrawWith->targetTexture = tempTex;
  camToDrawWith->SetEnabled(false);
  Material& globals = ShaderGlobals();
  globals.SetFloat("_OrthographicCamSize", camToDrawWith->orthographicSize);
  globals.SetVector("_OrthographicCamPos", {camToDrawWith->gameObject->Position(), 0});
  globals.SetTexture(target, tempTex);
}
