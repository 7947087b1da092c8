/*
 * Turns native values into Lua values on top of the stack. `PushToLua` goes by a type description
 * and an address, `PushValue` by the kind that a `Value` holds, and both call themselves for what
 * containers hold. Records end up as proxies, either to a copy that the proxy owns or to the
 * native memory under the given tenure. Kinds without a counterpart become nil.
 */
#include "engine/lua/binding/Calls.h"
#include "engine/lua/binding/Convert.h"

namespace {

void PushRecord(lua_State* L, Instance record, Giving giving, const Tenure& tenure) {
  if (!record) return lua_pushnil(L);
  const ClassInfo& type = *record.type;
  if (IsHandle(&type) && PushHandle(L, *record.As<LuaHandle>())) return;
  if (giving == Giving::InPlace || !type.assign || !type.construct) return Proxy::Push(L, record, tenure);
  // The proxy owns this copy, so it stays valid however long the script keeps it, and changes to
  // it don't reach the original.
  std::shared_ptr<void> copy = type.MakeShared();
  type.assign(copy.get(), record.address);
  Proxy::Push(L, {&type, copy.get()}, {.owner = copy});
}

void PushElements(lua_State* L, const TypeInfo& type, const void* address, const Tenure& tenure) {
  if (IsBytes(type)) return PushText(L, ReadBytes(type, address));
  luaL_checkstack(L, LUA_MINSTACK, nullptr);
  lua_newtable(L);
  lua_Integer count = 0;
  // Lists give no key and are numbered from 1. A null element still uses up its number: of {a,
  // null, c}, c lands at 3.
  ForEachElement(type, address, [&](const void* key, const void* element) {
    key ? PushToLua(L, *type.key, key, Giving::Copy, tenure) : lua_pushinteger(L, ++count);
    PushToLua(L, *type.element, element, Giving::Copy, tenure);
    // Lua refuses nil as a key, so such a pair is dropped instead of failing the whole push.
    lua_isnil(L, -2) ? lua_pop(L, 2) : lua_rawset(L, -3);
  });
}

void PushOptional(lua_State* L, const TypeInfo& type, const void* address, const Tenure& tenure) {
  // Stays null if the optional is empty, because the loop below then has nothing to visit.
  const void* content = nullptr;
  ForEachElement(type, address, [&](const void*, const void* element) { content = element; });
  content ? PushToLua(L, *type.element, content, Giving::Copy, tenure) : lua_pushnil(L);
}

}  // namespace

bool PushHandle(lua_State* L, const LuaHandle& handle) {
  // An empty handle belongs to no state, so it goes as nil and counts as pushed.
  if (handle && !handle.Anchor()->IsOf(L)) return false;
  handle ? handle.Anchor()->Push(L) : lua_pushnil(L);
  return true;
}

bool IsHandle(const ClassInfo* type) {
  return type && (type->id == &typeid(LuaTable) || type->id == &typeid(LuaFunction));
}

void PushToLua(lua_State* L, const TypeInfo& type, const void* address, Giving giving, const Tenure& tenure) {
  using enum TypeKind;
  void* const place = const_cast<void*>(address);
  switch (type.kind) {
    case Bool:
      return lua_pushboolean(L, ReadInteger(type, address));
    case Signed:
    case Unsigned:
    case Enum:
      return lua_pushinteger(L, ReadInteger(type, address));
    case Float:
      return lua_pushnumber(L, ReadFloat(type, address));
    case String:
    case StringView:
    case CString:
    case FixedText:
      return PushText(L, ReadText(type, address));
    case Value:
      return PushValue(L, *static_cast<const ::Value*>(address));
    case Record:
      // A derived object seen through its base goes as what it really is, so a copy keeps the
      // derived part too.
      return PushRecord(L, Instance{type.Class(), place}.MostDerived(), giving, tenure);
    case Shared:
      // The proxy takes a share in the ownership, so the target outlives the native pointer if
      // need be.
      return Proxy::Push(L, ReadTarget(type, address), {.owner = SharedOwner(address)});
    case Ref:
      return Proxy::Push(L, ReadTarget(type, address), {});
    case Unique:
    case Pointer:
      // The target is copied if its class allows. Otherwise the proxy points at it and gets the
      // watch, but no ownership.
      return PushRecord(L, ReadTarget(type, address), Giving::Copy, {.watch = tenure.watch});
    case Optional:
      return PushOptional(L, type, address, tenure);
    case List:
    case Array:
    case Span:
    case Map:
      return PushElements(L, type, address, tenure);
    case Callback:
      return PushCallback(L, type, *static_cast<const CallbackBase*>(address));
    case Event:
      // An event can't be copied, so it is reachable only where it lives.
      return giving == Giving::InPlace ? Proxy::Push(L, type, place, tenure) : lua_pushnil(L);
    default:
      return lua_pushnil(L);
  }
}

void PushValue(lua_State* L, const Value& value) {
  luaL_checkstack(L, LUA_MINSTACK, nullptr);
  switch (value.GetKind()) {
    case Value::Kind::Nothing:
      return lua_pushnil(L);
    case Value::Kind::Bool:
      return lua_pushboolean(L, value.As<bool>());
    case Value::Kind::Integer:
      return lua_pushinteger(L, value.As<int64_t>());
    case Value::Kind::Number:
      return lua_pushnumber(L, value.As<double>());
    case Value::Kind::Text:
      return PushText(L, value.As<std::string_view>());
    case Value::Kind::Object:
      return Proxy::Push(L, Instance::Of(value), {});
    case Value::Kind::Box: {
      const Instance boxed = Instance::Of(value);
      // A boxed table or function of this state is unwrapped; one of another state goes on as a
      // proxy that shares the box's data.
      if (IsHandle(boxed.type) && PushHandle(L, *boxed.As<LuaHandle>())) return;
      return Proxy::Push(L, boxed, {.owner = value.GetBox()->data});
    }
    case Value::Kind::List:
      lua_createtable(L, value.Items().size(), 0);
      for (lua_Integer count = 0; const Value& item : value.Items()) {
        PushValue(L, item);
        lua_rawseti(L, -2, ++count);
      }
  }
}
