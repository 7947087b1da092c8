local pet = require "pet_widgets"

local function slot(i)
  local size = { 116, 116 }
  return node("prop" .. i - 1) {
    component "ClipPlayer" { playOnEnable = true, clips = { { name = "pop", tracks = {
      { property = "scale", ease = "OutQuad", keys = { { 0, 0.2 }, { 0.18, 1.15 }, { 0.3, 1 } } } } } } },
    pet.rays(330),
    sprite "prop_spr" { atlas = "Atlas_ZQ_A_PropIcons", picture = "prop_0", mode = "Simple", size = size },
    pet.fish "fish_spr" { size = { 190, 152 } },
    pet.tool "pet_prop_spr" { picture = "prop_431", size = size },
    pet.part "money_spr" { picture = "qp_recharge_icon_gold2", size = { 150, 150 } },
    label "name_lab" { style = "gold", at = { 0, -104 }, depth = 1 },
  }
end

return panel { depth = 130,
  backdrop "mask" { alpha = 0.92, component "UICloseButton" {} },
  each(3, slot),
  pet.part "banner" { picture = "banner", size = { 480, 110 }, at = { 0, 226 }, label "title" { style = "title", text = "恭喜获得", effectColor = "#620b14", at = { 0, 11 } } },
  label "tips_lab" { style = "caption", at = { 0, -136 } },
  label "hint" { style = "dim", text = "点击任意位置继续", at = { 0, -230 } },
}
