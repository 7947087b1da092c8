local tracks = require "tracks"

return require "dragon_girl" {
  id = 556, name = "龙女", about = "龙王的长女，一挥拂尘，潮水就退了。", score = 200, robe = "#3a8af0", hair = "#2a3a7a", light = "#8ff0ff",
  tracks = { { id = 2230, { tracks.bezier { -11.5, 1, -4, 4, 4, -3, 11.5, 2 }, speed = 0.8 } }, { id = 2231, { tracks.bezier { 11.5, -1, 4, -3, -4, 4, -11.5, 1 }, speed = 0.8 } },
    { id = 2247, { tracks.bezier { -11.5, -2, -3, 2, 3, 3, 11.5, -1 }, speed = 0.8 } }, { id = 2248, { tracks.bezier { 11.5, 3, 3, -1, -3, -3, -11.5, 0 }, speed = 0.8 } } },
}
