-- The globals that templates are written with. This file has the plain building blocks:
--
--   return node {
--     node "light" { at = {0, 120}, rotation = 45, component "UISprite" { spriteName = "glow" } },
--     each(4, function(seat) return node("seat_" .. seat) { at = {seat * 200, 0} } end),
--   }

local Node, Component = {}, {}

local function isRecord(value)
  return type(value) == "table" and value[1] == nil and next(value) ~= nil and not getmetatable(value)
end

-- The numbered items of a table in their order, whatever holes it has.
function itemsOf(list)
  local places, items = {}, {}
  for place in pairs(list) do
    if math.type(place) == "integer" then places[#places + 1] = place end
  end
  table.sort(places)
  for i, place in ipairs(places) do items[i] = list[place] end
  return items
end

function copy(value)
  if type(value) ~= "table" then return value end
  local result = {}
  for key, item in pairs(value) do result[key] = type(item) == "table" and copy(item) or item end
  return setmetatable(result, getmetatable(value))
end

-- A new table out of several, any of which may be nil. Of named members the later wins: tables of named members are
-- merged in turn, while vectors and lists are replaced whole. The numbered items of all follow one another.
function merge(...)
  local result = {}
  for i = 1, select("#", ...) do
    local given = select(i, ...) or {}
    for _, item in ipairs(itemsOf(given)) do result[#result + 1] = copy(item) end
    for key, value in pairs(given) do
      if math.type(key) ~= "integer" then
        result[key] = isRecord(value) and isRecord(result[key]) and merge(result[key], value) or copy(value)
      end
    end
  end
  return result
end

-- The results of `make(i)` from 1 to a count, or of `make(item, i)` over a list.
function each(over, make)
  local results = {}
  for i = 1, type(over) == "table" and #over or over do
    results[#results + 1] = make(type(over) == "table" and over[i] or i, i)
  end
  return results
end

-- {x, y, z} from two or three numbers; `z` is what a missing third one stands for.
function vec3(given, z) return { given[1], given[2], given[3] or z or 0 } end

-- The sum of two places.
function offset(place, by)
  place, by = vec3(place), vec3(by)
  return { place[1] + by[1], place[2] + by[2], place[3] + by[3] }
end

-- Lets `build(name, spec)` be called as `thing "name" { ... }`, or without a name as `thing { ... }`.
function named(build)
  return function(first, spec)
    if type(first) == "table" then return build(nil, first) end
    if spec then return build(tostring(first), spec) end
    return function(late) return build(tostring(first), late or {}) end
  end
end

-- `component "UILabel" { text = "..." }`: the members fill the fields of their names.
component = named(function(class, fields)
  if not class then error("a component needs the name of its class", 2) end
  if fields.type ~= nil then error(class .. ": 'type' stands for the class, and can't fill a field", 2) end
  return setmetatable(merge(fields, { type = class }), Component)
end)

local function plain(member) return function(object, value) object[member] = value end end

-- What a node takes by name.
local properties = {
  name = plain "name",
  active = plain "active",
  layer = plain "layer",
  tag = plain "tag",
  at = function(object, place) object.position = vec3(place) end,
  -- Degrees about z, or about all three axes.
  rotation = function(object, turn) object.rotation = type(turn) == "number" and { 0, 0, turn } or vec3(turn) end,
  scale = function(object, by) object.scale = type(by) == "number" and { by, by, by } or vec3(by, 1) end,
}

-- Splits a spec in two: what a node takes (its properties and numbered items), and the other named members.
function splitSpec(spec)
  local ofNode, others = itemsOf(spec), {}
  for key, value in pairs(spec) do
    if math.type(key) ~= "integer" then (properties[key] and ofNode or others)[key] = value end
  end
  return ofNode, others
end

local function addItems(object, items)
  for _, item in ipairs(itemsOf(items)) do
    if type(item) == "function" then item = item {} end -- `node "name"` without a table
    if getmetatable(item) == Node then
      assert(item.name, "a child needs a name")
      table.insert(object.children, item)
    elseif getmetatable(item) == Component then
      table.insert(object.components, item)
    elseif type(item) == "table" and not isRecord(item) then
      addItems(object, item)
    elseif item then
      error(("%s: %s is neither a node nor a component"):format(object.name or "the root", item), 0)
    end
  end
end

-- A copy of a node with more properties, components and children.
function with(original, spec)
  local object = copy(original)
  local ofNode, others = splitSpec(spec)
  if next(others) then error(("%s: a node has no '%s'"):format(object.name or "the root", next(others)), 2) end
  for key, set in pairs(properties) do
    if ofNode[key] ~= nil then set(object, ofNode[key]) end
  end
  addItems(object, ofNode)
  return object
end

-- The numbered items are its components and children; lists of them are flattened, and nil and false are skipped. The
-- root of a template is named after its file.
node = named(function(name, spec)
  return with(setmetatable({ name = name, components = {}, children = {} }, Node), spec)
end)

require "widgets"
