local creatures = require "fish_creatures"

return {
  id = 42, name = "头盔鱼", score = 15, about = "顶着头盔，拖着长剑，一走就是几亿年。",
  rooms = { 8, 9, 28 }, spins = true, length = 130, height = 140, beat = 0.9, wave = 0, hit = { 96, -50, 58 },
  picture = creatures.horseshoe { skin = { "#5f9a8a", "#a8d8b8", "#16382f" } },
}
