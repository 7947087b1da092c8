-- Two rows of bosses fit into the window, and the edge of a third shows that there are more.
local WINDOW, GAP = { 960, 464 }, 4
local FISH, SPECIAL, TOP_BOSS, BOSS = { 232, 168 }, { 952, 178 }, { 472, 240 }, { 312, 196 }

-- The panel sets the picture's place and size, so it hangs on a holder.
local function picture(x, y) return node "holder" { at = { x, y }, sprite "spr" { mode = "Simple" } } end

local function cell(name, size, look, light, contents)
  return area(name) { size = size,
    sprite "card" { picture = look, size = size },
    sprite "light" { picture = "glow", size = { math.min(size[1], 400) - 8, size[2] - 20 }, at = { light[1], 8 }, color = light[2], alpha = 0.6 },
    contents,
  }
end

local function pricedCell(name, size, look, light)
  local foot, half = 22 - size[2] / 2, size[1] / 2
  return cell(name, size, look, { 0, light }, {
    picture(0, 18),
    sprite "foot" { picture = "round", size = { size[1] - 12, 32 }, at = { 0, foot }, color = palette.night, alpha = 0.6 },
    label "Name" { fontSize = 21, pivot = "Left", at = { 18 - half, foot } },
    label "BetValue" { style = "gold", fontSize = 25, pivot = "Right", at = { half - 40, foot } },
    label "times" { style = "gold", fontSize = 18, text = "倍", at = { half - 26, foot - 1 } },
  })
end

local function emptyCell(name, size)
  return well(name) { size = size, icon "mark" { icon = "fish", size = { 72, 72 }, alpha = 0.1 } }
end

local function cells(name, columns, down)
  return node(name) { at = { -WINDOW[1] / 2, WINDOW[2] / 2 - (down or 0) }, component "UITable" { columns = columns, padding = { GAP, GAP } } }
end

local function tabButton(name, text, place)
  return pictureButton(name) { picture = "tab", size = { 190, 54 }, at = { -381 + 200 * place, 214 },
    sprite "touchSpr" { picture = "tab_lit", size = { 190, 54 } },
    label "Label" { style = "caption", text = text },
  }
end

return panel { depth = 60, component "UIGivesWay" {},
  backdrop {},
  dialog { size = { 1040, 620 }, at = { 0, -8 }, title = "鱼 种", close = "cancel_btn" },
  tabButton("bossFishButton", "首领", 0),
  tabButton("specialFishButton", "特殊鱼", 1),
  tabButton("normalFishButton", "普通鱼", 2),
  area "information" { at = { 300, 214 }, label "text" { style = "dim", text = "普通鱼里带金框的是奖金鱼\n首领的倍数在所示范围内浮动" } },
  node "window" { at = { 0, -58 },
    list "fishTypeScrollView" { size = WINDOW,
      cells("normalFish_tab", 4),
      cells("specialFish_tab", 1),
      cells("bossFish_tab", 2),
      cells("boss2Fish_tab", 3, TOP_BOSS[2] + 2 * GAP),
    },
  },
  node "models" {
    pricedCell("normalFishItem", FISH, "card", "#8fe4ff"),
    pricedCell("awardFishItem", FISH, "card_lit", palette.gold),
    pricedCell("topFloatFishItem", TOP_BOSS, "card_lit", palette.gold),
    pricedCell("floatFishItem", BOSS, "card_lit", palette.violet),
    cell("specialFishItem", SPECIAL, "card_lit", { -270, palette.foam }, {
      picture(-270, 0),
      label "Name" { style = "title", pivot = "Left", at = { -40, 42 } },
      label "Description" { pivot = "TopLeft", wrap = 490, at = { -40, 6 } },
    }),
    emptyCell("unusedItem", FISH),
    emptyCell("unusedSpecialItem", SPECIAL),
    emptyCell("unusedBossItem", BOSS),
  },
}
