-- A silver spear with the spirit of a dragon. It thrusts three times at its death, each time harder.

local figure = require "figure"
local fx = require "fx"
local gear = require "gear"
local ink = require "ink"
local tracks = require "tracks"
local weapon = require "weapon"

local ID, SILVER = 1505, "#bfe6ff"

local head = ink.metal(ink.blob "0,-232! 22,-186 30,-150! 12,-158 8,-132! -8,-132! -12,-158 -30,-150! -22,-186", ink.SILVER, ink.line("M0 -226V-136", "#ffffff", 3)) .. ink.jewel(0, -150, 9, "#35c8ff")
local wings = ink.both(ink.solid(ink.blob "6,-128! 40,-142 62,-120! 44,-112 30,-104 8,-110!", "#d6efff", ink.line("M10 -122L54 -120", "#7ab8e0", 2)))
local puppet = weapon.figure(ink.at(0, 20, 0, gear.spear "#dfe8f4") .. ink.at(0, 20, 0, wings .. head), SILVER,
  { { name = "ribbon", on = "blade", at = { 0, -92 }, z = -1, art = ink.cord("M0 0C40 20 10 60 50 84", "#3a8cf0", 8) .. ink.cord("M0 0C-36 30 -6 62 -40 90", "#3a8cf0", 8), sway = { 14 } } })

-- It gathers strength until it strikes, `hit` seconds after it has come, and the sea is `dark` until the next one comes.
local function thrust(size, hit, dark, blasts)
  local leaps, heading = hit - 0.2, -90 + 360 * (hit // 1.5)
  local keys = { { 0, -760, 0, -90, size * 0.6 }, { 0.4, -400, 0, -90, size * 0.8 }, { leaps, -440, 0, heading, size }, { hit + 0.05, 420, 0, heading, size * 1.15 }, { hit + 0.9, 460, 0, heading, size }, { hit + 1.3, 900, 0, heading, size * 0.5 } }
  local effects = { { leaps, -200, 0, with(fx.beam(SILVER, 1500, 40 * size), { at = { -420, 0 } }) }, { hit, 440, 0, fx.explosion(420 * size) } }
  for i, place in ipairs(blasts) do effects[#effects + 1] = { hit + i * 0.12, place[1], place[2], fx.goldBurst(360 * size) } end
  for start = 0.5, leaps - 1, 1.1 do effects[#effects + 1] = { start, -420, 0, fx.group("charge", { fx.ring(SILVER, 260 + 90 * start, 2), fx.gather(SILVER, 240 + 60 * start) }) } end
  return weapon.stroke(ID, puppet, keys, effects, { dark = dark })
end

-- The blow falls after so many seconds of a rising hum.
local function clang(seconds, pitch, hum)
  local blow = hum + 0.2
  local notes = { { hum, "synth 0.3 pinknoise bandpass 2600 1500 fade q 0.08 0.3 0.18", 0.4 },
    { blow, ("synth %g triangle %d fade l 0.002 %g %g"):format(seconds, pitch, seconds, seconds * 0.95), 0.2 },
    { blow, ("synth %g sine %d fade l 0.002 %g %g"):format(seconds, pitch * 2.76 // 1, seconds, seconds * 0.95), 0.14 } }
  if hum > 0 then notes[#notes + 1] = { 0, ("synth %g sine %d/%d tremolo 16 50 fade q %g %g 0.05"):format(hum, pitch // 3, pitch * 2, hum * 0.6, hum), 0.2 } end
  return { length = blow + seconds, effects = "reverb 30", notes = notes }
end

return figure.fish {
  id = ID, name = "银龙枪", title = "银龙出海", about = "枪中藏着一条银龙。捕获后三枪齐出，一枪比一枪猛。",
  score = 160, maxScore = 900, row = { IsPerformFish = true, NeedChangeBgm = 1, ConvertAnimTime = 100, PerformLayer = 1 },
  rooms = { 18 }, comes = "sent", announced = "banner",
  tracks = { { { tracks.bezier { -11, 3, -4, -2, 4, 3, 11, -2 }, speed = 0.75 } }, { { tracks.bezier { 11, 0, 4, 3, -4, -3, -11, 2 }, speed = 0.75 } } },
  figure = puppet, size = 0.9, largest = 2,
  beside = { with(fx.glitter(SILVER, 160, 300, 16), { name = "eff_standby0", active = false }), with(fx.burst(SILVER, 460), { name = "eff_dead0", active = false }) },
  files = function()
    return {
      ["1505_standby1_01.prefab"] = thrust(1.2, 0.6, 3, { { 260, 160 } }), ["1505_standby1_02.prefab"] = thrust(1.6, 1.9, 3, { { 260, 180 }, { 300, -170 } }),
      ["1505_standby1_03.prefab"] = thrust(2, 4.9, 7, { { 100, 200 }, { 160, -190 }, { -160, 170 }, { -200, -150 } }),
      -- Its class asks `MusicManage` for the later ones, which adds another ending.
      ["1505_1.ogg.sound"] = clang(1, 720, 0), ["1505_2_ogg.ogg.sound"] = clang(1.4, 560, 0.5), ["1505_3_ogg.ogg.sound"] = clang(2, 420, 2.3),
    }
  end,
}
