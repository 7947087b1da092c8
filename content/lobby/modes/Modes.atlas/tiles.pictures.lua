-- The scenes of the five mode tiles.

local art = require "art"
local draw = require "fish_art"
local tile = require "tile_art"
local at, coral, weed, ground = tile.at, tile.coral, tile.weed, tile.ground

local TALL, SMALL = { 280, 420 }, { 250, 202 }

local function small(water, floor, scenery) return tile.card(SMALL[1], SMALL[2], water, scenery .. ground(SMALL[1], SMALL[2], 40, floor)) end
local bolt = tile.inked("M8 -40L-18 6H-2L-8 40L20 -10H3Z", "#fff27a", "#e8931c")
local function die(pips) return tile.inked("M-18 -18H18V18H-18Z", "#fff", "#fff", 8) .. tile.join(pips, function(pip) return draw.spot(pip[1], pip[2], 4.5, 4.5, "#e0352b") end) end

return {
  trophy = art.svg(200, 210, at(100, 108, 1, tile.trophy())),
  mode_1 = tile.card(TALL[1], TALL[2], { "#9ff4ff", "#22b2f5", "#1255c4" },
    ground(280, 420, 130, "#1b83d6") .. at(24, 340, 1.3, weed "#25b36b") .. at(256, 340, 1.1, weed "#48cf6a") .. at(60, 345, 1.1, coral("#ff5d86", "#ffc0d0"))
    .. at(226, 345, 1, coral("#ff9a2e", "#ffe39a")) .. ground(280, 420, 88, "#f6d48a") .. at(130, 335, 1, tile.coins(14, 140, 50))
    .. at(60, 70, 0.3, tile.fish(5), -20) .. at(108, 48, 0.24, tile.fish(5), -20) .. at(220, 236, 0.32, tile.fish(6), -25)),
  mode_2 = small({ "#ffd88a", "#f5682a", "#a81c30" }, "#6e1220", at(44, 168, 0.9, tile.coins(8, 90, 40)) .. at(200, 168, 0.9, tile.coins(8, 90, 40))),
  mode_3 = small({ "#fff3b0", "#ffb22b", "#d9601a" }, "#8a3c0c", at(36, 170, 0.7, coral("#e8402a", "#ffb09a")) .. at(216, 170, 0.7, coral("#e8402a", "#ffb09a"))),
  mode_4 = small({ "#d0a8ff", "#7a3ae0", "#2c1280" }, "#1e0c5c", at(40, 80, 0.9, bolt, -12) .. at(212, 96, 1.1, bolt, 12)),
  mode_5 = small({ "#d8ffb8", "#45cf86", "#12888a" }, "#0e6a62", at(42, 126, 0.9, die { { -9, -9 }, { 0, 0 }, { 9, 9 } }, -18) .. at(210, 52, 0.75, die { { 0, 0 } }, 20) .. at(222, 175, 0.6, weed "#b3e85a")),
}
