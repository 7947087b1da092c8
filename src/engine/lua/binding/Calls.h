#pragma once

#include <string_view>

#include "engine/lua/binding/Proxy.h"

// Calls in both directions.

// Pushes the function that stands for the public methods of that name, inherited ones too; false when there are none.
bool PushMethod(lua_State* L, const ClassInfo& type, std::string_view name);
// Pushes the function that makes one, to be called with the class's table first.
void PushConstructor(lua_State* L, const ClassInfo& type);

// A callback as a function, and a function as a callback.
void PushCallback(lua_State* L, const TypeInfo& type, const CallbackBase& callback);
void PushNativeCallback(lua_State* L, const TypeInfo& type, const CallbackBase& callback);
CallbackBase CallbackAt(lua_State* L, int index, const TypeInfo& type);

// The scripts' `ReplaceMethod(class or its name, method, function or nil)`.
int ReplaceMethod(lua_State* L);
