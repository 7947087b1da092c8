/*
 * Gives native things to scripts as userdata holding a `Proxy`, and supplies their metatables. A
 * push makes new userdata in `PushNew`, unless the target is an object whose live proxy is still
 * in a weak table by address; scripts then get that same userdata back. Methods of events reach
 * the native side through `Target`, which checks the tenure first, so a script may hold a proxy
 * longer than the thing lives.
 */
#include "engine/lua/binding/Proxy.h"

#include <stdexcept>

#include "engine/lua/binding/Convert.h"
#include "engine/lua/binding/Members.h"

namespace {

// Lua frees the memory without running C++ destructors, so clearing the tenure is what releases a
// shared owner.
int Collect(lua_State* L) {
  Proxy& proxy = *Proxy::At(L, 1);
  proxy.target.address = nullptr;  // a finalizer of a script may still meet it
  proxy.tenure = {};
  return 0;
}

// Lua asks this only for two different userdata. Records and events get a new one at each push, so
// equality goes by type and address.
int AreEqual(lua_State* L) {
  const Proxy* const left = Proxy::At(L, 1);
  const Proxy* const right = Proxy::At(L, 2);
  lua_pushboolean(L, left && right && left->IsAlive() && right->IsAlive() && left->target.type == right->target.type &&
                         left->target.address == right->target.address);
  return 1;
}

int ToText(lua_State* L) {
  const Proxy& proxy = *Proxy::At(L, 1);
  lua_pushfstring(L, proxy.IsAlive() ? "%s: %p" : "destroyed %s", proxy.TypeName(), proxy.target.address);
  return 1;
}

void AddCommonMetamethods(lua_State* L) {
  constexpr luaL_Reg kFunctions[] = {{"__gc", Collect}, {"__eq", AreEqual}, {"__tostring", ToText}, {}};
  luaL_setfuncs(L, kFunctions, 0);
  // `getmetatable` then gives scripts false instead of the table itself.
  lua_pushboolean(L, false);
  lua_setfield(L, -2, "__metatable");
}

template <class Change>
int ChangeEvent(lua_State* L, const char* name, Change change) {
  return Raising(L, name, [&] {
    const Proxy* const proxy = Proxy::At(L, 1);
    if (!proxy || !proxy->other || proxy->other->kind != TypeKind::Event) throw std::runtime_error("event expected");
    CallbackBase listener;
    // `Clear` needs no listener, so a missing one is filled up with nil to make index 2 valid.
    lua_settop(L, 2);
    ReadFromLua(L, 2, *proxy->other->element, &listener, nullptr);
    change(*static_cast<ErasedEvent*>(proxy->Target().address), listener);
    return 0;
  });
}

void AddEventMethods(lua_State* L) {
  constexpr luaL_Reg kMethods[] = {
      {"Add", [](lua_State* L) { return ChangeEvent(L, "Add", [](auto& event, auto& one) { event.Add(one); }); }},
      {"Set", [](lua_State* L) { return ChangeEvent(L, "Set", [](auto& event, auto& one) { event.Set(one); }); }},
      {"Remove",
       [](lua_State* L) { return ChangeEvent(L, "Remove", [](auto& event, auto& one) { event.Remove(one); }); }},
      {"Clear", [](lua_State* L) { return ChangeEvent(L, "Clear", [](auto& event, auto&) { event.Clear(); }); }},
      {}};
  lua_newtable(L);
  luaL_setfuncs(L, kMethods, 0);
  lua_setfield(L, -2, "__index");
}

void PushNew(lua_State* L, Proxy proxy) {
  static const char kEventsKey = 0;
  // Read before `proxy` is moved from. It is null for events and callbacks, which share one
  // metatable.
  const ClassInfo* const type = proxy.target.type;
  new (lua_newuserdatauv(L, sizeof(Proxy), 0)) Proxy(std::move(proxy));
  PushRegistered(L, type ? static_cast<const void*>(&type->fields) : &kEventsKey, [&] {
    AddCommonMetamethods(L);
    type ? AddMemberAccess(L, *type) : AddEventMethods(L);
  });
  lua_setmetatable(L, -2);
}

// The proxies of objects by address, for as long as scripts hold them.
void PushKnownObjects(lua_State* L) {
  static const char kKey = 0;
  PushRegistered(L, &kKey, [&] {
    lua_newtable(L);
    lua_pushliteral(L, "v");
    lua_setfield(L, -2, "__mode");
    lua_setmetatable(L, -2);
  });
}

}  // namespace

void Proxy::Push(lua_State* L, Instance target, Tenure tenure) {
  luaL_checkstack(L, LUA_MINSTACK, nullptr);
  const Object* const object = target.As<Object>();
  if (!target || (object && object->IsGone())) return lua_pushnil(L);
  if (!object) return PushNew(L, {target, nullptr, std::move(tenure)});

  PushKnownObjects(L);
  lua_rawgetp(L, -1, object);
  // An address may be used again by a newer object, so a proxy found there counts only while it is
  // alive and of the same type. Otherwise a fresh one takes over its entry.
  if (Proxy* const known = At(L, -1); known && known->IsAlive() && known->target.type == target.type) {
    // A proxy first pushed without an owner takes a share now, and holds it until it is collected.
    if (!known->tenure.owner) known->tenure.owner = std::move(tenure.owner);
  } else {
    lua_pop(L, 1);
    PushNew(L, {target, nullptr, {object->Watch(), std::move(tenure.owner)}});
    lua_pushvalue(L, -1);
    lua_rawsetp(L, -3, object);
  }
  lua_remove(L, -2);
}

void Proxy::Push(lua_State* L, const TypeInfo& type, void* address, Tenure tenure) {
  PushNew(L, {{nullptr, address}, &type, std::move(tenure)});
}

Instance Proxy::Target() const {
  if (!IsAlive()) throw std::runtime_error(fmt::format("the {} is destroyed", TypeName()));
  return target;
}
