local builds = require "fish_builds"

return {
  id = 336, name = "墨龙睛", score = 6, about = "一滴浓墨，两只大眼。",
  rooms = { 10 }, length = 94, height = 180, beat = 0.9,
  picture = builds.veiled { skin = { "#262238", "#5a4a7a", "#08060f", rim = 3 }, fins = { "#302a48", "#9a8ac8", "#08060f", rim = 2 }, eye = 14, iris = "#ffb02e" },
}
