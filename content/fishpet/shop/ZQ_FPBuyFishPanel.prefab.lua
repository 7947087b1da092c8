-- The guide's spotlight falls on the button.
local pet = require "pet_widgets"

local function output(i)
  local x = 104 * i - 116
  return {
    pet.tool(("prop%d_spr"):format(i - 1)) { picture = "prop_431", size = { 38, 38 }, at = { x, 16 } },
    label(("prop%d_lab"):format(i - 1)) { style = "caption", fontSize = 20, pivot = "Left", at = { x + 21, 16 } },
  }
end

return panel { depth = 60,
  backdrop {},
  dialog { size = { 660, 450 }, at = { 0, 12 }, title = "购买鱼苗", close = "close_btn" },
  pet.part "bowl" { picture = "bowl", size = { 228, 190 }, at = { -172, 86 } },
  pet.fish "fish_spr" { size = { 160, 128 }, at = { -172, 80 }, pulsing(1.05) },
  label "name_lab" { style = "gold", fontSize = 32, pivot = "Left", at = { -32, 146 } },
  label "des_lab" { fontSize = 22, size = { 330, 40 }, pivot = "Left", at = { -32, 102 } },
  label "yield_caption" { style = "dim", text = "每次收获", pivot = "Left", at = { -32, 56 } },
  each(3, output),

  well "order" { size = { 570, 76 }, at = { 0, -64 } },
  iconButton "minus_btn" { icon = "minus", size = 56, at = { -232, -64 } },
  sprite "number_back" { picture = "field", size = { 100, 48 }, at = { -146, -64 } },
  label "buy_num_lab" { style = "caption", fontSize = 28, text = "1", at = { -146, -64 } },
  iconButton "plus_btn" { icon = "plus", size = 56, at = { -60, -64 } },
  label "cost_caption" { text = "总价", at = { 50, -64 } },
  pet.tool "coin" { picture = "prop_431", size = { 40, 40 }, at = { 108, -64 } },
  label "cost_lab" { style = "gold", text = "0", pivot = "Left", at = { 136, -64 } },
  button "buy_btn" { text = "购 买", at = { 0, -150 } },
}
