-- The broadcast bar above the operation bar, and the card of a very great win.

local art = require "art"
local lettering = require "lettering"

local BAR_HEIGHT = 104 -- below the sum that a show counts up

local function slide(name, ease, from, to)
  return { name = name, tracks = { { path = "", property = "position.x", ease = ease, keys = { { 0, from }, { 0.4, to } } } } }
end

local function picture(name, spec) return sprite(name, merge({ mode = "Simple", size = { 2, 2 } }, spec)) end

local bar = panel { depth = 16,
  sprite "mask_collider" { size = { 350, 110 }, at = { 0, 52 }, component "BoxCollider" {} }, -- without a picture; the guns' buttons stand beside it
  texture "bull_bg_spr" { picture = "broadcast_band", size = { 645, 36 }, at = { 0, BAR_HEIGHT } },
  label "notice_lab" { style = "gold", fontSize = 20, text = "公告", at = { 0, BAR_HEIGHT } },
  icon "horn_spr" { icon = "horn", size = { 32, 32 }, at = { 0, BAR_HEIGHT } },
  picture("vip_spr", { atlas = "Broadcast", picture = "lw_com_VIPicon1" }),
  -- Its spacing makes five blanks as wide as the badge.
  label "word_lab" { fontSize = 18, spacingX = 5, color = "#ffffff", at = { 0, BAR_HEIGHT } },
}

local card = panel { depth = 19, component "ClearOfShows" {},
  node "root" { at = { -190, -170 },
    component "ClipPlayer" { playOnEnable = true, clips = { slide("appear", "OutCubic", 290, -190), slide("ZQ_AwardBroadCast_xs", "InCubic", -190, 290) } },
    sprite "plate" { picture = "tip", size = { 360, 132 } },
    sprite "glow" { picture = "glow", size = { 170, 150 }, at = { -112, -8 }, color = palette.gold, alpha = 0.7 },
    picture("fish_spr", { at = { -112, -8 } }),
    node "vip" { at = { -22, 38 }, scale = 0.6, picture("vip_icon", { atlas = "Seats", picture = "lw_com_VIPicon1" }) },
    label "player_name" { style = "caption", fontSize = 20, size = { 120, 28 }, maxLines = 1, pivot = "Left", at = { 18, 38 } },
    node "catch" { at = { 62, 2 },
      picture("djbb_jb", { atlas = "Broadcast", picture = "beats", at = { -81, 1 } }),
      picture("fish_name", { at = { 20, 1 } }),
    },
    sprite "icon_jinbi" { atlas = "Atlas_ZQ_A_PropIcons", picture = "prop_0", size = { 40, 40 }, at = { -4, -36 } },
    label "award_num" { style = "gold", fontSize = 32, pivot = "Left", at = { 22, -36 } },
    closeButton "close_btn" { size = 36, at = { 160, 48 } },
  },
}

return {
  ["ZQ_BullPanel.prefab"] = bar,
  ["ZQ_AwardBroadCastPanel.prefab"] = card,
  ["Broadcast.atlas"] = merge(lettering.vipBadges(7), { beats = lettering.word("击败", 22, "blue") }),
  ["broadcast_band.svg"] = art.svg(256, 36, art.fill [[<linearGradient id="band"><stop stop-color="$night" stop-opacity="0"/>
    <stop offset="0.08" stop-color="$night" stop-opacity="0.8"/><stop offset="0.92" stop-color="$night" stop-opacity="0.8"/>
    <stop offset="1" stop-color="$night" stop-opacity="0"/></linearGradient><rect width="256" height="36" fill="url(#band)"/>]]),
}
