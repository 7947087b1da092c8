-- The auction of the hammer, and its marks over the other seats.

local guests = require "auction_guests"
local hall = require "auction_hall"
local fx = require "fx"
local ink = require "ink"
local kong = require "king_kong"
local lettering = require "lettering"
local rig = require "rig"
local seatResult = require "seat_result"

local BIDDERS_IN_A_ROW = 6
local HAMMER_AT, AUCTIONEER_AT = { 236, 162 }, { -452, 146 }
local RAILS = { -122, -278 } -- the rows of bidders stand behind them
local STONE, GOLD = "#8a8fb0", "#ffc533"

-- The audience is in front of the stage, and what it says in front of all.
local AUDIENCE, SPEECH = 30, 40

local pictures = {}
local function drawn(name, drawing, scale) pictures[name] = ink.picture(drawing, scale or 1) end
local own = spritesOf "KingKongAuction"

for i = 1, guests.COUNT do pictures["bidder_" .. i] = guests.bust(i) end
pictures.hall, pictures.rail = ink.framed(hall.board, table.unpack(hall.SIZE)), ink.framed(hall.rail, table.unpack(hall.RAIL))
drawn("hammer_stone", kong.hammer(STONE, GOLD, "#5ff5d8"), 1.2)
drawn("hammer_gold", kong.hammer(GOLD, "#fff4c0", "#ff6a1a"), 1.2)
drawn("paddle", ink.cord("M0 20V66", ink.WOOD, 9) .. ink.metal(ink.oval(0, 0, 34), GOLD) .. ink.solid(ink.oval(0, 0, 26), "#c8242e") .. ink.at(0, 32, 0, kong.hammer(GOLD, "#fff4c0", "#fff4c0"), 0.18))
drawn("gavel", ink.cord("M20 0H150", ink.WOOD, 17) .. ink.metal("M-66 -48H18V48H-66Z", "#b06a34", ink.line("M-52 -48V48M4 -48V48", GOLD, 11)))
drawn("beam", ink.wash("M-14 0H14L96 330H-96Z", "#fff6c0"), 0.5)
drawn("lamp", hall.lamp)
drawn("price_board", ink.metal(ink.box(196, 170, 24), GOLD) .. ink.solid(ink.box(172, 146, 16), "#5a1a7a", ink.spot(0, -40, 80, 40, "#a86ae0", 0.5)) .. ink.both(ink.jewel(84, -72, 6, "#35d49a")))
drawn("shard", ink.solid("M-20 6L-4 -18L18 -8L12 16Z", STONE))
drawn("emblem", kong.face, 0.6)
drawn("speech", ink.solid("M-96 -30Q-96 -44 -82 -44H82Q96 -44 96 -30V14Q96 28 82 28H16L0 46L-8 28H-82Q-96 28 -96 14Z", "#fffdf2"))
drawn("saying", ink.solid("M-96 -30Q-96 -44 -82 -44H82Q96 -44 96 -30V14Q96 28 82 28H-82Q-96 28 -96 14V6L-114 -6L-96 -16Z", "#fffdf2"))
drawn("lectern", ink.solid("M-92 -20H92L78 96H-78Z", "#7a3a1a", ink.line("M-84 8H84", ink.GOLD, 5)) .. ink.metal("M-104 -34H104V-16H-104Z", ink.GOLD) .. ink.jewel(0, 46, 18, "#35d49a"))
drawn("pedestal", ink.solid("M-120 -14H120L98 40H-98Z", "#5a2c8a", ink.line("M-110 8H110", ink.GOLD, 4)) .. ink.metal("M-134 -28H134V-10H-134Z", ink.GOLD))
pictures.title = lettering.word("神锤拍卖", 60, "orange")

-- A bubble in front of everything else: "speech" points down, "saying" to the left.
local function bubble(name, picture, size, words) return own(name, picture, size, { depth = SPEECH, words }) end

-- He hops behind the rail, and holds up his paddle.
local function bidder(number)
  local column, row = (number - 1) % BIDDERS_IN_A_ROW, (number - 1) // BIDDERS_IN_A_ROW
  local depth, foot = AUDIENCE + 3 * row, -48
  local hop = { name = "bid", tracks = { track("picture", "position.y", { { 0, foot }, { 0.13, foot + 40 }, { 0.26, foot }, { 0.4, foot + 24 }, { 0.54, foot } }, "InOutSine"), track("picture", "scale", { { 0, 1, 0.92 }, { 0.13, 0.97, 1.05 }, { 0.26, 1.04, 0.95 }, { 0.4, 1, 1.03 }, { 0.54, 1, 1 } }) } }
  return node("item_" .. number) { at = { 186 * column - 465, RAILS[row + 1] }, component "ClipPlayer" { clips = { hop } },
    own("picture", "bidder_" .. number, guests.SIZE, { pivot = "Bottom", at = { 0, foot }, depth = depth + 1, component "RotationTween" { from = { 0, 0, -2 }, to = { 0, 0, 2 }, duration = 0.9 + number * 5 % 12 * 0.06, style = "PingPong", method = "EaseInOut" } }),
    node "eff_select" { sprite "light" { picture = "glow", size = { 300, 290 }, at = { 0, 66 }, color = GOLD, depth = depth, pulsing(1.1, 0.3) },
      own("paddle", "paddle", { 72, 104 }, { pivot = "Bottom", at = { 66, 0 }, depth = depth + 1, playing({ track("", "position.y", { { 0, -60 }, { 0.16, 14 }, { 0.24, 4 } }), track("", "rotation.z", { { 0, -14 }, { 0.3, 10 }, { 0.6, -14 } }, "InOutSine") }, "Loop") }) },
    node "qp_pm_text" { at = { 0, 162 }, playing { track("", "scale", { { 0, 0.2 }, { 0.2, 1 } }, "OutBack") },
      bubble("qp_pm_text_bg", "speech", { 206, 74 }, {
        label "text" { size = { 188, 48 }, at = { 0, 7 }, fontSize = 20, color = "#4a2010", depth = SPEECH + 1 },
        label "price_text" { style = "gold", text = "100", size = { 170, 46 }, at = { 0, 7 }, fontSize = 38, maxLines = 1, depth = SPEECH + 1 },
      }),
    },
  }
end
local function rail(y, row) return own("rail_" .. row, "rail", hall.RAIL, { at = { 0, y - 24 }, depth = AUDIENCE + 3 * row - 1 }) end

local function shown(stone, gold) return { track("stone", "active", { { 0, stone } }, "InOutSine"), track("gold", "active", { { 0, gold } }, "InOutSine"), track("shards", "active", { { 0, 0 } }, "InOutSine"), track("glory", "active", { { 0, gold } }, "InOutSine") } end
local function turned(tracks, seconds) -- from stone to gold at that moment
  local function switch(path, before) return track(path, "active", { { 0, before }, { seconds, before }, { seconds + 0.01, 1 - before } }, "InOutSine") end
  return merge({ switch("stone", 1), switch("gold", 0), switch("glory", 0) }, tracks)
end
local function flashed(seconds) return track("flash", "alpha", { { 0, 0 }, { seconds - 0.1, 0 }, { seconds, 1 }, { seconds + 0.6, 0 } }, "InOutSine") end
local function shaken(seconds, by) return track("", "rotation.z", merge(each(math.floor(seconds * 20), function(i) return { i / 20, i % 2 == 0 and by or -by } end), { { seconds + 0.1, 0 } })) end

local hammer = node "daoju" { at = HAMMER_AT, scale = 1.1,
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
  return area(name) { size = { 10, 10 }, depth = -60, component "SkeletonPlayer" { clips = rig.clips(figure, clips) }, { rig.nodes(figure, { atlas = "KingKongAuctioneer", byDepth = true }) } }
end

local bar = area "qp_pm_load_bg" { at = { -122, 100 },
  sprite "back" { picture = "bar_back", size = { 420, 26 } },
  own("loading_spr", "bar", { 412, 18 }, { mode = "Filled", fillDirection = "Horizontal" }),
}
pictures.bar = require("art").svg(412, 18, require("art").across("fill", { "#ffe98f", "#ff9a2a", "#ff3a2a" }) .. '<rect width="412" height="18" rx="9" fill="url(#fill)"/>')

-- Beams from above, the more the dearer it gets.
local function blaze(name, colour, beams, rate)
  return node(name) { active = false,
    sprite "light" { picture = "glow", size = { 900, 620 }, at = HAMMER_AT, color = colour, alpha = 0.6, depth = -70, pulsing(1.08, 0.4) },
    each(beams, function(x, i) return own("beam_" .. i, "beam", { 200, 350 }, { pivot = "Top", at = { HAMMER_AT[1] + x, 334 }, color = colour, alpha = 0.45, depth = -69, component "RotationTween" { from = { 0, 0, x / 9 - 8 }, to = { 0, 0, x / 9 + 8 }, duration = 0.8 + i * 0.13, style = "PingPong", method = "EaseInOut" } }) end),
    with(particles("sparks", 0, { loop = true, rate = rate, area = { 620, 20 }, direction = 90, spread = 20, speed = { 160, 380 }, life = { 0.8, 1.4 }, size = { 18, 46 }, startColor = colour, alphaOverLife = { 0, 1, 0 } }), { at = { HAMMER_AT[1], 20 } }),
  }
end

local function lamp(x, i)
  return own("lamp_" .. i, "lamp", { 66, 116 }, { pivot = "Top", at = { x, 300 }, depth = -68, component "RotationTween" { from = { 0, 0, -4 }, to = { 0, 0, 4 }, duration = 1.2 + i * 0.1, style = "PingPong", method = "EaseInOut" },
    sprite "light" { picture = "glow", size = { 190, 190 }, at = { 0, -66 }, color = "#ffc04a", alpha = 0.7, depth = -69, pulsing(1.1, 0.5 + i * 0.07) } })
end

-- It falls onto the lectern, and stays there.
local FALL = 0.2
local gavel = node "gavel" { at = { 136, 8 }, scale = 0.74,
  own("head", "gavel", { 222, 100 }, { pivot = "Right", depth = 26, playing({ track("", "rotation.z", { { 0, -95 }, { FALL, 0 }, { FALL + 0.1, -14 }, { FALL + 0.2, 0 } }), track("", "alpha", { { 0, 0 }, { 0.05, 1 } }) }, "Hold") }),
  node "blow" { component "UIWidget" { depth = 27 }, at = { -180, -30 }, fx.after(FALL, fx.group("blow", { fx.burst(GOLD, 320), fx.smoke("#d8b890", 150) })) },
}

local function whole(name, from, to, seconds)
  return { name = name, tracks = { track("", "alpha", { { 0, from }, { seconds, to } }, "InOutSine"), track("", "scale", { { 0, 0.6 + 0.4 * from }, { seconds, 0.6 + 0.4 * to } }, from < to and "OutBack" or "InBack") } }
end

local auction = panel { depth = 40,
  component "ClipPlayer" { clips = { whole("eff_kingkong_ui_cx_1", 0, 1, 0.5), { name = "eff_kingkong_ui_pm_2", tracks = { track("", "position.x", { { 0, 0 }, { 0.05, 9 }, { 0.1, -9 }, { 0.15, 7 }, { 0.2, -7 }, { 0.3, 0 } }) } }, whole("eff_kingkong_ui_xs_1", 1, 0, 0.4) } },
  backdrop { depth = -100 },
  own("hall", "hall", hall.SIZE, { at = { 0, -4 }, depth = -90 }),
  each({ -556, -250, 0, 556 }, lamp),
  own("title", "title", { 270, 90 }, { at = { 0, 312 }, pulsing(1.04, 0.7) }),
  node "ui" { node "eff_bg" { blaze("1", "#c890ff", { -180, 180 }, 16), blaze("2", "#ffc04a", { -260, -100, 100, 260 }, 40) }, own("pedestal", "pedestal", { 272, 72 }, { at = { HAMMER_AT[1], 22 } }), bar,
    node "parts" { each(guests.COUNT, bidder) }, each(RAILS, rail) },
  hammer,
  area "price" { at = { 470, 150 },
    own("plate", "price_board", { 200, 174 }),
    label "caption" { style = "caption", text = "当前出价", fontSize = 26, at = { 0, 46 } },
    label "totalBet" { style = "gold", text = "100", fontSize = 58, size = { 164, 72 }, maxLines = 1, at = { 0, -4 } },
    label "unit" { style = "caption", text = "倍", fontSize = 24, at = { 0, -52 } },
  },
  node "qp_pm_pmz" { at = AUCTIONEER_AT,
    node "eff_pmtx" { active = false, sprite "flash" { picture = "glow", size = { 420, 300 }, at = { 60, -40 }, color = palette.gold, playing { track("", "alpha", { { 0, 0 }, { FALL, 0 }, { FALL + 0.01, 1 }, { 0.8, 0 } }) } },
      gavel, node "coins" { component "UIWidget" { depth = -50 }, at = { -AUCTIONEER_AT[1], 0 }, fx.after(FALL, fx.coinRain(30)) } },
    auctioneer("pm_pmz", { "idle", "jingya", count = "strike" }), auctioneer("pm_pmz2", { idle = "strike" }),
    own("lectern", "lectern", { 236, 148 }, { at = { 0, -88 }, depth = 3 }),
    node "auctioneer" { at = { 306, 54 }, playing { track("", "scale", { { 0, 0.3 }, { 0.2, 1 } }, "OutBack") },
      bubble("bubble", "saying", { 400, 116 }, { label "auctioneer_text" { size = { 326, 84 }, at = { 16, 0 }, fontSize = 22, color = "#4a2010", depth = SPEECH + 1 } }) },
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
