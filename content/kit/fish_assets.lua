-- The assets of one file "X.fish.lua". They lie in that file's module; docs/fish.md says what it may hold.

local body = require "fish_body"
local deathSound = require "death_sound"
local entries = require "fish_entries"
local layers = require "layers"

return function(fish)
  entries.check(fish)
  if not fish.picture then return {} end

  local files, template = {}, fish.template
  if template == nil then template = body.template end
  if template then
    local made = template(fish)
    made.layer = made.layer or layers.GameFish -- a room with depth leaves a fish on the layer of its template
    files[fish.id .. ".prefab"] = made
  end
  if template and fish.sheet ~= false then files[("fish_%d.svg"):format(fish.id)] = body.sheet(fish, fish.sheet) end
  -- The others' deaths are shows with sounds of their own.
  if not fish.maxScore then files[("fishdead_%d.ogg.sound"):format(fish.id)] = deathSound(fish.score) end
  return merge(files, fish.files and fish.files(fish) or nil,
    (fish.announced == "banner" or fish.announced == "class") and require "fish_banner" (fish) or nil)
end
