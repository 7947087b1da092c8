#pragma once

#include <lauxlib.h>
#include <lua.h>

#include <exception>
#include <memory>
#include <memory_resource>
#include <vector>

#include "engine/lua/LuaTable.h"

// The state behind a `LuaState`. Handles share it, so it is there to be asked when the state itself is gone.
//
// Lua is built as C++, so its errors run destructors. They aren't `std::exception`s, and those mean nothing to Lua:
// `Enter` turns the one into the other on the way in, and `Raising` on the way out.
struct LuaCore : std::enable_shared_from_this<LuaCore> {
  static LuaCore& Of(lua_State* L) { return **static_cast<LuaCore**>(lua_getextraspace(L)); }

  // Runs `work(L)` on an empty stack; a failure in it throws a `LuaError`.
  template <class Work>
  void Enter(Work work) {
    EnterWith([](void* context, lua_State* L) { (*static_cast<Work*>(context))(L); }, &work);
  }
  // The state is closed as soon as none of its scripts is running.
  void Close();
  void ReleaseDropped();

  std::pmr::unsynchronized_pool_resource smallBlocks;  // scripts make and drop small things all the time
  lua_State* state = nullptr;
  bool alive = true;
  int depth = 0;
  std::vector<int> dropped;  // references of anchors that are gone

 private:
  void EnterWith(void (*work)(void* context, lua_State* L), void* context);
};

// Lets an interruption reach what `coroutine.resume` runs.
void WatchCoroutines(lua_State* L);

// A reference from native code to a table or a function.
struct LuaAnchor {
  static std::shared_ptr<LuaAnchor> To(lua_State* L, int index);
  ~LuaAnchor() { core->dropped.push_back(reference); }

  bool IsOf(lua_State* L) const { return core.get() == &LuaCore::Of(L); }
  void Push(lua_State* L) const { lua_rawgeti(L, LUA_REGISTRYINDEX, reference); }

  std::shared_ptr<LuaCore> core;
  int reference;
  const void* identity;
};

// The body of a function that Lua calls: what `work` throws becomes a Lua error, which begins with `subject`.
template <class Work>
int Raising(lua_State* L, const char* subject, Work work) {
  try {
    return work();
  } catch (const std::exception& failure) {
    return luaL_error(L, "%s%s%s", subject, *subject ? ": " : "", failure.what());
  }
}

inline std::string_view TextAt(lua_State* L, int index) {
  size_t length = 0;
  const char* const text = lua_tolstring(L, index, &length);
  return {text, length};
}

inline void PushText(lua_State* L, std::string_view text) { lua_pushlstring(L, text.data(), text.size()); }

template <class T>
const T& Upvalue(lua_State* L, int number) {
  return *static_cast<const T*>(lua_touserdata(L, lua_upvalueindex(number)));
}

inline void PushAddress(lua_State* L, const void* address) { lua_pushlightuserdata(L, const_cast<void*>(address)); }

// Pushes the table that the registry keeps under `key`; when there is none yet, a new one that `fill` has seen.
template <class Fill>
void PushRegistered(lua_State* L, const void* key, Fill fill) {
  if (lua_rawgetp(L, LUA_REGISTRYINDEX, key) != LUA_TNIL) return;
  lua_pop(L, 1);
  luaL_checkstack(L, LUA_MINSTACK, nullptr);
  lua_newtable(L);
  fill();
  lua_pushvalue(L, -1);
  lua_rawsetp(L, LUA_REGISTRYINDEX, key);
}
