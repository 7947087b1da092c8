-- ZQ_LbGetAwardPanel, its streamers, and the fish card that one of its slots may hold.

local art = require "art"
local shop = require "shop_kit"

local function slot(i)
  return node("award_" .. i - 1) { node "award_spr" {
    texture "medal" { picture = "award_medal", size = { 132, 132 }, at = { 0, 12 } },
    sprite "award_spr" { atlas = "Atlas_ZQ_A_PropIcons", picture = "prop_0", mode = "Simple", size = { 92, 92 }, at = { 0, 14 } },
    sprite "award_bg" { picture = "pill", size = { 150, 36 }, at = { 0, -62 } },
    label "award_num_lab" { style = "gold", text = "", fontSize = 24, size = { 136, 34 }, maxLines = 1, at = { 0, -61 } } } }
end

local function notice(name, text, amountName)
  return sprite(name) { picture = "ribbon", size = { 760, 40 }, at = { 0, -222 },
    label "Label" { text = text, fontSize = 22, pivot = amountName and "Right" or "Center", at = { amountName and 140 or 0, 0 } },
    amountName and label(amountName) { style = "gold", text = "", fontSize = 24, pivot = "Left", at = { 148, 0 } } }
end

local function streamer(colour, i)
  local x, turn = i * 211 % 1200 - 600, i % 2 * 720 - 360
  return sprite("streamer_" .. i) { picture = "white", color = colour, size = { 10, 30 },
    component "PositionTween" { from = { x, 390, 0 }, to = { x + 80, -390, 0 }, duration = 2 + i % 7 * 0.35, style = "Loop" },
    component "RotationTween" { to = { 0, 0, turn }, duration = 1 + i % 3 * 0.4, style = "Loop" } }
end

local COLOURS = { palette.gold, palette.coral, palette.lagoon, palette.kelp, palette.violet }

local cardBacks = {}
for colour, gloss in ipairs { "grey", "green", "blue", "violet", "orange", "red" } do cardBacks["Illustration_yuban" .. colour - 1] = shop.card(gloss) end

return {
  ["ZQ_LbGetAwardPanel.prefab"] = panel { depth = 185,
    component "ClipPlayer" { clips = { { name = "eff_Lb_gxhd_xs", tracks = { { property = "alpha", keys = { { 0, 1 }, { 0.4, 0 } } } } } } },
    backdrop "mask" { alpha = 0.72 },
    node "root" {
      texture "result_bg" { picture = "celebration_band", size = { 1700, 353 }, at = { 0, 14 } },
      texture "crest" { picture = "award_crest", size = { 560, 190 }, at = { 0, 262 },
        label "title" { style = "title", text = "恭喜获得", fontSize = 46, effectColor = "#620b14", at = { 0, -32 } } },
      each(10, slot),
      notice("xianglu_bg", "特权生效，金币奖励已增加", "xianglu_add_num_lab"),
      notice("zhanhun_bg", "特权生效，金币已补足至", "zhanhun_add_num_lab"),
      notice("weapon_convert_bg", "已拥有永久的炮台或翅膀，自动转化为碎片"),
      button "confirm_btn" { text = "确 定", look = "orange", size = { 240, 70 }, closes = true, submits = true, at = { 0, -292 } },
    },
  },
  ["celebration_band.svg"] = art.svg(256, 200, art.across("band", { { palette.deep, 0 }, palette.deep, palette.sea, palette.deep, { palette.deep, 0 } })
    .. art.across("edge", { { palette.amber, 0 }, palette.gold, { palette.amber, 0 } })
    .. '<rect width="256" height="200" fill="url(#band)"/><path d="M0 0H256V2H0ZM0 198H256V200H0Z" fill="url(#edge)"/>'),
  ["eff_UI_caidai.prefab"] = node { layer = 5, each(30, function(i) return streamer(COLOURS[i % #COLOURS + 1], i) end) },
  ["IllustratedCards.atlas"] = cardBacks,
  ["IllustratedCardItem.prefab"] = node { layer = 5, node "card" { at = { 0, -10 },
    sprite "card_bg" { atlas = "IllustratedCards", picture = "Illustration_yuban0", size = { 140, 176 } },
    label "card_name" { style = "gold", text = "", fontSize = 22, size = { 124, 34 }, maxLines = 1, at = { 0, 56 } },
    sprite "fish_icn" { picture = "", mode = "Simple", size = { 120, 120 }, at = { 0, -26 } } } },
}
