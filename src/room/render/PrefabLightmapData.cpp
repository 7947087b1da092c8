/*
 * Ties renderers to baked lightmaps by writing an index and a scale with offset into each one's
 * `BakedSurface`. One component replaces the scene's lightmaps and fog, the other appends its own
 * maps and shifts its indexes to match. Both change the one `SceneLighting` of the scene, so the
 * order in which they wake matters.
 */
#include "room/render/PrefabLightmapData.h"

#include <numeric>

#include "engine/core/Log.h"
#include "engine/draw/Renderer.h"
#include "engine/scene/GameObject.h"

namespace {

void Light(const RendererInfo& info, int sceneIndex) {
  BakedSurface& surface = *info.renderer->gameObject->GetOrAdd<BakedSurface>();
  surface.lightmapIndex = sceneIndex;
  surface.lightmapScaleOffset = info.lightmapOffsetScale;
}

}  // namespace

void PrefabLightmapData::ApplyLightmaps(const std::vector<RendererInfo>& rendererInfo,
                                        const std::vector<std::shared_ptr<Texture>>& lightmaps,
                                        const FogData& fogData) {
  // Without renderers the scene keeps its present lightmaps and fog.
  if (rendererInfo.empty()) return;
  // The scene's list becomes this very list, so each index stands for itself.
  std::vector<int> sceneIndexes(lightmaps.size());
  std::iota(sceneIndexes.begin(), sceneIndexes.end(), 0);
  ApplyRendererInfo(rendererInfo, sceneIndexes);

  SceneLighting& scene = SceneLighting::OfScene();
  scene.directionalLightmaps = false;
  scene.lightmaps = lightmaps;
  scene.fog = fogData;
}

void PrefabLightmapData::ApplyRendererInfo(const std::vector<RendererInfo>& infos,
                                           const std::vector<int>& arrayOffsetIndex) {
  for (const RendererInfo& info : infos) {
    if (!info.renderer) {
      Log::Info("render Null");
    } else if (info.lightmapIndex >= 0 && info.lightmapIndex < std::ssize(arrayOffsetIndex)) {
      Light(info, arrayOffsetIndex[info.lightmapIndex]);
    } else {
      Log::Info("record map index: {}, map count: {}, render: {}", info.lightmapIndex, arrayOffsetIndex.size(),
                info.renderer->Name());
    }
  }
}

void WyvPrefabLightmapData::Awake() {
  if (m_RendererInfo.empty()) return;
  auto& lightmaps = SceneLighting::OfScene().lightmaps;
  // The size is read before the maps are added: with 3 in the scene, the template's index 1
  // becomes 4.
  ApplyRendererInfo(m_RendererInfo, lightmaps.size());
  lightmaps.insert(lightmaps.end(), m_Lightmaps.begin(), m_Lightmaps.end());
}

void WyvPrefabLightmapData::ApplyRendererInfo(const std::vector<RendererInfo>& infos, int lightmapOffsetIndex) {
  for (const RendererInfo& info : infos) {
    if (info.renderer) Light(info, lightmapOffsetIndex + info.lightmapIndex);
  }
}
