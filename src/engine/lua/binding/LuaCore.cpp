/*
 * Runs native work inside a Lua state and looks after the references that native code holds in it.
 * `EnterWith` calls `RunEntry` under `lua_pcall`, so a failure in the work comes back as a
 * `LuaError` with a traceback. Meanwhile `running` names the state or coroutine that an
 * interruption has to hit. Closing a state that is still in use waits for the outermost call to
 * end.
 */
#include "engine/lua/binding/LuaCore.h"

#include "engine/lua/Interrupt.h"
#include "engine/lua/LuaState.h"
#include "engine/reflect/Replacements.h"

namespace {

struct Entry {
  void (*work)(void* context, lua_State* L);
  void* context;
};

std::atomic<lua_State*> running;  // the innermost state or coroutine that is running a script

void RaiseInterrupted(lua_State* L, lua_Debug*) {
  luaL_where(L, 0);
  lua_pushliteral(L, "interrupted");
  lua_concat(L, 2);
  lua_error(L);
}

void Interrupt(lua_State* L) {
  constexpr int kInstructions = 1'000'000;
  // The script may run up to a million more instructions before it fails. The hook stays, so one
  // that catches the error fails again after another million.
  lua_sethook(L, RaiseInterrupted, LUA_MASKCOUNT, kInstructions);
}

// False when there was no interruption: a script's own hook stays.
bool EndInterruption(lua_State* L) {
  if (lua_gethook(L) != RaiseInterrupted) return false;
  lua_sethook(L, nullptr, 0, 0);
  return true;
}

// In place of the library's `coroutine.resume`, which it has as its upvalue.
int Resume(lua_State* L) {
  lua_State* const routine = lua_tothread(L, 1);
  lua_pushvalue(L, lua_upvalueindex(1));
  lua_insert(L, 1);
  // Hooks belong to a single coroutine, so an interruption has to find the one that is about to
  // run.
  running = routine ? routine : L;
  lua_call(L, lua_gettop(L) - 1, LUA_MULTRET);
  running = L;
  if (routine && EndInterruption(routine)) Interrupt(L);  // which may ignore the failure, and go on for as long
  return lua_gettop(L);
}

int RunEntry(lua_State* L) {
  const Entry entry = *static_cast<Entry*>(lua_touserdata(L, 1));
  // The work counts its stack indices from 1.
  lua_settop(L, 0);
  return Raising(L, "", [&] {
    entry.work(entry.context, L);
    return 0;
  });
}

// A failure that comes through several calls back and forth keeps its first traceback.
int AddTraceback(lua_State* L) {
  // An error can be any value, such as a table, so it is turned into text first.
  const char* const message = luaL_tolstring(L, 1, nullptr);
  if (TextAt(L, -1).find("\nstack traceback:") == std::string_view::npos) luaL_traceback(L, L, message, 1);
  return 1;
}

}  // namespace

void InterruptScript() {
  if (lua_State* const L = running) Interrupt(L);
}

void WatchCoroutines(lua_State* L) {
  lua_getglobal(L, "coroutine");
  lua_getfield(L, -1, "resume");
  lua_pushcclosure(L, Resume, 1);
  lua_setfield(L, -2, "resume");
}

void LuaCore::EnterWith(void (*work)(void*, lua_State*), void* context) {
  if (!alive) throw LuaError("the Lua state is gone");
  if (!lua_checkstack(state, LUA_MINSTACK)) throw LuaError("stack overflow");
  // The work may drop the last other reference to this core, which is still needed after the call.
  const auto keep = shared_from_this();
  const int top = lua_gettop(state);
  Entry entry{work, context};
  lua_pushcfunction(state, AddTraceback);
  lua_pushcfunction(state, RunEntry);
  lua_pushlightuserdata(state, &entry);
  ++depth;
  lua_State* const outer = running.exchange(state);
  const bool failed = lua_pcall(state, 1, 0, top + 1) != LUA_OK;
  running = outer;
  // A nested call leaves the hook alone, or the script around it would escape the interruption.
  if (--depth == 0) EndInterruption(state);
  // Copied before the stack is cut, as Lua may free the text after that.
  const std::string failure(failed ? TextAt(state, -1) : "");
  lua_settop(state, top);
  // `Close` was called during the work and could only mark the state; it finishes once `depth` is
  // back to 0.
  if (!alive) Close();
  if (failed) throw LuaError(failure);
}

void LuaCore::Close() {
  alive = false;
  Replacements::DropDead();
  // `state` is null before the closing starts, so a second call does nothing.
  if (depth == 0 && state) lua_close(std::exchange(state, nullptr));
}

void LuaCore::ReleaseDropped() {
  if (!alive || !lua_checkstack(state, LUA_MINSTACK)) return;
  // Destructors of anchors only note their number; the slots are freed here, before a new anchor
  // is made.
  for (const int reference : dropped) luaL_unref(state, LUA_REGISTRYINDEX, reference);
  dropped.clear();
}

std::shared_ptr<LuaAnchor> LuaAnchor::To(lua_State* L, int index) {
  LuaCore& core = LuaCore::Of(L);
  core.ReleaseDropped();
  const void* const identity = lua_topointer(L, index);
  lua_pushvalue(L, index);
  // `luaL_ref` pops the copy pushed above, so the caller's stack is unchanged.
  return std::shared_ptr<LuaAnchor>(new LuaAnchor{core.shared_from_this(), luaL_ref(L, LUA_REGISTRYINDEX), identity});
}
