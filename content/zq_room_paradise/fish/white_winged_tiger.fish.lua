return require "winged_tiger" { id = 519, name = "飞天白虎", about = "西天门的守卫，闲下来就追自己的尾巴。", score = 140, rooms = { 26 }, skin = "#f4f8ff", stripes = "#3a4a7a", wing = "#8fc8ff" }
