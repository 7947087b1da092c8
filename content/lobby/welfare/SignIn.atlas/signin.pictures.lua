-- The sign-in's cards, combinations and heaps of gold.

local art = require "art"
local draw = require "fish_art"
local shared = require "welfare_art"
local tile = require "tile_art"
local word = require("lettering").word

local function card(colours, rim, body)
  return art.svg(132, 176, art.goldGradient .. art.down("g", colours) .. art.box(132, 176, 2, 18, 'fill="#000" opacity="0.25"')
    .. art.box(130, 172, 1, 16, 'fill="url(#gold)" stroke="$bronze" stroke-width="2"') .. art.box(130, 172, 8, 14, ('fill="url(#g)" stroke="%s" stroke-width="2"'):format(rim)) .. body)
end

local back = card({ "#2d9cf2", "#1660cf", "#0b3a8f" }, "#8fe4ff", draw.line("M22 50Q44 34 65 50T108 50M22 132Q44 116 65 132T108 132", "#8fe4ff", 4, 0.5) .. tile.at(65, 88, 0.42, shared.clownfish))
local face = card({ "#fffef6", "#fff0c8" }, "#e8931c", tile.inked(art.starPath(26, 30, 10, 4.5, 5), "#ff8a5c", "#ff8a5c", 1) .. tile.inked(art.starPath(104, 142, 10, 4.5, 5), "#ff8a5c", "#ff8a5c", 1))

local medallion = art.svg(128, 128, art.goldGradient .. art.radial("g", { "#3f97ee", "#174f9f", "#0a2558" })
  .. '<circle cx="64" cy="67" r="58" fill="#000" opacity="0.3"/><circle cx="64" cy="63" r="58" fill="url(#gold)" stroke="#6b3505" stroke-width="2"/><circle cx="64" cy="63" r="48" fill="url(#g)" stroke="#6b3505" stroke-width="2"/>'
  .. '<path d="M28 50A40 40 0 0 1 64 22" fill="none" stroke="#fff" stroke-width="5" stroke-linecap="round" opacity="0.5"/>')

local hand = art.svg(96, 110, tile.inked("M36 8Q46 0 52 12V44L80 50Q90 54 88 66L82 92Q78 104 64 104H44Q34 104 28 94L8 64Q4 54 14 52Q22 50 28 58L34 66Z", "#ffe0bd", "#5c3410", 4)
  .. draw.line("M52 46V58M66 49V60M78 54V63", "#c98443", 3))

local pictures = {
  sign_card_back = back, sign_card_face = face, sign_medallion = medallion, sign_hand = hand,
  db_gl_anniu1 = art.svg(200, 58, art.down("g", { "#ffe987", "#ffb22b", "#ee7412" }) .. art.box(200, 58, 1.5, 16, 'fill="url(#g)" stroke="$cream" stroke-width="2"')),
  db_gl_anniu2 = art.svg(200, 58, art.down("g", { "#1d5cb4", "#0a2558" }) .. art.box(200, 58, 1.5, 16, 'fill="url(#g)" stroke="#4f9fe6" stroke-width="2"')),
}

local KINDS = { { "lzsy", "连中三元", "red" }, { "sxry", "顺心如意", "violet" }, { "hscs", "好事成双", "orange" }, { "xyyd", "幸运一点", "green" }, { "yqpp", "运气平平", "blue" } }
for _, kind in ipairs(KINDS) do
  pictures["font_" .. kind[1]] = word(kind[2], 26, kind[3])
  pictures["pic_" .. kind[1]] = word(kind[2] .. "!", 48, kind[3])
end

for size = 1, 5 do
  local rows, coin = math.min(size, 4), 40 - size * 2
  pictures["lw_recharge_icon_gold" .. size] = art.svg(96, 96, tile.join(rows, function(row)
    return tile.join(row, function(n) return shared.gem(art.coin, 48 + (n - (row + 1) / 2) * coin * 0.62, 48 + (row - (rows + 1) / 2) * coin * 0.5, coin, (n * 31 + row * 17) % 40 - 20) end)
  end) .. (size == 5 and draw.shape(art.starPath(76, 22, 14, 3.5, 4), "#fff") or ""))
end

return pictures
