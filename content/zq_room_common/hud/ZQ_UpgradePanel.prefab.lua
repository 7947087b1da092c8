-- No backdrop: the player may go on firing around it. The drops start from the icons' own places.
local SLOT_Y = 10
local function slotX(slot) return (slot - 2) * 150 end

return panel { depth = 30,
  texture "rays" { picture = "level_rays", size = { 640, 640 }, at = { 0, 60 }, spinning(24) },
  dialog { size = { 560, 370 } },
  texture "crest" { picture = "level_crest", size = { 520, 190 }, at = { 0, 205 } },
  label "title" { style = "title", text = "恭喜升级", fontSize = 42, effectColor = "#620b14", at = { 0, 172 } },
  label "hint" { text = "获得以下奖励", fontSize = 22, at = { 0, 104 } },
  each(3, function(slot)
    local x = slotX(slot)
    return {
      well("well_" .. slot) { size = { 130, 146 }, at = { x, SLOT_Y - 10 } },
      sprite("glow_" .. slot) { picture = "glow", size = { 130, 130 }, at = { x, SLOT_Y + 4 }, color = palette.gold, alpha = 0.55, pulsing(1.15) },
      sprite("item_icon_" .. slot - 1) { atlas = "Atlas_ZQ_A_PropIcons", picture = "prop_0", mode = "Simple", size = { 92, 92 }, at = { x, SLOT_Y + 6 } },
      label("item_num_" .. slot - 1) { style = "gold", text = "0", at = { x, SLOT_Y - 60 } },
    }
  end),
  button "confirm_btn" { text = "领 取", look = "orange", size = { 220, 66 }, at = { 0, -122 } },
}
