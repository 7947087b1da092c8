-- The fly snake: its board game, and how its small snakes call it.
local steps = require "steps"
local room = require "room"

local FOREST, SMALL, BIG = 13, 690, 691

local function findSnake(kind) return ZQ_FishContain.m_instance:GetFishByTypeOne(kind) end

Settings.Set("start_gun_bet", "2000")
Settings.Set("start_gold", "1000000")
steps.guest()
steps.enter_room(FOREST)
server.seat("tamer", FOREST)
server.let_play("tamer", false)

local board = require "games.691"
local press = board.play
board.play = function() end
room.catch(BIG, "least") -- the board begins by itself
board.play = press
room.catch(BIG, "greatest")

-- The last small one lets the big one out, and here it falls to the other seat.
room.catch(SMALL)
drive.await(function() return findSnake(BIG) and findSnake(BIG):CanBeLocked() end, 20)
server.doom("tamer", BIG)
server.let_play("tamer", true)
drive.await(function() return not server.doomed("tamer", BIG) end, 90)
server.let_play("tamer", false)
drive.await(function() return drive.shows "part_1/Sprite" end, 30)
drive.wait(1)
room.settle "tamer"
steps.leave_room()
