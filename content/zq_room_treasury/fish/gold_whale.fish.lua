local art = require "art"
local builds = require "fish_builds"
local draw = require "fish_art"
local placed, blade, fork, repeated, inked, scaled = draw.placed, draw.blade, draw.fork, draw.repeated, draw.inked, draw.scaled

return {
  id = 395, name = "吞金鲸", score = 600, about = "只进不出，肚子里装着半座金山。",
  rooms = { 29 }, announced = "banner", glitters = true, length = 470, height = 150, beat = 2.1, wave = 0.06, hit = { 100, -90, 34 },
  picture = builds.bigSwimmer { side = builds.WHALE, skin = { "#ffb81f", "#fff3b0", "#7a3404" }, finTip = "#f0382a", smooth = true, flipper = blade(58, 26), tail = fork(32, 80, 0.62),
    marks = draw.scales(-70, 60, 8, "#b86206", 0.6), eye = { 82, 21, "#ff4a2e" },
    over = inked("M52 -30Q58 0 52 30L6 27Q12 0 6 -27Z", "#d8141e", "#ffe98f", 1.6) .. repeated(1, 9, 1, function(i) return placed(12 + i * 11 % 26, i * 17 % 38 - 26, 0, scaled(0.22, art.coin)) end) },
}
