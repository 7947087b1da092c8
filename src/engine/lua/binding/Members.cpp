/*
 * Lets scripts reach classes, enums, namespaces and their members by name. A missing global goes
 * through `PushNamed`, which makes the table of a class or enum on first use and keeps it in the
 * registry. Lookups on an object end in `GetMember`, those on a class table in `GetStaticMember`.
 * Methods and nested names are remembered once found, whereas fields are read anew each time
 * because their values change.
 */
#include "engine/lua/binding/Members.h"

#include <stdexcept>

#include "engine/lua/binding/Calls.h"
#include "engine/lua/binding/Convert.h"

namespace {

constexpr char kClassKey = 0;  // in the metatable of a class's table

void PushClass(lua_State* L, const ClassInfo& type);
void AddScopeAccess(lua_State* L, std::string_view prefix);

// The type is checked first because `lua_tolstring` turns a number into a text in place, which
// would spoil the key for later lookups.
std::string_view KeyAt(lua_State* L, int index) { return lua_type(L, index) == LUA_TSTRING ? TextAt(L, index) : ""; }

// The key at index 2 names a field of the object at index 1, or of the class.
class FieldAccess {
 public:
  FieldAccess(lua_State* L, const ClassInfo& type, const Proxy* holder) : L(L), holder_(holder) {
    const std::string_view name = KeyAt(L, 2);
    for (const ClassInfo* owner : type.Lineage()) {
      for (const FieldInfo& field : owner->fields) {
        // Without an object, as in `Class.name`, instance fields are passed over.
        if (field.name != name || !field.isPublic || (!holder && !field.IsStatic())) continue;
        owner_ = owner;
        field_ = &field;
        return;
      }
    }
  }

  explicit operator bool() const { return field_; }

  int Get() const {
    return Named([&] {
      // A record inside an object is lent under the object's own tenure, while a static field
      // depends on no object.
      const Tenure tenure = field_->IsStatic() ? Tenure() : holder_->tenure;
      // A constant is handed out as a copy, so that a script's changes don't reach it.
      PushToLua(L, *field_->type, Address(), field_->isConst ? Giving::Copy : Giving::InPlace, tenure);
      return 1;
    });
  }

  int Set() const {
    return Named([&] {
      if (field_->isConst) throw std::runtime_error("it is constant");
      if (field_->type->kind == TypeKind::Pointer) throw std::runtime_error("a plain pointer can only be read");
      ReadFromLua(L, 3, *field_->type, Address(), nullptr);
      return 0;
    });
  }

 private:
  // The field may come from a base, so the object is first viewed as the class that declares the
  // field.
  void* Address() const { return field_->Address(field_->IsStatic() ? nullptr : holder_->Target().As(*owner_->id)); }

  template <class Work>
  int Named(Work work) const {
    // Puts the name of the field in front of a failure, as in "Point.x: it is constant".
    try {
      return work();
    } catch (const std::exception& failure) {
      return luaL_error(L, "%s.%s: %s", owner_->ShortName().data(), field_->name, failure.what());
    }
  }

  lua_State* const L;
  const Proxy* const holder_;
  const ClassInfo* owner_ = nullptr;
  const FieldInfo* field_ = nullptr;
};

// Stores the value on top of the stack under the key at index 2, and leaves it there as the result.
int Remember(lua_State* L, int table) {
  // The key and a second copy of the value are used up by `lua_rawset`, so the original is left on
  // top.
  lua_pushvalue(L, 2);
  lua_pushvalue(L, -2);
  lua_rawset(L, table);
  return 1;
}

// What scripts have put into the table of the class or of a base.
int PushAddedMember(lua_State* L, const ClassInfo& type) {
  for (const ClassInfo* owner : type.Lineage()) {
    PushClass(L, *owner);
    lua_pushvalue(L, 2);
    // A plain lookup would call `GetStaticMember`, which ends up here again.
    if (lua_rawget(L, -2) != LUA_TNIL) return 1;
    lua_pop(L, 2);
  }
  return 0;
}

// Upvalues: the class, and its methods as far as they were asked for.
int GetMember(lua_State* L) {
  // Remembered methods come first, then fields, then methods not asked for before, and last what
  // scripts have added. A script's addition therefore can't hide a native member of the same name.
  lua_pushvalue(L, 2);
  if (lua_rawget(L, lua_upvalueindex(2)) != LUA_TNIL) return 1;
  const auto& type = Upvalue<ClassInfo>(L, 1);
  if (const FieldAccess field{L, type, Proxy::At(L, 1)}) return field.Get();
  if (PushMethod(L, type, KeyAt(L, 2))) return Remember(L, lua_upvalueindex(2));
  return PushAddedMember(L, type);
}

int SetMember(lua_State* L) {
  const auto& type = Upvalue<ClassInfo>(L, 1);
  if (const FieldAccess field{L, type, Proxy::At(L, 1)}) return field.Set();
  // Scripts can add members to a class table, but not to a single object.
  return luaL_error(L, "%s has no field %s", type.name, luaL_tolstring(L, 2, nullptr));
}

void PushEnum(lua_State* L, const EnumInfo& type) {
  PushRegistered(L, &type, [&] {
    for (const auto& [name, value] : type.items) {
      lua_pushinteger(L, value);
      lua_setfield(L, -2, name);
    }
  });
}

// A class, an enum or a namespace.
bool PushNamed(lua_State* L, const std::string& name) {
  const ClassInfo* const type = ClassInfo::Find(name);
  const EnumInfo* const enumeration = EnumInfo::Find(name);
  // If both are found, the class wins unless the enum is called exactly that.
  if (enumeration && (!type || enumeration->name == name)) {
    PushEnum(L, *enumeration);
  } else if (type) {
    PushClass(L, *type);
  } else if (ClassInfo::IsScope(name)) {
    // This table isn't registered; the callers store it under its key, so it is made once for each
    // place that asks.
    lua_newtable(L);
    AddScopeAccess(L, name + "::");
  } else {
    return false;
  }
  return true;
}

int GetStaticMember(lua_State* L) {
  const auto& type = Upvalue<ClassInfo>(L, 1);
  // Lua calls this only for keys that the table lacks, so whatever is remembered in it doesn't
  // come here again.
  if (const FieldAccess field{L, type, nullptr}) return field.Get();
  if (PushMethod(L, type, KeyAt(L, 2))) return Remember(L, 1);
  for (const ClassInfo* owner : type.Lineage()) {
    // For the key `Style` on `Panel` this tries `Panel::Style`, then the same name within the
    // bases.
    if (PushNamed(L, fmt::format("{}::{}", owner->name, KeyAt(L, 2)))) return Remember(L, 1);
  }
  return PushAddedMember(L, type);
}

int SetStaticMember(lua_State* L) {
  if (const FieldAccess field{L, Upvalue<ClassInfo>(L, 1), nullptr}) return field.Set();
  // Anything but a static field is stored in the class table itself, where objects find it through
  // `PushAddedMember`.
  lua_rawset(L, 1);
  return 0;
}

void SetMetamethod(lua_State* L, const char* name, lua_CFunction function, const ClassInfo& type) {
  PushAddress(L, &type);
  lua_pushcclosure(L, function, 1);
  lua_setfield(L, -2, name);
}

void PushClass(lua_State* L, const ClassInfo& type) {
  // One table for each class, so what scripts put into it is there at every later lookup.
  PushRegistered(L, &type, [&] {
    lua_newtable(L);
    SetMetamethod(L, "__index", GetStaticMember, type);
    SetMetamethod(L, "__newindex", SetStaticMember, type);
    PushConstructor(L, type);
    lua_setfield(L, -2, "__call");
    PushAddress(L, &type);
    // The address of `kClassKey` can't clash with a text key, so `ClassAt` can tell a class table
    // from others.
    lua_rawsetp(L, -2, &kClassKey);
    lua_setmetatable(L, -2);
  });
}

// Upvalue: the namespace with its two colons.
int GetFromScope(lua_State* L) {
  // An unknown name gives nil and isn't remembered, so it is looked up again next time.
  return PushNamed(L, std::string(TextAt(L, lua_upvalueindex(1))).append(KeyAt(L, 2))) ? Remember(L, 1) : 0;
}

void AddScopeAccess(lua_State* L, std::string_view prefix) {
  lua_newtable(L);
  PushText(L, prefix);
  lua_pushcclosure(L, GetFromScope, 1);
  lua_setfield(L, -2, "__index");
  lua_setmetatable(L, -2);
}

int IsAlive(lua_State* L) {
  const Proxy* const proxy = Proxy::At(L, 1);
  // A value that isn't a proxy counts as alive unless it is nil or missing.
  lua_pushboolean(L, proxy ? proxy->IsAlive() : !lua_isnoneornil(L, 1));
  return 1;
}

// Scripts can't call the generic methods of a scene object, so they get these: `object:GetComponent("UILabel")`.
template <class Find>
int WithComponentClass(lua_State* L, const char* title, Find find) {
  return Raising(L, title, [&] {
    const Proxy* const proxy = Proxy::At(L, 1);
    // Called with a dot, `object.GetComponent("UILabel")` has the text as its first argument, so
    // there is no proxy and the error below tells why.
    GameObject* const object = proxy ? proxy->Target().As<GameObject>() : nullptr;
    if (!object) throw std::runtime_error("must be called on a GameObject, with a colon");
    PushValue(L, find(*object, NamedClass(L, 2)));
    return 1;
  });
}

Value FirstOfClass(const std::vector<Ref<Component>>& components, const ClassInfo& type) {
  for (const Ref<Component>& component : components) {
    // A component of a derived class matches too.
    if (component && Instance::Of(*component).As(*type.id)) return component;
  }
  return {};
}

int GetComponent(lua_State* L) {
  return WithComponentClass(L, "GameObject.GetComponent", [](GameObject& object, const ClassInfo& type) {
    return FirstOfClass(object.GetAll<Component>(), type);
  });
}

int GetComponentBelow(lua_State* L) {
  return WithComponentClass(L, "GameObject.GetComponentBelow", [](GameObject& object, const ClassInfo& type) {
    return FirstOfClass(object.GetAllBelow<Component>(Search::All), type);
  });
}

int AddComponent(lua_State* L) {
  return WithComponentClass(L, "GameObject.AddComponent", [](GameObject& object, const ClassInfo& type) {
    return Value(object.Attach(CreateComponent(type.name)));
  });
}

}  // namespace

void OpenClasses(lua_State* L) {
  constexpr luaL_Reg kGlobals[] = {{"ReplaceMethod", ReplaceMethod}, {"IsAlive", IsAlive}, {}};
  constexpr luaL_Reg kComponentSearches[] = {
      {"GetComponent", GetComponent}, {"GetComponentBelow", GetComponentBelow}, {"AddComponent", AddComponent}, {}};
  lua_pushglobaltable(L);
  luaL_setfuncs(L, kGlobals, 0);
  // With an empty prefix a missing global is looked up by its bare name, then stored as a global.
  AddScopeAccess(L, "");
  PushClass(L, *ClassInfo::Find(typeid(GameObject)));
  // These go through `__newindex` into the class table, so objects find them like members that a
  // script has added.
  luaL_setfuncs(L, kComponentSearches, 0);
  lua_pop(L, 2);
}

void AddMemberAccess(lua_State* L, const ClassInfo& type) {
  SetMetamethod(L, "__newindex", SetMember, type);
  PushAddress(L, &type);
  // `GetMember` keeps its methods in this table, which belongs to the metatable on top of the
  // stack.
  lua_newtable(L);
  lua_pushcclosure(L, GetMember, 2);
  lua_setfield(L, -2, "__index");
}

const ClassInfo* ClassAt(lua_State* L, int index) {
  if (!lua_getmetatable(L, index)) return nullptr;
  lua_rawgetp(L, -1, &kClassKey);
  // Null if the metatable has no such entry, as with a table that isn't a class.
  const auto* const type = static_cast<const ClassInfo*>(lua_touserdata(L, -1));
  lua_pop(L, 2);
  return type;
}

const ClassInfo& NamedClass(lua_State* L, int index) {
  const ClassInfo* const type = lua_istable(L, index) ? ClassAt(L, index) : ClassInfo::Find(KeyAt(L, index));
  // Throws a C++ exception, so callers have to be inside `Raising`.
  if (!type) throw std::runtime_error(fmt::format("no class is called \"{}\"", KeyAt(L, index)));
  return *type;
}
