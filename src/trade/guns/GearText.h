#pragma once

#include <optional>
#include <string>
#include <vector>

struct SpecialGunAttribute;
struct WingAttribute;

// What the configuration says of a gun or of wings, which name the same things differently.
struct GearText {
  enum Skill { kNoSkill = 0, kFixedSkill = 1, kSkillWithSwitch = 2 };

  std::string detail;
  std::string getWay;
  int skill = kNoSkill;
  std::string skillDetail;  // in place of titles
  // Side by side, one for each skill.
  std::vector<std::string> skillTitles;
  std::vector<std::string> skillTexts;
  std::vector<int> skillGrows;                      // 1: with the stars
  std::vector<std::vector<std::string>> starTexts;  // by star, from 0; "0" for none
  bool canRenew = false;

  // Nothing for what the configuration lacks.
  static std::optional<GearText> OfGun(int id);
  static std::optional<GearText> OfWing(int id);
};
