/*
 * Follows the steps of the forest's snakes with four lights. OnFlySnakeStep handles each step and
 * only then records it, so that OnSmallSnakeAppear can tell by the step before whether a new call
 * begins. The panel shows half a second after that, and hides when the small snakes leave or the
 * big one is let out.
 */
#include "room/bonus/snake/ZQ_CallSnakePanel.h"

#include "engine/motion/WidgetTween.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/GameObject.h"
#include "engine/widgets/UISprite.h"
#include "room/backgrounds/forest/ZQ_ForestRoomBGManager.h"

namespace {

using Panel = ZQ_CallSnakePanel;
using Forest = ZQ_ForestRoomBGManager;

constexpr double kUntilShown = 0.5;

bool IsRune(int number) { return number >= 1 && number <= Panel::kRunes; }

}  // namespace

void ZQ_CallSnakePanel::Start() {
  REPLACEABLE(this);
  if (std::exchange(bStarted, true)) return;
  BasePanel::Start();
  for (int rune = 1; rune <= kRunes; ++rune) {
    lightSpr[rune] = gameObject->Find<UISprite>(fmt::format("light_{}", rune));
    lightBallEffs[rune] = gameObject->Find(fmt::format("lightBallEff_{}", rune));
    lightBallEffs[rune]->SetActive(false);
  }
  successEff = gameObject->Find("successEff");
  successEff->SetActive(false);
  Hide();
}

void ZQ_CallSnakePanel::OnFlySnakeStep(int step, int param) {
  REPLACEABLE(this, step, param);
  if (step == Forest::kSmallAppears) OnSmallSnakeAppear(param);
  if (step == Forest::kSmallDies) OnSmallSnakeDead(param);
  if (step == Forest::kSmallLeaves || step == Forest::kBigIsLetOut) {
    // A show that is still pending would bring the panel back after it is hidden.
    CancelLater(&Panel::ShowPanel);
    Hide();
  }
  m_iCurStep = step;
}

void ZQ_CallSnakePanel::OnSmallSnakeAppear(int iPos) {
  REPLACEABLE(this, iPos);
  // Only an appearance that follows some other step relights everything; one straight after
  // another keeps the lights that are already out.
  if (m_iCurStep != Forest::kSmallAppears) BeginCall();
  if (IsRune(iPos)) lightSpr[iPos]->SetVisible(false);
}

void ZQ_CallSnakePanel::BeginCall() {
  for (int rune = 1; rune <= kRunes; ++rune) {
    lightSpr[rune]->SetVisible(true);
    lightBallEffs[rune]->SetActive(false);
  }
  successEff->SetActive(false);
  Reschedule(&Panel::ShowPanel, kUntilShown);
}

void ZQ_CallSnakePanel::ShowPanel() {
  REPLACEABLE(this);
  Show();
}

void ZQ_CallSnakePanel::OnSmallSnakeDead(int iPos) {
  REPLACEABLE(this, iPos);
  if (!IsRune(iPos)) return;
  lightBallEffs[iPos]->SetActive(true);
  lightBallEffs[iPos]->Get<PositionTween>()->Replay();
  lightSpr[iPos]->SetVisible(true);
  // Slot 0 of lightSpr is never filled, so a null light has to count as lit, or the success effect
  // could never come.
  const auto isLit = [](const Ref<UISprite>& light) { return !light || light->gameObject->ActiveSelf(); };
  if (std::ranges::all_of(lightSpr, isLit)) successEff->SetActive(true);
}
