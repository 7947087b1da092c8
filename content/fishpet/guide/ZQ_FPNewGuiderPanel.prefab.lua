-- The dialogue box keeps clear of every place at which the spotlight stands while it shows.
local pet = require "pet_widgets"

local FAR, HOLE = 4000, 200

local function shade(name, pivot, size, place)
  return sprite(name) { picture = "white", color = "#010816", alpha = 0.55, pivot = pivot, size = size, at = place }
end

-- Around a square hole. The code of the square spotlight moves them, and sets the width of the last two.
local function shades(suffix)
  return {
    shade("left" .. suffix, "Right", { FAR, 2 * FAR }, { -HOLE / 2, 0 }), shade("right" .. suffix, "Left", { FAR, 2 * FAR }, { HOLE / 2, 0 }),
    shade("up" .. suffix, "Bottom", { HOLE, FAR }, { 0, HOLE / 2 }), shade("down" .. suffix, "Top", { HOLE, FAR }, { 0, -HOLE / 2 }),
  }
end

local function closingIn(from) return component "ScaleTween" { from = { from, from, 1 }, duration = 0.35, method = "EaseOut" } end

return panel { depth = 100,
  backdrop "collider_spr" {},
  area "leave_area" { size = { 80, 80 }, hit = true, component "UICloseButton" {} },
  node "mask_obj" {
    sprite "mask_spr" { size = { 150, 150 }, hit = true, closingIn(3),
      texture "hole" { picture = "fp_spotlight", size = { HOLE, HOLE } }, shades "_shade" },
    pet.part "hand_spr" { picture = "hand", size = { 70, 80 },
      component "PositionTween" { from = { 30, -54, 0 }, to = { 38, -72, 0 }, duration = 0.45, style = "PingPong", method = "EaseInOut" } },
    pet.part "mouse_spr" { picture = "hand", size = { 42, 48 } },
  },
  node "square_mask" {
    sprite "square_mask_spr" { closingIn(2), shades "_mask_spr", pet.part "square_frame_spr" { picture = "portrait_frame" } },
  },
  pet.part "bg_spr" { picture = "paper", size = { 440, 112 }, at = { -310, -298 },
    texture "dolphin" { picture = "fp_guide", size = { 208, 176 }, at = { -226, 40 },
      component "RotationTween" { from = { 0, 0, -4 }, to = { 0, 0, 4 }, duration = 1.1, style = "PingPong", method = "EaseInOut" } },
    pet.ink "tip_lab" { fontSize = 23, size = { 326, 96 }, pivot = "TopLeft", at = { -120, 44 } },
    icon "more" { icon = "down", size = { 24, 24 }, at = { 198, -38 }, pulsing(1.25, 0.5) },
  },
  node "NewGuider_source" { component "AudioSource" {} },
}
