local builds = require "fish_builds"
local draw = require "fish_art"
local fork, inked = draw.fork, draw.inked

return {
  id = 24, name = "针鱼", score = 4, about = "细得像一根银针，贴着水面飞跑。",
  rooms = { 8, 9, 18 }, shoals = true, spins = true, length = 92, height = 100, beat = 0.45, hit = { 100, -88, 28 },
  picture = builds.reefFish(builds.NEEDLE, { "#2fb8a8", "#f0fffc", "#0a4048", rim = 2.5 }, { "#7fe0d8", "#ffffff", "#0a4048", rim = 2 }, fork(46, 52), "",
    { under = inked("M90 -5L109 0L90 5Z", "#ff7a3a", "#0a4048"), eye = 7 }),
}
