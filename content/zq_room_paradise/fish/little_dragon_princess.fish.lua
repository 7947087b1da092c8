local tracks = require "tracks"

return require "dragon_girl" {
  id = 570, name = "小龙女", about = "偷偷溜出龙宫的小女儿，口袋里装满了贝壳。", score = 180, size = 0.88, robe = "#ff7aa8", hair = "#7a2a5a", light = "#ffc8e8",
  tracks = { { id = 2260, { tracks.bezier { -11, 2, -4, -3, 4, 3, 11, -1 }, speed = 0.9 } }, { id = 2261, { tracks.bezier { 11, -2, 4, 3, -4, -3, -11, 1 }, speed = 0.9 } } },
}
