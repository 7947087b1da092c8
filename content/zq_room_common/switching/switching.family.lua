-- The pictures of the rooms, for the list of rooms and for the advice to move up.

local catalogue = require "catalogue"
local art = require "art"
local lettering = require "lettering"
local tile = require "tile_art"

local LADDER = {
  [4] = "jinsha", [5] = "jinchan", [7] = "dandan", [18] = "shuihu", [25] = "xiongmao", [6] = "shenhai", [27] = "xysy",
  [26] = "yaochi", [11] = "zhanji", [28] = "cbzc", [29] = "csbd", [19] = "rongyan", [13] = "mohuan", [14] = "yiji",
}

local files, sprites = {}, {
  congratulation = lettering.word("恭喜解锁新渔场", 40, "orange"),
  hongyundangtou = lettering.word("鸿运当头换一场", 40, "orange"),
  paobeishangxian = lettering.word("炮倍已达到上限", 40, "orange"),
  coins = art.svg(440, 90, tile.at(220, 66, 1.25, tile.coins(40, 310, 40))),
}
for _, room in ipairs(catalogue.select(catalogue.rooms, function(room) return room.tile end)) do
  sprites["room_" .. room.type] = tile.postcard(room, 250)
  if LADDER[room.type] then
    files[("nextroom_icn_%s.svg"):format(LADDER[room.type])] = tile.postcard(room, 222)
    sprites["nextroom_name_" .. LADDER[room.type]] = lettering.word(room.name, 36, "blue")
  end
end
files["RoomCards.atlas"] = sprites
return files
