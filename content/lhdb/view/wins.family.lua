-- What shows a win: the tips of single groups, the result of a play with its coins, and the list of big wins.

local gems = require "gem_art"
local tile = require "tile_art"

local UI_LAYER = 5

local function tip(spec)
  return label(merge({ layer = UI_LAYER, style = "gold", depth = 50, effectDistance = { 3, 3 },
    each(2, function(i) -- twice, to stand out from the stones
      return sprite("shade_" .. i) { picture = "glow", color = palette.night, size = { spec.fontSize * 7, spec.fontSize * 3 }, depth = 49 }
    end) }, spec))
end

-- The greater the grade, the more stones stand above it.
local function grade(name, word, stones, rim)
  return node(name) { node "show" { gems.popping(),
    sprite "shade" { picture = "glow", color = palette.night, size = { 820, 620 } },
    texture "rays" { picture = "lhdb_rays", size = { 400 + 50 * #stones, 400 + 50 * #stones }, at = { 0, 30 }, spinning(12) },
    each(stones, function(type, i)
      local place = i - (#stones + 1) / 2
      local size = 116 - 20 * math.abs(place)
      return gems.sprite("stone_" .. i) { picture = "lhdb_obj_" .. 20 + type, size = { size, size }, rotation = -14 * place,
        at = { 88 * place, 140 - 13 * place * place } }
    end),
    label "word" { style = "title", text = word, fontSize = 84, effectColor = rim, effectDistance = { 4, 4 }, at = { 0, 36 } },
    sprite "plate" { picture = "title", size = { 340, 84 }, at = { 0, -62 }, tile.glitter(420, 300, { rate = 6 * #stones }) },
    label "num" { style = "gold", fontSize = 44, size = { 230, 60 }, maxLines = 1, at = { 0, -60 } },
  } }
end

local COLUMNS = { { "时间", -195 }, { "连消", -30 }, { "最多相连", 80 }, { "赢得金币", 215 } }
local function cell(name, column, spec) return label(name, merge({ fontSize = 21, at = { COLUMNS[column][2], 0 } }, spec)) end

-- The code scrolls the list to 40 × rows - 265, which shows the last row at the foot if eight rows start at 55.
local LIST_AT = { 2, 55 }

return {
  ["win_money_num_tip01.prefab"] = tip { fontSize = 44 },
  ["win_money_num_tip02.prefab"] = tip { fontSize = 66, gradientBottom = "#ff8a2b", effectColor = "#620b14" },
  ["lhdb_num_12.prefab"] = label { layer = UI_LAYER, style = "gold", fontSize = 30, active = false },
  ["anim_money.prefab"] = sprite { layer = UI_LAYER, picture = "coin", size = { 40, 40 }, component "ActManager" {} },
  ["LHDB_Result.prefab"] = panel { depth = 20, component "LHDB_Result" {},
    grade("great", "漂 亮", { 1 }, "#0c4d12"),
    grade("excell", "精 彩", { 2, 5, 3 }, "#351268"),
    grade("perfect", "完 美", { 1, 4, 6, 5, 2 }, "#620b14"),
  },
  ["big_win_info_iterm.prefab"] = node { layer = UI_LAYER,
    component "LHDB_DlgBigWinIterm" { m_spriteBg = "band", m_lbTime = "time", m_lbCaromNum = "clears", m_lbLineNum = "largest", m_lbWinMoney = "gold" },
    sprite "band" { picture = "white", color = palette.lagoon, alpha = 0.18, size = { 600, 40 } },
    cell("time", 1), cell("clears", 2), cell("largest", 3), cell("gold", 4, { style = "gold", fontSize = 23 }),
  },
  ["LHDB_DlgBigWin.prefab"] = panel { depth = 40,
    component "LHDB_DlgBigWin" { infos_grid = "window/list/rows", scroll_view = "window/list", closeButton = "dialog/btn_close", emptyNote = "empty" },
    backdrop {},
    dialog { size = { 680, 470 }, at = { 0, -10 }, title = "大奖记录", close = "btn_close" },
    each(COLUMNS, function(column, i) return label("head_" .. i) { style = "caption", text = column[1], fontSize = 21, at = { column[2], 148 } } end),
    well "paper" { size = { 616, 336 }, at = { 0, -42 } },
    label "empty" { style = "dim", text = "一局赢得十倍押注，就会记在这里", fontSize = 22, at = { 0, -42 } },
    node "window" { at = { -LIST_AT[1], -42 - LIST_AT[2] },
      list "list" { size = { 600, 320 }, at = LIST_AT, grid "rows" { cell = { 600, 40 }, at = { 0, 140 } } } },
  },
}
