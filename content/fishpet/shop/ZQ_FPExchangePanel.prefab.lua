-- The guide lights up the third offer and then its button; the code places the tips by the materials' places.
local pet = require "pet_widgets"

local function material(i)
  local x = 70 * (i - 2)
  return {
    pet.tool("material_spr_" .. i - 1) { picture = "prop_411", size = { 54, 54 }, at = { x, 4 }, hit = true },
    label("material_lab_" .. i - 1) { fontSize = 18, bold = true, size = { 68, 26 }, maxLines = 1, at = { x, -38 } },
  }
end

local function offer(i)
  return node("exchange_item_" .. i - 1) { at = { 243 * (i - 2), -134 },
    card "back" { size = { 220, 340 }, at = { 0, 104 } },
    sprite "glow" { picture = "glow", size = { 216, 190 }, at = { 0, 178 }, color = palette.foam, alpha = 0.7 },
    area "FishObj" { at = { 0, 182 }, scale = 1.4 },
    pet.tool "reward_spr" { picture = "prop_431", mode = "Simple", size = { 112, 112 }, at = { 0, 182 } },
    pet.part "reward_money_spr" { picture = "qp_recharge_icon_gold2", size = { 140, 140 }, at = { 0, 182 } },
    label "name_lab" { style = "gold", fontSize = 26, size = { 204, 36 }, maxLines = 1, at = { 0, 78 } },
    well "materials" { size = { 212, 104 }, at = { 0, -10 } },
    each(3, material),
    button "exchange_btn" { text = "兑 换", size = { 150, 54 }, at = { 0, -98 } },
    pet.pointer(),
  }
end

return panel { depth = 55,
  texture "bg_tex" { color = "#66758c", size = { 1280, 720 }, stretch = "Fill", hit = { 6000, 3000 }, component "UIBackdrop" {} },
  dialog { size = { 860, 590 }, title = "兑 换", close = "close_btn" },
  each({ "道 具", "珍 稀", "神 话" }, function(text, i) return pet.tab("exchange_btn_" .. i - 1) { text = text, at = { 190 * (i - 2), 192 } } end),
  node "exchange_part" { each(3, offer) },
  pet.pager({ 0, -30 }, 430),
  pet.boxedTip("fish_tip_lab", "tips_bg_spr"),
}
