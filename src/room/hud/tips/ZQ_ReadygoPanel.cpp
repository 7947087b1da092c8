/*
 * Runs a match's opening countdown as a chain of timers. ShowPanel makes the effect once and calls
 * Show, the counting sound follows after 0.3 seconds, and the go sound 3 seconds after that. Hide
 * destroys the whole object, so the panel serves one countdown.
 */
#include "room/hud/tips/ZQ_ReadygoPanel.h"

#include "app/sound/PlaySound.h"
#include "assets/AssetsUtil.h"
#include "engine/reflect/Replaceable.h"

constexpr double kSecondsUntilCount = 0.3;
constexpr double kSecondsOfCount = 3;
constexpr double kSecondsOfLife = 5.5;

void ZQ_ReadygoPanel::Start() {
  REPLACEABLE(this);
  if (std::exchange(bStarted, true)) return;
  BasePanel::Start();
  SetVisible(false);
}

void ZQ_ReadygoPanel::ShowPanel() {
  REPLACEABLE(this);
  if (!eff) {
    eff = AssetsUtil::Instantiate("eff_readygo_prefab", gameObject);
    eff->name = "eff";
    eff->ResetLocal();
    eff->SetActive(true);
  }
  // The life is counted from here: the go sound falls at 3.3 seconds, which leaves it 2.2 before
  // the panel is destroyed.
  Reschedule(&ZQ_ReadygoPanel::Hide, kSecondsOfLife);
  Show();
}

void ZQ_ReadygoPanel::Show() {
  REPLACEABLE(this);
  CancelLater(&ZQ_ReadygoPanel::Show);
  SetVisible(true);
  Reschedule(&ZQ_ReadygoPanel::PlayMusic321, kSecondsUntilCount);
}

// The mediator's reference then reads as empty, so the next countdown gets a new panel.
void ZQ_ReadygoPanel::Hide() {
  REPLACEABLE(this);
  gameObject->Destroy();
}

void ZQ_ReadygoPanel::PlayMusic321() {
  REPLACEABLE(this);
  PlaySound("readygo_321");
  Reschedule(&ZQ_ReadygoPanel::PlayMusicGo, kSecondsOfCount);
}

void ZQ_ReadygoPanel::PlayMusicGo() {
  REPLACEABLE(this);
  PlaySound("readygo_go");
}
