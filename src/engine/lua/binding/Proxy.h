#pragma once

#include <memory>

#include "engine/lua/binding/LuaCore.h"
#include "engine/reflect/Storage.h"

// What says how long a piece of memory may be used: an object to watch, an owner to share, or neither for a static.
struct Tenure {
  LifeWatch watch;
  std::shared_ptr<void> owner;

  bool Holds() const { return !watch.Watching() || watch.Alive(); }
};

// The userdata by which a script has an object, a record, an event or a native callback.
struct Proxy {
  // Null when something else stands at that index.
  static Proxy* At(lua_State* L, int index) {
    void* const data = lua_touserdata(L, index);
    return data && lua_rawlen(L, index) == sizeof(Proxy) ? static_cast<Proxy*>(data) : nullptr;
  }
  // An `Object` is watched whatever the tenure, and is the same userdata each time. Nothing, or one that is gone, is
  // nil.
  static void Push(lua_State* L, Instance target, Tenure tenure);
  // Of an event or a callback.
  static void Push(lua_State* L, const TypeInfo& type, void* address, Tenure tenure);

  bool IsAlive() const { return target.address && tenure.Holds(); }
  // Throws when it is gone.
  Instance Target() const;
  const char* TypeName() const { return target.type ? target.type->name : other->name; }

  Instance target;
  const TypeInfo* other = nullptr;
  Tenure tenure;
};
