-- The cards of the treasure box, and the prizes on them.

local art = require "art"
local gems = require "gem_art"
local lettering = require "lettering"
local seabed = require "seabed"
local tile = require "tile_art"
local warheads = require "warheads"
local at, inked, line, disc = tile.at, tile.inked, seabed.line, seabed.disc

local corners = tile.join({ { 1, 1 }, { -1, 1 }, { 1, -1 }, { -1, -1 } }, function(side)
  return ('<g transform="scale(%d %d)">%s</g>'):format(side[1], side[2], line("M40 91Q40 74 52 76Q62 78 59 64M30 91H61V54", palette.gold, 2.5))
end)

local function card(colours, middle)
  return gems.picture(150, 210, art.goldGradient .. art.radial("cloth", colours) .. art.fill [[
    <rect x="-73" y="-103" width="146" height="206" rx="15" fill="url(#gold)" stroke="$bronze" stroke-width="3"/>
    <rect x="-66" y="-96" width="132" height="192" rx="10" fill="url(#cloth)" stroke="$bronze" stroke-width="1.5"/>]] .. middle, 1.5)
end

local function rays(colour, opacity)
  return tile.join(12, function(i) return at(0, 0, 1, seabed.shape("M0 0L-8 -62H8Z", colour, opacity), i * 30) end)
end

local pictures = {
  card_back = card({ "#e8453f", "#7a0f24" }, corners .. rays(palette.gold, 0.22) .. inked("M0 -62L46 0L0 62L-46 0Z", "#5a0a1c", palette.gold, 3)
    .. at(0, 2, 0.52, gems.stone(2, 6))),
  card_face = card({ "#49b8f5", "#12308a" }, at(0, -8, 1, rays("#fff", 0.2) .. disc(0, 0, 36, "#fff", 0.15))),
  card_shade = gems.picture(150, 210, '<rect x="-74" y="-104" width="148" height="208" rx="16" fill="#010816"/>', 0.5),
  lhdb_money_icon_big = gems.picture(104, 104, at(-50, -16, 0.9, art.coin) .. at(-6, -12, 0.9, art.coin) .. at(-36, -44, 1.1, art.coin)),
  lhdb_diamond_icon_big = gems.picture(104, 104, at(-46, -46, 1.44, art.gem) .. gems.sparkle(30, -32, 13)),
}
for id = 605, 608 do pictures["lhdb_baohe_prop_" .. id] = gems.picture(104, 104, at(0, 0, 1.55, warheads.icon(id))) end
for id, name in pairs { "钻石", "金币", "话费", [605] = "屠龙宝刀", [606] = "开山铜斧", [607] = "方天画戟", [608] = "倚天神剑" } do
  pictures["lhdb_baohe_prop_n_" .. id] = lettering.word(name, 36, "orange")
end
return pictures
