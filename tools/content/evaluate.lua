-- lua5.4 evaluate.lua KIT SOURCE: runs a source of the content and prints what it returns as JSON.

local kitFolder, source = ...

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
  if isList(value) then
    for i, item in ipairs(value) do parts[i] = toJson(item, where) end
    return "[" .. table.concat(parts, ",") .. "]"
  end
  for key, item in pairs(value) do parts[#parts + 1] = quote(tostring(key)) .. ":" .. toJson(item, key) end
  table.sort(parts)
  return "{" .. table.concat(parts, ",") .. "}"
end

package.path = kitFolder .. "/?.lua"
math.randomseed(1)
require "kit"
setmetatable(_G, { __index = function(_, name) error(("there is no global '%s'"):format(name), 2) end })

io.write(toJson(dofile(source), "the result"))
