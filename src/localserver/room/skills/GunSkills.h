#pragma once

struct UseSkillReqDef;

// The lightning and the laser, which come with certain guns. Kills charge the gun's power; a full one pays for the
// skill, and otherwise gems do.
namespace localserver {

class Player;
struct Account;

struct GunPower {
  static constexpr int kFull = 3000;

  int points = 0;
};

bool IsGunSkill(int skillId);
// That of the equipped gun, or 0.
int GunSkillOf(const Account& account);
int SecondsOfSkill(int skillId);
void UseGunSkill(Player& player, const UseSkillReqDef& request);

}  // namespace localserver
