#include "engine/lua/LuaState.h"

#include <lualib.h>

#include <algorithm>
#include <cstddef>
#include <cstdlib>
#include <cstring>

#include "engine/lua/binding/Convert.h"
#include "engine/lua/binding/Members.h"

namespace {

// Behind the searcher of preloaded modules, and ahead of the three that look for files.
constexpr int kFileSearcherCount = 3;

// A file that merely lies on the disk is signed by nobody, so those three get no place to look. Compiled chunks are
// refused as well, since Lua doesn't check them. (`loadfile` and `dofile` still take any file that a signed script
// names.)
constexpr std::string_view kOnlyOwnModules = R"(
  package.path, package.cpath = "", ""
  local loadAny = load
  function load(chunk, name, _, ...) return loadAny(chunk, name, "t", ...) end
)";

// The library's own doesn't go by `coroutine.resume`.
constexpr std::string_view kWrap = R"(
  local function pass(succeeded, ...)
    if not succeeded then error(..., 0) end
    return ...
  end
  function coroutine.wrap(work)
    local routine = coroutine.create(work)
    return function(...) return pass(coroutine.resume(routine, ...)) end
  end
)";

template <class Handle, class Push>
Handle Anchored(LuaCore& core, Push push) {
  Handle handle;
  core.Enter([&](lua_State* L) {
    push(L);
    handle = Handle(LuaAnchor::To(L, -1));
  });
  return handle;
}

// Pushes a function that finds a copy of `callback` through `Held`.
template <class Native>
void PushHolding(lua_State* L, lua_CFunction function, Native callback) {
  static constinit const TypeInfo kHeld{TypeKind::Opaque, "native function"};
  const auto held = std::make_shared<Native>(std::move(callback));
  Proxy::Push(L, kHeld, held.get(), {.owner = held});
  lua_pushcclosure(L, function, 1);
}

template <class Native>
const Native& Held(lua_State* L) {
  return *static_cast<const Native*>(Proxy::At(L, lua_upvalueindex(1))->Target().address);
}

int CallNative(lua_State* L) {
  return Raising(L, "", [&] {
    Value::List arguments;
    for (int index = 1; index <= lua_gettop(L); ++index) arguments.push_back(ValueAt(L, index));
    PushValue(L, Held<LuaState::NativeFunction>(L)(arguments));
    return 1;
  });
}

void Load(lua_State* L, std::string_view source, const std::string& chunkName) {
  if (luaL_loadbufferx(L, source.data(), source.size(), ("@" + chunkName).c_str(), "t") != LUA_OK) lua_error(L);
}

int SearchModule(lua_State* L) {
  return Raising(L, "require", [&] {
    const std::string module = luaL_checkstring(L, 1);
    const std::optional<std::string> source = Held<LuaState::Loader>(L)(module);
    if (source) Load(L, *source, module);
    return source ? 1 : 0;
  });
}

constexpr size_t kSmall = 256;

// The pool aligns a block only as far as its size does.
constexpr size_t Aligned(size_t size) { return (size + alignof(std::max_align_t) - 1) & -alignof(std::max_align_t); }

void* TakeBlock(std::pmr::memory_resource& pool, size_t size) {
  return size <= kSmall ? pool.allocate(Aligned(size)) : std::malloc(size);
}

void DropBlock(std::pmr::memory_resource& pool, void* block, size_t size) {
  size <= kSmall ? pool.deallocate(block, Aligned(size)) : std::free(block);
}

// What Lua calls for memory. Without a block, the old size tells what the new one is for.
void* Reallocate(void* pool, void* block, size_t oldSize, size_t size) {
  auto& smallBlocks = *static_cast<std::pmr::memory_resource*>(pool);
  if (block && oldSize > kSmall && size > kSmall) return std::realloc(block, size);
  void* const moved = size > 0 ? TakeBlock(smallBlocks, size) : nullptr;
  if (!block || (size > 0 && !moved)) return moved;
  if (moved) std::memcpy(moved, block, std::min(oldSize, size));
  DropBlock(smallBlocks, block, oldSize);
  return moved;
}

}  // namespace

LuaState::LuaState() : core_(std::make_shared<LuaCore>()) {
  std::pmr::memory_resource* const smallBlocks = &core_->smallBlocks;
  core_->state = lua_newstate(Reallocate, smallBlocks);
  if (!core_->state) throw std::bad_alloc();
  *static_cast<LuaCore**>(lua_getextraspace(core_->state)) = core_.get();
  core_->Enter([](lua_State* L) {
    luaL_openlibs(L);
    WatchCoroutines(L);
    OpenClasses(L);
  });
  DoString(kOnlyOwnModules, "start");
  DoString(kWrap, "start");
}

LuaState::~LuaState() { core_->Close(); }

LuaTable LuaState::Globals() const {
  return Anchored<LuaTable>(*core_, [](lua_State* L) { lua_pushglobaltable(L); });
}

LuaTable LuaState::NewTable() const {
  return Anchored<LuaTable>(*core_, [](lua_State* L) { lua_newtable(L); });
}

LuaFunction LuaState::NewFunction(NativeFunction function) const {
  return Anchored<LuaFunction>(*core_, [&](lua_State* L) { PushHolding(L, CallNative, std::move(function)); });
}

void LuaState::AddLoader(Loader loader) {
  const auto searcher =
      Anchored<LuaFunction>(*core_, [&](lua_State* L) { PushHolding(L, SearchModule, std::move(loader)); });
  Compile("local searcher, behind = ...; table.insert(package.searchers, #package.searchers + 1 - behind, searcher)")(
      searcher, kFileSearcherCount);
}

LuaFunction LuaState::Compile(std::string_view source, const std::string& chunkName) const {
  return Anchored<LuaFunction>(*core_, [&](lua_State* L) { Load(L, source, chunkName); });
}

Value::List LuaState::DoString(std::string_view source, const std::string& chunkName) const {
  return Compile(source, chunkName).CallForAll({});
}

Value LuaState::Require(const std::string& module) const { return Globals().GetFunction("require")(module); }

void LuaState::Tick() { core_->ReleaseDropped(); }

void LuaState::CollectGarbage() {
  Tick();
  core_->Enter([](lua_State* L) { lua_gc(L, LUA_GCCOLLECT); });
}

lua_State* LuaState::Raw() const { return core_->state; }
