local figure = require "figure"
local fx = require "fx"
local gear = require "gear"
local lettering = require "lettering"
local person = require "person"
local tracks = require "tracks"

local ID, GHOST = 1603, "#4affc0"

local puppet = person { dress = "robe", lower = "wisp", cloth = "#1c4a5a", under = "#0f2a3a", sash = "#8a2a3a", trim = "#ffc533", skin = "#a8f0dc", accent = GHOST, right = gear.sabre(), left = gear.orb(GHOST),
  head = { face = "skull", eyes = "glowing", iris = GHOST, hat = "pirate", hatColour = "#26203a", beard = "full", hairColour = "#4a6a7a" }, gear.wisps(GHOST, { { -90, 20 }, { 96, -30 }, { -60, -110 } }) }

return figure.fish {
  id = ID, name = "幽灵船长", about = "找了三百年宝藏，宝藏就在他口袋里。捕获后挥刀五次，刀刀见金。", score = 120, maxScore = 620,
  row = { IsUIFish = true, NeedChangeBgm = 1, ConvertAnimTime = 120 }, rooms = { 6 }, comes = "sent", announced = "banner", turnsAround = true, figure = puppet, largest = 1.3,
  tracks = { { { tracks.bezier { -11, 1, -4, -3, 4, 3, 11, -1 }, speed = 0.7 } }, { { tracks.bezier { 11, -1, 4, 3, -4, -3, -11, 2 }, speed = 0.7 } } },
  clips = { "swim0", "standby0", standby1 = "cast", "dead0" },
  standby = { fx.waiting("eff_standby", { fx.glitter(GHOST, 280, 280, 24) }) },
  beside = { fx.waiting("eff_dead", { fx.burst(GHOST, 480) }) },
  files = function()
    local function slash(x, y, turn) return { x, y, with(fx.slash(GHOST, 420), { rotation = turn }) } end
    return { ["ghost_captain_title.svg"] = lettering.word("幽灵宝藏", 100, "green"),
      ["1603_GamePlay.prefab"] = require "win_show" { id = ID, figure = puppet, circle = fx.runes, colour = GHOST, veil = "#02141ee0", title = "ghost_captain_title", strike = "strike", final = "cast",
        blows = { slash(-340, 120, 0), slash(340, 60, 80), slash(-300, -150, 160), slash(320, -170, 240), slash(0, 200, 300) } } }
  end,
}
