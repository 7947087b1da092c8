-- The king of the underworld hovers among ghost lights, with a hand of cards.

local figure = require "figure"
local fx = require "fx"
local gear = require "gear"
local ink = require "ink"
local person = require "person"
local rig = require "rig"

local GHOSTLY = "#3cf0b0"

local skull = ink.solid(ink.even "0,-8 8,-2 5,8! 0,9", ink.BONE, ink.both(ink.spot(3.4, 0, 2.3, 2.8, ink.LINE)))
local necklace = ink.all(5, function(i) return ink.at((i - 3) * 15, -26 - (i - 3) ^ 2 * 4.5, (3 - i) * 16, skull) end)

local puppet = person { skin = "#58b8a0", cloth = "#2a2450", sash = "#c21f4a", under = "#7a1440", accent = GHOSTLY, lower = "wisp", bulk = 1.08,
  right = gear.cards "#7a1440", left = gear.sabre "#9af0d8", badge = necklace,
  head = { face = "demon", eyes = "glowing", iris = "#ffd24a", hair = "wild", hairColour = "#e0283c", beard = "full", hat = "emperor", hatColour = "#2a2450" },
  motions = { appear0 = { seconds = 2, rig.poses { { 0, { whole = { fade = 1, y = 140, stretch = 0.6, grow = -0.5 } } }, { 0.6, { whole = { y = -18, grow = 0.1 }, armR = -60, armL = -60 } }, { 1, {} } } } },
  gear.cape("#1c1638", "#a0183c"), gear.halo("flames", "#20d0a0"), gear.aura "#10a080", gear.wisps(GHOSTLY, { { -150, -70 }, { 152, -96 }, { -120, 84 }, { 126, 70 } }),
}

-- His class stands him 41 units up the table, for a camera that looks at a slant. Only the length of his track counts.
return figure.fish {
  id = 1604, name = "幽冥鬼王", about = "执掌幽冥的鬼王，最爱与人斗牌。捕获后翻牌赢取倍数。",
  score = 200, maxScore = 1500, row = { IsUIFish = true, NeedChangeBgm = 1, ConvertAnimTime = 100 },
  rooms = { 6 }, comes = "never", announced = "banner", tracks = { { { require("tracks").line(0, 0, 0, 1), speed = 1 / 45 } } },
  figure = puppet, size = 1.05, offset = { 0.57, 0, -41.4 }, animator = {}, clips = { "appear0", "swim0", "standby0", standby1 = "cast", "leave0" },
  effects = with(fx.fire(GHOSTLY, 130, 90), { name = "eff_fish", at = { 0, -120, 0.1 } }),
  files = function() return { ["1604_GamePlay.prefab"] = node { component "OldFishGameplayCtrl" {} } } end,
}
