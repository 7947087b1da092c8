/*
 * Holds the rules of special fish by type: constructing a FishRules constant checks and registers
 * its row, and Of finds it again or falls back to a plain one.
 */
#include "localserver/room/bosses/FishRules.h"

#include "data/tables/TbFishBaseConfig.h"

namespace localserver {

namespace {

std::map<int, FishRules::Row>& RulesByType() {
  // Built on first use, since constants in other files register during static initialisation,
  // whose order across files isn't fixed.
  static std::map<int, FishRules::Row> all;
  return all;
}

}  // namespace

FishRules::FishRules(Row row) {
  // Copied first, because the row is moved into the map before the second message needs the type.
  const int type = row.type;
  const bool fitsFamily =
      bool(row.draw) == (row.family != Family::Plain) && bool(row.notices) == (row.family == Family::Game);
  if (!fitsFamily) throw std::logic_error(fmt::format("the rules of fish {} don't fit its family", type));
  if (!RulesByType().emplace(type, std::move(row)).second) {
    throw std::logic_error(fmt::format("fish {} has two rules", type));
  }
}

const FishRules::Row& FishRules::Of(int fishType) {
  static const Row kPlain;
  const auto found = All().find(fishType);
  return found == All().end() ? kPlain : found->second;
}

const std::map<int, FishRules::Row>& FishRules::All() { return RulesByType(); }

int ScoreOf(int fishType) { return TbFishBaseConfig::Instance->GetFishGoldNumWithoutTax(fishType); }

}  // namespace localserver
