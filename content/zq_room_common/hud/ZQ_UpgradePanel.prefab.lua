-- It stands beside the middle, below the card of a very great win, and has no backdrop: the player may go on firing. The
-- drops start from the icons' own places.
local X, Y, SLOT_WIDTH = 384, -54, 80
local function slotX(slot) return X + (slot - 2) * SLOT_WIDTH end

return panel { depth = 30,
  area "level_up" { component "ClearOfShows" {},
    texture "rays" { picture = "level_rays", size = { 420, 420 }, at = { X, Y + 40 }, spinning(24) },
    dialog { size = { 272, 222 }, at = { X, Y } },
    texture "crest" { picture = "level_crest", size = { 312, 114 }, at = { X, Y + 118 } },
    label "title" { style = "title", text = "恭喜升级", fontSize = 27, effectColor = "#620b14", at = { X, Y + 98 } },
    each(3, function(slot)
      local x = slotX(slot)
      return node("slot_" .. slot) {
        well("well_" .. slot) { size = { 74, 92 }, at = { x, Y + 16 } },
        sprite("glow_" .. slot) { picture = "glow", size = { 78, 78 }, at = { x, Y + 26 }, color = palette.gold, alpha = 0.55, pulsing(1.15) },
        sprite("item_icon_" .. slot - 1) { atlas = "Atlas_ZQ_A_PropIcons", picture = "prop_0", mode = "Simple", size = { 56, 56 }, at = { x, Y + 28 } },
        label("item_num_" .. slot - 1) { style = "gold", text = "0", fontSize = 22, at = { x, Y - 15 } },
      }
    end),
    button "confirm_btn" { text = "领 取", look = "orange", size = { 156, 50 }, at = { X, Y - 66 } },
  },
}
