#include "cards/holdem/rules/Terms.h"

#include "engine/host/Settings.h"

bool dzpk::MayArrangeCards() { return Settings::Get("holdem_card_arrangement") == "1"; }
