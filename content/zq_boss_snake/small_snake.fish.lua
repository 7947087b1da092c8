-- The four guardians of the forest's runes. Each circles about its own, on the track that its class knows it by.

local figure = require "figure"
local snake = require "fly_snake"

local LAPS, SPEED = 6, 1.5
local WIDTH, HEIGHT = 1.9, 0.95

-- From the first track on: the runes 2, 4, 3 and 1, on the screen.
local RUNES = { { 3.4, 1.3 }, { 4.2, -1 }, { -4.2, -1 }, { -3.4, 1.3 } }

local function around(rune)
  local side = rune[1] < 0 and -1 or 1
  return function(t)
    local turn = 2 * math.pi * LAPS * t
    return rune[1] - side * WIDTH * math.cos(turn), rune[2] + HEIGHT * math.sin(turn) + 0.35 * math.sin(turn * 0.37)
  end
end

return figure.fish {
  id = 690, name = "小飞蛇", about = "守护符文的小飞蛇，共有四条。全部击败，就能唤醒羽翼飞蛇。",
  score = 60, rooms = { 13 }, comes = "never", listed = "award",
  tracks = each(RUNES, function(rune, i) return { id = 8000 + i, { around(rune), speed = SPEED } } end),
  figure = snake.small, size = 0.62, turnsAround = true,
  clips = { "swim0", "standby0", "appear0", "dead0", dead1 = "leave0" },
}
