-- lua5.4 evaluate.lua SOURCE <modules: runs a source of the content. It prints two lines of JSON: the modules that the
-- source has needed, and what it returns. modules.py writes the list of modules.

local source = ...

-- Any other empty table is stored as a list.
EMPTY_RECORD = {}

local function quote(text)
  assert(utf8.len(text), "a text isn't UTF-8")
  return '"' .. text:gsub('[\0-\31"\\]', function(c) return ("\\u%04x"):format(c:byte()) end) .. '"'
end

local function isList(value)
  local count = 0
  for _ in pairs(value) do count = count + 1 end
  for i = 1, count do
    if value[i] == nil then return false end
  end
  return true
end

local function toJson(value, where)
  if type(value) == "string" then return quote(value) end
  if type(value) == "boolean" or math.type(value) == "integer" then return tostring(value) end
  if math.type(value) == "float" and math.abs(value) < math.huge then return ("%.17g"):format(value) end
  if type(value) ~= "table" then error(("%s is %s, which can't be stored"):format(where, tostring(value)), 0) end

  local parts = {}
  if isList(value) and value ~= EMPTY_RECORD then
    for i, item in ipairs(value) do parts[i] = toJson(item, where) end
    return "[" .. table.concat(parts, ",") .. "]"
  end
  for key, item in pairs(value) do parts[#parts + 1] = quote(tostring(key)) .. ":" .. toJson(item, key) end
  table.sort(parts)
  return "{" .. table.concat(parts, ",") .. "}"
end

local modules, names, needs = {}, {}, {}
for line in io.lines() do
  local name, owner, file = line:match("^(.-)\t(.-)\t(.*)$")
  modules[name], names[#names + 1] = { owner = owner, file = file }, name
end

package.searchers = { function(name)
  needs[#needs + 1] = name
  if not modules[name] then return "neither the kit nor a feature has it" end
  return assert(loadfile(modules[name].file))
end }

-- What all files "X.<kind>.lua" return, each with the content `module` that it lies in.
function gather(kind)
  needs[#needs + 1] = "*." .. kind
  local all = {}
  for _, name in ipairs(names) do
    if name:match("%.(%a+)$") == kind then
      all[#all + 1] = require(name)
      all[#all].module = modules[name].owner
    end
  end
  return all
end

math.randomseed(1)
require "kit"
setmetatable(_G, { __index = function(_, name) error(("there is no global '%s'"):format(name), 2) end })

-- A fish or a room only describes itself, and the kit makes a family of assets out of that.
local ASSET_MAKERS = { fish = "fish_assets", room = "room_assets" }
local result, maker = dofile(source), ASSET_MAKERS[source:match("%.(%a+)%.lua$")]
result = toJson(maker and require(maker)(result) or result, "the result")
io.write(toJson(needs), "\n", result)
