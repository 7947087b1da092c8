-- The tank: its still scenery, and what stands or sways in front of that.
local art, corals = require "art", require "corals"
local fill, svg = art.fill, art.svg
local between, many, placed, rock = corals.between, corals.many, corals.placed, corals.rock

corals.restart(23)

local pink, orange, violet = { "#e8508c", "#ffb3d0" }, { "#f57a26", "#ffd07d" }, { "#8a4fe0", "#dcb4ff" }
local green, yellow = { "#1aa88a", "#9cfad0" }, { "#e6a61c", "#fff094" }
local function coral(kind, colours, x, y, scale) return placed(x, y, scale, corals[kind](colours[1], colours[2])) end
local stone = art.down("rock", { "#8fb4d8", "#4f74b0", "#2c4684" })

local function tower(x, width, top, roof)
  return fill([[<g transform="translate($x 0)">
    <rect x="-$half" y="-$top" width="$width" height="$top" fill="url(#wall)" stroke="#7a6a9a" stroke-width="2"/>
    <path d="M-$half -$course h$width M-$half -$low h$width" stroke="#9a8ab8" stroke-width="1.5" opacity="0.6"/>
    <path d="M-$eave -$top Q-6 -$slope 0 -$tip Q6 -$slope $eave -$top Q0 -$under -$eave -$top Z" fill="$roof" stroke="#8a2f5a" stroke-width="2" stroke-linejoin="round"/>
    <circle cy="-$tip" r="5" fill="url(#gold)" stroke="$bronze"/>
    <path d="M-7 -$sill v-13 a7 7 0 0 1 14 0 v13Z" fill="#ffe98f" stroke="#7a6a9a" stroke-width="2"/></g>]],
    { x = x, width = width, half = width / 2, eave = width / 2 + 9, top = top, tip = top + width * 1.15, slope = top + width * 0.45, under = top - 10,
      sill = top - 42, course = top * 0.45, low = top * 0.2, roof = roof })
end

-- From the middle of its doorstep.
local castle = art.across("wall", { "#fff3e6", "#ead8ea", "#b7a6d6" }) .. art.goldGradient
  .. tower(-26, 44, 168, "#ff7d9c") .. tower(34, 38, 138, "#b68cff") .. [[
  <path d="M-76 0V-84h14v-12h16v12h14v-12h16v12h14v-12h16v12h14v-12h16v12h14v-12h18V0Z" fill="url(#wall)" stroke="#7a6a9a" stroke-width="2" stroke-linejoin="round"/>
  <path d="M-60 -62h22m10 0h16m26 0h24M-50 -42h20m62 0h22M-58 -20h22m70 0h20" stroke="#9a8ab8" stroke-width="2" stroke-linecap="round" opacity="0.6"/>
  <path d="M-21 0V-30a21 21 0 0 1 42 0V0Z" fill="#27407e" stroke="url(#gold)" stroke-width="4"/>]]
  .. tower(-84, 40, 112, "#ff9a5c") .. tower(86, 40, 100, "#ff7d9c")

local clam = art.down("shell", { "#ffd6ec", "#d87fc4" }) .. art.radial("shine", { { "#fff", 0.9 }, { "#fff", 0 } }) .. [[
  <path d="M-10 -8C-70 -20 -66 -62 -40 -66C-34 -86 -10 -88 0 -78C10 -88 34 -86 40 -66C66 -62 70 -20 10 -8Z" fill="url(#shell)" stroke="#8a3f8a" stroke-width="2.5"/>
  <path d="M0 -10V-76M-4 -10L-38 -64M4 -10L38 -64" stroke="#b85fae" stroke-width="2" opacity="0.6"/>
  <path d="M-58 -12Q0 -26 58 -12Q50 12 0 12Q-50 12 -58 -12Z" fill="url(#shell)" stroke="#8a3f8a" stroke-width="2.5"/>
  <circle cy="-24" r="34" fill="url(#shine)"/><circle cy="-22" r="14" fill="#fffaf4" stroke="#d8b4d8" stroke-width="1.5"/><circle cx="-5" cy="-27" r="4" fill="#fff"/>]]

local function pebbles(count, top, bottom)
  local colours = { "#f6f0e0", "#c9b08a", "#f2b0a0", "#9fc4d8", "#d8c4ec", "#b8a080" }
  return many(count, function(i)
    local y = top + (bottom - top) * i / count
    local x, size = between(0, 1280), between(0.5, 1) * (y - 470) / 22
    return ('<ellipse cx="%.0f" cy="%.0f" rx="%.1f" ry="%.1f" fill="#5a6a70" opacity="0.25"/><ellipse cx="%.0f" cy="%.0f" rx="%.1f" ry="%.1f" fill="%s"/>'):format(
      x + 1, y + size * 0.35, size * 1.1, size * 0.5, x, y, size, size * 0.6, colours[i % #colours + 1])
  end)
end

local FAR, NEARER = "#1f9fd0", "#1789c2"
local farArch = ('<path d="M90 560C80 400 130 300 230 286C330 276 400 370 410 560H330C326 440 290 380 240 384C190 390 172 460 176 560ZM960 560C950 420 990 330 1040 330C1076 250 1150 250 1170 340C1230 360 1250 460 1240 560Z" fill="%s"/>'):format(FAR)

local scenery = svg(1280, 720, art.down("water", { "#7ce8f4", "#36c3ea", "#1fa2de", "#1888d0", "#1878c0" })
  .. art.down("sand", { "#7cc4d0", "#d2dcb8", "#f2dfae", "#eacb92" }) .. art.blur("haze", 2.4) .. stone
  .. art.radial("sun", { { "#ffffff", 0.6 }, { "#d0fbff", 0.2 }, { "#d0fbff", 0 } }) .. art.down("mist", { { "#4fc0e0", 0 }, { "#6fc8dc", 0.85 } })
  .. '<rect width="1280" height="720" fill="url(#water)"/><ellipse cx="700" cy="-20" rx="640" ry="300" fill="url(#sun)"/><g filter="url(#haze)">'
  .. farArch .. many(15, function(i)
    return placed(i * 88 - 60 + between(-24, 24), 545, between(0.9, 1.7), corals[i % 2 == 0 and "staghorn" or "seaFan"](NEARER, NEARER))
  end) .. '<rect y="430" width="1280" height="125" fill="url(#mist)"/></g>'
  .. '<path d="M0 528Q170 500 380 530T800 522T1280 520V720H0Z" fill="url(#sand)"/>'
  .. many(40, function()
    local y = between(552, 714)
    return ('<path d="M%.0f %.0fq26 -7 52 0t52 0" fill="none" stroke="#a8905c" stroke-width="%.1f" stroke-linecap="round" opacity="0.2"/>'):format(between(-40, 1240), y, (y - 500) / 60)
  end) .. pebbles(110, 548, 716)
  .. '<g fill="#2c6a8a" opacity="0.25"><ellipse cx="890" cy="574" rx="170" ry="16"/><ellipse cx="300" cy="590" rx="170" ry="16"/><ellipse cx="560" cy="618" rx="60" ry="9"/></g>'
  .. coral("seaFan", pink, 1010, 548, 1.35) .. placed(880, 572, 1.08, castle) .. rock(1010, 566, 110, 36) .. rock(760, 572, 70, 20) .. coral("staghorn", yellow, 742, 562, 0.7)
  .. coral("seaFan", violet, 250, 530, 1.45) .. coral("staghorn", orange, 352, 556, 1.05) .. rock(270, 562, 170, 56) .. coral("sponges", yellow, 176, 584, 0.9)
  .. rock(376, 582, 110, 28) .. coral("anemone", pink, 290, 596, 0.8) .. coral("brain", green, 432, 598, 0.55)
  .. placed(560, 610, 0.72, clam) .. placed(690, 664, 0.85, corals.starfish "#ff7a45"))

local leftBank = svg(330, 220, stone .. coral("staghorn", pink, 70, 150, 1.3) .. rock(40, 200, 210, 78) .. coral("sponges", violet, 168, 214, 0.95)
  .. rock(200, 226, 150, 40) .. coral("anemone", orange, 96, 222, 0.95))
local rightBank = svg(330, 220, stone .. coral("staghorn", violet, 262, 160, 1.2) .. rock(300, 206, 200, 70) .. rock(150, 228, 170, 36) .. coral("anemone", green, 208, 222, 0.9))

-- What sways is drawn lying down, with its root at the right.
local function ribbons(dark, light)
  return svg(400, 120, art.across("blade", { light, dark }) .. many({ { 120, 22 }, { 70, 96 }, { 170, 104 }, { 6, 54 }, { 200, 12 } }, function(blade)
    local tip, y = table.unpack(blade)
    return fill([[<path d="M398 54Q$middle $upper $tip $y Q$middle $lower 398 66Z" fill="url(#blade)" stroke="$dark" stroke-width="1.2"/>]],
      { tip = tip, y = y, middle = (tip + 398) / 2, upper = (y + 120) / 3 - 15, lower = (y + 120) / 3 + 15, dark = dark })
  end))
end

local function leafy(dark, light)
  return svg(400, 120, art.across("leaf", { dark, light }) .. ('<path d="M398 60H30" stroke="%s" stroke-width="4" stroke-linecap="round"/>'):format(dark) .. many(26, function(i)
    local size = 1.05 - i / 60
    return ('<g transform="translate(%d 60) rotate(%d) scale(%.2f)"><path d="M0 0Q26 -17 60 0Q26 17 0 0Z" fill="url(#leaf)" stroke="%s" stroke-width="1.4"/><path d="M4 0H48" stroke="%s" opacity="0.5"/></g>'):format(
      396 - i * 14, 180 + (i % 2 == 0 and 1 or -1) * (58 - i), size, dark, dark)
  end))
end

-- The underside of the surface; it repeats sideways.
local surface = svg(640, 70, art.down("air", { { "#d0faff", 0.7 }, { "#a8f4ff", 0.25 } }) .. [[
  <path d="M0 0H640V26Q560 44 480 26T320 26T160 26T0 26Z" fill="url(#air)"/>
  <path d="M640 26Q560 44 480 26T320 26T160 26T0 26" fill="none" stroke="#fff" stroke-width="2.5" opacity="0.8"/>
  <path d="M40 48q40 8 90 0M250 54q50 -8 100 0M470 50q44 8 100 0" fill="none" stroke="#fff" stroke-width="2" stroke-linecap="round" opacity="0.3"/>]])

local glass = svg(640, 360, '<radialGradient id="edge" r="0.74">' .. fill [[<stop offset="0.62" stop-color="$sea" stop-opacity="0"/>
  <stop offset="1" stop-color="$sea" stop-opacity="0.5"/></radialGradient><rect width="640" height="360" fill="url(#edge)"/>
  <path d="M150 0H205L40 360H-15ZM222 0H236L71 360H57ZM610 0H640V20L484 360H445Z" fill="#fff" opacity="0.035"/>]])

return {
  fp_tank = scenery,
  fp_bank_left = leftBank,
  fp_bank_right = rightBank,
  fp_plant_ribbons = ribbons("#12805a", "#8cf08a"),
  fp_plant_green = leafy("#0f7a4c", "#9af07a"),
  fp_plant_red = leafy("#a82f5c", "#ffa08a"),
  fp_surface = surface,
  fp_glass = glass,
}
