-- The script ZQ_NewGetAwardPanel puts copies of "award_item" under "awards". The drops start from their places, so that
-- node stays at the origin.

local item = node "award_item" {
  node "eff_award" { node "eff_jl" {
    texture "rays" { picture = "award_rays", size = { 250, 250 }, at = { 0, 14 }, spinning(9) } } },
  texture "award_bg" { picture = "award_medal", size = { 140, 140 }, at = { 0, 14 } },
  node "award_spr" { at = { 0, 16 },
    sprite "award_spr" { atlas = "Atlas_ZQ_A_PropIcons", picture = "prop_0", mode = "Simple", size = { 95, 95 } } },
  sprite "count_bg" { picture = "pill", size = { 136, 38 }, at = { 0, -64 } },
  label "award_num_lab" { style = "gold", text = "0", size = { 120, 36 }, maxLines = 1, at = { 0, -63 } },
  sprite "spr_extra" { picture = "button_red", size = { 70, 38 }, at = { 44, 70 },
    label "Label" { style = "caption", text = "额外", fontSize = 18, at = { 0, 2 } } },
}

local clips = {
  { name = "eff_UI_chuxian", tracks = {
    track("", "alpha", { { 0, 0 }, { 0.15, 1 } }),
    track("result_bg", "scale", { { 0, 1, 0.1 }, { 0.22, 1, 1 } }, "OutQuad"),
    track("crest", "scale", { { 0, 0.3 }, { 0.35, 1 } }, "OutBack"),
    track("awards", "scale", { { 0, 0 }, { 0.1, 0 }, { 0.42, 1 } }, "OutBack"),
  } },
  { name = "eff_UI_xiaoshi", tracks = {
    track("", "alpha", { { 0, 1 }, { 0.3, 0 } }),
    track("awards", "scale", { { 0, 1 }, { 0.3, 1 } }),
  } },
}

return panel { depth = 190,
  component "ClipPlayer" { clips = clips },
  backdrop { alpha = 0.72 },
  texture "rays" { picture = "award_rays", size = { 760, 760 }, at = { 0, 190 }, alpha = 0.75, spinning(26) },
  sprite "result_bg" { picture = "white", size = { 6000, 390 }, at = { 0, -6 }, color = palette.deep, alpha = 0.92,
    sprite "light" { picture = "glow", size = { 1200, 380 }, color = palette.lagoon, alpha = 0.45 },
    each({ 195, -195 }, function(y, i) return texture("edge_" .. i) { picture = "award_edge", size = { 1700, 10 }, at = { 0, y } } end),
  },
  node "crest" { at = { 0, 236 },
    texture "banner" { picture = "award_crest", size = { 560, 190 } },
    label "title" { style = "title", text = "恭喜获得", fontSize = 46, effectColor = "#620b14", at = { 0, -32 } },
    node "sparkles" { component "ParticleChange" {}, component "ParticleSystem" {
      atlas = "Common_atlas", sprite = "sparkle", blend = "Additive", startColor = palette.cream, loop = true, prewarm = true, rate = 12,
      area = { 620, 150 }, speed = { 6, 24 }, life = { 0.7, 1.3 }, size = { 24, 54 }, sizeOverLife = { 0, 1, 0 } } },
  },
  node "awards",
  node "awardPool" { item },
  sprite "showText" { picture = "ribbon", size = { 860, 40 }, at = { 0, -230 },
    label "lab_showText" { text = "", fontSize = 22, size = { 800, 36 }, maxLines = 1 } },
  button "confirm_btn" { text = "确 定", look = "orange", size = { 240, 70 }, closes = true, submits = true, at = { 0, -296 } },
}
