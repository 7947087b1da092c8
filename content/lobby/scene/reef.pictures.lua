-- The lobby's sea: the still scenery in two moods, and the things that move in front of it.
local art = require "art"
local fill, svg = art.fill, art.svg

local corals = require "corals"
local between, many, placed, rock, starfish = corals.between, corals.many, corals.placed, corals.rock, corals.starfish
local staghorn, seaFan, sponges, brain, anemone = corals.staghorn, corals.seaFan, corals.sponges, corals.brain, corals.anemone

corals.restart(7)
local chest = corals.chest()

-- A sunken palace, from the middle of its lowest step.
local function palace(colour, windows)
  local function storey(y, half, height)
    return fill([[<path d="M-$half $y v-$height H$half v$height Z M-$eave $tip Q-$half $under -$ridge $top H$ridge Q$half $under $eave $tip Q$eave $low $half $low H-$half Q-$eave $low -$eave $tip Z"/>]],
      { y = y, half = half, height = height, eave = half + 46, ridge = half * 0.62, tip = y - height - 20, under = y - height - 2, top = y - height - 38, low = y - height + 4 })
      .. many(5, function(i)
        return ('<rect x="%.1f" y="%.1f" width="%.1f" height="%.1f" rx="7" fill="%s"/>'):format((i - 3.22) * half * 0.36, y - height + 12, half * 0.16, height - 16, windows)
      end)
  end
  return ('<g fill="%s"><path d="M-190 0l14 -14h352l14 14Z"/>%s<path d="M-4 -240h8l-4 -40Z"/><circle cy="-250" r="9"/></g>'):format(
    colour, storey(-12, 140, 56) .. storey(-102, 92, 40) .. storey(-176, 52, 30))
end

local function ridge(y, roughness, colour)
  local path, x = ("M-20 740V%.0f"):format(y), -20
  while x < 1300 do
    local step = between(50, 120)
    local rise = ((x - 640) / 640) ^ 2 * roughness * 2.6
    path = path .. ("Q%.0f %.0f %.0f %.0f"):format(x + step / 2, y - rise - between(0.3, 1) * roughness, x + step, y - rise + between(0, 0.2) * roughness)
    x = x + step
  end
  return ('<path d="%sV740Z" fill="%s"/>'):format(path, colour)
end

local function scenery(mood)
  corals.restart(11)
  return svg(1280, 720, art.down("water", mood.water) .. art.down("sand", mood.sand) .. art.blur("haze", 2.2)
    .. art.radial("sun", { { "#ffffff", mood.sun }, { "#a8f6ff", mood.sun * 0.4 }, { "#5fdcff", 0 } })
    .. art.radial("aura", { { mood.windows, 0.45 }, { mood.windows, 0 } })
    .. art.down("mist", { { mood.far, 0 }, { mood.far, 0.8 } }) .. [[
    <rect width="1280" height="720" fill="url(#water)"/><ellipse cx="560" cy="-30" rx="620" ry="330" fill="url(#sun)"/>
    <ellipse cx="660" cy="400" rx="380" ry="230" fill="url(#aura)"/><g filter="url(#haze)">]]
    .. ridge(490, 66, mood.far) .. placed(660, 520, 1.05, palace(mood.palace, mood.windows))
    .. '<rect y="420" width="1280" height="130" fill="url(#mist)"/>'
    .. many(16, function(i)
      local x = i * 80 - 40 + between(-25, 25)
      if math.abs(x - 660) < 190 then return "" end
      return placed(x, 560 - ((x - 640) / 640) ^ 2 * 96, between(0.6, 1.15), (i % 2 == 0 and staghorn or seaFan)(mood.near, mood.near))
    end) .. ridge(556, 40, mood.near) .. [[</g>
    <path d="M0 600Q200 560 420 584T860 578T1280 590V720H0Z" fill="url(#sand)"/>]]
    .. many(34, function()
      local y = between(604, 716)
      return ('<path d="M%.0f %.0fq24 -7 48 0t48 0" fill="none" stroke="%s" stroke-width="%.1f" stroke-linecap="round" opacity="0.16"/>'):format(
        between(0, 1200), y, mood.near, (y - 570) / 45)
    end))
end

local pink, orange, violet = { "#e0457f", "#ffa9c6" }, { "#ee6f22", "#ffc873" }, { "#7c3fd0", "#d3a4ff" }
local green, yellow, red = { "#17977f", "#8ff5c8" }, { "#d9971a", "#ffec8a" }, { "#cf2f4a", "#ff8d7d" }
local function coral(kind, colours, x, y, scale) return placed(x, y, scale, kind(colours[1], colours[2])) end
local rockPaint = art.down("rock", { "#3f7fc4", "#1d4290", "#0b1c52" })

local leftReef = svg(480, 420, rockPaint
  .. coral(seaFan, violet, 78, 205, 1.9) .. rock(30, 300, 230, 130) .. coral(staghorn, pink, 176, 300, 1.6)
  .. coral(sponges, yellow, 52, 300, 1.05) .. rock(170, 372, 250, 96) .. coral(staghorn, orange, 300, 384, 1.05)
  .. coral(brain, green, 130, 330, 0.95) .. rock(20, 410, 230, 90) .. coral(anemone, red, 226, 392, 1.05)
  .. rock(330, 420, 170, 44) .. coral(anemone, violet, 96, 420, 1) .. placed(424, 396, 0.8, starfish "#ff7a45"))

local rightReef = svg(480, 420, rockPaint
  .. coral(seaFan, red, 396, 226, 1.8) .. rock(456, 320, 220, 136) .. coral(sponges, violet, 330, 316, 1.3)
  .. coral(staghorn, yellow, 440, 318, 1.15) .. rock(340, 380, 230, 88) .. coral(staghorn, green, 132, 376, 0.95)
  .. ('<g transform="translate(206 384) rotate(-6)">%s</g>'):format(chest) .. coral(brain, orange, 388, 350, 0.9)
  .. rock(460, 420, 220, 80) .. coral(anemone, pink, 336, 416, 1.1) .. rock(80, 424, 130, 36))

-- What sways is drawn lying down, with its root or head at the right.
local function kelp(dark, light)
  return svg(360, 110, art.across("blade", { light, dark }) .. many({ { 70, -26 }, { 110, 28 }, { 4, 2 } }, function(blade)
    return fill([[<path d="M358 52C290 $a 250 $b 190 $c S$bend $a $tip $y C$bend $d 150 $e 200 $d S300 $e 358 60Z" fill="url(#blade)" stroke="$dark" stroke-width="1"/>]],
      { tip = blade[1], bend = blade[1] + 50, y = 55 + blade[2], a = 34 + blade[2], b = 60 + blade[2], c = 44 + blade[2], d = 62 + blade[2], e = 50 + blade[2] * 1.2 + 22, dark = dark })
  end))
end

local fishBody = "M116 36C104 10 62 4 34 32L8 12Q18 36 8 60L34 40C62 68 104 62 116 36Z"
local function reefFish(top, bottom, stripe)
  return svg(120, 72, art.down("scales", { top, bottom }) .. fill([[<clipPath id="body"><path d="$body"/></clipPath>
    <path d="M92 18Q66 -6 44 24ZM80 56Q62 76 50 50Z" fill="$bottom"/><path d="$body" fill="url(#scales)"/>
    <path d="M88 4Q78 36 88 68M58 4Q52 36 58 68" fill="none" stroke="$stripe" stroke-width="9" clip-path="url(#body)"/>
    <circle cx="101" cy="31" r="5" fill="#fff"/><circle cx="102" cy="31" r="3" fill="$night"/>]], { body = fishBody, top = top, bottom = bottom, stripe = stripe }))
end

local whale = svg(420, 170, art.blur("soft", 1.5) .. [[<path filter="url(#soft)" fill="#fff" d="M412 78C400 40 320 26 240 38L214 24L206 44C150 54 110 74 70 70
  C52 44 30 36 6 40C24 54 30 66 34 78C28 92 22 102 8 114C36 116 56 106 72 88C120 110 190 126 262 124C250 142 232 154 214 162C260 164 290 146 306 122C370 118 416 104 412 78Z"/>]])

local jellyfish = svg(200, 100, art.radial("bell", { { "#ffffff", 0.95 }, { "#ffb8f0", 0.75 }, { "#c68cff", 0.5 } }) .. many(6, function(i)
  return ('<path d="M146 %dq-22 -9 -44 0t-44 0t-%d 0" fill="none" stroke="#ffd0f6" stroke-width="%d" stroke-linecap="round" opacity="0.6"/>'):format(
    15 + i * 10, i % 2 == 0 and 50 or 20, (i == 3 or i == 4) and 5 or 2)
end) .. '<path d="M146 8C212 8 212 92 146 92q-10 -10 -2 -21q-9 -10 0 -21q-9 -10 0 -21q-8 -10 2 -21Z" fill="url(#bell)"/>')

local shaft = svg(128, 512, art.down("fade", { { "#fff", 0.9 }, { "#fff", 0.35 }, { "#fff", 0 } }) .. art.blur("soft", 8)
  .. '<path d="M48 -30H80L106 500H22Z" fill="url(#fade)" filter="url(#soft)"/>')

-- A net of light that fades out all round.
local caustics = svg(1024, 160, art.blur("soft", 1.3) .. art.radial("fade", { "#fff", "#aaa", "#000" })
  .. '<mask id="edge"><rect width="1024" height="160" fill="url(#fade)"/></mask><g mask="url(#edge)"><g filter="url(#soft)" fill="none" stroke="#fff">'
  .. many(140, function(i)
    return ('<ellipse cx="%.0f" cy="%.0f" rx="%.0f" ry="%.0f" stroke-width="%.1f"/>'):format(
      i % 14 * 76 + i // 14 % 2 * 38 + between(-12, 12), i // 14 * 18 + between(-3, 3), between(32, 46), between(7, 11), between(0.8, 2.4))
  end) .. "</g></g>")

local vignette = svg(320, 180, '<radialGradient id="edge" r="0.72">' .. fill [[<stop offset="0.5" stop-color="$night" stop-opacity="0"/>
  <stop offset="1" stop-color="$night" stop-opacity="0.7"/></radialGradient><rect width="320" height="180" fill="url(#edge)"/>]])

return {
  lobby_sea = scenery { water = { "#35c8f0", "#1593dc", "#0f66c0", "#0d4ea6", "#0b3c8c" }, sun = 0.9, far = "#1470c4", near = "#0f55a8",
                        palace = "#0f58ae", windows = "#9ff0ff", sand = { "#2b86c4", "#6fbccb", "#cfdcb4" } },
  lobby_sea_dim = scenery { water = { "#1a8ad2", "#115fb6", "#0d4096", "#0a2c74", "#081f58" }, sun = 0.5, far = "#0e4499", near = "#0a2f7a",
                            palace = "#0a3282", windows = "#6fd0f5", sand = { "#17509c", "#3378a8", "#6f9fa8" } },
  lobby_reef_left = leftReef,
  lobby_reef_right = rightReef,
  lobby_kelp = kelp("#0b6a5c", "#5fe08a"),
  lobby_fish_clown = reefFish("#ffa53a", "#f0571a", "#ffffff"),
  lobby_fish_tang = reefFish("#fff06a", "#f5b014", "#2453c4"),
  lobby_fish_far = svg(60, 36, placed(0, 0, 0.5, ('<path d="%s" fill="#fff"/>'):format(fishBody))),
  lobby_whale = whale,
  lobby_jellyfish = jellyfish,
  lobby_shaft = shaft,
  lobby_caustics = caustics,
  lobby_vignette = vignette,
}
