/*
 * Reads the skill lists that guns and wings share, and looks values up in them. The lists are
 * parallel: a skill's place among the kinds is also its place among the values.
 */
#include "data/profiles/GearSkills.h"

#include "data/config/ConfSection.h"

void gear_skills::Read(const ConfSection& section, const std::string& keyHead, const Lists& lists) {
  section.Read({
      {keyHead + "TITLES", lists.titles},
      {keyHead + "UPGRADE", lists.upgrades},
      {keyHead + "TYPE", lists.kinds},
      {keyHead + "DESCRIBES", lists.descriptions},
  });
  // The kinds must be read first, as their count says how many numbered keys follow. Values are
  // appended, so the lists must arrive empty for the places to match.
  for (size_t k = 1; k <= lists.kinds.size(); ++k) {
    lists.values.push_back(section.Ints(keyHead + std::to_string(k) + "_VALUES"));
  }
  for (size_t k = 1; k <= lists.titles.size(); ++k) {
    lists.upgradeTexts.push_back(section.Texts(keyHead + std::to_string(k) + "_UPGEADE_DESCRIBES"));
  }
}

int gear_skills::ValueAt(int gearId, const std::vector<int>& kinds, const std::vector<std::vector<int>>& values,
                         int kind, int level) {
  const auto found = std::ranges::find(kinds, kind);
  if (found == kinds.end()) {
    Log::Error("{}未找到{}功能", gearId, kind);
    return 0;
  }
  // With kinds 3 and 7 and values {5, 10, 15} and {2}, kind 3 at level 2 gives 15, while kind 7 at
  // level 2 is logged and gives 0.
  const std::vector<int> byLevel = ItemAt(values, found - kinds.begin());
  if (level >= 0 && level < std::ssize(byLevel)) return byLevel[level];
  Log::Error("{}未找到{}功能{}数值", gearId, kind, level);
  return 0;
}

// One positive mark is enough; an empty list means no.
bool gear_skills::CanUpgrade(const std::vector<int>& upgrades) {
  return std::ranges::any_of(upgrades, [](int mark) { return mark > 0; });
}
