#pragma once

#include "room/render/SceneLighting.h"

class Renderer;

struct RendererInfo {
  Ref<Renderer> renderer;
  int lightmapIndex = 0;  // among the template's own
  Vec4 lightmapOffsetScale{1, 1, 0, 0};
};

// The baked light and the fog of a whole background. They replace the scene's, so the background shown last decides.
class PrefabLightmapData : public Component {
 public:
  std::vector<RendererInfo> m_RendererInfo;
  std::vector<std::shared_ptr<Texture>> m_Lightmaps;
  FogData fogData;
  Ref<Renderer> bgRender;

  void Awake() override { ResetShow(); }
  void ResetShow() { ApplyLightmaps(m_RendererInfo, m_Lightmaps, fogData); }

  static void ApplyLightmaps(const std::vector<RendererInfo>& rendererInfo,
                             const std::vector<std::shared_ptr<Texture>>& lightmaps, const FogData& fogData);
  // `arrayOffsetIndex` gives the scene's index for each of the template's.
  static void ApplyRendererInfo(const std::vector<RendererInfo>& infos, const std::vector<int>& arrayOffsetIndex);
};

// The baked light of one template, which is added to the scene's.
class WyvPrefabLightmapData : public Component {
 public:
  std::vector<RendererInfo> m_RendererInfo;
  std::vector<std::shared_ptr<Texture>> m_Lightmaps;

  void Awake() override;

  static void ApplyRendererInfo(const std::vector<RendererInfo>& infos, int lightmapOffsetIndex);
};
