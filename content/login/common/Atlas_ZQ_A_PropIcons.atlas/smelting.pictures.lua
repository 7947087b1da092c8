-- The icons of the smelter's currencies, and of the fragments, whose ids are those of their gun or wings and 10000.

local art = require "art"
local smelting = require "smelting_art"

local icons = { [486] = smelting.coin, [487] = smelting.core }
for _, gear in ipairs(smelting.fragmented) do icons[gear.id + 10000] = smelting.fragment(gear) end

local pictures = {}
for id, body in pairs(icons) do
  for ending, size in pairs { [""] = 96, _small = 48 } do
    pictures["prop_" .. id .. ending] = art.svg(size, size, ('<g transform="scale(%g)">%s</g>'):format(size / 64, body))
  end
end
return pictures
