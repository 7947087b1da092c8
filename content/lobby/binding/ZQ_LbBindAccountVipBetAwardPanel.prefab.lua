local shop = require "shop_kit"

local CARD, BAR = { 262, 330 }, { 196, 22 }
local CENTRE = { 0, 30 }

local function throb(name, height) return { name = name, tracks = { track("", "scale", { { 0, 1.35 }, { 0.12, height }, { 0.35, 1.35 } }, "InOutSine") } } end

-- A round comes up large in the middle and then flies to its place in the row.
local function clips(i, place)
  return {
    { name = "eff_icon_cx", tracks = { track("", "position", { { 0, CENTRE[1], CENTRE[2], 0 } }), track("", "scale", { { 0, 0.1 }, { 0.6, 1.35 } }, "OutBack") } },
    { name = "eff_icon_fly_" .. i, tracks = {
      track("", "position", { { 0, CENTRE[1], CENTRE[2], 0 }, { 0.6, place, 10, 0 } }, "InOutCubic"), track("", "scale", { { 0, 1.35 }, { 0.6, 1 } }, "InOutCubic") } },
    throb("eff_icon_fd", 1.5), throb("eff_icon_fd_VIP", 1.46),
  }
end

-- It chimes whenever it is switched on.
local function glow(name, size, colour, chime)
  return node(name) { active = false, component "PlaySoundItem" { AudioItemKey = chime },
    component "ClipPlayer" { playOnEnable = true, clips = { { name = "flare", tracks = {
      track("light", "scale", { { 0, 0.2 }, { 0.6, 1 } }, "OutCubic"), track("light", "alpha", { { 0, 1 }, { 0.25, 1 }, { 0.9, 0 } }) } } } },
    sprite "light" { picture = "glow", size = { size, size }, color = colour },
    node "sparks" { component "ParticleChange" {}, component "ParticleSystem" { atlas = "Common_atlas", sprite = "sparkle", blend = "Additive", startColor = colour,
      bursts = { { 0, size // 12 } }, speed = { 80, size }, drag = 1.6, life = { 0.5, 1.1 }, size = { 20, 60 }, sizeOverLife = { 1, 0.7, 0 } } } }
end

local function round(i, gloss, colour, title, picture, more)
  local place = (i - 2.5) * 290
  return shop.picture(("round%dspr"):format(i), "card_" .. gloss, { mode = "Sliced", size = CARD, at = { place, 10 }, component "ClipPlayer" { clips = clips(i, place) },
    shop.glitter("sparkles", { 210, 200 }, colour, 12),
    sprite "halo" { picture = "glow", size = { 250, 230 }, color = colour, alpha = 0.5, at = { 0, 10 } },
    label "caption" { style = "gold", text = title, fontSize = 28, at = { 0, 134 } },
    picture, more,
    node "round1" { glow("eff_glow_1", 460, colour, "bind_chime"), i > 2 and glow("eff_glow_1_big", 760, palette.cream, "bind_fanfare") or nil } })
end

local function heap(picture) return shop.picture("heap", picture, { size = { 200, 170 }, at = { 0, 16 } }) end
local function amount(name, y) return label(name) { style = "gold", text = "", fontSize = 38, at = { 0, y or -114 } } end
local function bar(name, picture)
  return well(name .. "_well") { size = { BAR[1] + 12, BAR[2] + 12 }, at = { 0, -132 }, texture(name) { picture = picture, size = BAR, mode = "Filled" } }
end
local function heading(name, text, more)
  return sprite(name) { picture = "title", size = { 420, 86 }, at = { 0, 284 }, label "text" { style = "title", text = text, at = { 0, 2 } }, more }
end

return panel { depth = 90,
  backdrop { alpha = 0.8 },
  shop.rays(980, { at = { 0, 20 }, alpha = 0.35 }),
  heading("upgrate_spr", "账号升级中"), heading("upgratefinish_spr", "升级完成"),
  each(3, function(i) return sprite("dot" .. i - 1) { picture = "glow", size = { 34, 34 }, color = palette.gold, at = { (i - 2) * 40, 222 } } end),
  round(1, "blue", palette.lagoon, "钻石", heap "Diamond_2", amount "gem_lab"),
  round(2, "orange", palette.gold, "金币", heap "gold_2", amount "money_lab"),
  round(3, "green", palette.kelp, "炮倍", sprite "gun" { atlas = "Atlas_ZQ_A_PropIcons", picture = "prop_1302", mode = "Simple", size = { 170, 170 }, at = { 0, 26 } }, { amount("bet_lab", -88), bar("bet_bar", "bind_bet_bar") }),
  round(4, "violet", palette.violet, "VIP等级", shop.picture("crown", "crown_gold", { size = { 190, 162 }, at = { 0, 24 } }), { amount("vip_lab", -88), bar("vip_bar", "bind_vip_bar") }),
  button "confirm_btn" { text = "太棒了", look = "orange", size = { 250, 74 }, closes = true, submits = true, at = { 0, -262 } },
}
