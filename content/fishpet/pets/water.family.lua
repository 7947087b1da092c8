-- What the pets have around them: their paths, their shadows, the line of a bond, and the pellets.
local art = require "art"

local POINTS_OF_A_PATH = 10

local function path(place)
  return node { component "ControlPath" { points = each(POINTS_OF_A_PATH, function(i)
    local before, here = place(i - 1), place(i)
    return { position = here, handle = each(3, function(axis) return (here[axis] - before[axis]) / 3 end) }
  end) } }
end

local function across(i) return { 3 * i - 16.5, 0, 0 } end

local function pelletPicture(light, dark, edge)
  return art.svg(48, 48, art.down("crust", { light, dark }) .. art.radial("aura", { { "#fff6c9", 0.7 }, { "#fff6c9", 0 } }) .. art.fill([[
    <circle cx="24" cy="24" r="24" fill="url(#aura)"/>
    <rect x="12" y="14" width="24" height="20" rx="9" fill="url(#crust)" stroke="$edge" stroke-width="2.4"/>
    <ellipse cx="21" cy="19" rx="5" ry="2.4" fill="#fff" opacity="0.65"/><circle cx="29" cy="27" r="1.6" fill="$edge" opacity="0.6"/>]], { edge = edge }))
end

local function pellet(picture)
  return node {
    component "SpriteRenderer" { texture = picture, size = { 0.62, 0.62 }, sortingOrder = 1 },
    component "PositionTween" { enabled = false, method = "EaseIn" },
  }
end

return {
  ["path_base.prefab"] = path(across),
  ["path_line.prefab"] = path(across),
  ["path_drop.prefab"] = path(function(i) return { 0, 13 - 1.5 * i, 0 } end),

  ["fp_shadow.svg"] = art.svg(64, 64, art.radial("soft", { "#fff", { "#fff", 0.8 }, { "#fff", 0 } }) .. '<circle cx="32" cy="32" r="32" fill="url(#soft)"/>'),
  ["fp_shadow.prefab"] = node {
    node "fish_quan" { component "SpriteRenderer" { texture = "fp_shadow_png", plane = "XZ", size = { 2.8, 2.4 }, sortingOrder = -2 } },
  },
  ["eff_FP_jb_line.prefab"] = node {
    node "szx_line" {
      node "line" { component "LineRenderer" { startWidth = 0.2, endWidth = 0.2, color = "#ffe36ec0", sortingOrder = -1 } },
    },
  },

  ["fp_pellet_plain.svg"] = pelletPicture("#ffb35c", "#c9561a", "#5e2408"),
  ["fp_pellet_fine.svg"] = pelletPicture("#ff9ad8", "#c22f9a", "#561048"),
  ["pet_food_386.prefab"] = pellet "fp_pellet_plain_png",
  ["pet_food_387.prefab"] = pellet "fp_pellet_fine_png",
}
