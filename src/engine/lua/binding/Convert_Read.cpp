/*
 * Reads Lua values into native memory and ranks how well they would fit. `ReadFromLua` picks the
 * conversion by the kind of the target, and lists, maps, optionals and fields come back to it for
 * what they contain; a value that doesn't suit ends in `ThrowMisfit`. `FitOf` asks similar
 * questions without writing anything, for choosing an overload. Stack indices must be absolute,
 * since the helpers push values while they still use them.
 */
#include <stdexcept>

#include "engine/lua/binding/Calls.h"
#include "engine/lua/binding/Convert.h"

namespace {

// Tables nest no deeper than a stack of this height allows, so one that contains itself is refused.
constexpr int kHighestStack = 400;

void MakeRoomForNesting(lua_State* L) {
  // Each list level keeps its element on the stack while that is read, so the height of the stack
  // tells the depth. The second test makes room for what the caller pushes next.
  if (lua_gettop(L) > kHighestStack || !lua_checkstack(L, LUA_MINSTACK)) {
    throw std::runtime_error("a table is nested too deeply");
  }
}

[[noreturn]] void ThrowMisfit(lua_State* L, int index, const TypeInfo& type) {
  const Proxy* const proxy = Proxy::At(L, index);
  // Lua would call any proxy "userdata", so the message takes the proxy's own type name.
  ThrowExpected(type, proxy ? proxy->TypeName() : luaL_typename(L, index));
}

bool HasRoomFor(const TypeInfo& type, int64_t integer) {
  // Whatever doesn't survive the way there and back is out of range: 300 in an 8-bit integer comes
  // back as 44.
  char stored[sizeof integer];
  WriteInteger(type, stored, integer);
  return ReadInteger(type, stored) == integer;
}

size_t CountEntries(lua_State* L, int table) {
  size_t count = 0;
  // `lua_next` takes the key and pushes the next pair, or nothing at the end. Popping just the
  // value leaves the key for the next step, and the stack ends as it began.
  for (lua_pushnil(L); lua_next(L, table); lua_pop(L, 1)) ++count;
  return count;
}

int LuaTypeOfHandle(const ClassInfo& handle) { return handle.id == &typeid(LuaTable) ? LUA_TTABLE : LUA_TFUNCTION; }

// As native code wants it: a plain sequence is a list.
Value LooseValueAt(lua_State* L, int index) {
  if (!lua_istable(L, index)) return ValueAt(L, index);
  MakeRoomForNesting(L);
  const size_t length = lua_rawlen(L, index);
  const bool hasMetatable = lua_getmetatable(L, index);
  lua_pop(L, hasMetatable);
  // {1, 2, 3} has length 3 and 3 entries, so it becomes a list. {1, 2, x = 3} has length 2 but 3
  // entries, and stays a handle, as does an empty table, which could be meant as either.
  if (hasMetatable || length == 0 || length != CountEntries(L, index)) return ValueAt(L, index);
  Value::List items;
  for (size_t i = 1; i <= length; ++i) {
    lua_rawgeti(L, index, i);
    items.push_back(LooseValueAt(L, lua_gettop(L)));
    lua_pop(L, 1);
  }
  return items;
}

// By name, or in order: {x = 1, y = 2} or {1, 2}.
void ReadFields(lua_State* L, int table, Instance record, Scratch* backing) {
  MakeRoomForNesting(L);
  // Counts just the fields that a script may set: with x, a constant id and y, {1, 2} sets x to 1
  // and y to 2.
  lua_Integer place = 0;
  for (const auto& [field, address] : record.Fields()) {
    if (!field->isPublic || field->isConst) continue;
    ++place;
    lua_pushstring(L, field->name);
    // The name goes before the position. If both are nil, the field keeps the value it had.
    if (lua_rawget(L, table) == LUA_TNIL) {
      lua_pop(L, 1);
      lua_rawgeti(L, table, place);
    }
    if (!lua_isnil(L, -1)) ReadFromLua(L, lua_gettop(L), *field->type, address, backing);
    lua_pop(L, 1);
  }
}

void* RecordAt(lua_State* L, int index, const ClassInfo& type) {
  const Proxy* const proxy = Proxy::At(L, index);
  // Null if there is no proxy, or if its target isn't of that class.
  return proxy ? proxy->Target().As(*type.id) : nullptr;
}

void ReadRecord(lua_State* L, int index, const TypeInfo& type, void* address, Scratch* backing) {
  const ClassInfo& info = ClassOf(type);
  if (const void* const record = RecordAt(L, index, info)) return AssignRecord(info, address, record);
  // A handle accepts nil, which empties it, or the one Lua type that it stands for.
  if (IsHandle(&info)) {
    if (!lua_isnil(L, index) && lua_type(L, index) != LuaTypeOfHandle(info)) ThrowMisfit(L, index, type);
    *static_cast<LuaHandle*>(address) = LuaHandle(lua_isnil(L, index) ? nullptr : LuaAnchor::To(L, index));
    return;
  }
  if (!lua_istable(L, index) || !info.assign) ThrowMisfit(L, index, type);
  // The fields go into a new record first, so a failure halfway leaves the target untouched. It
  // also means that fields the table doesn't mention get their initial values, not the target's
  // old ones: {x = 1} resets y.
  const std::shared_ptr<void> fresh = info.MakeShared();
  ReadFields(L, index, {&info, fresh.get()}, backing);
  info.assign(address, fresh.get());
}

bool ReadPointer(lua_State* L, int index, const TypeInfo& type, void* address) {
  if (const Proxy* const proxy = Proxy::At(L, index)) {
    // The owner goes along so that a shared pointer can join in the ownership. False, here and
    // below, makes the caller report a misfit.
    return proxy->target.type && PointAt(type, address, proxy->Target(), proxy->tenure.owner);
  }
  // Only a shared pointer accepts a table, because it keeps the new record alive; otherwise the
  // record would be gone when `fresh` is.
  if (lua_istable(L, index) && type.kind == TypeKind::Shared && ClassOf(type).assign) {
    const std::shared_ptr<void> fresh = type.Class()->MakeShared();
    ReadFields(L, index, {type.Class(), fresh.get()}, nullptr);
    return PointAt(type, address, {type.Class(), fresh.get()}, fresh);
  }
  return lua_isnil(L, index) && PointAt(type, address, {}, nullptr);
}

void ReadList(lua_State* L, int table, const TypeInfo& type, void* address, Scratch* backing) {
  MakeRoomForNesting(L);
  // `Refill` counts from 0 and Lua from 1. A hole within the length is read as nil, which the
  // element type may refuse.
  Refill(type, address, lua_rawlen(L, table), backing, [&](size_t index, void*, void* element) {
    lua_rawgeti(L, table, index + 1);
    ReadFromLua(L, lua_gettop(L), *type.element, element, backing);
    lua_pop(L, 1);
  });
}

void ReadMap(lua_State* L, int table, const TypeInfo& type, void* address, Scratch* backing) {
  MakeRoomForNesting(L);
  // `Refill` wants the size beforehand, so the table is walked twice: once to count, once to read.
  const size_t count = CountEntries(L, table);
  lua_pushnil(L);
  Refill(type, address, count, backing, [&](size_t, void* key, void* element) {
    // The stack holds the previous key, or nil at the start. This replaces it with the next key
    // and its value, and the steps below leave just the key again.
    lua_next(L, table);
    ReadFromLua(L, lua_gettop(L), *type.element, element, backing);
    lua_copy(L, -2, -1);  // reading a number as a text changes it, which would confuse the walk
    ReadFromLua(L, lua_gettop(L), *type.key, key, backing);
    lua_pop(L, 1);
  });
  // The walk stops after `count` steps, before the `lua_next` that would take the last key away.
  // For an empty table this pops the nil it started with.
  lua_pop(L, 1);
}

Fit FitOfClass(lua_State* L, int index, const TypeInfo& type) {
  const ClassInfo* const wanted = type.Class();
  if (!wanted) return Fit::None;
  if (const Proxy* const proxy = Proxy::At(L, index)) {
    // The class itself beats a base of it, so an overload for the derived class wins over one for
    // the base.
    if (proxy->target.type == wanted) return Fit::Exact;
    return proxy->target.type && proxy->target.type->IsA(*wanted->id) ? Fit::Loose : Fit::None;
  }
  if (IsHandle(wanted) && lua_type(L, index) == LuaTypeOfHandle(*wanted)) return Fit::Exact;
  // Nil can be a null pointer or an empty handle, but not a record.
  if (lua_isnil(L, index)) return type.kind != TypeKind::Record || IsHandle(wanted) ? Fit::Loose : Fit::None;
  const bool takesTables = wanted->assign && !IsHandle(wanted) && type.kind != TypeKind::Pointer;
  return lua_istable(L, index) && takesTables ? Fit::Loose : Fit::None;
}

// The first element decides between lists of different things.
Fit FitOfList(lua_State* L, int index, const TypeInfo& type) {
  luaL_checkstack(L, 1, nullptr);
  const bool isEmpty = lua_geti(L, index, 1) == LUA_TNIL;
  const Fit first = isEmpty ? Fit::Loose : FitOf(L, lua_gettop(L), *type.element);
  lua_pop(L, 1);
  // A list is never exact, even if its first element is. {"a"} is loose for a list of texts and no
  // fit for a list of integers.
  return std::min(first, Fit::Loose);
}

}  // namespace

void ReadFromLua(lua_State* L, int index, const TypeInfo& type, void* address, Scratch* backing) {
  using enum TypeKind;
  const int given = lua_type(L, index);
  switch (type.kind) {
    case Bool:
      // Nil counts as false. A `break` here and in the other cases leads to the misfit at the end.
      if (given != LUA_TBOOLEAN && given != LUA_TNIL) break;
      return WriteInteger(type, address, lua_toboolean(L, index));
    case Enum:
      // An enum takes the name of an item, or else a whole number like the integers below.
      if (given == LUA_TSTRING) return WriteInteger(type, address, EnumValue(type, TextAt(L, index)));
      [[fallthrough]];
    case Signed:
    case Unsigned: {
      int isWhole = 0;
      // Lua would also convert the text "10" here, hence the check of the given type. 2.0 passes
      // as 2, while 2.5 is refused.
      const lua_Integer integer = lua_tointegerx(L, index, &isWhole);
      if (given != LUA_TNUMBER || !isWhole) break;
      if (!HasRoomFor(type, integer)) ThrowExpected(type, std::to_string(integer));
      return WriteInteger(type, address, integer);
    }
    case Float:
      if (given != LUA_TNUMBER) break;
      return WriteFloat(type, address, lua_tonumber(L, index));
    case String:
    case StringView:
    case CString:
    case FixedText:
      // Nil is an empty text, and a number is taken as its text.
      if (given == LUA_TNIL) return WriteText(type, address, "", backing);
      if (given != LUA_TSTRING && given != LUA_TNUMBER) break;
      return WriteText(type, address, TextAt(L, index), backing);
    case Value:
      *static_cast<::Value*>(address) = LooseValueAt(L, index);
      return;
    case Record:
      return ReadRecord(L, index, type, address, backing);
    case Ref:
    case Shared:
    case Pointer:
      if (!ReadPointer(L, index, type, address)) break;
      return;
    case Optional:
      // The condition serves as the number of elements: none for nil, which empties the optional,
      // else one, read from the same index.
      return Refill(type, address, given != LUA_TNIL, backing,
                    [&](size_t, void*, void* element) { ReadFromLua(L, index, *type.element, element, backing); });
    case List:
    case Array:
    case Span:
    case Map:
      // Bytes may come as a string, or as a table of numbers like any other list.
      if (given == LUA_TSTRING && IsBytes(type)) return WriteBytes(type, address, TextAt(L, index), backing);
      if (given != LUA_TTABLE) break;
      return (type.key ? ReadMap : ReadList)(L, index, type, address, backing);
    case Callback:
      if (given != LUA_TFUNCTION && given != LUA_TNIL) break;
      *static_cast<CallbackBase*>(address) = given == LUA_TNIL ? CallbackBase() : CallbackAt(L, index, type);
      return;
    default:
      break;
  }
  ThrowMisfit(L, index, type);
}

void* BorrowFromLua(lua_State* L, int index, const TypeInfo& type, Scratch& scratch) {
  if (type.kind == TypeKind::Record) {
    // The script's own record is lent without a copy, so what native code changes in it shows in
    // the script.
    if (void* const record = RecordAt(L, index, ClassOf(type))) return record;
    if (!type.Class()->assign) ThrowMisfit(L, index, type);
  }
  // The temporary belongs to `scratch`, so the pointer is good for as long as that is.
  void* const temporary = scratch.Make(type);
  ReadFromLua(L, index, type, temporary, &scratch);
  return temporary;
}

Value ValueAt(lua_State* L, int index) {
  switch (lua_type(L, index)) {
    case LUA_TBOOLEAN:
      return lua_toboolean(L, index) != 0;
    case LUA_TNUMBER:
      // Lua's two kinds of number stay apart: 3 becomes an integer, 3.0 a floating-point number.
      return lua_isinteger(L, index) ? Value(lua_tointeger(L, index)) : Value(lua_tonumber(L, index));
    case LUA_TSTRING:
      return TextAt(L, index);
    case LUA_TTABLE:
      return LuaTable(LuaAnchor::To(L, index));
    case LUA_TFUNCTION:
      return LuaFunction(LuaAnchor::To(L, index));
  }
  const Proxy* const proxy = Proxy::At(L, index);
  // Nil ends here as well, and like a dead proxy or one without a class gives an empty value.
  if (!proxy || !proxy->IsAlive() || !proxy->target.type) return {};
  const auto [type, address] = proxy->target;
  // Shares the count of the owner but points at the target, which may be just a part of what is
  // owned.
  if (proxy->tenure.owner) return Value::Box{std::shared_ptr<void>(proxy->tenure.owner, address), type->id};
  return ReadValue({.kind = TypeKind::Record, .name = type->name, .foundClass = type}, address);
}

Fit FitOf(lua_State* L, int index, const TypeInfo& type) {
  using enum TypeKind;
  const int given = lua_type(L, index);
  const auto fit = [](bool exact, bool loose) { return exact ? Fit::Exact : loose ? Fit::Loose : Fit::None; };
  int isWhole = 0;
  // Asked for numbers only, so a text such as "10" doesn't pass as whole.
  if (given == LUA_TNUMBER) lua_tointegerx(L, index, &isWhole);
  switch (type.kind) {
    case Bool:
      return fit(given == LUA_TBOOLEAN, given == LUA_TNIL);
    case Signed:
    case Unsigned: {
      const lua_Integer integer = lua_tointeger(L, index);
      // 3000000000 doesn't survive the cast to 32 bits, so it is exact for a 64-bit parameter but
      // merely loose for a narrower one.
      const bool hasRoom = type.size == sizeof integer || integer == static_cast<int32_t>(integer);
      return fit(lua_isinteger(L, index) && hasRoom, isWhole);
    }
    case Enum:
      // Never exact, so for a small integer such as 5 an integer parameter wins over an enum.
      return fit(false, isWhole || given == LUA_TSTRING);
    case Float:
      // 2.0 is exact here and loose for an integer; for 2 it is the other way round.
      return fit(given == LUA_TNUMBER && !lua_isinteger(L, index), given == LUA_TNUMBER);
    case String:
    case StringView:
    case CString:
    case FixedText:
      return given == LUA_TNIL ? Fit::Poor : fit(given == LUA_TSTRING, given == LUA_TNUMBER);
    case Value:
      return Fit::Loose;
    case Record:
    case Ref:
    case Shared:
    case Pointer:
      return FitOfClass(L, index, type);
    case Optional:
      return given == LUA_TNIL ? Fit::Loose : FitOf(L, index, *type.element);
    case List:
    case Array:
    case Span:
      if (given == LUA_TTABLE) return FitOfList(L, index, type);
      return fit(false, given == LUA_TSTRING && IsBytes(type));
    case Map:
      return fit(false, given == LUA_TTABLE);
    case Callback:
      return fit(given == LUA_TFUNCTION, given == LUA_TNIL);
    default:
      return Fit::None;
  }
}
