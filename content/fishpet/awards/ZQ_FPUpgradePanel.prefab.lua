-- It stands above the guide, whose blocker waits for it.
local pet = require "pet_widgets"

local function popIn()
  return component "ClipPlayer" { playOnEnable = true, clips = { { name = "pop", tracks = {
    { property = "scale", ease = "OutQuad", keys = { { 0, 0.2 }, { 0.15, 1.15 }, { 0.25, 1 } } } } } } }
end

local function unlocked(i)
  local name = "fish" .. i - 1
  return node(name) {
    pet.part "bowl" { picture = "bowl", size = { 168, 140 }, at = { 0, 8 } },
    pet.fish(name .. "_spr") { size = { 125, 100 }, popIn() },
    label(name .. "_name_lab") { style = "caption", at = { 0, -82 } },
  }
end

return panel { depth = 110,
  backdrop {},
  pet.rays(620, { 0, 170 }),
  dialog { size = { 660, 460 }, at = { 0, -30 } },
  pet.part "level_up" { picture = "banner", size = { 520, 119 }, at = { 0, 200 }, popIn(),
    label "title" { style = "title", fontSize = 38, text = "水族箱升级", effectColor = "#620b14", at = { 0, 12 } } },
  node "JL" { at = { 0, 116 }, popIn(),
    label "before_caption" { style = "caption", text = "Lv.", pivot = "Right", at = { -96, -4 } },
    label "before_level_lab" { style = "caption", fontSize = 38, pivot = "Left", at = { -94, 0 } },
    pet.part "arrow" { picture = "pointer", size = { 54, 45 } },
    label "after_caption" { style = "gold", text = "Lv.", pivot = "Right", at = { 92, -4 } },
    label "after_level_lab" { style = "gold", fontSize = 52, pivot = "Left", at = { 94, 4 } },
  },
  node "unlock" {
    label "caption" { text = "解锁了新的鱼苗", at = { 0, 58 } },
    each(3, unlocked),
    button "confirm_btn" { text = "确 定", closes = true, submits = true, at = { 0, -196 } },
  },
  node "expand" {
    label "caption" { text = "鱼缸可以扩容啦", at = { 0, 58 } },
    pet.part "bowl" { picture = "bowl_large", size = { 204, 170 }, at = { -96, -60 } },
    label "capacity" { style = "caption", fontSize = 28, text = "容量", at = { 66, -62 } },
    label "add_capacity_lab" { style = "gold", fontSize = 52, pivot = "Left", at = { 104, -58 } },
    button "expand_btn" { text = "去扩容", look = "orange", submits = true, at = { 0, -196 } },
  },
}
