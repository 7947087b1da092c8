-- The six portraits that a player may wear: the sky behind each, and the figure, drawn on 96 × 96.

local art = require "art"
local draw = require "fish_art"
local tile = require "tile_art"
local shape, line, spot, inked = draw.shape, draw.line, draw.spot, tile.inked

local INK, SKIN = "#3a2014", "#ffd9b3"

local function portrait(sky, shirt, behind, over)
  local function eye(x) return spot(x, 53, 3.4, 4.6, INK) .. spot(x + 1, 51.4, 1.3, 1.3, "#fff") end
  return { sky = sky, figure = behind .. inked("M14 100Q16 76 48 74Q80 76 82 100Z", shirt, INK, 1.5)
    .. inked("M24 48Q24 22 48 22T72 48Q72 78 48 78T24 48Z", SKIN, INK, 1.5) .. eye(38) .. eye(58)
    .. spot(31, 62, 4.5, 3, "#ff8f8f", 0.6) .. spot(65, 62, 4.5, 3, "#ff8f8f", 0.6) .. over .. line("M42 65Q48 71 54 65", "#b3402e", 2.2) }
end

local function fringe(colour) return inked("M21 54Q16 16 48 16T75 54Q68 44 62 32Q46 46 27 44Z", colour, INK, 1.5) end
local function longHair(colour) return inked("M20 44Q10 74 14 92H82Q86 74 76 44Z", colour, INK, 1.5) end

return {
  man01 = portrait({ "#9ff0ff", "#2d9cf2" }, "#1d4fae", "", fringe "#6b3d1c"
    .. inked("M24 34L15 20Q48 0 81 20L72 34Z", "#fff", INK, 1.5) .. inked("M23 32H73L76 40Q48 47 20 40Z", "#14306e", INK, 1.5) .. shape(art.starPath(48, 21, 8, 3.5, 5), "#f0a81c")),
  man02 = portrait({ "#ffe987", "#ee8a12" }, "#34343f", "", inked("M22 44Q20 14 48 14T74 44Q48 34 22 44ZM73 38L88 36L82 50Z", "#e0352b", INK, 1.5)
    .. spot(38, 26, 3, 3, "#fff") .. spot(56, 24, 3, 3, "#fff") .. line("M44 40L72 58", INK, 2) .. spot(58, 53, 7, 7, INK)),
  man03 = portrait({ "#c8ffb0", "#2fae6a" }, "#f08a24", "", inked("M25 58Q34 66 48 60Q62 66 71 58Q70 88 48 90Q26 88 25 58Z", "#f4f4f4", "#9aa4b0", 1.5)
    .. inked("M6 42L48 8L90 42Q48 34 6 42Z", "#f0cf7a", INK, 1.5)),
  woman01 = portrait({ "#ffe0f0", "#ff7ab8" }, "#27c4b4", longHair "#e8542e", fringe "#e8542e" .. tile.at(68, 26, 0.5, tile.starfish "#ffe14a")),
  woman02 = portrait({ "#e3d0ff", "#8a5af0" }, "#fff", longHair "#ffd04a", fringe "#ffd04a" .. inked("M36 20L33 7L42 13L48 4L54 13L63 7L60 20Z", "#8fe9ff", INK, 1.5)),
  woman03 = portrait({ "#c2fff0", "#22b2c8" }, "#e0352b", spot(22, 22, 13, 13, "#2c2440") .. spot(74, 22, 13, 13, "#2c2440"),
    fringe "#2c2440" .. spot(28, 27, 4, 4, "#ff5a4d") .. spot(68, 27, 4, 4, "#ff5a4d")),
}
