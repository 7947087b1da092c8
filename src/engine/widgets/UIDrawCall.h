#pragma once

#include <memory>
#include <vector>

#include "engine/core/ListenerList.h"
#include "engine/widgets/UIMaterial.h"
#include "engine/widgets/UIWidget.h"

class UIPanel;

// A widget's turn among those of its panel, as a render queue. It lasts while the widget is enabled in that panel.
class UIDrawCall : public Object {
 public:
  Ref<UIWidget> widget;
  int renderQueue = 0;
  Callback<void(int)> onRenderQueueChanged;  // at every assignment, also of the same queue
  Action onDestroyed;
};

// Stands beside a panel, and gives its widgets consecutive render queues in the order in which they are drawn. Drawing
// doesn't need them, so they are worked out only for those who ask.
class UIDrawCalls : public Component {
 public:
  int startingRenderQueue = 3000;
  // After each assignment, which then comes every frame.
  Event<int, const std::vector<Ref<UIDrawCall>>&> onDrawCallChange;

  static UIDrawCalls& Of(UIPanel& panel);
  // As it is now; empty for a widget that isn't drawn.
  static Ref<UIDrawCall> Current(UIWidget& widget);

  void Assign();
  void AssignThisFrame() { wanted_ = true; }

 private:
  using Calls = std::vector<std::unique_ptr<UIDrawCall>>;

  void LayoutUpdate() override;
  void Renew(const std::vector<Ref<UIWidget>>& widgets);

  Calls calls_;
  bool wanted_ = false;
};

// A widget that draws nothing, and holds a place among the others for renderers that have it as their host.
class UIStandIn : public UIWidget, public UIMaterialSource {
 public:
  Callback<void(Ref<UIDrawCall>)> onDrawCallChanged;  // with none when it has left its panel

  Ref<UIDrawCall> DrawCall() const { return drawCall_; }
  void SetDrawCall(Ref<UIDrawCall> call);

  // It shows no picture: there is none to read, and setting one throws.
  std::shared_ptr<Texture> MainTexture() const { return nullptr; }
  void SetMainTexture(const std::shared_ptr<Texture>& texture);

  void OnDisable() override;

 protected:
  UIStandIn() { width_ = height_ = 1; }

  // Every frame, before the panel assigns its queues.
  virtual void OnUpdate() {}

 private:
  void Update() override;

  Ref<UIDrawCall> drawCall_;
};
