#pragma once

#include <span>

#include "localserver/room/play/Gunner.h"

namespace localserver {

// How a stand-in uses what its account has: the skill of its gun, the storm of its wings, the fury and the split gun of
// its VIP level, its warheads and its nukes. One that has none of them sends nothing.
class StandInWeapons : public SeatState {
 public:
  explicit StandInWeapons(Player& player) : player_(player) {}
  // Brings what has been begun to its end.
  void Tick() override;
  // A tick of play, in which it may begin something.
  void Play();

  // Announces a shot that is about to be fired, and gives its type.
  uint8_t PrepareShot();
  // Lets a skill's shot catch more fish than the one that it has hit.
  void Spread(uint16_t shotId, std::vector<UdpShotDeadFishInfoDef>& netted);

 private:
  template <class... Parts>
  void Send(int type, const Parts&... parts);
  std::vector<UdpShotDeadFishInfoDef> SomeFish(size_t most) const;
  void UseSkill();
  struct Grade {
    int vipLevel;
    int skill;
  };
  void UseBestOf(std::span<const Grade> grades);
  void Throw();
  void LandWarhead();
  void SwitchBeam(bool on);

  Player& player_;
  int ticksPlayed_ = 0;
  int skill_ = 0;  // while it lasts
  int ticksOfSkillLeft_ = 0;
  int ticksOfBeamLeft_ = 0;
  int warhead_ = 0;
  int ticksToLanding_ = 0;
};

}  // namespace localserver
