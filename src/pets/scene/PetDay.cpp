/*
 * Compares the server's day with the one in which the aquarium was entered and, once they differ,
 * loads the active scene again after five idle seconds on end.
 */
#include "pets/scene/PetDay.h"

#include "engine/core/Clock.h"
#include "engine/input/Input.h"
#include "engine/scene/Scene.h"
#include "engine/widgets/UIWindow.h"
#include "pets/hud/ZQ_FPFishInfoPanel.h"
#include "pets/model/ZQ_FPGlobalParam.h"
#include "pets/model/ZQ_FPPlayerNode.h"
#include "pets/scene/ZQ_FPMainMediator.h"

using pets::Me;

namespace {

constexpr double kIdleSeconds = 5;

// Whoever hides the menus watches his pets.
bool IsIdle() {
  if (pets::Params().g_iInitLeftSteps > 0 || Input::PointerHeld() || UIBackdrop::CoversScene()) return false;
  if (Me().IsVisiting() || Me().m_bHideMenu || Me().m_bShowRank) return false;
  const ZQ_FPMainMediator& panels = *ZQ_FPMainMediator::Instance();
  return !panels.m_pFPFishInfoPanel->m_bPetInfoInShow && panels.IsSettled();
}

}  // namespace

void PetDay::Update() {
  if (ServerDay::End() == day_) return;
  // One busy frame sets the count back to 0: after 4.9 idle seconds and a tap, the full five are
  // needed again. Unscaled time keeps it true whatever the game's time scale.
  idleSeconds_ = IsIdle() ? idleSeconds_ + Clock::UnscaledDelta() : 0;
  // Keeps a load that has begun from being asked for again in the next frame.
  if (idleSeconds_ >= kIdleSeconds && !Scene::IsLoading()) Scene::Load(Scene::ActiveName());
}
