/*
 * Makes twelve invented players out of a table of roles and lends them to tables. The constructor
 * shuffles the roles and fits out an account for each, and from then on the list is a queue:
 * whoever is called moves to its end. The user id holds the role's place in the table, by which
 * the taste is found again.
 */
#include "localserver/room/company/Cast.h"

#include "data/profiles/ZQ_GlobalInfoProfiles.h"
#include "localserver/Calendar.h"
#include "localserver/LocalServer.h"
#include "localserver/economy/Grants.h"
#include "localserver/economy/Recharge.h"
#include "localserver/economy/Weapons.h"

namespace localserver {

namespace {

constexpr int kFirstUserId = 8'000'000;  // far above those of the ledger

struct Role {
  const char* name;
  int level;
  int vipLevel;
  int gun;
  int wings;  // 0 for none
  int taste;  // in bets
};

// The aquarium's neighbours come first.
constexpr Role kCast[] = {
    {"深海船长", 46, 6, 1201, 616, 2}, {"珊瑚姑娘", 33, 3, 1105, 617, 0}, {"海螺爷爷", 28, 2, 1103, 0, -2},
    {"小浪花", 19, 1, 1102, 0, -1},    {"泡泡", 12, 1, 1000, 0, -1},      {"贝贝", 9, 1, 1101, 0, 0},
    {"大炮哥", 50, 8, 1203, 616, 3},   {"柠檬不酸", 24, 2, 1101, 617, 0}, {"夜猫子阿明", 37, 4, 1104, 0, 1},
    {"老张爱打鱼", 41, 5, 1104, 0, 1}, {"七月的风", 16, 1, 1102, 0, 0},   {"龙虾不吃素", 30, 7, 1202, 617, 1},
};

// The prop is granted first, so that the account has it when it is put on. A role that can't wear
// its prop ends the making of the cast.
void PutOn(Account& account, Weapon::Kind kind, int propId) {
  Grant(account, propId, kForEver);
  if (Equip(account, kind, propId) != Equipping::kDone) {
    throw std::logic_error(fmt::format("nobody can wear {}", propId));
  }
}

void Become(Account& account, const Role& role) {
  // `role` must be the element of `kCast` itself, since a copy has no index there: the seventh
  // role becomes 8'000'006.
  account.id = kFirstUserId + (&role - kCast);
  account.name = account.nickName = role.name;
  account.registeredAt = calendar::Now();
  account.level = role.level;
  account.gunBet = ZQ_GlobalInfoProfiles::m_listAllBets.back();
  RechargeToVip(account, role.vipLevel);
  PutOn(account, Weapon::kGun, role.gun);
  if (role.wings != 0) PutOn(account, Weapon::kWing, role.wings);
}

}  // namespace

Cast::Cast(LocalServer& server) : server_(server) {
  std::vector<const Role*> roles;
  for (const Role& role : kCast) roles.push_back(&role);
  server.chance.Of("company").Shuffle(roles);
  for (const Role* role : roles) Become(accounts_.emplace_back(), *role);
}

Account* Cast::CallSomebody() {
  const auto idle = std::ranges::find_if(accounts_, [&](const Account& each) { return !server_.FindPlayer(each.id); });
  if (idle == accounts_.end()) return nullptr;
  // Relinks the node without copying it, so pointers to the accounts stay valid.
  accounts_.splice(accounts_.end(), accounts_, idle);
  return &accounts_.back();
}

int Cast::TasteOf(const Account& account) { return kCast[account.id - kFirstUserId].taste; }

}  // namespace localserver
