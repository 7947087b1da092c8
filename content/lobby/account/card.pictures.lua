-- The scenes behind the portrait on the player's card: the usual one, and the two that a recharge can earn.

local tile = require "tile_art"

local WIDTH, HEIGHT = 250, 380

local function scene(water, ground, props) return tile.card(WIDTH, HEIGHT, water, tile.ground(WIDTH, HEIGHT, 46, ground) .. props) end

return {
  card_reef = scene({ "#5fd6ff", "#1f7fe0", "#0d3c96" }, "#e0b860",
    tile.at(30, 350, 0.9, tile.weed "#2fae6a") .. tile.at(218, 352, 0.85, tile.coral("#ff5a4d", "#ffab94"))),
  card_pearl = scene({ "#e3b8ff", "#8a4ae0", "#351268" }, "#5a2fa8",
    tile.at(34, 352, 0.9, tile.coral("#ff9ad5", "#ffe0f0")) .. tile.at(218, 352, 0.9, tile.coral("#8fe4ff", "#ffffff")) .. tile.stars(14, "#fff")),
  card_treasure = scene({ "#ffe987", "#ee8a12", "#7a3404" }, "#9a5408",
    tile.at(112, 356, 1, tile.coins(46, 250, 70)) .. tile.stars(14, "#fff8d6")),
}
