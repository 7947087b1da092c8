-- The bar at the top of the room, which changes places with the others there.

local FULL = 226

local function sliding(name, ease, from, to)
  return { name = name, length = 0.4, tracks = { { path = "bar", property = "position.y", ease = ease, keys = { { 0, from }, { 0.4, to } } } } }
end

local HOME, AWAY = 318, 440

return panel { depth = 15, component "ClearOfShows" {},
  component "ClipPlayer" { clips = { sliding("eff_JackpotTop_cx", "OutBack", AWAY, HOME), sliding("eff_JackpotTop_xs", "InQuad", HOME, AWAY) } },
  node "bar" { at = { 0, HOME },
    sprite "plate" { atlas = "Jackpot", picture = "jackpot_plate", size = { 330, 62 } },
    icon "coin" { icon = "coin", size = { 34, 34 }, at = { -76, 9 } },
    label "jackpot_num" { style = "gold", text = "0", fontSize = 28, size = { 190, 36 }, maxLines = 1, at = { 42, 9 } },
    sprite "progress_back" { picture = "bar_back", size = { FULL + 6, 16 }, at = { 26, -17 } },
    sprite "progress" { picture = "bar", size = { FULL, 10 }, pivot = "Left", at = { 26 - FULL / 2, -17 } },
    sprite "turntable_btn" { atlas = "Jackpot", picture = "jackpot_small_wheel", mode = "Simple", size = { 88, 88 }, hit = true, at = { -140, -2 },
      node "eff" { active = false,
        texture "rays" { picture = "award_rays", size = { 170, 170 }, depth = -1, alpha = 0.9, spinning(6) },
        sprite "ready" { picture = "button_orange", size = { 80, 30 }, at = { 0, -27 }, pulsing(1.1, 0.5), label "Label" { style = "caption", text = "可抽奖", fontSize = 17, at = { 0, 2 } } },
      } },
  },
}
