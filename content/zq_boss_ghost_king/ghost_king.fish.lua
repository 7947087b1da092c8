-- The ghost king of the trench. Whoever catches him plays cards with him (table.family.lua).

local figure = require "figure"
local fx = require "fx"
local king = require "ghost_king"

-- His class stands him 41 units up the table, for a camera that looks at a slant. Only the length of his track counts.
return figure.fish {
  id = 1604, name = "幽冥鬼王", about = "执掌幽冥的鬼王，最爱与人斗牌。捕获后翻牌赢取倍数，还能押注再玩一局。",
  score = 180, maxScore = 60000, row = { IsUIFish = true, NeedChangeBgm = 1, ConvertAnimTime = 100 },
  rooms = { 6 }, comes = "sent", announced = "banner", tracks = { { { require("tracks").line(0, 0, 0, 1), speed = 1 / 45 } } },
  figure = king.figure, size = 1.05, offset = { 0.57, 0, -41.4 }, animator = {}, clips = { "appear0", "swim0", "standby0", standby1 = "cast", "leave0" },
  effects = with(fx.fire(king.GHOSTLY, 130, 90), { name = "eff_fish", at = { 0, -120, 0.1 } }),
  files = function() return { ["1604_GamePlay.prefab"] = node { component "OldFishGameplayCtrl" {} } } end,
}
