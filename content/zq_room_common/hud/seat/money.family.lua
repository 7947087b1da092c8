-- The seats' counters. For a player on the far side, code flips each seat over and turns its icons and numbers back.

local WIDTH, MIDDLE = 164, -6

local function counterOf(kind, name, picture, at, colour)
  local swell = component "ScaleTween" { to = { 1.25, 1.25, 1 }, duration = 0.3, curve = { keys = { { 0, 0 }, { 0.3, 1 }, { 1, 0 } } } }
  return sprite(name) { picture = "pill", size = { WIDTH, 36 }, at = at,
    sprite(kind .. "_bg_liang") { picture = "glow", size = { WIDTH + 40, 70 }, color = colour, component "AlphaTween" { from = 0.9, to = 0, duration = 0.4 } },
    sprite(kind .. "_spr") { atlas = "Atlas_ZQ_A_PropIcons", picture = picture, size = { 50, 50 }, at = { 10 - WIDTH / 2, 0 } },
    label(kind .. "_num_lab") { style = "caption", fontSize = 23, gradientBottom = colour, size = { WIDTH - 44, 34 }, maxLines = 1, at = { 12, 0 }, swell },
  }
end

-- Many gains may come at once. They part quickly, and fade before they close up again.
local function risingNumber(name, y, colour)
  return node(name .. "_origin") { at = { MIDDLE + 8, y },
    node "holder" {
      label(name) { style = "gold", fontSize = 20, gradientBottom = colour,
        component "AlphaTween" { from = 1, to = 0, method = "EaseOut" }, component "PositionTween" { method = "EaseOut" }, component "ScaleTween" { from = { 0.3, 0.3, 1 }, method = "EaseOut" } } },
  }
end

local function seat(number, goldY, gemAt, risingY)
  return sprite("widge" .. number) { picture = "", size = { WIDTH, 80 },
    node "gem_base1_spr" { counterOf("gem", "gem_plate", "Diamond_0", gemAt, "#8fe4ff") },
    counterOf("gold", "gold_plate", "gold_0", { MIDDLE, goldY }, palette.gold),
    risingNumber("gold_add_lab", risingY, palette.gold),
    risingNumber("gold_add_lab_2", risingY, palette.kelp),
  }
end

local function moneyPanel(makeSeat) return panel { depth = 7, label "version_num_lab" { style = "dim" }, each(4, makeSeat) } end

return {
  ["ZQ_PlayMainPanel.prefab"] = moneyPanel(function(number)
    local inward = number <= 2 and 1 or -1
    return seat(number, 14 * inward, { MIDDLE, -28 * inward }, 50 * inward)
  end),
  -- The own gems stand beside the menu's button. Any lower, and those of the others would show at the screen's top.
  -- Gains rise above the guns, which stand over the counters.
  ["ZQ_PlayMainPanel_Super.prefab"] = moneyPanel(function(number) return seat(number, 25, { 116, 3 }, 165) end),
}
