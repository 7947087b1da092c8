/*
 * Computes heights, scales and depths from the screen, a design size or a parent, mostly once as
 * the component starts. WidgetAnchorAdapter alone also listens for a resized screen.
 */
#include "ui/framework/WidgetAdapters.h"

#include "app/TimerManager.h"
#include "engine/draw/Screen.h"
#include "engine/widgets/UIPanel.h"
#include "engine/widgets/UIRoot.h"
#include "engine/widgets/UIWidget.h"
#include "ui/kit/ScreenAdapters.h"

void WidgetAdapter::Start() {
  if (const Ref<UIRoot> root = gameObject->GetBelow<UIRoot>()) root->SetHeight(m_designHeight);
}

void WidgetAnchorAdapter::Start() {
  Screen::Resized().Add({this, &WidgetAnchorAdapter::AdjustScale});
  // By the end of the frame, a WidgetCameraAdapter on the parent that starts in the same frame has
  // set the scale to cancel.
  TimerManager::GetInstance().AddEndOfFrameEvent({this, &WidgetAnchorAdapter::AdjustScale});
}

void WidgetAnchorAdapter::AdjustScale() {
  const Vec3 parentScale = gameObject->Parent()->LocalScale();
  // Under a parent of (1.3, 1, 1), panelAdapt ends at (1/1.3, 1, 1) and panelAdaptX at (1, 1.3,
  // 1.3).
  Vec3 scale(adaptStyle == panelAdaptX ? parentScale.x : 1);
  for (int axis = 0; axis < 3; ++axis) {
    // An axis of scale 0 is left undivided.
    if (parentScale[axis] != 0) scale[axis] /= parentScale[axis];
  }
  if (isScaleAdjust) {
    scale *= parentScale.x > parentScale.y ? float(manulHeight) / Screen::Height()
                                           : std::min(float(manulWidth) / Screen::Width(), 1.0f);
  }
  gameObject->SetLocalScale(scale);
}

void WidgetCameraAdapter::UpdateAnchors() {
  // On 2340 x 1080 the design would be 1080 / 864 * 1440 = 1800 wide, so x becomes 1.3.
  gameObject->SetLocalScale({Screen::Width() / (float(Screen::Height()) / desingHeight * designWidth), 1, 1});
}

void WidgetFullScreen::Awake() { m_screenSize = Screen::Size(); }

void WidgetFullScreen::OnEnable() {
  const Ref<UIRoot> root = gameObject->GetAbove<UIRoot>();
  const Ref<UIWidget> widget = gameObject->Get<UIWidget>();
  if (!root || !widget) return;
  gameObject->ResetLocal();
  const Vec2 screenInUnits = m_screenSize * (root->ActiveHeight() / m_screenSize.y);
  gameObject->SetLocalScale({ScaleToCover(*widget, screenInUnits, m_bUniformScale), 1});
}

void WidgetPanelOffsetDepth::Start() {
  const Ref<UIPanel> own = gameObject->Get<UIPanel>();
  if (panel && own) own->depth = panel->depth + iOffset;
}
