#pragma once

#include <cstdint>
#include <map>
#include <set>
#include <vector>

#include "pets/protocol/PetRecords.h"

struct FishPetAttri;

namespace localserver {

class Chance;
struct Account;
struct Caller;

using PetProps = std::vector<FishPetPropInfoDef>;

// The result of a request that is refused without throwing the player out, as an error block would.
inline constexpr int kAquariumRefuses = 1;
// The client runs its own clocks, and reports a feeding up to ten seconds after it has begun to count.
inline constexpr int kAquariumSlackSeconds = 15;

struct KeptPet {
  FishPetSimpleInfoDef record;  // one that has been fed stays `PRODUCE_STATUS` here until it is harvested
  int64_t ripeAt = 0;           // Unix seconds, so that it ripens while the game is closed
  AquariumPetExtraDrop drops;

  const FishPetAttri& Kind() const;
  bool IsInBowl() const { return record.iPosStatus == pets::kInBowl; }
  bool IsHungry() const { return record.iFishState == HUNGRY_STATUS; }
  bool IsRipe(int slackSeconds = 0) const;
  // As a client is to see it now.
  FishPetSimpleInfoDef Shown() const;
  // One pellet, of a food that the table has.
  void Eat(int foodId);
  void EatItsFill();
};

// One account's pets and all that goes with them. Money, experience and props here are the aquarium's own.
struct Aquarium {
  int level = 0;  // 0 until the player first comes
  int experience = 0;
  int capacity = 0;
  int money = 0;
  std::map<int, int> props;
  std::vector<KeptPet> kept;
  std::set<int> collected;  // kinds
  int lastPetId = 0;

  // Opens it, with a newcomer's belongings, when the account has none yet.
  static Aquarium& Of(Account& account);

  int Held(int propId) const;
  // Props are cut to what their row allows. An id that the aquarium doesn't know is passed over.
  void Gain(const FishPetPropInfoDef& prop);
  // As many levels as the experience is enough for. Clients see them come, so while the owner is away it waits.
  void RaiseLevel();
  // All or nothing.
  [[nodiscard]] bool Pay(const PetProps& price);

  // Null when there is none; valid until a pet comes or goes.
  KeptPet* Find(int petId);
  std::vector<int> KindsInBowl() const;
  int Charm() const;
  bool HasRoomInBowl() const { return std::ssize(KindsInBowl()) < capacity; }
  int RoomForPets() const;  // in bowl and warehouse together
  // Hungry, and in the bowl if that has room.
  KeptPet& Adopt(int kind);
  void Remove(int petId);
  // Pays its yield and its extra drops, makes it hungry, and rolls the next drops. It raises no level.
  void Harvest(KeptPet& pet, Chance& chance);
};

Chance& AquariumChance(Caller& caller);
void RollExtraDrops(KeptPet& pet, Chance& chance);
// Whether there is room for all of it: a prop, or pets of that kind.
bool Fits(Account& account, const FishPetPropInfoDef& goods);
// Gold and the props of the catalogue go to the account, and all else into its aquarium.
void Award(Account& account, const FishPetPropInfoDef& prop);
bool IsAquariumProp(int propId);

// For the counts of a reply.
int32_t CountOf(const auto& list) { return std::ssize(list); }

}  // namespace localserver
