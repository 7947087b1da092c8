-- The auction of the hammer, and its marks over the other seats.

local guests = require "auction_guests"
local ink = require "ink"
local kong = require "king_kong"
local lettering = require "lettering"
local rig = require "rig"
local seatResult = require "seat_result"

local BIDDERS_IN_A_ROW = 6
local HAMMER_AT, AUCTIONEER_AT = { 236, 92 }, { -452, 104 }
local STONE, GOLD = "#8a8fb0", "#ffc533"

local pictures = {}
local function drawn(name, drawing, scale) pictures[name] = ink.picture(drawing, scale or 1) end
local own = spritesOf "KingKongAuction"

for i = 1, guests.COUNT do drawn("bidder_" .. i, guests.portrait(i)) end
drawn("hammer_stone", kong.hammer(STONE, GOLD, "#5ff5d8"))
drawn("hammer_gold", kong.hammer(GOLD, "#fff4c0", "#ff6a1a"))
drawn("shard", ink.solid("M-20 6L-4 -18L18 -8L12 16Z", STONE))
drawn("emblem", kong.face, 0.6)
drawn("speech", ink.solid("M-96 -30Q-96 -44 -82 -44H82Q96 -44 96 -30V14Q96 28 82 28H16L0 46L-8 28H-82Q-96 28 -96 14Z", "#fffdf2"))
drawn("saying", ink.solid("M-96 -30Q-96 -44 -82 -44H82Q96 -44 96 -30V14Q96 28 82 28H-82Q-96 28 -96 14V6L-114 -6L-96 -16Z", "#fffdf2"))
drawn("lectern", ink.solid("M-92 -20H92L78 96H-78Z", "#7a3a1a", ink.line("M-84 8H84", ink.GOLD, 5)) .. ink.metal("M-104 -34H104V-16H-104Z", ink.GOLD) .. ink.jewel(0, 46, 18, "#35d49a"))
drawn("pedestal", ink.solid("M-120 -14H120L98 40H-98Z", "#5a2c8a", ink.line("M-110 8H110", ink.GOLD, 4)) .. ink.metal("M-134 -28H134V-10H-134Z", ink.GOLD))
pictures.title = lettering.word("神锤拍卖", 60, "orange")

-- A bubble in front of everything else: "speech" points down, "saying" to the left.
local function bubble(name, picture, size, words) return own(name, picture, size, { depth = 11, words }) end

local function bidder(number)
  local column, row = (number - 1) % BIDDERS_IN_A_ROW, (number - 1) // BIDDERS_IN_A_ROW
  local clip = { name = "bid", tracks = { track("picture", "scale", { { 0, 1 }, { 0.12, 1.18 }, { 0.4, 1 } }, "InOutSine"), track("picture", "position.y", { { 0, 0 }, { 0.12, 12 }, { 0.4, 0 } }, "InOutSine") } }
  return node("item_" .. number) { at = { 186 * column - 465, -129 - 146 * row }, scale = 0.85, -- so that a bid covers nobody
    component "ClipPlayer" { clips = { clip } },
    node "eff_select" { own("light", "choice", { 146, 144 }, { pulsing(1.04, 0.3) }) },
    own("picture", "bidder_" .. number, { 126, 124 }),
    node "qp_pm_text" { at = { 0, 78 }, playing { track("", "scale", { { 0, 0.2 }, { 0.2, 1 } }, "OutBack") },
      bubble("qp_pm_text_bg", "speech", { 178, 80 }, {
        label "text" { size = { 158, 52 }, at = { 0, 8 }, fontSize = 19, color = "#4a2010", depth = 12 },
        label "price_text" { style = "gold", text = "100", size = { 150, 46 }, at = { 0, 8 }, fontSize = 34, maxLines = 1, depth = 12 },
      }),
    },
  }
end
drawn("choice", ink.line(guests.FRAME, "#ffd24a", 38, 0.45) .. ink.line(guests.FRAME, "#fff4a0", 26))

local function shown(stone, gold) return { track("stone", "active", { { 0, stone } }, "InOutSine"), track("gold", "active", { { 0, gold } }, "InOutSine"), track("shards", "active", { { 0, 0 } }, "InOutSine"), track("glory", "active", { { 0, gold } }, "InOutSine") } end
local function turned(tracks, seconds) -- from stone to gold at that moment
  local function switch(path, before) return track(path, "active", { { 0, before }, { seconds, before }, { seconds + 0.01, 1 - before } }, "InOutSine") end
  return merge({ switch("stone", 1), switch("gold", 0), switch("glory", 0) }, tracks)
end
local function flashed(seconds) return track("flash", "alpha", { { 0, 0 }, { seconds - 0.1, 0 }, { seconds, 1 }, { seconds + 0.6, 0 } }, "InOutSine") end
local function shaken(seconds, by) return track("", "rotation.z", merge(each(math.floor(seconds * 20), function(i) return { i / 20, i % 2 == 0 and by or -by } end), { { seconds + 0.1, 0 } })) end

local hammer = node "daoju" { at = HAMMER_AT,
  component "ClipPlayer" { clips = {
    { name = "eff_bramwe_change1", wrap = "Loop", tracks = merge(shown(1, 0), { track("", "position.y", { { 0, HAMMER_AT[2] }, { 1, HAMMER_AT[2] + 12 }, { 2, HAMMER_AT[2] } }, "InOutSine"), track("flash", "alpha", { { 0, 0 } }, "InOutSine") }) },
    { name = "eff_bramwe_change2", tracks = turned({ shaken(1, 5), flashed(1.1), track("shards", "active", { { 0, 0 } }, "InOutSine") }, 1.1) },
    { name = "eff_bramwe_change3", tracks = merge(shown(0, 1), { flashed(0.3), track("gold", "scale", { { 0, 1 }, { 0.3, 1.3 }, { 0.9, 1 } }, "InOutSine") }) },
    { name = "eff_bramwe_change4", tracks = turned({ shaken(0.6, 8), flashed(0.7), track("shards", "active", { { 0, 0 }, { 0.7, 0 }, { 0.71, 1 } }, "InOutSine") }, 0.7) },
  } },
  node "glory" { active = false, texture "rays" { picture = "level_rays", size = { 460, 460 }, at = { 0, 30 }, spinning(12) }, particles("glitter", 0, { loop = true, rate = 14, area = { 220, 220 }, life = { 0.5, 0.9 }, size = { 24, 54 }, speed = { 0, 20 }, sizeOverLife = { 0, 1, 0 } }) },
  own("stone", "hammer_stone", { 148, 248 }), own("gold", "hammer_gold", { 148, 248 }, { active = false }),
  node "shards" { active = false, component "UIWidget" {}, component "ParticleSystem" { atlas = "KingKongAuction_atlas", sprite = "shard", bursts = { { 0, 26 } }, speed = { 260, 700 }, gravity = { 0, -1200 },
    spin = { -500, 500 }, life = { 0.9, 1.3 }, size = { 16, 44 }, alphaOverLife = { 1, 1, 0 } } },
  sprite "flash" { picture = "glow", size = { 560, 560 }, alpha = 0 },
}

-- His parts are ordered by depth among themselves, just over the widget that holds them.
local function auctioneer(name, clips)
  local figure = guests.auctioneer
  return area(name) { size = { 10, 10 }, scale = 0.86, component "SkeletonPlayer" { clips = rig.clips(figure, clips) }, { rig.nodes(figure, { atlas = "KingKongAuctioneer", byDepth = true }) } }
end

local bar = area "qp_pm_load_bg" { at = { -122, 6 },
  sprite "back" { picture = "bar_back", size = { 420, 26 } },
  own("loading_spr", "bar", { 412, 18 }, { mode = "Filled", fillDirection = "Horizontal" }),
}
pictures.bar = require("art").svg(412, 18, require("art").across("fill", { "#ffe98f", "#ff9a2a", "#ff3a2a" }) .. '<rect width="412" height="18" rx="9" fill="url(#fill)"/>')

local function blaze(name, colour, rate)
  return node(name) { active = false,
    sprite "light" { picture = "glow", size = { 900, 620 }, at = HAMMER_AT, color = colour, alpha = 0.6, pulsing(1.08, 0.4) },
    with(particles("sparks", 0, { loop = true, rate = rate, area = { 620, 20 }, direction = 90, spread = 20, speed = { 160, 380 }, life = { 0.8, 1.4 }, size = { 18, 46 }, startColor = colour, alphaOverLife = { 0, 1, 0 } }), { at = { 236, -60 } }),
  }
end

local function whole(name, from, to, seconds)
  return { name = name, tracks = { track("", "alpha", { { 0, from }, { seconds, to } }, "InOutSine"), track("", "scale", { { 0, 0.6 + 0.4 * from }, { seconds, 0.6 + 0.4 * to } }, from < to and "OutBack" or "InBack") } }
end

local auction = panel { depth = 40,
  component "ClipPlayer" { clips = { whole("eff_kingkong_ui_cx_1", 0, 1, 0.5), { name = "eff_kingkong_ui_pm_2", tracks = { track("", "position.x", { { 0, 0 }, { 0.05, 9 }, { 0.1, -9 }, { 0.15, 7 }, { 0.2, -7 }, { 0.3, 0 } }) } }, whole("eff_kingkong_ui_xs_1", 1, 0, 0.4) } },
  backdrop {},
  sprite "hall" { picture = "frame", size = { 1180, 664 }, at = { 0, -18 }, color = "#d8b8ff" },
  sprite "stage" { picture = "well", size = { 1120, 318 }, at = { 0, 128 }, color = "#c890ff" },
  own("title", "title", { 270, 90 }, { at = { 0, 306 }, pulsing(1.04, 0.7) }),
  node "ui" { node "eff_bg" { blaze("1", "#b06bff", 16), blaze("2", "#ffb52e", 40) }, own("pedestal", "pedestal", { 272, 72 }, { at = { 236, -12 } }), bar,
    node "parts" { each(guests.COUNT, bidder) } },
  hammer,
  area "price" { at = { 462, 120 },
    sprite "plate" { picture = "card", size = { 176, 138 } },
    label "caption" { style = "caption", text = "当前出价", fontSize = 24, at = { 0, 38 } },
    label "totalBet" { style = "gold", text = "100", fontSize = 50, size = { 160, 64 }, maxLines = 1, at = { 0, -12 } },
    label "unit" { style = "caption", text = "倍", fontSize = 20, at = { 0, -50 } },
  },
  node "qp_pm_pmz" { at = AUCTIONEER_AT,
    node "eff_pmtx" { active = false, sprite "flash" { picture = "glow", size = { 420, 300 }, at = { 60, -40 }, color = palette.gold, playing { track("", "alpha", { { 0, 1 }, { 0.6, 0 } }, "InOutSine") } } },
    auctioneer("pm_pmz", { "idle", "jingya" }), auctioneer("pm_pmz2", { idle = "strike" }),
    own("lectern", "lectern", { 214, 134 }, { at = { 0, -102 }, depth = 3 }),
    node "auctioneer" { at = { 300, 104 }, playing { track("", "scale", { { 0, 0.3 }, { 0.2, 1 } }, "OutBack") },
      bubble("bubble", "saying", { 400, 116 }, { label "auctioneer_text" { size = { 326, 84 }, at = { 16, 0 }, fontSize = 22, color = "#4a2010", depth = 12 } }) },
  },
}

local function emblem() return own("kong", "emblem", { 92, 100 }) end
local small = panel { depth = 22, each(4, function(i) return area("part_" .. i - 1) { size = { 236, 62 }, area "bg" { size = { 236, 62 }, seatResult(emblem(), "拍卖中…", "wait_spr", "bet") } } end) }

return {
  ["ZQ_KingKongPanel.prefab"] = auction,
  ["ZQ_SmallKingKongPanel.prefab"] = small,
  ["KingKongAuction.atlas"] = pictures,
  ["KingKongAuctioneer.atlas"] = rig.atlas(guests.auctioneer, 1),
}
