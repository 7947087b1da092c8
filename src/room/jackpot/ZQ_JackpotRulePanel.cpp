/*
 * Hides itself at the start and again when its close button is clicked.
 */
#include "room/jackpot/ZQ_JackpotRulePanel.h"

#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UISprite.h"

void ZQ_JackpotRulePanel::Start() {
  REPLACEABLE(this);
  if (mBaseStarted) return;
  BasePanel::Start();
  Hide();
}

void ZQ_JackpotRulePanel::OnClick(GameObject& go) {
  REPLACEABLE(this, go);
  if (go.Is(btn_close)) Hide();
}
