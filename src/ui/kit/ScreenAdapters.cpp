/*
 * Fits objects to the screen or their neighbours by setting their scale, place or width. Most do
 * so once: at the start, after a short delay, or in the first update; only CenterWidget measures
 * again at each layout. Sizes are reckoned against a design of 1200 by 720.
 */
#include "ui/kit/ScreenAdapters.h"

#include "engine/draw/Screen.h"
#include "engine/widgets/UIRoot.h"
#include "ui/framework/BasePanel.h"

namespace {

constexpr int kDesignWidth = 1200;
constexpr int kDesignHeight = 720;
constexpr float kOffsetOfWideScreen = 120;
constexpr double kAdaptDelay = 0.1;

}  // namespace

Vec2 ScaleToCover(const UIWidget& widget, Vec2 area, bool uniform) {
  // A size below 1 counts as 1, which avoids dividing by zero. A 600 by 720 widget over 1200 by
  // 720 gives (2, 1), or 2 on both axes when uniform.
  const Vec2 scale = area / glm::max(Vec2(widget.Size()), 1.f);
  return uniform ? Vec2(std::max(scale.x, scale.y)) : scale;
}

void CenterWidget::Awake() { _children = gameObject->GetAllBelow<UIWidget>(); }

void CenterWidget::LayoutUpdate() {
  int total = 0;
  for (const Ref<UIWidget>& child : _children) {
    // Its own width is left out, or it would grow with each layout. Widgets destroyed since Awake
    // are skipped.
    if (child && child != this) total += child->Width();
  }
  SetWidth(total);
}

void UIWidgetFullScreen::Start() {
  const Ref<UIWidget> widget = gameObject->Get<UIWidget>();
  if (!widget || !gameObject->GetAbove<UIRoot>()) return;
  const Vec2 scale = ScaleToCover(*widget, UIRoot::ViewSize(), m_bUniformScale);
  gameObject->SetLocalScale({scale, m_bUniformScale ? scale.x : 1});
}

void PanelAdapt::Start() { Later(&PanelAdapt::SetPanel, kAdaptDelay); }

// Worked out in place: leaving the parent and coming back would change its turn among its siblings.
void PanelAdapt::SetPanel() {
  const Vec3 parentScale = gameObject->Parent() ? gameObject->Parent()->WorldScale() : Vec3(1);
  Vec3 scale(Choose(gameObject->WorldScale()));
  for (int axis = 0; axis < 3; ++axis) {
    // Under a parent of scale (2, 1), a chosen 1 becomes a local (0.5, 1). An axis on which the
    // parent is flat keeps its local scale.
    scale[axis] = parentScale[axis] != 0 ? scale[axis] / parentScale[axis] : gameObject->LocalScale()[axis];
  }
  gameObject->SetLocalScale(scale);
}

void PanelHide::Start() { panel = gameObject->Get<BasePanel>(); }

void PanelHide::OnEnable() {
  // Until Start has found the panel, the object itself is switched.
  if (panel) return panel->Show();
  gameObject->SetActive(true);
}

void PanelHide::OnDisable() {
  if (panel) return panel->Hide();
  gameObject->SetActive(false);
}

float UIAdaptor::GetHorizonScreenOffset() const {
  // Whole-number division: 1920 by 1080 gives 1 and no offset, 2400 by 1080 gives 2 and (1440 -
  // 1200) / 2 = 120, which Start turns into a share of 1.
  const int ratio = Screen::Width() / Screen::Height();
  return ratio < 2 ? 0 : (ratio * kDesignHeight - kDesignWidth) / 2;
}

void UIAdaptor::Start() {
  const float share = GetHorizonScreenOffset() / kOffsetOfWideScreen;
  // Equal narrow and wide values leave what the template set untouched.
  if (narrowFitPos != wideFitPos) gameObject->SetLocalPosition(Lerp(narrowFitPos, wideFitPos, share));
  if (narrowFitScale != wideFitScale) gameObject->SetLocalScale(Lerp(narrowFitScale, wideFitScale, share));
  if (narrowFitEulerAngles != wideFitEulerAngles) {
    gameObject->SetLocalEuler(Lerp(narrowFitEulerAngles, wideFitEulerAngles, share));
  }
}

float LoadingBg::AspectRatio() const { return Screen::Aspect(); }

void LoadingBg::Update() {
  if (!std::exchange(bInit, true)) Init();
}

void LoadingBg::Init() {
  // The height is a divisor below, so 0 falls back to the whole default design.
  if (designY == 0) {
    Log::Error("designY can't be set to 0");
    designX = kDesignWidth;
    designY = kDesignHeight;
  }
  float scale = static_cast<float>(kDesignHeight) / designY;
  const float pictureWidth = designX * scale;
  const float screenWidth = AspectRatio() * kDesignHeight;
  Vec3 place = gameObject->LocalPosition();
  // At an aspect of 2 the default picture grows by 1440 / 1200 = 1.2 and overflows by 72 above and
  // below, the largest y offset accepted. At 1.5 it overflows sideways by (1200 - 1080) / 2 = 60.
  if (screenWidth > pictureWidth) {
    scale *= screenWidth / pictureWidth;
    if ((scale - 1) * kDesignHeight / 2 >= std::abs(OffsetPostion.y)) place.y = OffsetPostion.y;
  } else if ((pictureWidth - screenWidth) / 2 >= std::abs(OffsetPostion.x)) {
    place.x = OffsetPostion.x;
  }
  gameObject->SetLocalPosition(place);
  gameObject->SetLocalScale(Vec3(scale));
}
