-- The guns, drawn from above with the muzzle at the top. The origin is the pivot, and a unit is a pixel of the screen.

local art = require "art"
local fill = art.fill

local guns = { MUZZLE = 122 }

local paints = merge(art.glosses, {
  brass = { "#fff6c4", "#f7c440", "#b8700f", "#4d2503" },
  steel = { "#f4faff", "#a9bdd6", "#556b8f", "#1b2742" },
  navy = { "#9ed6ff", "#2f7fe0", "#153f96", "#081c4d" },
  teal = { "#c4fff4", "#2fd3d0", "#0f8299", "#053a4d" },
  pink = { "#ffdbe3", "#ff7f9f", "#d63a6b", "#66102f" },
  ice = { "#ffffff", "#bdefff", "#58aee8", "#17508f" },
  iron = { "#9aa3c4", "#4a5078", "#23263f", "#0b0c1c" },
})

local function shape(path, paint, edge) return ('<path d="%s" fill="url(#%s)" stroke="%s"/>'):format(path, paint, edge) end
local function line(path, colour, width, opacity)
  return ('<path d="%s" fill="none" stroke="%s" stroke-width="%g" opacity="%g"/>'):format(path, colour, width, opacity or 1)
end
local function turned(count, part)
  return table.concat(each(count, function(i) return ('<g transform="rotate(%g)">%s</g>'):format(360 * i / count, part) end))
end
local function wing(path, veins) return shape(path, "wing", "$wingEdge") .. line(veins, "$wingLight", 1.6, 0.85) end

-- What stands out from the right side of the carriage.
local ornaments = {
  shield = wing("M16 -70Q38 -66 45 -44L49 -6Q36 12 16 14Z", "M24 -62Q35 -57 39 -42L42 -9")
    .. shape("M33 -68L41 -82L46 -44L49 -6L55 -14L52 4L40 9L43 -8L39 -42Z", "trim", "$trimEdge"),
  wave = wing("M18 -52Q30 -92 58 -84Q42 -76 46 -60Q56 -66 66 -54Q52 -50 54 -34Q62 -36 68 -24Q52 -16 46 6L18 12Z", "M28 -50Q32 -76 48 -81M36 -30Q40 -52 56 -57M42 -10Q46 -26 58 -28"),
  coral = wing("M20 -30L32 -52L28 -76Q32 -86 37 -76L41 -60L49 -74Q58 -77 55 -66L44 -44L54 -44L61 -54Q70 -54 66 -44L58 -33L44 -28L62 -18Q66 -8 56 -10L40 -12L34 8H20Z", "M28 -24L38 -50L33 -74M40 -36H55L63 -48"),
  kelp = wing("M20 -20Q22 -60 36 -72Q44 -82 40 -98Q60 -76 46 -52Q42 -42 44 -36Q54 -52 70 -54Q62 -40 62 -28Q58 -4 20 12Z", "M30 -20Q32 -54 43 -68Q49 -78 44 -90M38 -8Q54 -26 62 -48"),
  shell = wing("M18 4L26 -76Q42 -84 47 -68Q62 -68 60 -51Q73 -46 66 -31Q75 -20 63 -10Q66 6 50 8Z", "M26 -4L44 -64M28 -2L57 -49M30 0L62 -30M32 2L59 -10"),
  rays = wing("M18 -40L36 -92L42 -56L66 -72L54 -40L76 -36L54 -18L70 2L44 2L18 14Z", "M28 -40L36 -78M36 -30L58 -62M42 -20L66 -34"),
  crystals = wing("M18 -20L26 -80L38 -100L45 -76L38 -40L54 -66L70 -72L68 -54L48 -22L66 -28L76 -18L62 -6L20 14Z", "M30 -24L38 -94M38 -18L66 -68M42 -6L70 -18"),
  dragon = wing("M18 -30L34 -74L52 -102Q50 -76 74 -66Q58 -54 76 -32Q56 -30 64 -4Q44 -10 20 14Z", "M28 -30L37 -70L48 -92M37 -70L68 -65M37 -70L68 -35M37 -70L58 -10"),
  trident = wing("M18 -8Q44 -14 45 -48V-78H36L51 -112L66 -78H57V-44Q58 6 18 14Z", "M51 -100V-46Q50 -6 26 4"),
  bolts = wing("M18 -26L42 -58L33 -64L64 -102L54 -68L66 -62L46 -34L64 -32L40 8L18 12Z", "M28 -22L52 -60L44 -66L56 -86"),
  feathers = wing("M18 -30Q28 -84 60 -104Q60 -80 50 -64L70 -72Q68 -50 52 -38L72 -38Q64 -16 48 -12L60 -4Q42 12 18 12Z", "M28 -30Q36 -72 54 -94M36 -28L62 -62M38 -16L62 -32"),
}

local ANCHOR = '<circle cy="-9" r="2.6" fill="none" stroke="#fff8d6" stroke-width="2"/>' .. line("M0 -6V10M-5 -2H5M-9 3Q-7 10 0 10T9 3", "#fff8d6", 2.4)

-- tubes: where each barrel stands, how wide it is and how far it stays behind the muzzle, from the back to the front.
local ONE, TWO, THREE = { { 0, 19, 0 } }, { { -13, 12.5, 0 }, { 13, 12.5, 0 } }, { { -21, 10, 16 }, { 21, 10, 16 }, { 0, 14, 0 } }

guns.all = {
  { id = 1000, name = "水手炮", body = "navy", trim = "brass", wing = "red", gem = "blue", ornament = "shield", tubes = ONE, emblem = ANCHOR, flame = "#ffc247" },
  { id = 1101, name = "碧玉之牙", body = "green", trim = "brass", wing = "green", gem = "orange", ornament = "kelp", tubes = ONE, flame = "#a8ff6b" },
  { id = 1102, name = "风暴之眼", body = "teal", trim = "steel", wing = "blue", gem = "blue", ornament = "wave", tubes = ONE, flame = "#6fe3ff" },
  { id = 1103, name = "机战时刻", body = "steel", trim = "navy", wing = "grey", gem = "red", ornament = "shield", tubes = TWO, flame = "#ffc247" },
  { id = 1104, name = "四相神力", body = "orange", trim = "brass", wing = "orange", gem = "red", ornament = "rays", tubes = TWO, flame = "#ffa22e" },
  { id = 1105, name = "永恒之心", body = "pink", trim = "brass", wing = "red", gem = "teal", ornament = "coral", tubes = TWO, flame = "#ff8f9f" },
  { id = 1201, name = "紫色麒麟", body = "violet", trim = "steel", wing = "pink", gem = "ice", ornament = "shell", tubes = THREE, flame = "#d79bff" },
  { id = 1202, name = "恶魔之眼", body = "red", trim = "brass", wing = "red", gem = "green", ornament = "dragon", tubes = THREE, flame = "#ff6a3a" },
  { id = 1203, name = "时空之轮", body = "ice", trim = "navy", wing = "ice", gem = "blue", ornament = "crystals", tubes = THREE, flame = "#bdf2ff" },
  { id = 1204, name = "神域天启", body = "brass", trim = "navy", wing = "brass", gem = "teal", ornament = "trident", tubes = THREE, flame = "#ffe36b" },
  { id = 1205, name = "暗影主宰", body = "iron", trim = "violet", wing = "violet", gem = "red", ornament = "dragon", tubes = THREE, flame = "#b06bff" },
  { id = 1206, name = "大地之力", body = "green", trim = "iron", wing = "brass", gem = "green", ornament = "crystals", tubes = THREE, flame = "#d6f06b" },
  { id = 1207, name = "血色战魂", body = "red", trim = "iron", wing = "red", gem = "orange", ornament = "trident", tubes = THREE, flame = "#ff4040" },
  { id = 1208, name = "幻影迷踪", body = "violet", trim = "teal", wing = "teal", gem = "pink", ornament = "wave", tubes = THREE, flame = "#8ff0ff" },
  { id = 1209, name = "凌云圣兵", body = "ice", trim = "brass", wing = "ice", gem = "orange", ornament = "feathers", tubes = THREE, flame = "#fff3b0" },
  { id = 1210, name = "神凰天翼", body = "orange", trim = "red", wing = "orange", gem = "violet", ornament = "feathers", tubes = THREE, flame = "#ff8a2e" },
  { id = 1301, name = "雷鳗炮", body = "iron", trim = "blue", wing = "brass", gem = "violet", ornament = "bolts", tubes = TWO, flame = "#9fb4ff" },
  { id = 1302, name = "极光炮", body = "steel", trim = "violet", wing = "teal", gem = "green", ornament = "feathers", tubes = THREE, flame = "#7dffd0" },
  { id = 1420, name = "不朽战神", body = "red", trim = "brass", wing = "brass", gem = "ice", ornament = "rays", tubes = THREE, flame = "#ffd24a" },
}

-- Everybody is lent this one in the power rooms.
guns.lent = { id = 501, name = "魔法石炮", body = "violet", trim = "brass", wing = "teal", gem = "pink", ornament = "crystals",
  tubes = { { 0, 17, 0 } }, flame = "#c9a0ff", channels = true }

guns.wings = {
  { id = 616, name = "疾风之翼", body = "steel", trim = "steel", wing = "ice", gem = "blue" },
  { id = 617, name = "彩霞之翼", body = "orange", trim = "brass", wing = "pink", gem = "orange" },
}

-- Lit like a cylinder that lies along the barrel.
local function round(id, paint) return art.across(id, { paint[3], paint[2], paint[1], paint[2], paint[2], paint[3], paint[4] }) end

-- Gives a drawing the gun's colours, and a soft shadow.
local function painted(gun, drawing)
  local body, trim, wings, gem = paints[gun.body], paints[gun.trim], paints[gun.wing], paints[gun.gem]
  return round("body", body) .. round("trim", trim) .. art.down("wing", { wings[1], wings[2], wings[2], wings[3] })
    .. art.down("ring", { trim[1], trim[2], trim[3] }) .. art.radial("gem", { gem[1], gem[2], gem[3] }) .. [[
    <filter id="lift" x="-30%" y="-30%" width="160%" height="160%"><feGaussianBlur in="SourceAlpha" stdDeviation="2.5"/>
    <feColorMatrix values="0 0 0 0 0  0 0 0 0 0.02  0 0 0 0 0.1  0 0 0 0.7 0"/><feMerge><feMergeNode/><feMergeNode in="SourceGraphic"/></feMerge></filter>
    <g filter="url(#lift)" stroke-width="2" stroke-linejoin="round" stroke-linecap="round">]]
    .. fill(drawing, { bodyEdge = body[4], trimEdge = trim[4], trimLight = trim[1], wingEdge = wings[4], wingLight = wings[1], gemEdge = gem[4], glow = gem[1] })
    .. "</g>"
end

local function band(y, half, height)
  return ('<rect x="%g" y="%g" width="%g" height="%g" rx="3" fill="url(#trim)" stroke="$trimEdge" stroke-width="1.6"/>'):format(-half, y, 2 * half, height)
end

local function tube(spec)
  local x, half, top = spec[1], spec[2], spec[3] - guns.MUZZLE
  local neck = half * 0.74
  return ('<g transform="translate(%g 0)">'):format(x)
    .. shape(("M%g -20L%g %gH%gL%g -20Z"):format(-half, -neck, top + 14, neck, half), "body", "$bodyEdge")
    .. line(("M%g -62L%g %g"):format(-half * 0.32, -neck * 0.32, top + 28), "#fff", 2.5, 0.6)
    .. band(top + 38, half * 0.86 + 2, 6)
    .. shape(("M%g %gQ%g %g %g %gH%gQ%g %g %g %gZ"):format(-neck - 1, top + 22, -neck - 1, top + 12, -half - 1, top + 5, half + 1, neck + 1, top + 12, neck + 1, top + 22), "trim", "$trimEdge")
    .. ('<ellipse cy="%g" rx="%g" ry="5.5" fill="url(#trim)" stroke="$trimEdge"/><ellipse cy="%g" rx="%g" ry="3" fill="#0a0c1c"/></g>'):format(top + 5, half + 1.5, top + 4.5, half - 3.5)
end

local function jewel(y, emblem)
  return ('<g transform="translate(0 %g)"><circle r="19" fill="url(#ring)" stroke="$trimEdge"/><circle r="14.5" fill="url(#gem)" stroke="$gemEdge" stroke-width="1.5"/>%s</g>'):format(
    y, emblem or ('<path d="%s" fill="#fff" opacity="0.9"/>'):format(art.starPath(0, 0, 11, 3.2, 4)))
end

local function barrel(gun)
  local half = #gun.tubes == 1 and 26 or 32
  return table.concat(each(gun.tubes, tube))
    .. shape(("M%g -58Q%g -30 %g 0A%g %g 0 0 0 %g 0Q%g -30 %g -58Z"):format(4 - half, -half - 3, -half, half, half, half, half + 3, half - 4), "body", "$bodyEdge")
    .. band(-66, half - 1, 10) .. band(-10, half + 3, 7)
    .. art.mirrored(('<circle cx="%g" cy="-61" r="1.8" fill="$trimLight" stroke="$trimEdge" stroke-width="0.8"/>'):format(half - 9))
    .. jewel(-35, gun.emblem)
end

local function carriage(gun) return art.mirrored(ornaments[gun.ornament]) end

-- The colours of its wings or ornaments: light, middle, dark and edge.
function guns.paintOf(gear) return paints[gear.wing] end

function guns.barrel(gun) return painted(gun, barrel(gun)) end
function guns.carriage(gun) return painted(gun, carriage(gun)) end

-- A ship's wheel, on which every gun turns.
function guns.base()
  return art.radial("deck", { "#2f7fe0", "#153f96", "#081c4d" }) .. art.down("wood", { "#c9803a", "#8a4a18", "#5c2c0c" })
    .. painted(guns.all[1], turned(10, shape("M-4 -58V-66Q-8 -76 0 -80Q8 -76 4 -66V-58Z", "trim", "$trimEdge")) .. [[
      <circle r="62" fill="url(#ring)" stroke="$trimEdge"/><circle r="58" fill="url(#wood)" stroke="#3a1a05" stroke-width="1.5"/>
      <circle r="47" fill="url(#ring)" stroke="$trimEdge" stroke-width="1.5"/><circle r="43" fill="url(#deck)" stroke="$bodyEdge"/>]]
      .. turned(10, '<circle cy="-52.5" r="2.6" fill="$trimLight" stroke="$trimEdge" stroke-width="1"/>'))
end

-- A whole gun at a slant, filling a picture of that size.
function guns.portrait(gun, width, height)
  return art.svg(width, height, ('<g transform="translate(%g %g) scale(%g) rotate(35) translate(0 46)">%s</g>'):format(
    width / 2, height / 2, math.min(width, height) / 184, painted(gun, carriage(gun) .. barrel(gun))))
end

function guns.wingPortrait(wings, size)
  return art.svg(size, size, ('<g transform="translate(%g %g) scale(%g) translate(0 46)">%s</g>'):format(
    size / 2, size / 2, size / 160, painted(wings, art.mirrored('<g transform="translate(-6 0)">' .. ornaments.feathers .. "</g>") .. jewel(-12))))
end

-- The name of a gun or of wings, in its colour.
function guns.nameplate(gear)
  local paint = paints[gear.body == "iron" and gear.trim or gear.body]
  local function word(colour, width)
    return art.text(90, 38, 36, gear.name, ('fill="%s" stroke="%s" stroke-width="%g" stroke-linejoin="round"'):format(colour, colour, width))
  end
  return art.svg(180, 52, art.down("face", { "#fff", paint[1], paint[2] }) .. word(paint[4], 7) .. word("url(#face)", 0.8))
end

return guns
