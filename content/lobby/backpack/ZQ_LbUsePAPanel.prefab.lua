local parts = require "count_dialogs"

local function animal(number, id)
  return node("animal_" .. number) { at = { (number - 2) * 196, 92 },
    sprite("spr_kuang" .. number) { picture = "card_lit", size = { 180, 204 } },
    pictureButton("btn_select_" .. number) { picture = "card", size = { 168, 192 } },
    sprite "light" { picture = "glow", size = { 150, 150 }, color = palette.gold, alpha = 0.5, at = { 0, 22 } },
    sprite "card" { atlas = "Atlas_ZQ_A_PropIcons", picture = "prop_" .. id, mode = "Simple", size = { 104, 104 }, at = { 0, 22 } },
    sprite "cost" { atlas = "Atlas_ZQ_A_PropIcons", picture = "prop_12020_small", mode = "Simple", size = { 40, 40 }, at = { -28, -66 } },
    label("label_select_" .. number) { style = "gold", text = "", fontSize = 26, pivot = "Left", at = { 2, -66 } },
  }
end

return panel { depth = 80,
  backdrop {},
  dialog { size = { 680, 590 }, title = "神兽卡兑换", close = "close_btn",
    each({ 12021, 12022, 12023 }, function(id, number) return animal(number, id) end),
    node "held" { at = { 0, -40 },
      label "caption" { text = "拥有灵符", fontSize = 22, pivot = "Right", at = { -8, 0 } },
      label "prop_havenum_lab" { style = "gold", text = "", fontSize = 26, pivot = "Left", at = { 6, 0 } } },
    parts.stepper("btn_down", "prop_num_lab", "btn_up", { 0, -98 }),
    slider "slider_num" { width = 420, at = { 0, -158 }, value = 0 },
    button "confirm_btn" { text = "兑 换", look = "orange", size = { 220, 68 }, submits = true, at = { 0, -226 } },
  },
}
