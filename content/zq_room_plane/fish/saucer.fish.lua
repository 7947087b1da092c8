local draw = require "fish_art"
local both, body, limb, line, placed, repeated, spot = draw.both, draw.body, draw.limb, draw.line, draw.placed, draw.repeated, draw.spot

return {
  id = 410, name = "飞碟", score = 40, about = "路过的外星客，想看看鱼是怎么飞的。",
  rooms = { 11 }, length = 160, height = 210, wave = 0, beat = 0.9, hit = { 90, -90, 80 },
  picture = function(swing, turn)
    local function lamp(i) return placed(0, 0, i * 30 + math.deg(turn) / 6, draw.glow(78, 0, 15, i % 2 == 0 and "#5ff5ff" or "#ff6ad8") .. line("M46 12L92 25", "#2c1860", 1.5, 0.6)) end
    return body({ { 96, 0 }, { 68, 68 }, { 0, 96 }, { -68, 68 }, { -96, 0 } }, { "#c8b8f8", "#7a5cd0", "#2c1860" }) .. repeated(1, 12, 1, lamp)
      .. spot(0, 0, 52, 52, "#2c1860") .. spot(0, 0, 48, 48, "#8ff0ff") .. both(limb(("M-10 10L-30 %g"):format(22 + 4 * swing), "#6ad84a", "#144a10", 3))
      .. body({ { 32, 0 }, { 14, 24 }, { -14, 20 }, { -22, 0 } }, { "#8af060", "#4ab830", "#144a10" }) .. both(draw.eye(13, 11, 7)) .. spot(-14, -26, 20, 10, "#fff", 0.55)
  end,
}
