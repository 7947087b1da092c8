-- The pictures of content/kit/figures/fx.lua. Most are white, and are tinted where they are used.

local art = require "art"
local ink = require "ink"
local series = require "series"

local WHITE = "#ffffff"
local STAR = "M0 -31Q3 -3 31 0Q3 3 0 31Q-3 3 -31 0Q-3 -3 0 -31Z"

local function centred(width, height, body) return ink.framed(body .. ink.nothing, width, height) end
local function faint(opacity) return { WHITE, opacity } end
local function blurred(amount, body) return art.blur("blur", amount) .. '<g filter="url(#blur)">' .. body .. "</g>" end
local function disc(size, stops) return centred(size, size, art.radial("light", stops) .. ink.spot(0, 0, size / 2, size / 2, "url(#light)")) end

local function bolt(number)
  local chance, trunk, forks, x = series("bolt", number), "M0 -250", "", 0
  for step = 1, 13 do
    local y = step * 38 - 250
    x = step == 13 and 0 or chance.between(8, 34) * (x > 0 and -1 or 1)
    trunk = trunk .. ("L%.1f %g"):format(x, y)
    if step % 4 == number % 3 + 1 and step < 12 then forks = forks .. ("M%.1f %gl%.1f 22l%.1f 12l%.1f 30"):format(x, y, x * 0.7, -x * 0.2, x * 0.4) end
  end
  return centred(160, 512, blurred(7, ink.line(trunk, WHITE, 16, 0.7) .. ink.line(forks, WHITE, 7, 0.6)) .. ink.line(trunk, WHITE, 5) .. ink.line(forks, WHITE, 2))
end

local function circle(radius, width) return ink.line(ink.oval(0, 0, radius), WHITE, width) end
local function magicCircle(signs)
  local drawing = circle(184, 4) .. circle(174, 1.5) .. circle(134, 3) .. circle(62, 2) .. ink.fan(2, ink.line("M0 -134L116 67H-116Z", WHITE, 2.5)) .. signs
  return centred(400, 400, blurred(5, drawing) .. drawing)
end

local trigrams = ink.all({ "乾", "坎", "艮", "震", "巽", "离", "坤", "兑" }, function(sign, i)
  return ink.at(0, 0, 45 * i, ink.text(0, -154, 30, sign, WHITE)) .. ink.at(0, 0, 45 * i + 22.5, ink.line("M-14 -162h28M-14 -154h10m8 0h10M-14 -146h28", WHITE, 3))
end)
local runes = ink.fan(8, ink.at(0, -154, 0, ink.fill(STAR, WHITE), 0.55)) .. ink.at(0, 0, 22.5, ink.fan(8, ink.line("M-14 -154q7 -9 14 0t14 0M-14 -144q7 -9 14 0t14 0", WHITE, 3)))

local function digit(text)
  local function layer(paint, width, drop)
    return art.text(0, 34 + drop, 96, text, ('fill="%s" stroke="%s" stroke-width="%g" stroke-linejoin="round"'):format(paint, paint, width))
  end
  return centred(80, 104, art.goldGradient .. layer("#4a1c02", 15, 3) .. layer("#a8500a", 9, 0) .. layer("url(#gold)", 3, 0))
end

local scroll = ink.metal(ink.blob "196,-36! 236,-52 276,-30! 250,-18 272,0! 250,18 276,30! 236,52 196,36!", ink.GOLD) .. ink.jewel(232, 0, 11, ink.RUBY)

local pictures = {
  glow = disc(128, { WHITE, faint(0.6), faint(0.25), faint(0.07), faint(0) }),
  ring = disc(384, { faint(0), faint(0), faint(0), faint(0), faint(0.03), faint(0.08), faint(0.18), faint(0.4), WHITE, faint(0) }),
  veil = centred(64, 64, art.radial("light", { faint(0.4), faint(0.58), faint(0.8) }) .. '<rect x="-32" y="-32" width="64" height="64" fill="url(#light)"/>'),
  rays = centred(384, 384, art.radial("light", { WHITE, faint(0.55), faint(0) }) .. ink.within(
    table.concat(each(14, function(i)
      local from, to = 2 * math.pi * i / 14, 2 * math.pi * (i + 0.25 + i % 2 * 0.2) / 14
      return ("M0 0L%.1f %.1fL%.1f %.1fZ"):format(200 * math.cos(from), 200 * math.sin(from), 200 * math.cos(to), 200 * math.sin(to))
    end)), ink.spot(0, 0, 192, 192, "url(#light)"))),
  star = centred(64, 64, ink.glow(0, 0, 20, WHITE) .. ink.fill(STAR, WHITE)),
  streak = centred(96, 20, art.across("light", { faint(0), faint(0.6), WHITE }) .. ink.fill("M-48 0L36 -6Q54 0 36 6Z", "url(#light)")),
  drop = centred(64, 32, ink.fill("M-30 0Q0 -6 14 -13A13 13 0 1 1 14 13Q0 6 -30 0Z", WHITE, 0.9)),
  feather = centred(48, 104, ink.fill(ink.tongue(92, 34, 8), WHITE, 0.92) .. ink.line("M2 -6Q6 -50 8 -88", "#c8d0e8", 2)),
  flame = centred(96, 128, blurred(4, ink.at(0, 50, 0, ink.fill(ink.tongue(106, 64, 10), WHITE, 0.55) .. ink.fill(ink.tongue(66, 36, -4), WHITE)))),
  smoke = centred(160, 160, art.down("light", { WHITE, WHITE, "#b4b4c4" }) .. blurred(3, ink.all(7, function(i)
    return ink.spot(math.cos(i * 0.9) * 34, math.sin(i * 0.9) * 34, 26 + i % 3 * 4, 26 + i % 3 * 4, "url(#light)")
  end) .. ink.spot(0, -2, 38, 36, WHITE))),
  beam = centred(128, 64, art.down("light", { faint(0), faint(0.35), WHITE, faint(0.35), faint(0) }) .. art.across("ends", { faint(0), WHITE, WHITE, WHITE, WHITE, WHITE, WHITE, faint(0) })
    .. '<mask id="soft"><rect x="-64" y="-32" width="128" height="64" fill="url(#ends)"/></mask><rect x="-64" y="-32" width="128" height="64" fill="url(#light)" mask="url(#soft)"/>'),
  slash = centred(320, 320, blurred(6, ink.fill("M-130 -50C-60 -170 190 -130 130 80C120 -70 -10 -110 -130 -50Z", WHITE, 0.7)) .. ink.fill("M-130 -50C-50 -156 176 -124 130 80C136 -84 -16 -122 -130 -50Z", WHITE)),
  seal = magicCircle(trigrams), runes = magicCircle(runes),
  plaque = centred(560, 124, ink.both(scroll) .. ink.metal(ink.even "0,-56! 196,-56! 220,0! 196,56! 0,56!", ink.GOLD) .. ink.solid(ink.even "0,-47! 190,-47! 209,0! 190,47! 0,47!", "#5a1030")),
}
for number = 1, 3 do pictures["bolt_" .. number] = bolt(number) end
for number = 0, 9 do pictures["digit_" .. number] = digit(number) end
pictures.digit_10 = digit ","
return pictures
