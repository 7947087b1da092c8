-- The heads of the five kinds of player, their frames, and the marks at a seat.

local art = require "art"
local draw = require "fish_art"
local holdem = require "holdem"
local tile = require "tile_art"
local shape, line, spot, at, picture, box, text = draw.shape, draw.line, draw.spot, tile.at, holdem.picture, holdem.box, holdem.text

local INK = "#3a2014"
local WIDTH, HEIGHT = table.unpack(holdem.SEAT)

local function inked(path, colour) return tile.inked(path, colour, INK, 1.5) end

-- look: skin; coat; and drawings behind the face and over it.
local function head(look)
  local function eye(x) return spot(x, 2, 3.4, 4.6, INK) .. spot(x + 1, 0.4, 1.3, 1.3, "#fff") .. spot(x * 1.6, 12, 4.5, 3, "#ff8f8f", 0.55) end
  return picture(100, 100, '<clipPath id="window">' .. box(0, 0, 96, 96, 10, "") .. '</clipPath><g clip-path="url(#window)">' .. (look.behind or "")
    .. inked("M-38 52Q-36 28 0 25Q36 28 38 52Z", look.coat) .. inked("M-11 26L0 48L11 26Z", "#fff")
    .. inked("M-24 -2Q-24 -28 0 -28T24 -2Q24 28 0 28T-24 -2Z", look.skin or "#ffd9b3") .. eye(-10) .. eye(10)
    .. line("M-6 15Q0 21 6 15", "#b3402e", 2.2) .. look.over .. "</g>")
end

local function locks(colour) return inked("M-27 -8Q-40 24 -34 44H34Q40 24 27 -8Z", colour) end
local function fringe(colour) return inked("M-27 4Q-32 -34 0 -34T27 4Q20 -6 14 -18Q-2 -4 -21 -6Z", colour) end

local HEADS = {
  -- A captain, a pirate, a sailor, a singer and a diver.
  { coat = "#17306e", over = inked("M-24 4Q-18 16 0 11Q18 16 24 4Q28 40 0 42Q-28 40 -24 4Z", "#f4f4f4") .. spot(0, 19, 5, 2.2, "#b3402e")
    .. inked("M-33 -28Q0 -52 33 -28L25 -16H-25Z", "#fff") .. inked("M-26 -18H26L28 -10Q0 -4 -28 -10Z", "#17306e") .. tile.inked(art.starPath(0, -28, 7, 3, 5), palette.gold, palette.bronze, 1) },
  { coat = "#7a2a1c", skin = "#e8b484", over = line("M-24 -12L24 6", INK, 2) .. spot(10, 2, 7, 6.5, "#1d2440") .. line("M-12 12Q0 7 12 12", INK, 3)
    .. inked("M-26 -8Q-28 -36 0 -36T26 -8Q0 -20 -26 -8ZM25 -14L41 -18L36 -2Z", "#e0352b") .. spot(-10, -25, 2.5, 2.5, "#fff") .. spot(8, -27, 2.5, 2.5, "#fff")
    .. holdem.ring(-26, 12, 4.5, 'fill="none" stroke="$gold" stroke-width="2.2"') },
  { coat = "#2d7ff2", behind = inked("M-28 -8Q-34 14 -26 22H26Q34 14 28 -8Z", "#6b3d1c"), over = fringe "#6b3d1c"
    .. at(4, -30, 1, inked("M-22 4L-26 -10Q0 -20 26 -10L22 4Q0 -3 -22 4Z", "#fff") .. line("M-21 0Q0 -7 21 0", "#2d7ff2", 3), 10) .. inked("M0 34L-10 44H10Z", "#e0352b") },
  { coat = "#d81f54", behind = locks "#ffd04a", over = fringe "#ffd04a" .. at(22, -22, 0.6, tile.starfish "#ff6a8a")
    .. tile.join(7, function(i) return spot(4.4 * (i - 4), 36 - (i - 4) ^ 2 * 0.8, 2.4, 2.4, "#ffe987") end) },
  { coat = "#12a89a", skin = "#c88a5c", behind = locks "#2c2440", over = fringe "#2c2440" .. line("M-28 -18H28", "#ffb22b", 4)
    .. box(0, -21, 38, 17, 8, 'fill="#aef0ff" stroke="#ffb22b" stroke-width="3.5"') .. line("M-11 -18L-6 -25", "#fff", 2) },
}

local function backing(shades) return picture(100, 100, art.down("sky", shades) .. box(0, 0, 97, 97, 10, 'fill="url(#sky)" stroke="$gold" stroke-width="2"')) end

local pictures = {
  kxdz_icon_manbg = backing { "#9ff0ff", "#2d7ff2" },
  kxdz_icon_womanbg = backing { "#ffe0f0", "#f06ab0" },
  seat = picture(WIDTH, HEIGHT, art.goldGradient .. art.down("plate", { palette.sea, palette.night })
    .. box(0, 0, WIDTH - 3, HEIGHT - 3, 15, 'fill="url(#plate)" stroke="url(#gold)" stroke-width="2"')),
  hand_tray = picture(112, 104, art.goldGradient .. art.radial("felt", { "#5ff0b0", "#18a070", "#0a5a44" }) .. box(0, 0, 108, 100, 10, 'fill="url(#felt)" stroke="url(#gold)" stroke-width="2.5"')),
  clock = picture(WIDTH + 12, HEIGHT + 12, box(0, 0, WIDTH + 3, HEIGHT + 3, 18, 'fill="none" stroke="#fff" stroke-width="8"')),

  ready = picture(110, 44, line("M-46 1L-38 10L-24 -10", "#0c4d12", 10) .. line("M-46 1L-38 10L-24 -10", "#b9f76b", 5.5) .. text("准备", 16, 0, 28, "#d8ffa0", { rim = "#0c4d12" })),
  watching = picture(96, 28, box(0, 0, 95, 27, 8, 'fill="$night" opacity="0.8"') .. text("旁观中", 0, 0, 19, palette.foam)),
  offline = picture(44, 44, holdem.ring(0, 0, 20, 'fill="#c21f2a" stroke="#fff" stroke-width="2"')
    .. line("M-12 -4Q0 -15 12 -4M-7 2Q0 -4 7 2", "#fff", 3) .. spot(0, 8, 2.6, 2.6, "#fff") .. line("M-12 12L12 -12", "#c21f2a", 6) .. line("M-12 12L12 -12", "#fff", 2.4)),
  speech = picture(64, 52, tile.inked("M-16 -22H16Q29 -22 29 -9V-2Q29 11 16 11H-6L-22 24L-18 11Q-29 9 -29 -2V-9Q-29 -22 -16 -22Z", "#fff", palette.deep, 2)
    .. tile.join({ -13, 0, 13 }, function(x) return spot(x, -5, 3.8, 3.8, palette.sea) end)),
  arrow = picture(56, 56, art.goldGradient .. tile.inked("M-11 -25H11V-2H24L0 25L-24 -2H-11Z", "url(#gold)", palette.bronze, 2.5) .. shape("M-7 -21H-1V2H-13L-7 0Z", "#fff", 'opacity="0.45"')),
}

for i, look in ipairs(HEADS) do pictures["kxdz_icon_" .. i] = head(look) end
for type, hand in ipairs(holdem.hands) do
  if hand.pays then
    pictures["kxdz_head_caijin_" .. type] = picture(96, 30, text(hand.name, 0, 0, utf8.len(hand.name) > 3 and 17 or 22, palette.gold, { rim = palette.bronze }))
  end
end
return pictures
