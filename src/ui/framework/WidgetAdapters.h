#pragma once

#include "engine/core/Maths.h"
#include "engine/scene/Component.h"

class UIPanel;

// Small components that fit an interface to the screen.

// Makes the interface on or below its object that many units high.
class WidgetAdapter : public Component {
 public:
  int m_designHeight = 864;

  void Start() override;
};

// Cancels its parent's scale, now and whenever the screen changes.
class WidgetAnchorAdapter : public Component {
 public:
  enum Style { panelAdapt, panelAdaptX };  // the second keeps the parent's scale in x, for all three axes

  int manulWidth = 1440;
  int manulHeight = 864;
  Style adaptStyle = panelAdapt;
  bool isScaleAdjust = false;

  void AdjustScale();

  void Start() override;
};

// Stretches its object in x from the design's shape to the screen's.
class WidgetCameraAdapter : public Component {
 public:
  int designWidth = 1440;
  int desingHeight = 864;

  void UpdateAnchors();

  void Start() override { UpdateAnchors(); }
};

// Scales the widget of its object over the whole screen, whenever it is enabled.
class WidgetFullScreen : public Component {
 public:
  bool m_bUniformScale = true;
  Vec2 m_screenSize{0};  // as it was at the creation

  void Awake() override;
  void OnEnable() override;
};

// Keeps the draw panel of its object just over another one.
class WidgetPanelOffsetDepth : public Component {
 public:
  Ref<UIPanel> panel;
  int iOffset = 1;

  void Start() override;
};
