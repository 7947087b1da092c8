-- The two panels that only scripts make: the room's awards, and the way into the small games.

local art = require "art"
local figures = require "game_figures"

local function slot(number)
  local index = number - 1
  return node("award_" .. index) { at = { index % 4 * 160 - 240, 60 - index // 4 * 140 },
    component "ClipPlayer" { playOnEnable = true, clips = { { name = "pop", tracks = { track("tile", "scale", { { 0, 0.1 }, { 0.25, 1 } }, "OutBack") } } } },
    propSlot "tile" { size = 140, iconName = "award_spr" .. index, countName = "award_num_lab_" .. index },
  }
end

local awards = panel { depth = 110,
  component "ClipPlayer" { clips = { { name = "close", tracks = {
    track("", "scale", { { 0, 1 }, { 0.4, 0.6 } }, "InQuad"), track("", "alpha", { { 0, 1 }, { 0.4, 0 } }) } } } },
  backdrop "mask" { alpha = 0.85 }, -- it may lie over the panel of the gifts
  texture "rays" { picture = "level_rays", size = { 640, 640 }, at = { 0, 60 }, alpha = 0.55, spinning(16) },
  texture "crest" { picture = "level_crest", size = { 520, 190 }, at = { 0, 232 }, label "title" { style = "title", text = "恭喜获得", fontSize = 38, at = { 0, -26 } } },
  each(8, slot),
  button "confirm_btn" { text = "确 认", look = "orange", closes = true, submits = true, at = { 0, -206 } },
}

local GAMES = { { "KXDDZ", "开心斗地主", "orange" }, { "DZPK", "德州扑克", "green" }, { "LHDB", "宝石迷城", "violet" }, { "YZZJ", "勇者之剑", "red" }, { "ZZMJ", "麻将", "blue" } }

local icons = {}
for _, game in ipairs(GAMES) do icons[game[1]] = art.svg(140, 95, ('<g transform="scale(0.5)">%s</g>'):format(figures[game[1]:lower()])) end

local smallGames = panel { depth = 15,
  node "btns" { each(GAMES, function(game)
    local code, name, look = table.unpack(game)
    return iconButton("btn" .. code) { look = look, size = 80, text = name, component "Common::Util::Delay" {},
      sprite "figure" { atlas = "SmallGameIcons", picture = code, mode = "Simple", size = { 100, 68 }, at = { 0, 4 } },
    }
  end) },
  iconButton "btnExtend" { icon = "star", look = "green", size = 64, hit = { 72, 80 }, component "UISingleClick" {},
    label "name" { style = "caption", fontSize = 17, text = "休闲游戏", at = { 0, -30 } } },
}

return { ["ZQ_GameGetAwardPanel.prefab"] = awards, ["ZQ_SmallGamesIconPanel.prefab"] = smallGames, ["SmallGameIcons.atlas"] = icons }
