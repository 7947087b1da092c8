local tile = require "tile_art"

local CARD, CARD_Y = { 322, 446 }, -26

-- `time` is where the opening hours stand on the card.
local function match(name, signName, timeName, text, picture, look, time)
  return texture(name) { picture = picture, size = CARD, at = { 0, CARD_Y }, hit = true,
    component "UIButton" { hoverScale = 1.03, pressedScale = 0.98 },
    component "ScaleTween" { from = { 0.6, 0.6, 1 }, duration = 0.22, method = "EaseOut" },
    node "glitter" { tile.glitter(240, 260, { rate = 5 }) },
    sprite "plate" { picture = "title", size = { 290, 72 }, at = { 0, 182 }, label "name" { style = "title", text = text, fontSize = 34, at = { 0, 2 } } },
    sprite(signName) { picture = "button_" .. look, size = { 190, 56 }, at = { 0, -112 }, pulsing(1.05, 0.7),
      label "Label" { style = "caption", text = "立即参赛", fontSize = 26, effectColor = palette.night, at = { 0, 3 } } },
    sprite "hours" { picture = "pill", size = { 236, 40 }, at = { 0, -160 } },
    label(timeName) { style = "gold", text = "", fontSize = 22, size = { 170, 38 }, at = time },
    label "open" { text = "开放", fontSize = 20, at = { 82, -160 } },
  }
end

local function zoom(name, ease, seconds, from, to)
  return { name = name, tracks = {
    { path = "stage", property = "scale", ease = ease, keys = { { 0, from }, { seconds, to } } },
    { property = "alpha", keys = { { 0, from < to and 0 or 1 }, { seconds, from < to and 1 or 0 } } },
  } }
end

return panel { depth = 102,
  component "ClipPlayer" { playOnEnable = true, clips = { zoom("appear", "OutBack", 0.3, 0.7, 1), zoom("eff_ArenaPanel_xs", "InBack", 0.35, 1, 0.5) } },
  backdrop "collision" { alpha = 0.78 },
  node "stage" {
    texture "rays" { picture = "award_rays", size = { 1100, 1100 }, at = { 0, 20 }, alpha = 0.4, spinning(40) },
    match("match_btn", "match_sign_spr", "match_time_lab_0", "大奖赛", "arena_prize", "orange", { -25, -160 }),
    match("match_free_btn", "match_free_sign_spr", "match_free_time_lab_0", "免费赛", "arena_free", "green", { -25, -160 }),
    sprite "title" { picture = "title", size = { 700, 84 }, at = { 0, 278 },
      icon "trophy" { icon = "trophy", size = { 58, 58 }, at = { -276, 4 } },
      label "Label" { style = "title", text = "大奖赛", fontSize = 28, size = { 480, 50 }, at = { 10, 2 } } },
    closeButton "close_btn" { size = 72, at = { 398, 214 } },
  },
}
