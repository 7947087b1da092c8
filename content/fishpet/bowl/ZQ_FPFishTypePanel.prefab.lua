local pet = require "pet_widgets"

-- Four cards on the left page, then four on the right.
local function card(i)
  local page, row, column = (i - 1) // 4, (i - 1) % 4 // 2, (i - 1) % 2
  local place = { 448 * page + 206 * column - 327, 124 - 234 * row }
  return {
    node("fish_info" .. i - 1) { at = place, hitArea { 196, 226 },
      texture "card_tex" { picture = "fp_fishtype_tex0", size = { 196, 226 } },
      pet.part "wenhao_spr" { picture = "question", size = { 60, 60 }, at = { 0, 34 }, depth = 1 },
      pet.ink "fishname_lab" { fontSize = 24, at = { 0, -66 } },
      pet.ink "source_lab" { fontSize = 17, bold = false, at = { 0, -94 } },
    },
    area("FishObj" .. i - 1) { at = offset(place, { 0, 34 }), scale = 1.25 },
  }
end

local function bookmark(text, i)
  local size = { 120, 62 }
  return sprite("marks_btn_" .. i - 1) { picture = "tab", size = size, at = { -510, 270 - 74 * i }, hit = true, component "UIButton" {},
    sprite(("marks%d_1_spr"):format(i - 1)) { picture = "tab_lit", size = size },
    label "Label" { style = "caption", text = text, at = { -12, 0 } },
  }
end

local function turner(name, side, x)
  return node(name .. "_btn") { at = { x, -264 }, component "UIButton" { disabledColor = "#ffffff" }, hitArea { 64, 56 },
    sprite(name .. "_spr") { picture = "disc_orange", size = { 54, 54 }, icon "icon" { icon = side, size = { 32, 32 }, at = { 0, 1 } } } }
end

return panel { depth = 50,
  backdrop {},
  each({ "全部", "普通", "稀有", "史诗", "神话" }, bookmark),
  texture "book" { picture = "fp_book", size = { 960, 640 }, at = { 0, -10 } },
  sprite "plate" { picture = "title", size = { 300, 80 }, at = { 0, 306 }, label "title" { style = "title", text = "图 鉴", at = { 0, 2 } } },
  closeButton "close_btn" { at = { 464, 296 } },
  each(8, card),
  turner("prev", "left", -400), turner("next", "right", 400),
  pet.ink "left_page_lab" { at = { -330, -264 } },
  pet.ink "right_page_lab" { at = { 330, -264 } },
  pet.ink "collect_caption" { text = "已收集", at = { -236, -264 } },
  sprite "collect_back" { picture = "bar_back", size = { 176, 24 }, at = { -110, -264 } },
  pet.tool "collect_spr" { picture = "exp_fill", size = { 170, 18 }, at = { -110, -264 }, mode = "Filled" },
  label "collect_lab" { style = "caption", fontSize = 17, at = { -110, -264 } },
}
