-- The layers of src/engine/scene/Layers.cpp. docs/room.md says which camera of a room draws each.
local layers = {
  Default = 0, UI = 5, GameScene = 9, BottomFish = 10, GameFish = 11, TopFish = 12, GameGun = 13, GameUIFish = 14,
  TopUI = 15, GameFishWithLight = 16, Fish3 = 17, GunEffect = 18, StoryBoard = 19, DebugTools = 20,
}

-- A culling mask.
function layers.mask(...)
  local mask = 0
  for _, name in ipairs { ... } do mask = mask | 1 << layers[name] end
  return mask
end

return layers
