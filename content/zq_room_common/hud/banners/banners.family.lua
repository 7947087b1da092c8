-- The banners of the rooms' own bosses, and the tides of the lava and the machine room.

local art = require "art"
local draw = require "fish_art"
local lettering = require "lettering"
local pot = require "treasure_pot.fish"

local files, pictures = {}, {}

local own = spritesOf "BossBanners"
local function player(clips) return component "ClipPlayer" { playOnEnable = true, clips = clips } end

-- A head on a grid of 200, of which `half` is the right side, from the middle line.
local function head(ink, colours, half, middle)
  return art.svg(200, 200, art.goldGradient .. art.down("skin", colours) .. art.fill(
    '<g transform="translate(100 0)" stroke="$ink" stroke-width="4" stroke-linejoin="round" stroke-linecap="round" fill="url(#skin)">'
    .. half .. '<g transform="scale(-1 1)">' .. half .. "</g>" .. middle .. "</g>", { ink = ink }))
end

pictures.ape = head("#160d0a", { "#7a6458", "#3a2a26" }, [[<circle cx="72" cy="96" r="16" fill="#b98d70"/>
  <path d="M-1 8L14 20L24 12Q66 34 70 92L84 130L70 132Q66 186 -1 192"/><path d="M-1 74Q26 50 52 68Q60 96 42 112Q66 168 -1 180" fill="#c9a084"/>
  <path d="M10 90L44 76Q44 100 26 99Z" fill="$gold"/><circle cx="27" cy="90" r="3" fill="$ink"/><path d="M6 116Q12 108 17 118" fill="none"/>]],
  [[<path d="M-36 138Q0 124 36 138Q32 170 0 170Q-32 170 -36 138Z" fill="#7a1420"/><path d="M-30 137L-22 156L-15 134H15L22 156L30 137Q0 126 -30 137Z" fill="#fff" stroke-width="2"/>]])
pictures.fire_lord = head("#3a0608", { "#ffd24a", "#f4503f", "#8a1018" }, [[<path d="M-1 4Q10 36 26 20Q30 48 46 38L54 84Q72 150 -1 194"/>
  <path d="M42 88Q74 72 76 16Q108 78 58 116Z" fill="#4a2a2a"/><path d="M8 112L48 90Q46 120 24 119Z" fill="$cream"/><path d="M2 104L50 80" fill="none" stroke-width="7"/>]],
  [[<path d="M-34 140L-20 148L-10 140L0 149L10 140L20 148L34 140Q24 174 0 174Q-24 174 -34 140Z" fill="$gold"/><path d="M0 56L11 72L0 90L-11 72Z" fill="$cream"/>]])
pictures.robot = head("#0a1a33", { "#e6f0fa", "#62728c" }, [[<path d="M62 84L82 14L86 92Z" fill="url(#gold)"/><rect x="58" y="82" width="30" height="52" rx="9" fill="$coral"/>
  <path d="M-1 26H38L64 56V138L34 186H-1"/><path d="M-1 92L54 76V106L16 120H-1" fill="$night"/><path d="M12 100L46 89V101L18 111Z" fill="#5ff2ff" stroke="none"/>
  <path d="M-1 134H36L24 172H-1" fill="#3b4860"/><path d="M8 142V164M20 142V160" stroke="$mist"/>]], [[<path d="M-14 18H14L9 70L0 80L-9 70Z" fill="$coral"/>]])
pictures.bowl = draw.still(pot, 200, 200, 200)

pictures.band = art.svg(512, 128, art.across("fade", { { "#fff", 0 }, { "#fff", 0.9 }, { "#fff", 0.9 }, { "#fff", 0.9 }, { "#fff", 0 } })
  .. '<g fill="url(#fade)"><rect y="8" width="512" height="112" opacity="0.8"/><rect width="512" height="4"/><rect y="124" width="512" height="4"/></g>')

local function sparks(colour)
  return area "sparks" { component "ParticleSystem" { atlas = "Common_atlas", sprite = "sparkle", blend = "Additive", loop = true, startColor = colour,
    rate = 22, area = { 820, 130 }, speed = { 10, 50 }, life = { 0.4, 0.9 }, size = { 20, 46 }, sizeOverLife = { 0, 1, 0 } } }
end

local ENTERING = {
  track("band", "scale.y", { { 0, 0.1 }, { 0.3, 1 } }, "OutBack"),
  track("head", "scale", { { 0, 3 }, { 0.3, 1 } }, "InQuad"),
  track("words", "position.x", { { 0, 700 }, { 0.5, 110 } }, "OutCubic"),
}
local function entering(name, atOnce) return { name = name, tracks = merge(ENTERING, { track("", "alpha", { { 0, atOnce and 1 or 0 }, { 0.2, 1 } }) }) } end
local function leaving(name, seconds) return { name = name, tracks = { track("", "alpha", { { 0, 1 }, { seconds, 0 } }) } } end
local function passing(seconds)
  return { name = "pass", tracks = merge(ENTERING, { track("", "alpha", { { 0, 0 }, { 0.2, 1 }, { seconds - 0.4, 1 }, { seconds, 0 } }) }) }
end

-- When a room's boss comes, the other fish go from one frame to the next. Behind its banner, this hides the sea meanwhile.
local function cover(colour, from, to)
  return sprite "cover" { picture = "white", size = { 3000, 3000 }, color = colour, playing { track("", "alpha", { { from - 0.3, 0 }, { from, 1 }, { to, 1 }, { to + 0.4, 0 } }) } }
end

-- `text` has four letters.
local function banner(name, boss, text, player, cover)
  local words = boss.head .. "_" .. name
  pictures[words] = lettering.word(text, 88, boss.gloss)
  return area(name) { at = { 0, 110 }, active = boss.shown or false, player, cover or false,
    own("band", "band", { 1280, 150 }, { color = boss.band }), sparks(boss.light),
    sprite "light" { picture = "glow", size = { 380, 320 }, at = { -220, 10 }, color = boss.light, pulsing(1.2, 0.5) },
    own("head", boss.head, { 220, 220 }, { at = { -220, 14 } }),
    own("words", words, { 396, 132 }, { at = { 110, boss.most and 16 or 0 }, pulsing(1.05, 0.45) }),
    boss.most and label "most" { style = "gold", text = ("最高 %d 倍"):format(boss.most), fontSize = 30, at = { 110, -54 } } or false,
  }
end

local APE = { head = "ape", gloss = "orange", band = "#3a1c08", light = palette.gold }
local FIRE_LORD = { head = "fire_lord", gloss = "red", band = "#400508", light = "#ff8a2a" }
local ROBOT = { head = "robot", gloss = "blue", band = palette.night, light = "#5ff2ff" }
local BOWL = { head = "bowl", gloss = "orange", band = palette.night, light = palette.gold, shown = true, most = pot.maxScore }

local function arrivalAndKill(boss, arrival, kill, cover)
  return panel { depth = 25, banner("boss", boss, arrival, player { passing(6.2) }, cover), banner("bossKill", boss, kill, player { passing(2) }) }
end

files["ZQ_BossComingPanel.prefab"] = arrivalAndKill(APE, "吞天猿到", "致命一击", cover("#0a0a24", 1.65, 1.95))
files["ZQ_FireLordBossComingPanel.prefab"] = arrivalAndKill(FIRE_LORD, "炎魔降临", "致命一击", cover("#c2380c", 0.95, 1.2))
files["ZQ_BossMachineComingPanel.prefab"] = panel { depth = 25,
  banner("BossComing", ROBOT, "暴君来袭",
    component "ClipPlayer" { clips = { entering("eff_ZQ_BossMachineComingPanel_cx", true), leaving("eff_ZQ_BossMachineComingPanel_xs", 0.4) } }, cover(palette.night, 0, 0.3)),
  banner("BossKill", ROBOT, "致命一击", player { passing(2) }),
}
files["ZQ_BossCornucopiaComingPanel.prefab"] = panel { depth = 25, component "ClearOfShows" {},
  banner("boss", BOWL, "聚宝盆到", player { entering "ZQ_BossCornucopiaComingPanel_cx", leaving("ZQ_BossCornucopiaComingPanel_xs", 1.2) }),
}

pictures.wall = art.svg(512, 64, art.across("wall", { { "#fff", 0 }, "#fff", "#fff", "#fff", "#fff", "#fff", "#fff", { "#fff", 0 } }) .. '<rect width="512" height="64" fill="url(#wall)"/>')

-- A wall of light that crosses the room from the right, and leaves nothing behind. It covers the whole room `from` one time `to`
-- another, in which the fish go, or the hall changes.
local function tide(colours, particles, from, to, speed)
  local EDGE, ROOM = 500, 1280
  local width = ROOM + speed * (to - from) + 2 * EDGE
  local reach = (ROOM + width) / 2
  local middle, crossing = (from + to) / 2, reach / speed
  return panel { depth = 1,
    area "front" { at = { reach, 0 },
      playing { track("", "position.x", { { middle - crossing, reach }, { middle + crossing, -reach } }) },
      own("wall", "wall", { width, 900 }, { color = colours[2] }),
      each({ -1, 1 }, function(side) return sprite("crest_" .. side) { picture = "glow", size = { 500, 1700 }, at = { side * (width / 2 - EDGE), 0 }, color = colours[1] } end),
      area "storm" { component("ParticleSystem", merge({ atlas = "Common_atlas", blend = "Additive", duration = middle + crossing, rate = 420, area = { width - 2 * EDGE, 760 }, direction = 0,
        speed = { 300, 800 }, life = { 0.4, 0.9 }, palette = colours, alphaOverLife = { 0, 1, 0 } }, particles)) } },
  }
end
files["eff_bg_19_0_yuchao.prefab"] = tide({ "#ffb03a", "#c22c0c" }, { sprite = "glow", spread = 50, size = { 60, 260 }, gravity = { 0, 260 } }, 2.4, 3, 1300)
files["eff_bg_17_0_yuchao.prefab"] = tide({ "#a8f4ff", "#0f5cb0" }, { sprite = "white", spread = 0, size = { 3, 6 }, stretch = 18, alignToMotion = true }, 0.9, 1.35, 2000)

local function tone(start, seconds, recipe, gain)
  return { start, ("synth %g %s fade q 0.01 %g %g"):format(seconds, recipe, seconds, seconds * 0.6), gain }
end
files["boss_come_alert.ogg.sound"] = { length = 3.4, effects = "reverb 45",
  notes = each(4, function(i) return tone((i - 1) * 0.75, 0.7, "sawtooth 220/440 lowpass 1500", 0.2) end) }
files["kingkong_zmyj.ogg.sound"] = { length = 1.6, effects = "reverb 50", notes = {
  tone(0, 0.6, "sine 130/40", 0.5), tone(0, 0.3, "brownnoise", 0.3), tone(0.25, 0.9, "triangle G4", 0.16), tone(0.25, 0.9, "triangle D5", 0.16) } }
files["game_bosscoming_b_ST.ogg.sound"] = { length = 2.3, effects = "reverb 30",
  notes = each(6, function(i) return tone((i - 1) * 0.32, 0.28, ("square %d lowpass 2200"):format(i % 2 == 0 and 494 or 659), 0.11) end) }
files["game_map_switch_a_ST.ogg.sound"] = { length = 2.6, effects = "reverb 40", notes = {
  { 0, "synth 2.4 pinknoise lowpass 1400 fade q 0.9 2.4 1.3", 0.4 }, tone(0.3, 1.8, "sine 90/45", 0.3) } }

files["BossBanners.atlas"] = pictures
return files
