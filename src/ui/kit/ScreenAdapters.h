#pragma once

#include <vector>

#include "engine/widgets/UIWidget.h"

class BasePanel;

// Small components that templates use to fit an object to the screen, or to its neighbours.

// The scale at which a widget covers an area; a uniform one may overflow on one axis.
Vec2 ScaleToCover(const UIWidget& widget, Vec2 area, bool uniform);

// Is as wide as the widgets below it together.
class CenterWidget : public UIWidget {
 public:
  void Awake() override;

 private:
  void LayoutUpdate() override;

  std::vector<Ref<UIWidget>> _children;
};

// Scales the widget of its object over the whole screen, once.
class UIWidgetFullScreen : public Component {
 public:
  bool m_bUniformScale = true;

  void Start() override;
};

// Undoes the stretching of its parents shortly after its start: the smaller of its x and y scale holds for all axes.
class PanelAdapt : public Component {
 public:
  void SetPanel();

  void Start() override;

 private:
  virtual float Choose(Vec3 worldScale) const { return std::min(worldScale.x, worldScale.y); }
};

// The same with the x scale.
class PanelAdaptX : public PanelAdapt {
 private:
  float Choose(Vec3 worldScale) const override { return worldScale.x; }
};

// Shows and hides the panel of its object, or else the object, as it is itself enabled and disabled.
class PanelHide : public Component {
 public:
  void Start() override;
  void OnEnable() override;
  void OnDisable() override;

 private:
  Ref<BasePanel> panel;
};

// Gives its object one pose on screens narrower than 2:1, and another on wider ones.
class UIAdaptor : public Component {
 public:
  Vec3 narrowFitPos{0};
  Vec3 narrowFitScale{1};
  Vec3 narrowFitEulerAngles{0};
  Vec3 wideFitPos{0};
  Vec3 wideFitScale{1};
  Vec3 wideFitEulerAngles{0};

  // How much wider than the design the screen is on each side, by its ratio in whole numbers.
  float GetHorizonScreenOffset() const;

  void Start() override;
};

// Fits a background picture to the screen in its first frame.
class LoadingBg : public Component {
 public:
  int designX = 1200;
  int designY = 720;
  Vec2 OffsetPostion{0};  // taken only along the axis that overflows, and only if no border would show
  bool bInit = false;

  float AspectRatio() const;
  void Init();

 private:
  void Update() override;
};
