#pragma once

#include <cstdint>
#include <map>
#include <string>
#include <vector>

#include "localserver/storage/Storage.h"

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

// A player and all that it has, the same for lobby and rooms. The ledger writes what has changed before any answer
// leaves. Handlers change currencies, props and weapons only by `Grant` and `Take` (economy/Grants.h).
struct Account {
  int id = 0;
  std::string name;
  std::string nickName;
  int64_t registeredAt = 0;  // Unix seconds
  int64_t gold = 0;
  int64_t goldAtStake = 0;  // what a running game may still cost, so that nothing else can take it; never stored
  int gems = 0;
  int64_t energy = 0;
  int points = 0;         // bought with money; in hundredths, as the client counts them
  int rechargeTotal = 0;  // the points that were ever spent, in hundredths too: the VIP level follows from it
  int level = 0;
  int experience = 0;
  int gunBet = 0;             // the highest that is unlocked
  std::map<int, Prop> props;  // by prop id
  std::vector<Weapon> weapons;
  Storage storage;

  // What a feature remembers about the player, in a plain struct of its own: `account.Get<Mailbox>().letters`.
  template <class T>
  T& Get() {
    return storage.Get<T>();
  }
  template <class T>
  const T& Get() const {
    return storage.Get<T>();
  }

  // 0 once their time is up.
  int PropCount(int propId) const;
  // 1 on the day of the registration.
  int DaysRegistered() const;

  bool operator==(const Account&) const = default;
};

// Whether a prop or weapon with that `expiresAt` is out of date. Like the client, this allows it its last second.
bool HasExpired(int expiresAt);

}  // namespace localserver
