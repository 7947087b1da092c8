-- Still pictures of the fish for lists, by the names "taskFish_<id>".

local art = require "art"
local kinds = require "fish_kinds"

local DRAWN_LENGTH = 220

-- `boxOf(kind)` gives the width and height that a kind's picture may take.
return function(boxOf)
  local pictures = {}
  for id, kind in pairs(kinds) do
    local mostWidth, mostHeight = boxOf(kind)
    local scale = math.min(mostWidth / DRAWN_LENGTH, mostHeight / kind.height)
    local width, height = math.floor(DRAWN_LENGTH * scale), math.floor(kind.height * scale)
    pictures["taskFish_" .. id] = art.svg(width, height, ('<g transform="translate(%g %g) scale(%g)">%s</g>'):format(
      width / 2, height / 2, scale * 0.97, kind.picture(0, 0)))
  end
  return pictures
end
