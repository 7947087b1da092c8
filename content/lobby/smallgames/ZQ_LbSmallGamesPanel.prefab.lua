local tile = require "tile_art"

local TILE, ROW = { 304, 252 }, { 964, 252 }

-- The panel gives each tile its place. One with a `wide` look fills the second row when it is alone there.
local games = {
  { code = "szg", name = "水族箱" },
  { code = "kxddz", name = "开心斗地主" },
  { code = "dzpk", name = "德州扑克" },
  { code = "lhdb", name = "宝石迷城", wide = true },
  { code = "zzmj", name = "麻将" },
  { code = "yzzj", name = "勇者之剑" },
}

local function front(game, seconds, glitter)
  return {
    sprite "figure" { atlas = "SmallGames", picture = game.code .. "_figure", size = { 280, 190 }, at = { 0, 22 },
      tile.looping { tile.swaying("position.y", 18, 26, seconds), tile.swaying("rotation.z", 2, -2, seconds) } },
    node "glitter" { tile.glitter(glitter[1], 180, { rate = glitter[2] }) },
    sprite "plate" { picture = "title", size = { 262, 60 }, at = { 0, -88 },
      label "name" { style = "title", text = game.name, fontSize = 28, at = { 0, 1 } } },
  }
end

local function gameTile(game, i)
  local seconds, growth = 2.6 + 0.3 * i, game.wide and 0.01 or 0.03
  return sprite(game.code .. "Btn") { atlas = "SmallGames", picture = game.code, size = TILE, hit = true,
    component "UIButton" { hoverScale = 1 + growth, pressedScale = 1 - growth },
    front(game, seconds, { 260, 3 }),
    game.wide and sprite "wide" { atlas = "SmallGames", picture = game.code .. "_wide", size = ROW, at = { (ROW[1] - TILE[1]) / 2, 0 }, active = false,
      front(game, seconds, { 900, 10 }) },
  }
end

return panel { depth = 4,
  node "tiles" { at = { 0, -20 }, scale = 0.9, each(games, gameTile) }, -- two rows fit between the bulletins and the bar
  iconButton "closeBtn" { icon = "back", look = "orange", size = 76, closes = true, at = { -578, 206 } },
}
