-- What the war machine's holds bring out, and the marks over the seats of others who open theirs.

local fx = require "fx"
local gear = require "gear"
local ink = require "ink"
local machine = require "war_machine"
local rig = require "rig"
local seatResult = require "seat_result"
local metal, line, fill, cord, at, both, oval, even = ink.metal, ink.line, ink.fill, ink.cord, ink.at, ink.both, ink.oval, ink.even

local ATLAS = "MechWarrior"
local MACHINE_AT, MACHINE_SIZE = { 0, -18 }, 1.05
local FLIGHT_SECONDS = 1
local DIGIT_HEIGHT = 96 -- as the roller's class has it

-- Pictures

local pictures = {}
local function drawn(name, drawing, scale) pictures[name] = ink.picture(drawing, scale or 1.2) end
local own = spritesOf(ATLAS)

local STEEL, DARK, CYAN = "#aab8cc", "#39435e", "#4af0c8"
local function framed(content) return fill("M-44 -44H44V44H-44Z", "#000000", 0) .. content end
for number, treasure in ipairs {
  ink.fan(8, metal("M-7 -22L-5 -38H5L7 -22Z", STEEL)) .. metal(oval(0, 0, 27), STEEL) .. metal(oval(0, 0, 11), DARK),
  metal("M-22 -26H22V30H-22Z", "#ff8a2a", line("M-22 -8H22M-22 14H22", ink.dark "#ff8a2a", 4)) .. metal("M-10 -38H10V-26H-10Z", DARK) .. cord("M10 -34H24V-20", STEEL, 5),
  at(0, 34, 0, gear.ingot(), 1.5),
  ink.all(3, function(i) return both(line(("M24 %gH38"):format(i * 16 - 32), ink.GOLD, 5)) end) .. metal("M-28 -30H28V30H-28Z", "#1a9a5a", line("M-18 -18H0V18M18 -18V18H10", ink.light "#1a9a5a", 3)) .. metal("M-12 -12H12V12H-12Z", DARK),
  metal(even "0,-40! 24,-14! 18,22! 0,40!", "#b06bff", line("M0 -40V40M-24 -14H24", "#ffffff", 2.4, 0.6)) .. ink.glow(-9, -18, 12, "#ffffff", 0.9),
  metal(oval(0, 0, 38), STEEL) .. ink.fan(9, at(0, 0, 14, metal("M-2 -8L-9 -30L9 -32Z", "#5fc8ff"))) .. ink.jewel(0, 0, 9, ink.RUBY),
  ink.glow(0, 0, 46, CYAN, 0.9) .. metal("M-30 -40H30L24 -24H-24Z", ink.GOLD) .. metal("M-24 24H24L30 40H-30Z", ink.GOLD) .. ink.gem(0, 0, 22, CYAN) .. both(cord("M24 -24Q38 0 24 24", ink.GOLD, 6)),
} do drawn("qp_gundam_prop0" .. number, framed(treasure), 1.4) end
for rank, colour in ipairs { "#2f6ac0", "#8a4ae0", "#f08a1a" } do
  drawn("qp_gundam_prop_bg0" .. rank, metal("M-44 -56H44L58 -40V40L44 56H-44L-58 40V-40Z", colour) .. fill("M-38 -46H38L48 -34V34L38 46H-38L-48 34V-34Z", ink.dark(colour, 0.8), 0.7))
end
drawn("emblem", machine.face, 0.8)
drawn("cell_slot", metal("M-30 -42H30V42H-30Z", DARK) .. fill("M-22 -33H22V33H-22Z", "#141828") .. metal("M-12 -52H12V-42H-12Z", STEEL))
drawn("cell", metal("M-21 -32H21V32H-21Z", CYAN, line("M-12 -16H12M-12 0H12M-12 16H12", ink.dark(CYAN), 4)) .. ink.glow(0, -4, 26, "#ffffff", 0.5))
drawn("bay", metal("M-250 -60H250L286 -20V44L262 62H-262L-286 44V-20Z", "#3a4a80", line("M-236 -48H236", ink.light "#3a4a80", 4, 0.5)) .. both(ink.jewel(262, 14, 9, ink.RUBY)))
drawn("lamp_lit", ink.glow(0, 0, 22, "#ff9a3a") .. metal(oval(0, 0, 8), "#fff3a8"))
drawn("lamp_dark", metal(oval(0, 0, 8), "#a3261a"))
drawn("roller", metal("M-206 -78H206L232 -52V52L206 78H-206L-232 52V-52Z", ink.GOLD) .. fill("M-190 -62H190V62H-190Z", "#161030"))

-- Effects

local function effect(name, what, spec) return area(name)(merge({ size = { 4, 4 }, depth = 30, active = false, what }, spec)) end

-- Something that flies out of the machine to its place.
local function flying(name, place, from, children)
  local start = { from[1], from[2] }
  return area(name) { size = { 120, 120 }, at = place, active = false,
    component "ClipPlayer" { clips = { { name = "fly", tracks = {
      track("", "position.x", { { 0, start[1] }, { FLIGHT_SECONDS, place[1] } }, "OutCubic"),
      track("", "position.y", { { 0, start[2] }, { 0.4, math.max(start[2], place[2]) + 90 }, { FLIGHT_SECONDS, place[2] } }, "InOutSine"),
      track("", "scale", { { 0, 0.1 }, { 0.4, 1.2 }, { FLIGHT_SECONDS, 1 } }, "InOutSine"), track("", "rotation.z", { { 0, 0 }, { FLIGHT_SECONDS, place[1] < start[1] and 360 or -360 } }, "OutCubic") } } } },
    children,
    effect("lizi_tw", fx.particles("trail", "star", { palette = { "#ffffff", "#ffe27a" }, loop = true, rate = 40, speed = { 20, 90 }, life = { 0.3, 0.6 }, size = { 18, 46 }, sizeOverLife = { 1, 0 } })),
  }
end

-- Five places on either side
local PLACES = { { -520, 150 }, { -380, 150 }, { -520, 8 }, { -380, 8 }, { -450, -134 } }
local function item(i)
  local side, place = i % 2 == 1 and 1 or -1, PLACES[(i + 1) // 2]
  return flying("item" .. i - 1, { place[1] * side, place[2] }, MACHINE_AT, {
    own("prop_bg", "qp_gundam_prop_bg01", { 112, 108 }), own("prop", "qp_gundam_prop01", { 84, 84 }, { at = { 0, 8 } }),
    label "lab" { style = "gold", text = "50", fontSize = 34, size = { 110, 44 }, maxLines = 1, at = { 0, -36 }, active = false },
  })
end

local BAY_AT, BAY_DEPTH = { 0, 272 }, 43 -- in front of the machine's blade
local function cellAt(i) return { 92 * i - 230, 4 } end
local function cell(i) return flying("energy" .. i - 1, cellAt(i), { 0, MACHINE_AT[2] - BAY_AT[2] }, own("charge", "cell", { 46, 68 })) end

local energy = area "energypart" { size = { 4, 4 },
  each(4, function(i) return own("bg" .. i - 1, "cell_slot", { 64, 96 }, { at = cellAt(i) }) end), each(4, cell),
  area "top_eff" { size = { 4, 4 }, effect("eff_loop", fx.group("full", { fx.crackle(CYAN, 380, 80), fx.glitter(CYAN, 400, 90, 20) })) },
}

-- The roller

local REEL_WIDTH = 88
local function reel(i)
  return area("part" .. i) { size = { 4, 4 }, at = { (1.5 - i) * REEL_WIDTH, 0 }, each(4, function(row)
    return label(tostring(row - 1)) { style = "gold", text = row - 1, fontSize = 84, size = { REEL_WIDTH, DIGIT_HEIGHT }, maxLines = 1, at = { 0, 2 * DIGIT_HEIGHT }, active = false } end) }
end

-- Clockwise round the roller's frame
local LAMPS = merge(each(12, function(i) return { 36 * i - 234, 70 } end), each({ 35, 0, -35 }, function(y) return { 214, y } end),
  each(12, function(i) return { 234 - 36 * i, -70 } end), each({ -35, 0, 35 }, function(y) return { -214, y } end))
local lamps = area "lamps" { size = { 4, 4 }, component "ZQ_HorseRaceLamp" { run_time = 0.12 },
  each(LAMPS, function(place, i) return { own("light_dark_spr" .. i - 1, "lamp_dark", { 18, 18 }, { at = place }), own("light_spr" .. i - 1, "lamp_lit", { 44, 44 }, { at = place }) } end) }

local roller = panel "laba" { depth = BAY_DEPTH + 1, at = BAY_AT,
  component "ClipPlayer" { clips = { { name = "enter", tracks = { track("", "scale", { { 0, 0.2 }, { 0.4, 1.15 }, { 0.55, 1 } }, "InOutSine") } } } },
  own("frame", "roller", { 470, 162 }), lamps,
  area "lapa_spr" { size = { 4, 4 }, effect("eff_laba_cx", fx.burst(CYAN, 620)), effect("eff_laba_zd", fx.flash("#ffe27a", 500)), effect("eff_laba_zj", fx.group("won", { fx.goldBurst(620), fx.glitter("#ffe27a", 500, 160, 30) })) },
  panel "window" { depth = BAY_DEPTH + 2, clipping = true, clipRegion = { 0, 0, 376, 122 }, area "lapa" { size = { 4, 4 }, component "UILapa" {}, each(4, function(i) return reel(i - 1) end) } },
}

-- It crouches, and jumps so hard that its holds burst open.
local hop = { name = "hop", tracks = {
  track("", "position.y", { { 0, MACHINE_AT[2] }, { 0.12, MACHINE_AT[2] - 16 }, { 0.3, MACHINE_AT[2] + 74 }, { 0.5, MACHINE_AT[2] }, { 0.6, MACHINE_AT[2] - 12 }, { 0.8, MACHINE_AT[2] } }, "InOutSine"),
  track("", "scale", { { 0, 1, 1, 1 }, { 0.12, 1.08, 0.9, 1 }, { 0.3, 0.95, 1.07, 1 }, { 0.5, 1, 1, 1 }, { 0.6, 1.06, 0.92, 1 }, { 0.8, 1, 1, 1 } }, "InOutSine") } }

local holds = panel { depth = 40,
  component "ClipPlayer" { clips = { { name = "alarm", tracks = { track("glare", "alpha", { { 0, 0 }, { 0.2, 0.8 }, { 0.7, 0 } }, "InOutSine") } } } },
  backdrop { alpha = 0.72 },
  texture "rays" { picture = "level_rays", size = { 1100, 1100 }, at = MACHINE_AT, color = "#5f8aff", alpha = 0.35, spinning(26) },
  sprite "glare" { picture = "glow", size = { 1400, 900 }, color = CYAN, alpha = 0 },
  panel "toppanel" { depth = BAY_DEPTH, at = BAY_AT, area "top_normal" { size = { 4, 4 }, own("bay", "bay", { 590, 136 }) }, energy },
  sprite "damspr" { size = { 4, 4 }, at = MACHINE_AT, component "ClipPlayer" { clips = { hop } }, -- without a picture
    area "machine" { size = { 4, 4 }, at = { -12, -18 }, scale = MACHINE_SIZE, component "ClipPlayer" { playOnEnable = true, clips = rig.clips(machine.figure, { "parade" }) },
      (rig.nodes(machine.figure, { atlas = "figure_490", byDepth = true })) },
    area "eff_damspr" { size = { 4, 4 }, at = { 0, -200 }, fx.fire("#5fc8ff", 230, 110) }, effect("eff_damspr_cf", fx.group("open", { fx.burst("#ffe27a", 460), fx.smoke("#c8d8f0", 180) })) },
  area "contantObj" { size = { 4, 4 }, area "info" { size = { 4, 4 }, each(10, item) } },
  roller,
  sprite "total" { picture = "card", size = { 420, 92 }, at = { 0, -300 } },
  label "final_pt" { style = "gold", text = "0", fontSize = 64, size = { 390, 80 }, maxLines = 1, at = { 0, -300 } },
}

local function emblem() return own("machine", "emblem", { 98, 88 }) end
local small = panel { depth = 22, each(4, function(i) return area("part_" .. i - 1) { size = { 236, 62 }, seatResult(emblem(), "开舱中…", "Sprite", "result_lab", "倍") } end) }

-- Sounds

local sound = require("score").soundsIn(35)

return {
  ["ZQ_GunDamPanel.prefab"] = holds,
  ["ZQ_SmallGunDamPanel.prefab"] = small,
  [ATLAS .. ".atlas"] = pictures,
  ["gundam_drop.ogg.sound"] = sound({ { 0, "synth 0.6 sine 110/34 fade l 0.002 0.6 0.55", 0.6 }, { 0, "synth 0.4 brownnoise lowpass 900 fade l 0.002 0.4 0.36", 0.5 }, { 0.02, "synth 0.25 square 620 lowpass 3000 fade l 0.001 0.25 0.24", 0.08 } }, 1.2),
  ["gundam_item.ogg.sound"] = sound(each({ "E5", "A5", "C#6" }, function(pitch, i) return { (i - 1) * 0.06, ("synth 0.4 triangle %s fade l 0.002 0.4 0.38"):format(pitch), 0.24 } end), 0.9),
  ["gundam_energy.ogg.sound"] = sound(merge({ { 0, "synth 1 sawtooth 120/880 lowpass 2200 tremolo 24 50 fade q 0.1 1 0.1", 0.2 } },
    each({ "A4", "C#5", "E5", "A5", "C#6" }, function(pitch, i) return { 0.3 + i * 0.1, ("synth 0.5 triangle %s fade l 0.002 0.5 0.48"):format(pitch), 0.16 } end)), 1.8),
}
