/*
 * Evaluates a source in a Lua state of its own and turns what it returns into JSON, along with the
 * names of the modules it asked for. The constructor collects the modules by name, and Run hands
 * that list to a Lua prelude that finds and loads them. StateOf later turns the recorded needs
 * into a value to compare, so that a caller can tell whether a result is still current.
 */
#include "Modules.h"

#include <fmt/format.h>
#include <lauxlib.h>
#include <lua.h>
#include <lualib.h>

#include <cmath>
#include <memory>
#include <stdexcept>

namespace fs = std::filesystem;

namespace {

constexpr int kStackSize = 20'000;

// Runs `source`, and returns its result and what it needs. `modules` has the owner and the file of each by its name.
constexpr std::string_view kRun = R"lua(
  local source, modules, names = ...
  local needs = {}

  package.searchers = { function(name)
    needs[#needs + 1] = name
    if not modules[name] then return "neither the kit nor a feature has it" end
    return assert(loadfile(modules[name].file))
  end }

  -- The X of all files "X.<kind>.lua".
  function namesOf(kind)
    needs[#needs + 1] = "*." .. kind
    local all = {}
    for _, name in ipairs(names) do all[#all + 1] = name:match("^(.+)%." .. kind .. "$") end
    return all
  end

  -- What they return, each with the content `module` that it lies in.
  function gather(kind)
    local all = {}
    for i, name in ipairs(namesOf(kind)) do
      local file = name .. "." .. kind
      all[i] = require(file)
      all[i].module = modules[file].owner
    end
    return all
  end

  EMPTY_RECORD = {} -- any other empty table is stored as a list
  math.randomseed(1)
  require "kit"
  setmetatable(_G, { __index = function(_, name) error(("there is no global '%s'"):format(name), 2) end })

  -- A fish or a room only describes itself, and the kit makes a family of assets out of that.
  local assetMakers = { fish = "fish_assets", room = "room_assets" }
  local result, maker = dofile(source), assetMakers[source:match("%.(%a+)%.lua$")]
  return maker and require(maker)(result) or result, needs
)lua";

using State = std::unique_ptr<lua_State, decltype(&lua_close)>;

// An error value may be any Lua value, so it is first converted to text. The exception copies that
// text, which belongs to the state.
[[noreturn]] void Throw(lua_State* L) { throw std::runtime_error(luaL_tolstring(L, -1, nullptr)); }

// No source needs a fifth of these.
constexpr int kMostInstructions = 2'000'000'000;

// Called by the instruction hook. The error unwinds the running Lua code like one that it raised
// itself.
void RefuseEndless(lua_State* L, lua_Debug*) { luaL_error(L, "it doesn't come to an end"); }

// Runs as the message handler, before the stack unwinds, so the calls that led to the error can
// still be listed. Level 1 leaves this function out of the trace.
int AddTrace(lua_State* L) {
  luaL_traceback(L, L, luaL_tolstring(L, 1, nullptr), 1);
  return 1;
}

// luaL_tolstring pushes a converted copy. Converting in place would turn a number key into a
// string and confuse lua_next, which needs the key unchanged. The size keeps zero bytes inside a
// text.
std::string TextAt(lua_State* L, int index) {
  size_t size;
  const char* text = luaL_tolstring(L, index, &size);
  std::string copy(text, size);
  lua_pop(L, 1);
  return copy;
}

// A number without a fraction is stored as a whole one.
Json NumberAt(lua_State* L, int index) {
  constexpr double kLongestWhole = 1e17;
  const double number = lua_tonumber(L, index);
  // Lua's integers are taken first and exactly, as large ones would lose digits as a double.
  if (lua_isinteger(L, index)) return lua_tointeger(L, index);
  // The limit lies well inside the range of lua_Integer, so the cast can't overflow: 3.0 is stored
  // as 3, while 0.5 and 1e18 stay floating.
  if (number == std::trunc(number) && std::abs(number) < kLongestWhole) return static_cast<lua_Integer>(number);
  return number;
}

// Counts all members, then looks for the keys 1 to that count. {1, 2} passes; {1, 2, n = 3} has
// three members but nothing at 3, so it is a record. `index` must be absolute, because the stack
// grows meanwhile.
bool IsListAt(lua_State* L, int index) {
  int count = 0;
  for (lua_pushnil(L); lua_next(L, index); lua_pop(L, 1)) ++count;
  bool whole = true;
  for (int i = 1; i <= count && whole; ++i, lua_pop(L, 1)) whole = lua_rawgeti(L, index, i) != LUA_TNIL;
  lua_getglobal(L, "EMPTY_RECORD");
  // Compares identity, not content: only the very table EMPTY_RECORD is an empty record.
  whole = whole && !lua_rawequal(L, index, -1);
  lua_pop(L, 1);
  return whole;
}

// `where` names the member that the value is.
Json ValueAt(lua_State* L, int index, const std::string& where) {
  // A relative index would point elsewhere as soon as something is pushed.
  index = lua_absindex(L, index);
  const int type = lua_type(L, index);
  if (type == LUA_TSTRING) return TextAt(L, index);
  if (type == LUA_TBOOLEAN) return lua_toboolean(L, index) != 0;
  // Infinity and NaN have no form in JSON, so they fall through to the error below, as do nil and
  // functions.
  if (type == LUA_TNUMBER && std::isfinite(lua_tonumber(L, index))) return NumberAt(L, index);
  if (type != LUA_TTABLE)
    throw std::runtime_error(fmt::format("{} is {}, which can't be stored", where, TextAt(L, index)));

  // Every level of nesting keeps its keys and values on the Lua stack while the inner ones are
  // read.
  if (!lua_checkstack(L, LUA_MINSTACK)) throw std::runtime_error(where + " is too deep a table");
  if (IsListAt(L, index)) {
    Json list = Json::array();
    for (int i = 1; lua_rawgeti(L, index, i) != LUA_TNIL; ++i, lua_pop(L, 1)) list.push_back(ValueAt(L, -1, where));
    // The nil that ended the loop is still on the stack.
    lua_pop(L, 1);
    return list;
  }
  Json record = Json::object();
  for (lua_pushnil(L); lua_next(L, index); lua_pop(L, 1)) {
    // Number keys become texts, so a table with a gap, such as {[1] = "a", [3] = "b"}, is the
    // record {"1": "a", "3": "b"}.
    const std::string name = TextAt(L, -2);
    record[name] = ValueAt(L, -1, name);
  }
  return record;
}

}  // namespace

Modules::Modules(const fs::path& content, const fs::path& kit) {
  // Kit and content share one set of names, so a feature can't replace a module of the kit: Add
  // throws on the second one.
  for (const fs::path& file : FilesBelow(kit)) Add(file.stem(), {"kit", file});
  for (const fs::path& file : FilesBelow(content)) {
    const auto [name, kind] = NameAndKind(file.filename());
    // The first folder below the content is the owner: "reef/fish/pike.fish.lua" belongs to
    // "reef".
    const std::string owner = *file.lexically_relative(content).begin();
    // A private module goes by its bare name, while those below keep their kind, as in
    // "pike.fish", so that they can be gathered by it.
    if (IsPrivate(kind)) Add(name, {owner, file});
    if (IsGathered(kind) || RegistersItself(kind)) Add(file.stem(), {owner, file});
  }
}

void Modules::Add(const std::string& name, Module module) {
  module.hash = DigestOf(Read(module.file));
  if (!modules_.Add(name, module)) {
    throw std::runtime_error(fmt::format("{}: there is another Lua module \"{}\"", module.file.native(), name));
  }
}

Json Modules::StateOf(const std::vector<std::string>& needs) const {
  Json state = Json::array();
  for (const std::string& need : needs) {
    const Module* module = modules_.Find(need);
    // A missing module leaves a null, so the state also changes when a module of that name turns
    // up later.
    state.push_back(module ? Json(module->hash) : Json());
    if (!need.starts_with('*')) continue;
    for (const auto& [name, module] : modules_) {
      // For "*.fish" the names and owners count, since gather passes on both. The contents needn't
      // be added: each gathered module is required and so is a need of its own.
      if (name.ends_with(need.substr(1))) state.push_back(name + " " + module.owner);
    }
  }
  return state;
}

Modules::Result Modules::Run(const fs::path& source) const {
  const State state(luaL_newstate(), lua_close);
  lua_State* L = state.get();
  luaL_openlibs(L);
  // Lua 5.4.4 crashes when its stack moves while a metamethod joins texts. One that has room for all stays where it is.
  lua_checkstack(L, kStackSize);
  lua_sethook(L, RefuseEndless, LUA_MASKCOUNT, kMostInstructions);
  // Must be pushed first: lua_pcall below finds its message handler at index 1.
  lua_pushcfunction(L, AddTrace);
  if (luaL_loadbuffer(L, kRun.data(), kRun.size(), "=content") != LUA_OK) Throw(L);
  lua_pushstring(L, source.c_str());
  lua_createtable(L, 0, modules_.size());
  lua_createtable(L, modules_.size(), 0);
  // Fills both tables in one pass. With the new entry on top, `names` is at -2 and `modules` at
  // -3; setting the field pops the entry again.
  for (const auto& [name, module] : modules_) {
    lua_createtable(L, 0, 2);
    lua_pushstring(L, module.owner.c_str());
    lua_setfield(L, -2, "owner");
    lua_pushstring(L, module.file.c_str());
    lua_setfield(L, -2, "file");
    lua_setfield(L, -3, name.c_str());
    lua_pushstring(L, name.c_str());
    lua_rawseti(L, -2, lua_rawlen(L, -2) + 1);
  }
  if (lua_pcall(L, 3, 2, 1) != LUA_OK) Throw(L);
  // Both values are copied out before the state closes. ValueAt leaves the stack as it found it,
  // so -1 still means the needs after the first call.
  return {ValueAt(L, -2, "the result"), ValueAt(L, -1, "the needs")};
}
