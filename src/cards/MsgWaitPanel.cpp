/*
 * Shows a wait panel at once but its spinner only after 0.6 seconds, so short waits pass without
 * one. SetVisible arms the delay and Update counts it.
 */
#include "cards/MsgWaitPanel.h"

#include "engine/core/Clock.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UISprite.h"

namespace {

constexpr float kSecondsBeforeSpinner = 0.6f;

}  // namespace

void MsgWaitPanel::InitBase() {
  REPLACEABLE(this);
  BasePanelU5::InitBase();
  SetVisible(false);
}

void MsgWaitPanel::SetVisible(bool b) {
  REPLACEABLE(this, b);
  if (b) {
    bOpen = true;
  } else {
    loading_spr->SetVisible(false);
  }
  gameObject->SetActive(b);
}

void MsgWaitPanel::Update() {
  REPLACEABLE(this);
  if (!bOpen) return;
  timer += Clock::Delta();
  if (timer < kSecondsBeforeSpinner) return;
  timer = 0;
  // Disarms the count, so the spinner is switched on once per showing.
  bOpen = false;
  loading_spr->SetVisible(true);
}
