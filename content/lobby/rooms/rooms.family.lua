-- The tiles of the classic rooms: a painted scene each, and a fish that swims before it.

local art = require "art"
local draw = require "fish_art"
local tile = require "tile_art"
local shape, line, spot = draw.shape, draw.line, draw.spot
local at, join, inked, coral, weed = tile.at, tile.join, tile.inked, tile.coral, tile.weed

local WIDTH, HEIGHT = 296, 410
local DEEP_SEA, SEASON = 6, 29

local function ground(rise, colour) return tile.ground(WIDTH, HEIGHT, rise, colour) end

local function stars(count, colour)
  return tile.scatter(count, WIDTH, 300, function(x, y, i) return shape(art.starPath(x, y, 3 + i % 4 * 2, 1.2, 4), colour, 'opacity="0.85"') end)
end

local function cove()
  return ground(120, "#7fdcc8") .. at(40, 330, 1, weed "#2fae6a") .. at(258, 330, 0.9, weed "#3cc47a") .. ground(90, "#ffe3a1")
    .. at(60, 335, 1, tile.starfish "#ff7a59", 15) .. at(240, 340, 0.7, tile.starfish "#ff9ad0")
end

local function reef()
  return ground(135, "#1b83d6") .. at(120, 300, 0.7, coral("#3aa0ea", "#6cc4ff")) .. at(22, 320, 1.2, weed "#25b36b") .. at(272, 320, 1.1, weed "#48cf6a")
    .. at(58, 330, 1.15, coral("#ff5d86", "#ffc0d0")) .. at(236, 330, 1.05, coral("#ff9a2e", "#ffe39a")) .. at(190, 330, 0.6, coral("#b56bff", "#e6c8ff"))
    .. ground(92, "#f6d48a") .. at(140, 322, 1, tile.coins(9, 110, 34)) .. at(40, 345, 0.8, tile.starfish "#ff5a4d", 20)
    .. at(62, 112, 0.3, tile.fish(1), -15) .. at(98, 92, 0.24, tile.fish(1), -15) .. at(236, 246, 0.3, tile.fish(6), -20)
end

local function column(height, colour, dark)
  return inked(("M-17 0V-%dH17V0Z"):format(height), colour, dark) .. line(("M-8 -6V-%dM0 -6V-%dM8 -6V-%d"):format(height - 6, height - 6, height - 6), dark, 2, 0.5)
    .. inked(("M-25 -%dh50v-13h-50ZM-24 0h48v-12h-48Z"):format(height), colour, dark)
end

local function ruins()
  return at(110, 310, 0.7, column(190, "#2b6fb8", "#1a4a8c")) .. at(186, 310, 0.7, column(190, "#2b6fb8", "#1a4a8c")) .. inked("M84 166L148 128L212 166Z", "#2b6fb8", "#1a4a8c")
    .. ground(112, "#174a94") .. at(40, 330, 1, column(190, "#8fd0e0", "#2d6a92"), -4) .. at(256, 330, 1, column(120, "#8fd0e0", "#2d6a92"), 9)
    .. at(70, 335, 0.7, weed "#27b08a") .. ground(84, "#2f74a8") .. at(190, 322, 0.5, art.gem, 15)
end

local function marsh()
  local reed = line("M0 0Q4 -60 -4 -110M10 0Q16 -40 26 -84M-8 0Q-14 -40 -26 -66", "#3f8f3a", 3.5) .. spot(-5, -118, 5, 16, "#8a5426") .. spot(28, -92, 5, 14, "#8a5426")
  return spot(80, 120, 34, 34, "#fff6c8", 0.9) .. shape("M-10 300L40 160L76 220L140 110L200 230L240 170L310 300Z", "#4fae9c")
    .. shape("M-10 320L30 240L90 300L190 220L310 320Z", "#257f7a") .. line("M232 300V96", "#6b3505", 5)
    .. inked("M234 98L290 112L276 128L290 146L234 156Z", "#ffc928", "#b3261e", 3) .. ground(100, "#17697c") .. at(36, 340, 1.1, reed) .. at(262, 350, 0.8, reed)
end

local function bamboo(colour, dark)
  return line("M0 0V-420", colour, 17) .. join(7, function(i) return line(("M-10 -%dh20"):format(i * 56), dark, 4) end)
    .. join({ { -168, 30 }, { -224, 150 }, { -280, -20 }, { -280, 25 } }, function(leaf) return at(0, leaf[1], 1, shape("M0 0Q26 -14 58 0Q26 10 0 0Z", dark), leaf[2]) end)
end

local function panda()
  local ink = "#22303a"
  local side = spot(36, -36, 17, 17, ink) .. spot(40, 46, 17, 13, ink)
  local eye = at(19, -2, 1, spot(0, 0, 12, 16, ink), -25) .. spot(17, -4, 5, 5, "#fff") .. spot(17, -4, 2.6, 2.6, ink) .. spot(34, 18, 8, 5, "#ffb0b8")
  local function mirrored(part) return part .. '<g transform="scale(-1 1)">' .. part .. "</g>" end
  return mirrored(side) .. spot(0, 0, 52, 45, "#fffdf4") .. mirrored(eye) .. spot(0, 15, 7, 5, ink) .. line("M-10 25Q-4 31 0 22Q4 31 10 25", ink, 2.5)
end

local function grove()
  return at(96, 400, 0.9, bamboo("#5cc46a", "#44a85a"), 3) .. at(200, 400, 0.9, bamboo("#5cc46a", "#44a85a"), -4) .. at(30, 400, 1, bamboo("#b3e85a", "#3d8f2c"), 2)
    .. at(270, 400, 1, bamboo("#b3e85a", "#3d8f2c"), -2) .. ground(96, "#2c8a48") .. at(92, 272, 1, panda(), -8)
end

local function wreck()
  local ship = line("M0 -40V-200M-50 -170H50M70 -40V-130", "#3a2412", 7) .. shape("M-46 -166H46L38 -96L22 -112L6 -88L-14 -108L-40 -92Z", "#b9c4dc", 'opacity="0.75"')
    .. inked("M-130 -66L-70 -48H80V-74H126Q122 10 70 20H-60Q-110 0 -130 -66Z", "#7a4a24", "#2c1a0c", 3) .. line("M-108 -30H120M-88 -6H106", "#4a2c14", 2.5)
    .. join(4, function(i) return spot(i * 38 - 90, -18, 7, 7, "#ffd76a") end)
  return ground(124, "#1c2a72") .. at(160, 310, 0.95, ship, -12) .. at(20, 340, 0.9, weed "#1f8a8a") .. ground(88, "#2b3a86") .. at(222, 326, 1, tile.coins(7, 80, 26))
end

local function paradise()
  local lotus = spot(0, 4, 54, 11, "#3fbf8f") .. join({ -68, 68, -36, 36, 0 }, function(degrees)
    return at(0, 0, 1, inked("M0 0Q-24 -26 0 -56Q24 -26 0 0Z", "#ffe0ee", "#f0609f"), degrees)
  end)
  local cloud = spot(0, 0, 46, 12, "#fff") .. spot(-12, -11, 20, 14, "#fff") .. spot(14, -8, 16, 11, "#fff")
  return spot(148, 180, 92, 92, "#fff6e0", 0.55) .. stars(12, "#fff") .. '<g opacity="0.8">' .. at(44, 130, 0.9, cloud) .. at(258, 236, 0.9, cloud) .. "</g>"
    .. ground(104, "#8a6be0") .. at(62, 316, 1, lotus) .. at(240, 322, 0.75, lotus)
end

local function nebula()
  return draw.glow(60, 250, 130, "#ff5ad0") .. draw.glow(250, 150, 120, "#3ad6ff") .. stars(34, "#fff") .. spot(230, 116, 28, 28, "#ffb86a") .. spot(223, 108, 17, 15, "#ffe0a8", 0.7)
    .. at(230, 116, 1, line("M-27 -6C-70 6 -30 16 0 12S70 -8 26 -10", "#fff3d0", 4), -15) .. ground(92, "#2c1670")
    .. join({ { 40, 1, -12 }, { 70, 0.6, 18 }, { 254, 0.85, 10 } }, function(crystal)
      return at(crystal[1], 335, crystal[2], inked("M-13 0L-17 -58L0 -82L17 -58L13 0Z", "#8fe9ff", "#4a5ae0") .. shape("M0 0V-82L17 -58L13 0Z", "#6a9cff"), crystal[3])
    end)
end

local function cliffs()
  local flame = shape("M0 0C-44 -6 -34 -52 -18 -66Q-16 -46 -6 -48Q-14 -84 10 -108Q8 -72 26 -56Q46 -10 0 0Z", "#ff7a1a") .. shape("M0 0C-24 -8 -14 -34 2 -56C8 -34 28 -10 0 0Z", "#ffe96a")
  return shape("M0 70L44 90L58 170L84 220L92 330H0Z", "#8f1f1a") .. shape("M296 100L252 124L240 200L206 260L200 330H296Z", "#7a1818") .. stars(14, "#ffe08a")
    .. ground(104, "#5c1220") .. inked("M112 296H196L182 316H124Z", "#3a1408", "#1e0a04") .. inked("M136 290L140 244Q166 246 176 290Z", "#e8a040", "#5c2408")
    .. at(46, 335, 1, flame) .. at(254, 338, 0.8, flame)
end

local rooms = {
  [4] = { name = "新手海湾", water = { "#c2fff0", "#3fd6d0", "#1595c4" }, scenery = cove, fish = 41, length = 190 },
  [5] = { name = "珊瑚浅滩", water = { "#9ff4ff", "#22b2f5", "#1262cf" }, scenery = reef, fish = 5, length = 200 },
  [7] = { name = "深海遗迹", water = { "#62c8f5", "#1a62c4", "#0a2a6e" }, scenery = ruins, fish = 47, length = 262 },
  [18] = { name = "水泊梁山", water = { "#e8f8c0", "#6fd6b4", "#1a8a9c" }, scenery = marsh, fish = 43, length = 268 },
  [25] = { name = "熊猫竹海", water = { "#e0ffb0", "#62cf7a", "#16805a" }, scenery = grove, fish = 7, length = 150, place = { 40, 44 } },
  [6] = { name = "沉船海沟", water = { "#6a8cf0", "#2c3aa8", "#10124a" }, scenery = wreck, fish = 40, length = 176, place = { -34, 48 } },
  [26] = { name = "瑶池仙境", water = { "#ffe6f4", "#ff9ad0", "#9a6bf0" }, scenery = paradise, fish = 9, length = 180 },
  [27] = { name = "星云之海", water = { "#8a5af0", "#4a1fb0", "#160a4a" }, scenery = nebula, fish = 44, length = 204 },
  [28] = { name = "赤壁烽火", water = { "#ffdc7a", "#f5682a", "#9c1a24" }, scenery = cliffs, fish = 38, length = 186 },
}

local function jackpot(place)
  return sprite "jp_bg" { picture = "pill", size = { 236, 38 }, at = place, active = false,
    icon "icon" { icon = "coin", size = { 42, 42 }, at = { -106, 0 } },
    label "Label" { style = "gold", fontSize = 22, size = { 190, 34 }, maxLines = 1, at = { 12, 0 } },
  }
end

local files = {}
for id, room in pairs(rooms) do
  local picture = "room_tile_" .. id
  files[picture .. ".svg"] = tile.card(WIDTH, HEIGHT, room.water, room.scenery())
  files[picture .. "_fish.svg"] = tile.fishPicture(room.fish, room.length)
  files[("room_%d.prefab"):format(id)] = node {
    node "part_active" {
      texture "scene" { picture = picture, size = { WIDTH, HEIGHT } },
      tile.swimmer("fish", picture .. "_fish", room.length, room.place or { 0, 22 }, 18),
      sprite "plate" { picture = "title", size = { 280, 66 }, at = { 0, 172 }, label "name" { style = "title", text = room.name, fontSize = 30, at = { 0, 2 } } },
      jackpot { 0, -84 },
      id == DEEP_SEA and button "shenhai_btn" { text = "选 座", look = "violet", size = { 104, 46 }, at = { 86, 108 } },
    },
  }
end

files[("room_tile_%d.svg"):format(SEASON)] = tile.card(330, 84, { "#ffcf6a", "#e8402a", "#8f1220" }, at(70, 86, 0.9, tile.coins(12, 150, 30)))
files[("room_tile_%d_fish.svg"):format(SEASON)] = tile.fishPicture(51, 190)
return files
