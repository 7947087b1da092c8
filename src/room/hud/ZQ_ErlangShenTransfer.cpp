/*
 * Gets the overlay from its panel recipe, shows it on request and has it hidden four seconds
 * later.
 */
#include "room/hud/ZQ_ErlangShenTransfer.h"

#include "engine/reflect/Replaceable.h"
#include "ui/framework/PanelRecipe.h"

namespace {

constexpr double kShownSeconds = 4;

}  // namespace

Ref<ZQ_ErlangShenTransfer> ZQ_ErlangShenTransfer::GetInstance() {
  REPLACEABLE();
  return PanelRecipe{"ZQ_ErlangShenTransfer"}.Instance(m_instance);
}

void ZQ_ErlangShenTransfer::Start() {
  REPLACEABLE(this);
  // Further calls do nothing, so the base class is started only once.
  if (!std::exchange(bStarted, true)) BasePanel::Start();
}

void ZQ_ErlangShenTransfer::Display() {
  REPLACEABLE(this);
  Show();
  HideAfter(kShownSeconds);
}

void ZQ_ErlangShenTransfer::Hide() {
  REPLACEABLE(this);
  BasePanel::Hide();
}
