/*
 * Gathers functions that other files register by name and offers them to a drive script as one Lua
 * table. Constants such as `kControls` fill two registries when they are constructed, and
 * `MakeTable` later wraps what the first registry holds in Lua functions. A call from the script
 * becomes a `ControlCall`, whose `Who` and `WhoPlays` turn the first argument into an account or a
 * player. `Describe` builds the answer of `ledger` and lets the second registry add to it.
 */
#include "localserver/drive/Controls.h"

#include "localserver/economy/Recharge.h"
#include "localserver/economy/Weapons.h"

namespace localserver {

namespace {

using Functions = std::map<std::string, std::function<Value(ControlCall&)>>;

// A static inside a function exists from its first use, so constants of other files can register
// whatever order the files are initialised in.
Functions& AllControls() {
  static Functions all;
  return all;
}

Functions& AllEntries() {
  static Functions all;
  return all;
}

// The exception leaves the constructor of a namespace-scope constant, so a name that is used twice
// ends the program.
void Add(Functions& functions, const std::string& name, const Functions::mapped_type& function) {
  if (!functions.emplace(name, function).second) throw std::logic_error("drive scripts are offered two of " + name);
}

// Gives 0 when nothing of that kind is equipped. `Equipped` ignores expiry, so a worn weapon whose
// time is up still shows its id.
int EquippedId(const Account& account, Weapon::Kind kind) {
  const Weapon* weapon = Equipped(account, kind);
  return weapon ? weapon->propId : 0;
}

void DescribeBelongings(const Account& account, const LuaTable& table, const LuaState& lua) {
  const LuaTable props = lua.NewTable();
  // `PropCount` is also what `Held` goes by, so a script sees the number that `Take` would accept.
  for (const auto& entry : account.props) props.Set(entry.first, account.PropCount(entry.first));
  const LuaTable weapons = lua.NewTable();
  for (const Weapon& weapon : account.weapons) weapons.Set(weapon.propId, weapon.expiresAt);
  table.Set("props", props);
  table.Set("weapons", weapons);
  table.Set("gun", EquippedId(account, Weapon::kGun));
  table.Set("wings", EquippedId(account, Weapon::kWing));
}

Value Describe(ControlCall& call) {
  const Account& account = call.Who();
  const LuaTable table = call.lua.NewTable();
  table.Set("id", account.id);
  table.Set("nickname", account.nickName);
  table.Set("gold", account.gold);
  table.Set("gems", account.gems);
  table.Set("energy", account.energy);
  table.Set("points", account.points);
  table.Set("recharge_total", account.rechargeTotal);
  table.Set("vip", VipLevel(account));
  table.Set("level", account.level);
  table.Set("gun_bet", account.gunBet);
  DescribeBelongings(account, table, call.lua);
  // Each entry gets the same call, so its argument 0 is again the account.
  for (const auto& [name, entry] : AllEntries()) table.Set(name, entry(call));
  return table;
}

const Controls kControls = {{"ledger", Describe}};

}  // namespace

Account& ControlCall::Who() const {
  const Value who = At<Value>(0);
  // Only a text is looked up as a name. The text "12" is a name, the number 12 a user id.
  Account* account =
      who.GetKind() == Value::Kind::Text ? server.ledger.FindByName(who.ToString()) : server.ledger.Find(who.As<int>());
  if (!account) throw std::invalid_argument("there is no account " + who.ToString());
  return *account;
}

Player& ControlCall::WhoPlays() const {
  Player* player = server.FindPlayer(Who().id);
  if (!player) throw std::invalid_argument("that account is in no room");
  return *player;
}

Controls::Row::Row(std::string name, Value (*ask)(ControlCall&)) : name(std::move(name)), function(ask) {}

Controls::Row::Row(std::string name, void (*act)(ControlCall&))
    : name(std::move(name)), function([act](ControlCall& call) {
        // Gives a function without a result the signature of the others, so that one map holds
        // both kinds.
        act(call);
        return Value();
      }) {}

Controls::Controls(std::initializer_list<Row> rows) {
  for (const Row& row : rows) Add(AllControls(), row.name, row.function);
}

LuaTable Controls::MakeTable(LocalServer& server, const LuaState& lua) {
  const LuaTable table = lua.NewTable();
  for (const auto& control : AllControls()) {
    // `control` refers to the map's own element, which stays in place when more are added.
    // `server` and `lua` are held by reference too, so both must outlive the table.
    table.Set(control.first, lua.NewFunction([&server, &lua, &control](const Value::List& arguments) {
      ControlCall call{server, lua, arguments};
      return control.second(call);
    }));
  }
  return table;
}

LedgerEntries::LedgerEntries(std::initializer_list<std::pair<std::string, Entry>> entries) {
  for (const auto& [name, entry] : entries) Add(AllEntries(), name, entry);
}

}  // namespace localserver
