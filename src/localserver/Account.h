#pragma once

#include <cstdint>
#include <map>
#include <string>
#include <vector>

namespace localserver {

struct Prop {
  int count = 0;
  int expiresAt = 0;  // Unix seconds; 0 is never
  int used = 0;
  bool operator==(const Prop&) const = default;
};

struct Weapon {
  enum Kind { kGun = 0, kWing = 1 };

  int id = 0;  // unique within the account
  int kind = kGun;
  int propId = 0;
  int level = 0;
  int expiresAt = 0;  // Unix seconds; 0 is never
  bool equipped = false;
  bool featureOn = true;
  bool operator==(const Weapon&) const = default;
};

// A player and all that it has, the same for lobby and rooms. Just change it: the ledger writes what has changed before
// any answer leaves.
struct Account {
  int id = 0;
  std::string name;
  std::string nickName;
  int64_t gold = 0;
  int gems = 0;
  int level = 0;
  int experience = 0;
  int gunBet = 0;             // the highest that is unlocked
  std::map<int, Prop> props;  // by prop id
  std::vector<Weapon> weapons;
  // Whatever else a theme remembers about the player, under names of its own.
  std::map<std::string, int64_t> numbers;
  std::map<std::string, std::string> texts;

  // Each takes all or nothing, and tells which.
  [[nodiscard]] bool Pay(int64_t amount);
  [[nodiscard]] bool UseProp(int propId, int count = 1);
  int PropCount(int propId) const;

  bool operator==(const Account&) const = default;
};

}  // namespace localserver
