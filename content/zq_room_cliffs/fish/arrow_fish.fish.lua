local builds = require "fish_builds"
local draw = require "fish_art"
local band, fork, inked = draw.band, draw.fork, draw.inked

return {
  id = 381, name = "羽箭鱼", score = 4, about = "借来的十万支箭，有几支游走了。",
  rooms = { 28 }, shoals = true, length = 90, height = 110, beat = 0.4, wave = 0.04, hit = { 100, -88, 30 },
  picture = builds.reefFish(builds.NEEDLE, { "#d9a860", "#fff0c8", "#3a2008", rim = 2.5 }, { "#ffffff", "#3ab8f0", "#14305a", rim = 2 }, fork(50, 50, 0.75), band(-40, 8, "#e8241a"),
    { over = inked("M108 0L44 -28L54 0L44 28Z", "#dce8f4", "#24305a", 2.5), eye = 7 }),
}
