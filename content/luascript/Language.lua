-- The first module of the game's Lua environment: classes, and what the native side expects to find.

local classes = {}

-- A class whose objects `new` makes. `ctor`, if a class has one, runs after those of its bases.
function class(name, base)
  local made = { className = name, super = base }
  made.__index = made
  classes[name] = made
  return setmetatable(made, { __index = base })
end

local function construct(object, ofClass, ...)
  local base = rawget(ofClass, "super")
  if base then construct(object, base, ...) end
  local ctor = rawget(ofClass, "ctor")
  if ctor then ctor(object, ...) end
end

local function findClass(name)
  if not classes[name] and (package.loaded[name] or package.preload[name] or AssetsUtil.ContainsKey(name .. "_bytes")) then
    local module = require(name)
    if not classes[name] and type(module) == "table" then
      module.__index = rawget(module, "__index") or module
      classes[name] = module
    end
  end
  return classes[name]
end

-- A new object of the class of that name, which is declared in, or returned by, the module of the same name.
function new(className, ...)
  local ofClass = findClass(className) or error("no script class is called " .. tostring(className), 2)
  local object = setmetatable({}, ofClass)
  construct(object, ofClass, ...)
  return object
end

-- The binding hands a native list over as a fresh table already.
function _convertNativeArrayToTable(list)
  return list
end

require "EventSystem"
require "LuaPanel"
require "ModelManager"
require "Command"
require "PublicFunc"
