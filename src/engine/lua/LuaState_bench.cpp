/*
 * Times two pairs of ways to do the same work. The first sets a method with a `REPLACEABLE` line
 * against the same method without it. The second has one Lua loop call `Tally::Add`, once through
 * the binding and once through a hand-written C function. Both set a global `tally` and share
 * `RunCallingLoop`, so only the way from the script to the method differs.
 */
#include "engine/lua/LuaState.h"

#include <lauxlib.h>

#include "engine/lua/Tally_bench.h"
#include "engine/reflect/Replaceable.h"
#include "testing/bench/Comparison.h"

int Tally::Add(int step) { return total_ += step; }

int Tally::AddReplaceably(int step) {
  REPLACEABLE(this, step);
  return total_ += step;
}

namespace {

template <int (Tally::*method)(int)>
void NativeCalls(benchmark::State& state) {
  Tally tally;
  for (auto _ : state) benchmark::DoNotOptimize((tally.*method)(1));
}

const Comparison replaceable("a one-line replaceable method, nothing replaced", 2,
                             Timed(NativeCalls<&Tally::AddReplaceably>), Timed(NativeCalls<&Tally::Add>));

void RunCallingLoop(benchmark::State& state, const LuaState& lua) {
  // The local spares the loop a lookup of the global on every call, which would otherwise be timed
  // too.
  const LuaFunction loop = lua.Compile("local tally = tally; for i = 1, 1000 do tally:Add(i) end");
  for (auto _ : state) loop();
}

void ThroughTheBinding(benchmark::State& state) {
  Tally tally;
  const LuaState lua;
  lua.Globals().Set("tally", tally);
  RunCallingLoop(state, lua);
}

constexpr char kMetatable[] = "Tally";

int HandWrittenAdd(lua_State* L) {
  Tally* const tally = *static_cast<Tally**>(luaL_checkudata(L, 1, kMetatable));
  lua_pushinteger(L, tally->Add(luaL_checkinteger(L, 2)));
  return 1;
}

void ThroughAHandWrittenFunction(benchmark::State& state) {
  // Declared before the state, so it outlives the userdata, which holds only its address.
  Tally tally;
  const LuaState lua;
  lua_State* const L = lua.Raw();
  *static_cast<Tally**>(lua_newuserdatauv(L, sizeof(Tally*), 0)) = &tally;
  luaL_newmetatable(L, kMetatable);
  lua_newtable(L);
  lua_pushcfunction(L, HandWrittenAdd);
  lua_setfield(L, -2, "Add");
  lua_setfield(L, -2, "__index");
  lua_setmetatable(L, -2);
  lua_setglobal(L, "tally");
  RunCallingLoop(state, lua);
}

const Comparison call("Lua calls a native method 1,000 times", 2, Timed(ThroughTheBinding),
                      Timed(ThroughAHandWrittenFunction));

}  // namespace
