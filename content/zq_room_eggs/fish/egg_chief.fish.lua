local art = require "art"
local eggs = require "eggs"
local draw = require "fish_art"
local fin, placed, spot, fan, repeated, inked = draw.fin, draw.placed, draw.spot, draw.fan, draw.repeated, draw.inked

local function headdress()
  return repeated(-84, 84, 14, function(degrees)
    local colour = ({ "#e8302a", "#19b8b0", "#ffd24a" })[degrees // 14 % 3 + 1]
    return placed(-8, 0, 180 + degrees, fin(fan(96, 24), { "#fff8d6", colour, "#3a2412" }, true))
  end)
end

return eggs.of({ shell = "#ffd25a", helmet = { "#19b8b0", "#e8302a" }, right = "staff", left = "shield", under = headdress(),
    over = inked(art.starPath(-20, 0, 24, 14, 8), "#ffd24a", "#3a2412") .. spot(-20, 0, 8, 8, "#e8302a") },
  { id = 228, name = "金蛋酋长", score = 300, about = "古城的主人，一身纯金的蛋壳。", length = 320, height = 216, beat = 1.2, glitters = true, announced = "banner" })
