local tile = require "tile_art"

local TILE = { 304, 252 }

-- The panel gives each tile its place.
local games = {
  { code = "szg", name = "水族箱" },
  { code = "kxddz", name = "开心斗地主" },
  { code = "dzpk", name = "德州扑克" },
  { code = "lhdb", name = "宝石迷城" },
  { code = "zzmj", name = "麻将" },
  { code = "yzzj", name = "勇者之剑" },
}

local function gameTile(game, i)
  local seconds = 2.6 + 0.3 * i
  return sprite(game.code .. "Btn") { atlas = "SmallGames", picture = game.code, size = TILE, hit = true,
    component "UIButton" { hoverScale = 1.03, pressedScale = 0.98 },
    sprite "figure" { atlas = "SmallGames", picture = game.code .. "_figure", size = { 280, 190 }, at = { 0, 22 },
      tile.looping { tile.swaying("position.y", 18, 26, seconds), tile.swaying("rotation.z", 2, -2, seconds) } },
    node "glitter" { tile.glitter(260, 180, { rate = 3 }) },
    sprite "plate" { picture = "title", size = { 262, 60 }, at = { 0, -88 },
      label "name" { style = "title", text = game.name, fontSize = 28, at = { 0, 1 } } },
  }
end

-- Stands in the second row's place of that number, counted from 0, while no game does.
local function soonTile(place)
  return sprite("soon_" .. place) { atlas = "SmallGames", picture = "soon", size = TILE, active = false,
    label "name" { style = "caption", text = "敬请期待", fontSize = 26, at = { 0, -92 } } }
end

return panel { depth = 4,
  node "tiles" { at = { 0, -20 }, scale = 0.9, each(games, gameTile), each({ 4, 5 }, soonTile) }, -- two rows fit between the bulletins and the bar
  iconButton "closeBtn" { icon = "back", look = "orange", size = 76, at = { -578, 206 } },
}
