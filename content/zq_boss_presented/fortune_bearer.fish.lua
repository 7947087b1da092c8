local figure = require "figure"
local fx = require "fx"
local gear = require "gear"
local lettering = require "lettering"
local person = require "person"
local tracks = require "tracks"

local ID, GOLD = 193, "#ffc533"

local puppet = person { dress = "robe", bulk = 1.12, cloth = "#e0262e", under = "#ffe9a0", sash = "#3a8a5a", trim = GOLD, accent = "#38e0b0", right = gear.ingot(), left = gear.gourd(),
  head = { face = "plump", eyes = "laughing", mouth = "grin", hat = "official", hatColour = "#c8202a", beard = "long", hairColour = "#2a2028", headSize = 1.1 }, gear.halo("rays", GOLD), gear.cloud "#fff0c8" }

return figure.fish {
  id = ID, name = "送财使者", about = "手里的财牌越走越值钱。牌面越高，捕获时赔得越多。", score = 100, maxScore = 900,
  row = { IsUIFish = true, NeedChangeBgm = 1, ConvertAnimTime = 120 }, rooms = { 29 }, comes = "sent", announced = "banner", figure = puppet, largest = 1.3,
  tracks = { { { tracks.bezier { -11, 2, -4, -3, 4, 3, 11, -1 }, speed = 0.6 } }, { { tracks.bezier { 11, -2, 4, 3, -4, -3, -11, 1 }, speed = 0.6 } } },
  clips = { "swim0", standby0 = "cheer", "dead0" },
  effects = require "score_board" ({ "ItemCanvas", "Item" }, { 0, -150 }),
  standby = { fx.waiting("eff_standby", { fx.goldBurst(380) }) },
  beside = { fx.waiting("eff_dead", { fx.goldBurst(460) }) },
  files = function()
    local function ingots(x, y) return { x, y, fx.group("ingots", { fx.coins(40, 260), fx.rays(GOLD, 420) }) } end
    return { ["fortune_bearer_title.svg"] = lettering.word("财源滚滚", 100, "orange"),
      ["193_GamePlay.prefab"] = require "win_show" { id = ID, figure = puppet, colour = GOLD, veil = "#2a0a04e0", title = "fortune_bearer_title", strike = "strike", final = "cheer",
        blows = { ingots(-380, 80), ingots(380, 80), ingots(-280, -160), ingots(280, -160), ingots(0, 230) } } }
  end,
}
