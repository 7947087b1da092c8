return require "winged_tiger" { id = 619, name = "林间飞虎", about = "森林的夜巡者，翅膀收起来就是一件披风。", score = 130, rooms = { 13 }, skin = "#ff9a3a", stripes = "#4a1c10", wing = "#5ad07a" }
