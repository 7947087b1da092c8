/*
 * Hides the window when its close button is clicked; other clicks do nothing.
 */
#include "lobby/panels/ZQ_LbTestPanel.h"

#include "engine/reflect/Replaceable.h"

void ZQ_LbTestPanel::OnClickGo(GameObject& go) {
  REPLACEABLE(this, go);
  if (go.Is(btnClose)) Hide();
}
