-- The pictures and names with which a seat's wheel shows a good catch.
local draw = require "fish_art"
local icons = require "fish_icons"
local lettering = require "lettering"

local RIBBON_WIDTH = 128

local function picture(fish) return "fish_" .. fish.id, (draw.still(fish, 180, 110)) end

local function name(fish)
  return ("taskfish_%d_name"):format(fish.id), lettering.word(fish.name, math.min(26, RIBBON_WIDTH // utf8.len(fish.name)), "orange")
end

return merge(icons.atlases("ZhuanPanFish", picture), icons.atlases("TaskFishName", name))
