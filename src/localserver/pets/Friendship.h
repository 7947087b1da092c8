#pragma once

#include <map>
#include <set>
#include <vector>

#include "localserver/Calendar.h"
#include "localserver/pets/Aquarium.h"

namespace localserver {

// What a player has done for the aquariums of others, and they for the player's.
struct AquariumFriendship {
  static constexpr int kFullEnergy = 30;

  struct Visit {
    int id = 0;
    int visitorId = 0;
    int help = 0;  // a `pets::Help`
    int64_t at = 0;
  };

  int energy = 0;                              // each help costs one; the day's first entry fills it up
  int degree = 0;                              // each help gives one, and the draw takes all
  Daily<std::map<int, std::set<int>>> helped;  // by friend, the pets
  PetProps draws;                              // one a day, for seven days
  int lastDrawDay = 0;
  std::vector<Visit> visits;  // the newest first

  bool HasDrawnToday() const { return lastDrawDay == calendar::Today(); }
  // A full cycle starts anew on the day after its last draw.
  const PetProps& DrawsOfThisCycle();
  const std::set<int>& HelpedToday(int friendId) const;
};

// Feeds that pet its fill if it is hungry, or else harvests it for its owner, who gets a record of the visit.
void HelpPet(Account& owner, KeptPet& pet, const Account& visitor, Chance& chance);

}  // namespace localserver
