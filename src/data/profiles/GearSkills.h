#pragma once

#include <string>

#include "data/Records.h"

struct ConfSection;

// What guns and wings have in common.
namespace gear_skills {

// The skill lists of a gun's or a wing's record.
struct Lists {
  std::vector<std::string>& titles;
  std::vector<std::string>& descriptions;
  std::vector<int>& upgrades;
  std::vector<int>& kinds;
  std::vector<std::vector<int>>& values;
  std::vector<std::vector<std::string>>& upgradeTexts;
};

// `keyHead` is "GUN_SKILL_" or "WING_SKILL_".
void Read(const ConfSection& section, const std::string& keyHead, const Lists& lists);

// A kind or a level that the gear lacks is logged, and gives 0.
int ValueAt(int gearId, const std::vector<int>& kinds, const std::vector<std::vector<int>>& values, int kind,
            int level);

bool CanUpgrade(const std::vector<int>& upgrades);

}  // namespace gear_skills
