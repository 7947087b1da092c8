return require "fire_bird" { id = 642, name = "翡翠鸟", about = "羽毛比叶子还绿，藏起来谁也找不到。", score = 75, size = 0.85,
  plumage = { skin = "#2ac87a", belly = "#e0ffb0", iris = "#ffb52e", mane = "#7affe0" }, flames = "eff_fire_42_12", colour = "#5aff9a" }
