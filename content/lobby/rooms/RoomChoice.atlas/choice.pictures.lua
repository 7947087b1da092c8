-- The pictures of the table chooser and of the previews of a room's fish.
local art = require "art"
local draw = require "fish_art"
local lettering = require "lettering"

local function seat(gloss)
  local light, middle, dark, edge = table.unpack(art.glosses[gloss])
  return art.svg(40, 40, art.down("body", { light, middle, dark }) .. draw.inked("M5 37Q5 21 20 21Q35 21 35 37Z", "url(#body)", edge)
    .. draw.spot(20, 13, 10, 10, edge) .. draw.spot(20, 13, 8, 8, "#ffe0b8"))
end

local function load(gloss, text)
  local light, middle, dark, edge = table.unpack(art.glosses[gloss])
  return art.svg(60, 28, art.down("body", { light, middle, dark }) .. art.box(60, 28, 1, 14, ('fill="url(#body)" stroke="%s" stroke-width="2"'):format(edge))
    .. art.text(30, 20, 17, text, ('fill="%s"'):format(edge)))
end

local function plate(top, bottom, rim)
  return art.svg(96, 96, art.down("body", { top, bottom }) .. art.box(96, 96, 1.5, 18, ('fill="url(#body)" stroke="%s" stroke-width="3"'):format(rim)), 24)
end

local function window(light, rim)
  return art.svg(136, 100, art.radial("light", { light, palette.deep }) .. art.box(136, 100, 1.5, 14, ('fill="url(#light)" stroke="%s" stroke-width="2.5"'):format(rim)))
end

local function mount(gloss)
  local light, middle, dark, edge = table.unpack(art.glosses[gloss])
  return art.svg(72, 72, art.down("body", { light, middle, dark }) .. art.box(72, 72, 1, 20, ('fill="url(#body)" stroke="%s" stroke-width="2"'):format(edge)))
end

return {
  lw_scene_icondi_huang = mount "orange",
  lw_scene_icondi_lan = mount "blue",

  table = art.svg(108, 72, art.goldGradient .. art.down("water", { "#5fd8f5", "#1660cf" }) .. art.box(108, 72, 2, 22, 'fill="url(#gold)" stroke="$bronze" stroke-width="2"')
    .. art.box(108, 72, 8, 22, 'fill="url(#water)" stroke="$bronze" stroke-width="1.5"') .. draw.line("M18 54q9 -6 18 0t18 0t18 0t18 0", "#fff", 2, 0.35)),
  lw_chooseroom_bar01 = art.svg(40, 40, draw.spot(20, 22, 14, 14, palette.mist, 0.45) .. draw.spot(20, 22, 11.5, 11.5, palette.deep)),
  lw_chooseroom_bar02 = seat "green",
  lw_chooseroom_bar03 = seat "red",
  lw_chooseroom_busy01 = load("green", "流畅"),
  lw_chooseroom_busy02 = load("orange", "繁忙"),
  lw_chooseroom_busy03 = load("red", "爆满"),

  LbRoomFishType_kuang1 = plate("#1f62c0", "#12408c", "#4aa8ee"),
  LbRoomFishType_kuang1_1 = window(palette.lagoon, "#8fe4ff"),
  LbRoomFishType_kuang2 = plate("#7a36b8", "#3c1c7c", palette.gold),
  LbRoomFishType_kuang2_2 = window("#e8704c", palette.gold),
  boss = lettering.word("首领", 22, "orange"),
}
