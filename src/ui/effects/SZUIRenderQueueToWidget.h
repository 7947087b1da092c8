#pragma once

#include <memory>
#include <vector>

#include "engine/draw/Drawable.h"

class Material;
class Renderer;
class UIPanel;
class UIWidget;

// A sorter: keeps renderers just over or under a widget. It acts when a script runs its panel's `updateUISort`.
class SZUIRenderQueueToWidget : public Component {
 public:
  Ref<UIWidget> widget;  // else the nearest that is drawn, on or above its object
  int rendererQOffset = 3000;
  bool IsChangeShareMaterial = true;
  bool IsInfectChildren = false;
  bool needFind = false;  // templates may set it; the widget is searched for either way
  Ref<UIPanel> panel;

  void UpdateSortUI();
  void GetParentWidget();
  void SetRenerQueue(Ref<Renderer> r);

  void Start() override { Register(); }
  void OnDestroy() override;

 private:
  // The place beside the widget, as the host of the renderers.
  class Place : public Object, public DrawHost {
   public:
    Ref<UIWidget> widget;
    int offset = 0;

    DrawState GuestState() const override;
  };

  void Update() override;
  void Register();

  std::vector<Ref<Renderer>> m_lisComponentRender;
  bool m_bGetParentWidget = false;
  std::unique_ptr<Place> place_ = std::make_unique<Place>();
};

// Stands beside a panel, and lists its sorters. Scripts find the three operations on the panel itself.
class UIPanelSorters : public Component {
 public:
  std::vector<Ref<SZUIRenderQueueToWidget>> container;
  int offsetRenderQ = 20;  // for scripts

  static UIPanelSorters& Of(UIPanel& panel);

  void addUISort(SZUIRenderQueueToWidget& uiSort);
  void removeUISort(SZUIRenderQueueToWidget& uiSort);
  void updateUISort();
};

// Both give a material a fixed render queue when they are created.
class RenderQueueChange : public Component {
 public:
  std::shared_ptr<Material> material;
  int m_iQueueValue = 3000;

  int queueValue() const { return m_iQueueValue; }
  void queueValue(int queue);

  void Awake() override;
};

class ZQ_RenderQueueChange : public Component {
 public:
  std::shared_ptr<Material> material;
  int queueValue = 0;

  void Awake() override;
};
