#pragma once

#include <vector>

#include "ui/effects/UIParticle_Base.h"

// On the root of an effect within a panel: draws its renderers among the widgets from `Depth` up, one depth for each
// render queue that their materials came with, lowest first.
class UIEffectController : public Component {
 public:
  // The adapters that share a depth.
  class DepthList {
   public:
    std::vector<Ref<UIParticle_Base>> UIParticles;

    DepthList(int depth, const std::vector<Ref<UIParticle_Base>>& adapters);

    int Depth() const { return m_depth; }
    void Depth(int depth);
    int GetOriginRenderQueue() const;
    void ApplyDepth() const;
    // Drops those that are gone, and tells whether any is left.
    bool CheckParticleExits();

   private:
    int m_depth = 0;
  };

  int Width = 0;  // of the adapters of jointed figures, if either is above 0
  int Height = 0;
  int Depth = 0;
  int StencilValue = 0;
  CompareFunction StencilComparison = CompareFunction::Disabled;

  // Scans anew: call it after the effect's children have changed. Without a panel or a renderer it tries every frame.
  void Init();
  bool HaveInit() const { return m_isInit; }
  void RefreshEffectDepth(int depth);
  void AttachUIParticle(Renderer& renderer);
  void SortUiParticleListByRenderQueue();
  void ClearAllParticle();
  // True when there is none.
  bool GetUIPanelFromParent();
  // Descendants before their parents. What stands on a widget, or below another controller, is left out.
  std::vector<Ref<Renderer>> GetAllRender() const;
  static void GetRenders(const GameObject& parent, std::vector<Ref<Renderer>>& list);

  void OnEnable() override;
  void OnDestroy() override;

 private:
  void Update() override;
  Ref<SkeletonPlayer> SkeletonOf(const Renderer& renderer) const;
  Ref<UIParticle_Base> Adapt(Renderer& renderer) const;
  void File(Ref<UIParticle_Base> adapter);
  std::vector<Ref<UIParticle_Base>> Adapters() const;

  std::vector<Ref<Renderer>> m_renderers;
  Ref<UIPanel> m_widgetPanel;
  std::vector<DepthList> m_uiParticleDepthList;
  int m_stencilValue = 0;
  CompareFunction m_stencilComparison = CompareFunction::Disabled;
  int m_depth = 0;
  bool m_isInit = false;
};
