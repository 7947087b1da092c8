/*
 * Puts a question before the player leaves: OK goes out through the result panel, while cancel and
 * the end of a running countdown both just hide the box.
 */
#include "cards/doudizhu/panels/KXDDZ_GameTipsPanel1.h"

#include "cards/doudizhu/Panels.h"
#include "cards/doudizhu/Widgets.h"
#include "cards/doudizhu/panels/KXDDZ_GameResultPanel.h"

void KXDDZ_GameTipsPanel1::SetVisible(bool b, const std::string& str) {
  REPLACEABLE(this, b, str);
  if (b) tipsLab->SetText(str);
  gameObject->SetActive(b);
}

void KXDDZ_GameTipsPanel1::OnClick(GameObject& go) {
  REPLACEABLE(this, go);
  if (go.Is(okBtn)) KXDDZ::ResultPanel().CloseGameAndLeave();
  if (go.Is(cancel)) SetVisible(false, "");
}

void KXDDZ_GameTipsPanel1::Update() {
  REPLACEABLE(this);
  // Frame times gather in t up to a second, and what is over is dropped.
  if (!bOpen || (t += Clock::Delta()) < 1) return;
  t = 0;
  timeLab->SetText(KXDDZ::AmountText(--leftSec));
  if (leftSec > 0) return;
  bOpen = false;
  SetVisible(false, "");
}
