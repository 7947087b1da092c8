-- The fairy dragon's three wheels, one inside the other, with the total in the middle.

local art = require "art"
local wheel = require "prize_wheel"

-- The radius of each wheel, of its numbers, and its colours.
local WHEELS = {
  { letter = "D", slots = 8, radius = 236, numbers = 202, glosses = { "violet", "blue" }, seconds = 2.6 },
  { letter = "Z", slots = 6, radius = 166, numbers = 134, glosses = { "red", "orange" }, seconds = 2.3 },
  { letter = "X", slots = 3, radius = 100, numbers = 73, glosses = { "green", "blue", "violet" }, seconds = 2 },
}

local function place(radius, degrees) return { radius * math.sin(math.rad(degrees)), radius * math.cos(math.rad(degrees)) } end

-- The pointer is at the top, and the disk turns against the clock: slot i comes up after i + 1 steps.
local function disk(level)
  local it = WHEELS[level + 1]
  local step = 360 / it.slots
  local function angle(i) return (i + 1) * step end
  return sprite("rotate_" .. level) { atlas = "Turntable", picture = "rim_" .. it.letter, mode = "Simple", size = { 2 * it.radius + 22, 2 * it.radius + 22 }, depth = level * 10,
    node "zp" {
      component "RotationTween" { to = { 0, 0, 2160 }, duration = it.seconds, method = "EaseInOut", enabled = false },
      sprite "face" { atlas = "Turntable", picture = "face_" .. it.letter, mode = "Simple", size = { 2 * it.radius, 2 * it.radius }, depth = level * 10 + 1 },
      each(it.slots, function(n)
        local i = n - 1
        local spot = place(it.numbers, angle(i))
        return {
          sprite("select_" .. i) { atlas = "Turntable", picture = "lit_" .. it.letter, mode = "Simple", size = { 2 * it.radius, 2 * it.radius }, rotation = -angle(i), depth = level * 10 + 2 },
          label("num_" .. i) { style = i == it.slots - 1 and "title" or "caption", fontSize = level == 2 and 25 or 29, text = "0", at = spot, rotation = -angle(i), depth = level * 10 + 3 },
        }
      end),
      sprite("gold_icon_" .. level) { atlas = "Turntable", picture = "ingot", mode = "Simple", size = level == 2 and { 50, 37 } or { 62, 46 },
        at = place(it.numbers, angle(it.slots - 1)), rotation = -angle(it.slots - 1), depth = level * 10 + 3 },
    },
  }
end

-- Plays whenever its object is switched on.
local function passing(...) return playing({ track("", "alpha", { ... }) }, "Hold") end

local function burst(name, picture, size, depth)
  return node(name) { active = false, texture "light" { picture = picture, size = { size, size }, depth = depth, spinning(5) },
    particles("sparks", depth + 1, { loop = true, rate = 40, radius = { size * 0.2, size * 0.45 }, speed = { 20, 120 }, life = { 0.4, 0.8 }, size = { 18, 46 }, sizeOverLife = { 0, 1, 0 },
      startColor = palette.gold }) }
end

-- At the seat, the wheels leave its gun in view.
local AT_SEAT = 0.7
local function fitted(child) return with(child, { scale = { AT_SEAT, AT_SEAT } }) end

local turntable = panel { depth = 28,
  node "root" {
    component "ClipPlayer" { clips = {
      { name = "ZQ_FairyDragonTurntablePanel_cx", length = 0.6, tracks = { track("", "alpha", { { 0, 0 }, { 0.2, 1 } }), track("", "scale", { { 0, 0.2, 0.2 }, { 0.6, 1.8, 1.8 } }, "OutBack") } },
      { name = "ZQ_FairyDragonTurntablePanel_xs", length = 0.6, tracks = { track("", "alpha", { { 0, 1 }, { 0.25, 1 }, { 0.6, 0 } }), track("", "scale", { { 0, 1, 1 }, { 0.6, 0.3, 0.3 } }, "InBack") } },
    } },
    component "PositionTween" { duration = 0.7, method = "EaseInOut", enabled = false },
    component "ScaleTween" { duration = 0.7, method = "EaseInOut", enabled = false },
    each(3, function(i) return fitted(disk(i - 1)) end),
    each(WHEELS, function(it) return fitted(node("eff_longpan_zhuanpan_" .. it.letter) {
      burst("eff_yaobao", "level_rays", it.radius * 2.6, -2), burst("eff_beishu", "level_rays", it.radius * 1.6, -2) }) end),
    fitted(sprite "pointer" { atlas = "Turntable", picture = "pointer", mode = "Simple", size = { 48, 62 }, at = { 0, 242 * AT_SEAT }, depth = 40 }),
    fitted(sprite "total_num_bg" { atlas = "Turntable", picture = "hub", mode = "Simple", size = { 106, 106 }, depth = 41,
      label "total_num" { style = "gold", fontSize = 36, text = "0", size = { 92, 50 }, maxLines = 1, depth = 42 } }),
    fitted(node "eff_fly" {
      node "eff_num_fly" { active = false, passing({ 0, 1 }, { 0.4, 1 }, { 0.55, 0 }), -- it is gone once it has reached the total
        component "PositionTween" { to = { 0, 0, 0 }, duration = 0.45, method = "EaseIn", enabled = false },
        sprite "light" { picture = "glow", size = { 64, 64 }, color = palette.gold, depth = 44 }, sprite "star" { picture = "sparkle", size = { 52, 52 }, color = palette.cream, depth = 45 } },
      with(burst("eff_num_baodian", "level_rays", 260, 40), { passing({ 0, 1 }, { 0.7, 1 }, { 1, 0 }) }),
    }),
    fitted(burst("eff_longpan_chuxian", "level_rays", 900, -4)),
  },
}

local function lit(it)
  return wheel.picture(2 * it.radius, ('<path d="%s" fill="#fff6c0" fill-opacity="0.45" stroke="#fff" stroke-width="5" stroke-linejoin="round"/>'):format(wheel.slice(it.radius - 6, 360 / it.slots)))
end

local pictures = {
  hub = wheel.picture(128, art.radial("hub", { "#3fbcff", "#12479a", "#0a2558" }) .. '<circle r="56" fill="url(#hub)"/>' .. wheel.band(57, 10)),
  pointer = art.svg(58, 76, art.goldGradient .. art.fill [[<path d="M29 74L6 24Q4 4 29 4T52 24Z" fill="url(#gold)" stroke="$bronze" stroke-width="3" stroke-linejoin="round"/><circle cx="29" cy="24" r="10" fill="$coral" stroke="$bronze" stroke-width="2"/>]]),
  ingot = art.svg(76, 56, art.goldGradient .. art.fill [[<path d="M4 18Q10 50 24 52H52Q66 50 72 18Q58 30 38 30T4 18Z" fill="url(#gold)" stroke="$bronze" stroke-width="3" stroke-linejoin="round"/>
    <ellipse cx="38" cy="19" rx="19" ry="14" fill="url(#gold)" stroke="$bronze" stroke-width="3"/><ellipse cx="33" cy="14" rx="7" ry="4" fill="#fff" opacity="0.7"/>]]),
}
for _, it in ipairs(WHEELS) do
  pictures["rim_" .. it.letter] = wheel.picture(2 * it.radius + 22, wheel.band(it.radius + 3, 14)
    .. wheel.around(it.radius + 3, it.slots * 3, 0.5, function(x, y) return wheel.pearl(x, y, 4.5) end))
  pictures["face_" .. it.letter] = wheel.picture(2 * it.radius, wheel.slices(it.radius - 3, it.slots, it.glosses))
  pictures["lit_" .. it.letter] = lit(it)
end

local function tune(pitches, step, seconds, gain)
  return { length = #pitches * step + seconds, effects = "reverb 40", notes = each(pitches, function(pitch, i)
    return { (i - 1) * step, ("synth %g triangle %s fade l 0.004 %g %g"):format(seconds, pitch, seconds, seconds * 0.85), gain or 0.14 }
  end) }
end

-- The ticks of a wheel that runs out.
local function ticking(pitch, seconds)
  local notes, at, gap = {}, 0, 0.045
  while at < seconds do
    notes[#notes + 1] = { at, ("synth 0.04 sine %d fade l 0.001 0.04 0.035"):format(pitch), 0.2 }
    at, gap = at + gap, gap * 1.045
  end
  return { length = seconds + 0.1, notes = notes }
end

return {
  ["ZQ_FairyDragonTurntablePanel.prefab"] = turntable,
  ["Turntable.atlas"] = pictures,
  ["LongPan_show.ogg.sound"] = tune({ "C5", "G5", "C6", "E6", "G6", "C7" }, 0.07, 0.6),
  ["LongPan_rotate_0.ogg.sound"] = ticking(900, 2.5), ["LongPan_rotate_1.ogg.sound"] = ticking(1100, 2.2), ["LongPan_rotate_2.ogg.sound"] = ticking(1300, 1.9),
  ["LongPan_stop_number.ogg.sound"] = tune({ "E6", "A6" }, 0.08, 0.4),
  ["LongPan_stop_yuanbao.ogg.sound"] = tune({ "C5", "E5", "G5", "C6", "E6", "G6", "C7" }, 0.06, 0.8, 0.18),
  ["LongPan_number.ogg.sound"] = { length = 2, notes = each(24, function(i) return { (i - 1) * 0.08, ("synth 0.06 sine %d fade l 0.002 0.06 0.05"):format(700 + i * 28), 0.12 } end) },
  ["LongPan_number_stop.ogg.sound"] = tune({ "G6", "C7" }, 0.05, 0.5, 0.18),
}
