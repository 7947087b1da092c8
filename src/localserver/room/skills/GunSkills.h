#pragma once

struct UseSkillReqDef;

// The lightning and the laser, which come with certain guns. Kills charge the gun's power; a full one pays for the
// skill, and otherwise gems do. A client counts a kill only when its gold drops, which may be after a use; so what is
// gathered beyond a full power counts for the next.
namespace localserver {

class Player;
struct Account;

struct GunPower {
  static constexpr int kFull = 3000;
  static constexpr int kMost = 2 * kFull;

  int points = 0;
};

bool IsGunSkill(int skillId);
// That of the equipped gun, or 0.
int GunSkillOf(const Account& account);
int SecondsOfSkill(int skillId);
void UseGunSkill(Player& player, const UseSkillReqDef& request);

}  // namespace localserver
