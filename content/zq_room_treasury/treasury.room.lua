local parades = require "parades"
local tile = require "tile_art"

local function scenery()
  local function pillar(x) return tile.inked(("M%d 330V40h34V330Z"):format(x), "#d0241e", "#5a0808") .. tile.inked(("M%d 96h46v14h-46ZM%d 290h46v14h-46Z"):format(x - 6, x - 6), "#ffd24a", "#6b3505") end
  return tile.stars(16, "#fff3b0") .. pillar(18) .. pillar(244) .. tile.floor(96, "#7a1020") .. tile.at(148, 340, 1.2, tile.coins(34, 210, 60))
end

local COIN = {
  "...ooooo...",
  "..oo...oo..",
  ".o.......o.",
  "o...xxx...o",
  "o...x.x...o",
  "o...xxx...o",
  ".o.......o.",
  "..oo...oo..",
  "...ooooo...",
}

return {
  type = 29, name = "财神宝殿", firstGate = 31,
  row = { gun_min_bet = 800, gun_max_bet = 10000, recommendation_gold_min = 400000, initiative_gold_min = 400000 },
  tile = { water = { "#ffcf6a", "#e8402a", "#8f1220" }, scenery = scenery, fish = 394, length = 190 },
  guests = { 49, 51 },
  stages = {
    { floor = { picture = "bg_treasury_hall_png", light = "#ffd08018", motes = "#ffe07a", drift = "glimmers" },
      parade = parades.figure(COIN, { o = 390, x = 392 }) },
    { floor = { picture = "bg_treasury_trees_png", light = "#ffb0c014", motes = "#ffd24a", drift = "leaves" },
      parade = parades.court(394, 391, 392) },
    { floor = { picture = "bg_treasury_vault_png", light = "#ffd8801c", motes = "#ffe9a8", drift = "glimmers" },
      parade = parades.escort(390, { 71, 69, 394, 49 }) },
  },
}
