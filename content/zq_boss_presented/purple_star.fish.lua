local figure = require "figure"
local fx = require "fx"
local gear = require "gear"
local lettering = require "lettering"
local person = require "person"
local tracks = require "tracks"

local ID, STAR = 1583, "#b88aff"

local puppet = person { dress = "robe", cloth = "#5a2ab8", under = "#f0e0ff", sash = "#2a1660", trim = "#ffd24a", accent = STAR, right = gear.sword(), left = gear.orb "#ffe08a",
  head = { face = "human", eyes = "calm", iris = "#8a5aff", brows = "fine", hat = "emperor", hatColour = "#3a1a8a", beard = "goatee", hairColour = "#3a2a5a" }, gear.ribbon "#d8b8ff", gear.halo("trigrams", STAR), gear.cloud "#e8d8ff" }

return figure.fish {
  id = ID, name = "紫微星君", about = "掌管满天星斗。捕获后召来六颗流星，颗颗落地成金。", score = 140, maxScore = 760,
  row = { IsUIFish = true, NeedChangeBgm = 1, ConvertAnimTime = 120 }, rooms = { 26 }, comes = "sent", announced = "banner", turnsAround = true, figure = puppet, largest = 1.3,
  tracks = { { { tracks.bezier { 11, 2, 4, -3, -4, 3, -11, 0 }, speed = 0.7 } }, { { tracks.bezier { -11, -2, -4, 3, 4, -3, 11, 1 }, speed = 0.7 } } },
  clips = { "swim0", standby0 = "cast", "dead0" },
  standby = { fx.waiting("eff_standby", { fx.seal(STAR, 440), fx.glitter("#ffe08a", 300, 280, 24) }) },
  beside = { fx.waiting("eff_dead", { fx.burst(STAR, 480) }) },
  files = function()
    local function star(x, y) return { x, y, fx.group("star", { with(fx.beam(STAR, 900, 130), { rotation = 90 }), fx.burst(STAR, 380) }) } end
    return { ["purple_star_title.svg"] = lettering.word("群星坠金", 100, "violet"),
      ["1583_GamePlay.prefab"] = require "win_show" { id = ID, figure = puppet, colour = STAR, veil = "#0c0430e0", title = "purple_star_title", strike = "cast", final = "cheer", every = 0.9, lands = 0.6, sound = "show_charge",
        blows = { star(-420, -60), star(420, -90), star(-260, -190), star(260, -40), star(-130, -120), star(140, -190) } } }
  end,
}
