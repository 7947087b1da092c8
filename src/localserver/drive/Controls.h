#pragma once

#include "engine/lua/LuaState.h"
#include "localserver/LocalServer.h"

// The global `server` of drive scripts, to which each feature adds from its own file. docs/drive.md lists what it has.
namespace localserver {

// One call from a script. Arguments are counted from 0, and whatever is thrown fails the script.
struct ControlCall {
  LocalServer& server;
  const LuaState& lua;
  const Value::List& arguments;

  bool Has(size_t index) const { return index < arguments.size() && !arguments[index].IsNothing(); }
  template <class T>
  T At(size_t index) const {
    if (!Has(index)) throw std::invalid_argument(fmt::format("argument {} is missing", index + 1));
    return arguments[index].As<T>();
  }
  template <class T>
  T At(size_t index, T fallback) const {
    return Has(index) ? At<T>(index) : fallback;
  }

  // The account that the first argument names, by name or by user id, and its player in a fishing room.
  Account& Who() const;
  Player& WhoPlays() const;

  // A map as a Lua table. A vector needs no help.
  template <class Map>
  LuaTable TableOf(const Map& map) const {
    const LuaTable table = lua.NewTable();
    for (const auto& [key, value] : map) table.Set(key, value);
    return table;
  }
};

// Functions of `server`, each as `void Spawn(ControlCall&)` or `Value Pot(ControlCall&)`:
//   const Controls kControls = {{"spawn", Spawn}, {"pot", Pot}};
class Controls {
 public:
  struct Row {
    Row(std::string name, Value (*ask)(ControlCall&));
    Row(std::string name, void (*act)(ControlCall&));

    std::string name;
    std::function<Value(ControlCall&)> function;
  };

  Controls(std::initializer_list<Row> rows);
  // The table that a script knows as `server`.
  static LuaTable MakeTable(LocalServer& server, const LuaState& lua);
};

// Entries of the table that `server.ledger(who)` gives, each as `Value Letters(ControlCall&)`:
//   const LedgerEntries kEntries = {{"letters", Letters}};
class LedgerEntries {
 public:
  using Entry = Value (*)(ControlCall& call);

  LedgerEntries(std::initializer_list<std::pair<std::string, Entry>> entries);
};

}  // namespace localserver
