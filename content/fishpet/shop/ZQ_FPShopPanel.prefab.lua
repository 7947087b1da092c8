-- The guide's spotlight falls on the bowl of the middle card.
local pet = require "pet_widgets"

local MIDDLE, CELL, BUTTON = { -30, 2 }, { 264, 172 }, { 170, 46 }

local function item(i)
  local column, row = (i - 1) % 3 - 1, (i - 1) // 3 - 1
  return card("pet_item_" .. i - 1) { size = { 252, 164 }, at = offset(MIDDLE, { column * CELL[1], -row * CELL[2] }),
    pet.part "fish_bowl_spr" { picture = "bowl", size = { 150, 108 }, at = { 0, 26 } },
    pet.fish "fish_spr" { size = { 110, 88 }, at = { 0, 22 } },
    node "buy_btn" { at = { 0, -53 }, component "UIButton" { disabledColor = "#d0d0d0" }, hitArea(BUTTON),
      sprite "back" { picture = "button_orange", size = BUTTON },
      pet.tool "coin_spr" { picture = "prop_431", size = { 32, 32 }, at = { -48, 2 } },
      label "buy_lab" { style = "caption", text = "0", effectColor = palette.night, at = { 14, 3 } } },
    pet.part "lock_spr" { picture = "padlock", size = { 36, 42 }, at = { 96, 50 } },
    label "lock_lab" { style = "gold", fontSize = 24, at = { 0, 20 } },
    pet.pointer(),
  }
end

return panel { depth = 50,
  backdrop {},
  dialog { size = { 880, 652 }, at = offset(MIDDLE, { 0, -8 }), title = "鱼苗商店", close = "close_btn" },
  node "fish_pet_part" {
    node "pet_item_contain" { each(9, item) },
    pet.pager(MIDDLE, 440, offset(MIDDLE, { 0, -289 })),
    pet.purse(offset(MIDDLE, { -250, -289 })),
  },
}
