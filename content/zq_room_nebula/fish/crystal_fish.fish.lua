local builds = require "fish_builds"
local draw = require "fish_art"
local both, shape, line = draw.both, draw.shape, draw.line

return {
  id = 372, name = "水晶鱼", score = 9, about = "每一面都映着不同的星光。",
  rooms = { 27 }, length = 106, height = 170, beat = 0.8, wave = 0.04,
  picture = builds.reefFish({ { 100, 0, true }, { 62, 30, true }, { 16, 42, true }, { -30, 24, true }, { -58, 7, true } }, { "#3fe8d0", "#b8fff4", "#0a5a6a" },
    { "#3fb8f0", "#e9fcff", "#0a5a6a" }, { { 0, 0, true }, { 50, -38, true }, { 34, 0, true }, { 50, 38, true } },
    shape("M62 30L34 0L16 42ZM-30 -24L-10 0L16 -42Z", "#fff", 'opacity="0.6"') .. both(line("M62 30L34 0L16 42L-10 0L-30 24", "#fff", 1.8)), { eye = 7.5 }),
}
