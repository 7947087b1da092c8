return require "fire_bird" { id = 663, name = "赤焰鸟", about = "每晚替森林点灯的就是它。", score = 85, size = 0.9,
  plumage = { skin = "#ff4a2a", belly = "#ffe0a0", iris = "#7affff", mane = "#ffc533" }, flames = "eff_fire_663", colour = "#ff7a2a" }
