local builds = require "fish_builds"

return {
  id = 51, name = "金龙", score = 500, about = "传说中守护宝藏的神龙，难得一见。",
  rooms = { 5 }, announced = "banner",
  length = 520, height = 100, beat = 2, wave = 0, frames = 16, hit = { 100, -90, 20 }, glitters = true,
  picture = builds.dragon { scales = { "#ffe25a", "#f8ab1c", "#8a4404" }, flame = { "#e8301c", "#ffb02e", "#7a1408" } },
}
