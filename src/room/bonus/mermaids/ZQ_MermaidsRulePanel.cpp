/*
 * A pop-up that grows and fades in 0.4 seconds. It hides itself at its first start, and its close
 * button leaves through ShowPanel(false).
 */
#include "room/bonus/mermaids/ZQ_MermaidsRulePanel.h"

#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIScrollView.h"

void ZQ_MermaidsRulePanel::Start() {
  REPLACEABLE(this);
  if (StartOnce(Grow{0.4f}, Fade{0.4f})) Hide();
}

void ZQ_MermaidsRulePanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (pressed.Is(close_btn)) ShowPanel(false);
}

void ZQ_MermaidsRulePanel::ShowPanel(bool bIsShow) {
  REPLACEABLE(this, bIsShow);
  bIsShow ? EnterScene() : LeaveScene();
}
