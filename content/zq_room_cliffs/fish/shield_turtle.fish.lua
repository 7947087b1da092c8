local builds = require "fish_builds"

return {
  id = 386, name = "玄甲龟", score = 24, about = "把盾牌背在身上，火也烧不透。",
  rooms = { 28 }, length = 160, height = 210, beat = 1.6, wave = 0, hit = { 92, -70, 56 },
  picture = builds.turtle { skin = { "#8a98a8", "#5a6678", "#141a24" }, shell = { "#ff8a1c", "#e8401a", "#240804" }, plates = { "#2c2a34", "#ffb02e", "#5a5668" } },
}
