local creatures = require "fish_creatures"
local draw = require "fish_art"
local fin, placed, spot, fan, repeated = draw.fin, draw.placed, draw.spot, draw.fan, draw.repeated

local function tail(swing)
  return table.concat(each({ -2, 2, -1, 1, 0 }, function(i)
    local x, y = -94 + math.abs(i) * 7, i * 20 + 5 * swing
    return draw.limb(("M-30 0Q-60 %g %g %g"):format(i * 4 - 6 * swing, x, y), "#ffb02e", "#8a1c08", 3)
      .. placed(x, y, -i * 20, spot(0, 0, 13, 9, "#e8301c") .. spot(0, 0, 9, 6, "#ffe25a") .. spot(-1, 0, 4.5, 3.5, "#19b8b0"))
  end))
end

return {
  id = 572, name = "金凤凰", score = 480, about = "百鸟之王，五百年才来瑶池一次。",
  rooms = { 26 }, announced = "banner", glitters = true, length = 380, height = 200, beat = 1.6, wave = 0, frames = 12, hit = { 92, -84, 62 },
  picture = creatures.bird { skin = { "#ffd23a", "#ff8a1c", "#8a1c08", rim = 1.2 }, neck = 14, wings = "#ff7a1c", tips = "#e8145a", beak = "#fff3b0", tail = tail,
    marks = draw.scales(-36, 34, 7, "#c8400c", 0.7), over = repeated(160, 200, 20, function(degrees) return placed(-2, 0, degrees, fin(fan(24, 6), { "#e8301c", "#19b8b0", "#8a1c08", rim = 0.6 })) end) },
}
