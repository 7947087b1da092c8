-- The scripts' models: one object of each model class, which outlives the scenes.
ModelManager = {}

local models = {}

function ModelManager.GetModel(modelClass)
  local name = modelClass.className
  models[name] = models[name] or new(name)
  return models[name]
end

-- A field of a model that is read and written as `field.Value`. `onChange(value)`, if given, hears of each change.
function ModelManager.Property(value, onChange)
  return setmetatable({}, {
    __index = function(_, key)
      if key == "Value" then return value end
    end,
    __newindex = function(_, key, newValue)
      assert(key == "Value", "a property has only its Value")
      if newValue == value then return end
      value = newValue
      if onChange then onChange(value) end
    end,
  })
end

return ModelManager
