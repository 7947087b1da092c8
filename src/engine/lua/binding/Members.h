#pragma once

#include "engine/lua/binding/Proxy.h"

// What the names that scripts use stand for. Each is looked up when it is first used.

// Makes classes, enums and namespaces globals, and defines the binding's own functions.
void OpenClasses(lua_State* L);
// Gives the metatable on top of the stack its `__index` and `__newindex`.
void AddMemberAccess(lua_State* L, const ClassInfo& type);

// The class whose table stands there, or null.
const ClassInfo* ClassAt(lua_State* L, int index);
// The class whose table or name stands there; throws when there is none.
const ClassInfo& NamedClass(lua_State* L, int index);
