/*
 * Asks one switch setting whether the player may lay out deals.
 */
#include "cards/holdem/rules/Terms.h"

#include "engine/host/CheckedSetting.h"

namespace {

const SwitchSetting kArrangement("holdem_card_arrangement");

}  // namespace

bool dzpk::MayArrangeCards() { return kArrangement.IsOn(); }
