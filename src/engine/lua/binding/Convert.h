#pragma once

#include "engine/lua/binding/Proxy.h"

// Between Lua's stack and native memory. A mismatch throws.

// How a record reaches a script. An `Object` always goes as itself.
enum class Giving { Copy, InPlace };

// Lists and maps become new tables, bytes a string. A record that can't be copied goes in place, under `tenure`.
void PushToLua(lua_State* L, const TypeInfo& type, const void* address, Giving giving, const Tenure& tenure);
void PushValue(lua_State* L, const Value& value);
// False, and pushes nothing, for a handle of another state, which goes as the record that it is.
bool PushHandle(lua_State* L, const LuaHandle& handle);

// `backing` keeps what views point into.
void ReadFromLua(lua_State* L, int index, const TypeInfo& type, void* address, Scratch* backing);
// The script's own record if it has one there, else a temporary.
void* BorrowFromLua(lua_State* L, int index, const TypeInfo& type, Scratch& scratch);
// A table or a function comes as a boxed handle.
Value ValueAt(lua_State* L, int index);

// How well it would convert, for the choice among overloads. Nil is a poor text: any other that takes nil comes first.
enum class Fit { None, Poor, Loose, Exact };
Fit FitOf(lua_State* L, int index, const TypeInfo& type);

// Whether that class is `LuaTable` or `LuaFunction`, which scripts know as what they hold.
bool IsHandle(const ClassInfo* type);
