-- The title's sea, reef, light, fish and logo.

local art = require "art"
local fill, down, radial, blur = art.fill, art.down, art.radial, art.blur

-- The same series in every build.
local seed = 7
local function chance(low, high)
  seed = (seed * 1103515245 + 12345) % 2147483648
  return low + (high - low) * seed / 2147483648
end

local function times(count, make) return table.concat(each(count, make)) end
local function at(x, y, scale, body, turn)
  return ('<g transform="translate(%g %g) rotate(%g) scale(%g)">%s</g>'):format(x, y, turn or 0, scale, body)
end
local function stroke(path, colour, width, opacity)
  return ('<path d="%s" fill="none" stroke="%s" stroke-width="%g" stroke-linecap="round" stroke-linejoin="round" opacity="%g"/>'):format(path, colour, width, opacity or 1)
end
local function shape(path, paint, more) return ('<path d="%s" fill="%s" %s/>'):format(path, paint, more or "") end
local function oval(x, y, width, height, paint, opacity)
  return ('<ellipse cx="%g" cy="%g" rx="%g" ry="%g" fill="%s" opacity="%g"/>'):format(x, y, width, height, paint, opacity or 1)
end
-- Drawn half as sharp again as the screen, for large windows.
local function sharp(width, height, body) return art.svg(width * 3 // 2, height * 3 // 2, at(0, 0, 1.5, body)) end

local function column(x, height)
  return ('<path d="M%d 600h44v-14h-7V%d h9v-14h-48v14h9V586h-7Z"/>'):format(x, 600 - height)
end

local function sea()
  local temple = times(6, function(i) return column(455 + (i - 1) * 66, ({ 150, 150, 150, 150, 96, 60 })[i]) end)
    .. '<path d="M440 438H706L690 414L640 372L440 420Z"/><path d="M420 598H860v18H420ZM396 614H884v30H396Z"/>'
  return art.svg(1280, 720, down("water", { "#35c8f0", "#1590dc", "#0f5fba", "#0b3c8e", "#08245e" })
    .. radial("sun", { { "#f2ffff", 0.95 }, { "#9df0ff", 0.4 }, { "#5fdcff", 0 } })
    .. radial("rim", { { "#03143c", 0 }, { "#03143c", 0 }, { "#03143c", 0.12 }, { "#03143c", 0.75 } })
    .. down("sand", { "#2f8fcf", "#14509e" }) .. blur("haze", 2.5) .. blur("soft", 1.2)
    .. '<rect width="1280" height="720" fill="url(#water)"/>' .. oval(640, -30, 620, 380, "url(#sun)")
    .. '<g filter="url(#soft)">' .. times(70, function()
      local y, width = chance(0, 1) ^ 2 * 95, chance(25, 80)
      return stroke(("M%g %gq%g %g %g 0t%g 0"):format(chance(-60, 1260), y, width / 2, chance(-8, 8), width, width), "#e4ffff", 4 - y / 32, 0.42 - y / 260)
    end) .. '</g><g filter="url(#haze)">'
    .. shape("M0 330Q60 300 95 360T190 420Q250 420 270 490T400 560H900Q960 540 985 470T1090 410Q1130 310 1190 330T1280 270V720H0Z", "#0f57ad", 'opacity="0.75"')
    .. '<g fill="#1767ba" opacity="0.8">' .. temple .. "</g>"
    .. times(46, function()
      return at(chance(0, 1) ^ 0.7 * 240 + 70, chance(170, 270), chance(0.5, 1), shape("M12 0Q2 -7 -8 -1L-14 -5V5L-8 1Q2 7 12 0Z", "#0c56a8", 'opacity="0.55"'), -10)
    end) .. "</g>"
    .. shape("M0 430Q40 400 80 450T150 500Q220 490 250 570L330 640H960L1030 570Q1060 480 1130 490Q1160 400 1220 410T1280 380V720H0Z", "#0a3886")
    .. shape("M0 650Q300 590 640 622T1280 630V720H0Z", "url(#sand)")
    .. '<g filter="url(#soft)">' .. times(40, function() return oval(chance(250, 1030), chance(632, 715), chance(14, 50), chance(1.5, 4), "#9fe8ff", 0.22) end) .. "</g>"
    .. oval(640, 300, 900, 640, "url(#rim)"))
end

local function rays()
  return art.svg(640, 360, down("ray", { { "#fff", 1 }, { "#fff", 0.45 }, { "#fff", 0 } }) .. blur("soft", 3) .. '<g filter="url(#soft)">'
    .. times(11, function(i)
      local x, width = 320 + (i - 6) * 52 + chance(-14, 14), chance(8, 26)
      return shape(("M%g 0L%g %gh%gZ"):format(320 + (i - 6) * 5, x - width, chance(270, 350), 2 * width), "url(#ray)")
    end) .. "</g>")
end

local function branchCoral(dark, light)
  local path = ""
  local function grow(x, y, angle, length, depth)
    local toX, toY = x + length * math.sin(angle), y - length * math.cos(angle)
    path = path .. ("M%.1f %.1fQ%.1f %.1f %.1f %.1f"):format(x, y, toX, (y + toY) / 2, toX, toY)
    if depth == 0 then return end
    for side = -1, 1, 2 do grow(toX, toY, angle + side * chance(0.3, 0.65), length * chance(0.68, 0.9), depth - 1) end
  end
  grow(0, 0, 0, 36, 3)
  return stroke(path, dark, 11) .. at(-1.5, -1.5, 1, stroke(path, light, 6))
end

local function fanCoral(dark, light)
  return shape("M0 0C-95 -40 -80 -135 0 -135S95 -40 0 0Z", dark, 'opacity="0.85"') .. times(11, function(i)
    return at(0, 0, 1, stroke(("M0 0Q4 -60 0 %g"):format(-128 + (i - 6) ^ 2 * 1.7), light, 2.5, 0.8), (i - 6) * 9.5)
  end)
end

local function tubes(dark, light)
  return times(4, function(i)
    local height = ({ 60, 92, 74, 46 })[i]
    return at(i * 17 - 42, 0, 1, shape(("M-7 0L-12 %dh24L7 0Z"):format(-height), dark) .. shape(("M-7 0L-12 %dh9L-2 0Z"):format(-height), light, 'opacity="0.5"')
      .. oval(0, -height, 12, 6, light) .. oval(0, -height, 8, 3.4, "#2a1250"), i * 9 - 23)
  end)
end

local function anemone(dark, light)
  return times(17, function(i)
    local length = chance(34, 50)
    return at(0, 0, 1, stroke(("M0 0Q-8 -20 0 %g"):format(-length), dark, 7) .. oval(0, -length, 4.5, 4.5, light), (i - 9) * 10)
  end)
end

local function chest()
  return oval(0, -62, 150, 110, "url(#shine)")
    .. shape("M-66 -66L-56 -122Q0 -146 56 -122L66 -66Z", "#4a210c", 'stroke="#e8a22c" stroke-width="7" stroke-linejoin="round"')
    .. shape("M-66 -56Q0 -112 66 -56Z", "#f2a91e")
    .. times(26, function(i) local x = chance(-56, 56) return at(x - 11, -76 - chance(0, 26 - math.abs(x) * 0.42), 0.36, art.coin) end)
    .. at(14, -108, 0.5, art.gem, 12)
    .. shape("M-72 -60H72L64 6H-64Z", "url(#wood)", 'stroke="#3c1a06" stroke-width="3" stroke-linejoin="round"')
    .. stroke("M-68 -36H68M-66 -14H66", "#3c1a06", 2, 0.6) .. stroke("M-70 -57H70M-63 3H63M-46 -57V3M46 -57V3", "#f5b733", 8)
    .. shape("M-13 -58h26v24l-13 9l-13 -9Z", "url(#gold)", 'stroke="#7a4206" stroke-width="2"') .. oval(0, -43, 4, 6, "#3c1a06")
    .. times(7, function(i) return at(i * 19 - 150 + chance(-6, 6), chance(-8, 8), 0.34, art.coin) end)
end

local function reef()
  local function rock(path) return shape(path, "url(#rock)") .. stroke(path, "#4aa8e8", 2, 0.35) end
  return sharp(1280, 300, down("rock", { "#1b4a96", "#0b2360", "#050f33" }) .. down("wood", { "#a85a22", "#62300f" })
    .. radial("shine", { { "#ffe680", 0.85 }, { "#ffc93c", 0.25 }, { "#ffc93c", 0 } })
    .. at(70, 165, 1.1, fanCoral("#8a3fd6", "#d9a3ff"), -8) .. at(185, 205, 1.25, branchCoral("#c92f5c", "#ff7d8f"), 8)
    .. at(1215, 160, 1.2, branchCoral("#d9601a", "#ffb14d"), -6) .. at(1120, 205, 0.95, fanCoral("#c42f84", "#ff9ccf"), -14)
    .. rock("M-9 150Q40 128 92 160Q150 160 180 200Q250 196 290 246Q370 250 420 309H-9Z")
    .. rock("M1289 140Q1220 130 1180 178Q1110 170 1080 226Q930 220 860 309H1289Z")
    .. at(280, 262, 0.9, tubes("#e08a14", "#ffd75e")) .. at(110, 238, 1, anemone("#1fb99a", "#b6ffe0"))
    .. at(1205, 250, 1, tubes("#7440d0", "#c79bff")) .. at(362, 296, 0.7, anemone("#f0567c", "#ffd6de"))
    .. at(1062, 262, 0.92, chest(), 4)
    .. shape(art.starPath(196, 262, 24, 11, 5), "#ff8a3c", 'stroke="#ffb46b" stroke-width="5" stroke-linejoin="round"'))
end

local function kelp()
  return art.svg(140, 440, down("leaf", { "#6fe08a", "#17a078", "#0a5468" })
    .. shape("M62 440C20 360 84 320 44 240S76 110 52 4C110 100 62 160 82 236S62 350 84 440Z", "url(#leaf)")
    .. shape("M70 440C110 380 70 330 106 270S104 190 128 140C142 200 124 230 126 276S104 370 92 440Z", "url(#leaf)", 'opacity="0.85"')
    .. shape("M52 440C10 400 34 350 10 300S16 250 6 220C44 270 28 290 44 330S46 400 72 440Z", "url(#leaf)", 'opacity="0.8"'))
end

-- A fish from the side, with its head at the right.
local function fish(look)
  local rim = ('stroke="%s" stroke-width="3" stroke-linejoin="round"'):format(look.rim)
  return art.svg(220, 150, down("skin", look.skin) .. ('<clipPath id="body"><path d="%s"/></clipPath>'):format(look.body)
    .. shape("M62 75Q36 42 10 40Q24 75 10 110Q36 108 62 75Z", look.fins, rim)
    .. shape("M66 58Q70 10 118 10Q146 12 160 40ZM76 96Q80 138 112 138Q130 132 138 110Z", look.fins, rim)
    .. shape(look.body, "url(#skin)") .. '<g clip-path="url(#body)">' .. look.marks .. oval(135, 42, 48, 12, "#fff", 0.22) .. "</g>"
    .. shape(look.body, "none", rim) .. shape("M146 84Q118 74 110 100Q132 110 146 84Z", look.fins, rim)
    .. oval(180, 63, 11, 12, "#fff") .. oval(183, 64, 6.5, 7.5, "#10203a") .. oval(185, 60, 2.5, 2.5, "#fff")
    .. stroke("M192 88Q200 92 207 85", look.rim, 2.5))
end
local OVAL = "M50 75Q80 26 138 28Q200 34 212 78Q198 120 136 122Q80 122 50 75Z"
local DISC = "M52 75Q70 18 128 20Q178 24 196 62L215 78L196 92Q176 130 126 130Q70 130 52 75Z"
local function band(x, width, colour, rim)
  local path = ("M%d 10Q%d 75 %d 140"):format(x + 6, x - 14, x + 6)
  return (rim and stroke(path, rim, width + 6) or "") .. stroke(path, colour, width)
end

local function whale()
  return art.svg(440, 170, blur("haze", 1.6) .. '<g filter="url(#haze)" opacity="0.6">'
    .. shape("M430 74Q420 34 330 32Q250 30 190 48L166 36L160 56Q110 72 66 66Q44 36 8 36Q30 62 36 76Q26 92 12 116Q48 110 68 86Q150 122 250 124Q244 150 216 164Q276 160 300 124Q410 120 430 74Z", "#0a479c")
    .. stroke("M424 84Q370 98 326 88M404 102Q350 116 300 108", "#3d9be0", 2.5) .. oval(340, 74, 3.5, 3.5, "#7fd0ff") .. "</g>")
end

local function logo()
  local function word(paint, width, shift)
    return art.text(360, 222 + shift, 138, "深海捕鱼",
      ('fill="%s" stroke="%s" stroke-width="%d" stroke-linejoin="round" transform="translate(20 0) skewX(-6)"'):format(paint, paint, width))
  end
  local wave = shape("M360 292C270 312 190 262 110 284C60 296 22 270 26 232C30 198 72 190 86 214C66 210 58 232 76 244C130 268 200 226 360 250Z", "url(#wave)", 'stroke="#e6fbff" stroke-width="3"')
  local trident = stroke("M360 130V34M318 44Q314 96 360 96T402 44", "$bronze", 17) .. stroke("M360 130V34M318 44Q314 96 360 96T402 44", "$gold", 10)
    .. shape("M360 6L376 42H344ZM316 22L333 52L305 55ZM404 22L415 55L387 52Z", "url(#gold)", 'stroke="$bronze" stroke-width="3" stroke-linejoin="round"')
  return sharp(720, 330, fill(art.goldGradient .. down("wave", { "#9ff0ff", "#2aa6ee", "#1458c8" })
    .. '<linearGradient id="face" gradientUnits="userSpaceOnUse" x2="0" y1="104" y2="236"><stop stop-color="#fff"/><stop offset="0.42" stop-color="#ffec7a"/><stop offset="0.55" stop-color="#ffc22b"/><stop offset="1" stop-color="#ff8a1c"/></linearGradient>'
    .. radial("halo", { { "#d6fbff", 0.7 }, { "#8fe4ff", 0.25 }, { "#8fe4ff", 0 } }) .. oval(360, 165, 355, 160, "url(#halo)")
    .. trident .. wave .. '<g transform="translate(720 0) scale(-1 1)">' .. wave .. "</g>"
    .. word("#061c52", 36, 9) .. word("#7fe2ff", 34, 0) .. word("#0d3c9c", 28, 0) .. word("#8a3c04", 13, 5) .. word("url(#face)", 6, 0)
    .. at(334, 250, 0.8, art.gem) .. at(282, 258, 0.62, art.coin) .. at(398, 258, 0.62, art.coin)
    .. at(244, 262, 0.46, art.coin) .. at(446, 262, 0.46, art.coin)))
end

return {
  title_sea = sea(),
  title_rays = rays(),
  title_reef = reef(),
  title_kelp = kelp(),
  title_whale = whale(),
  title_logo = logo(),
  title_clown = fish { body = OVAL, skin = { "#ffab3c", "#f2601a" }, fins = "#ff8324", rim = "#5a1c06",
    marks = band(160, 15, "#fff", "#2a1208") .. band(112, 17, "#fff", "#2a1208") .. band(68, 9, "#fff", "#2a1208") },
  title_tang = fish { body = OVAL, skin = { "#5fc8ff", "#2250e0" }, fins = "#ffd93b", rim = "#0a1a5c",
    marks = stroke("M168 46Q110 36 66 72Q110 76 132 58", "#101c66", 11) },
  title_butterfly = fish { body = DISC, skin = { "#fff59a", "#ffc61f" }, fins = "#ffde4a", rim = "#7a4a04",
    marks = band(164, 14, "#fff") .. band(184, 13, "#27233c") .. oval(88, 56, 9, 9, "#27233c") },
}
