-- The wings as the collection shows them: spread out behind the gun, where they unfold and then beat slowly.

local art = require "art"
local guns = require "gun_art"

local WIDTH, HEIGHT = 330, 380
local SHOULDER = { 34, 262 } -- in the picture of the right wing
local UNFOLDING = 0.9

-- From the back to the front: how many feathers, the lengths of the topmost and of the lowest, their width, and how light.
local TIERS = { { 9, 262, 138, 30, 3 }, { 8, 186, 104, 26, 2 }, { 7, 112, 70, 21, 1 } }
local TOP, BOTTOM = 18, 122 -- degrees from upright

local function feather(angle, length, half, shade)
  return ('<g transform="rotate(%g)"><path d="M0 0C%g %g %g %g 0 %gC%g %g %g %g 0 0Z" fill="url(#shade%d)" stroke="$edge" stroke-width="2"/>'):format(
      angle, half, -length * 0.25, half, -length * 0.82, -length, -half * 0.8, -length * 0.7, -half, -length * 0.2, shade)
    .. ('<path d="M0 -8L0 %g" stroke="$light" stroke-width="1.6" opacity="0.65"/></g>'):format(-length * 0.88)
end

local function tier(row)
  local count, longest, shortest, half, shade = table.unpack(row)
  return table.concat(each(count, function(i)
    local way = (count - i) / (count - 1) -- the lowest first, so that each lies over the next
    return feather(TOP + (BOTTOM - TOP) * way, longest + (shortest - longest) * way ^ 1.3, half, shade)
  end))
end

local function wing(paint)
  local light, middle, dark, edge = table.unpack(paint)
  return art.svg(WIDTH, HEIGHT, art.goldGradient .. art.down("shade1", { "#fff", light }) .. art.down("shade2", { light, middle }) .. art.down("shade3", { middle, dark })
    .. ('<g transform="translate(%g %g)">'):format(SHOULDER[1], SHOULDER[2])
    .. art.fill(table.concat(each(TIERS, tier)), { edge = edge, light = light }) .. art.fill([[
      <path d="M-14 12Q-10 -30 22 -66Q34 -84 30 -108Q58 -84 46 -52Q36 -22 12 14Z" fill="url(#gold)" stroke="$bronze" stroke-width="2.5" stroke-linejoin="round"/>
      <path d="M-4 4Q4 -30 32 -66" fill="none" stroke="$cream" stroke-width="3" stroke-linecap="round" opacity="0.8"/>
      <circle cx="0" cy="0" r="17" fill="url(#gold)" stroke="$bronze" stroke-width="2"/><circle r="10" fill="$lagoon" stroke="$bronze" stroke-width="1.5"/>
      <circle cx="-3" cy="-4" r="3" fill="#fff"/></g>]]))
end

-- The wings turn about their shoulders.
local function side(name, key, mirrored)
  return node(name) { at = { mirrored * 14, -30 }, scale = { mirrored, 1, 1 }, node "turn" {
    texture "feathers" { picture = key, size = { WIDTH, HEIGHT }, at = { WIDTH / 2 - SHOULDER[1], SHOULDER[2] - HEIGHT / 2 } } } }
end

local function both(property, ease, keys)
  return { path = "left/turn", property = property, ease = ease, keys = keys }, { path = "right/turn", property = property, ease = ease, keys = keys }
end

local files = {}
for _, wings in ipairs(guns.wings) do
  local key = "wing_feathers_" .. wings.id
  files[key .. ".svg"] = wing(guns.paintOf(wings))
  files[("gunBase_%d_lobby.prefab"):format(wings.id)] = node { component "ParamFloat" { m_fParam = UNFOLDING },
    node("gunBase_" .. wings.id) {
      component "StateAnimator" {
        clips = {
          { name = "appear", tracks = merge({ both("rotation.z", "OutBack", { { 0, -70 }, { UNFOLDING, 0 } }) }, { both("scale", "OutBack", { { 0, 0.25 }, { UNFOLDING, 1 } }) },
            { both("alpha", "Linear", { { 0, 0 }, { 0.25, 1 } }) }) },
          { name = "rest", wrap = "Loop", tracks = { both("rotation.z", "InOutSine", { { 0, 0 }, { 1.3, -9 }, { 2.6, 0 } }) } },
        },
        transitions = { { to = "appear", trigger = "appear_2" }, { from = "appear", to = "rest", atEnd = true } },
      },
      sprite "light" { picture = "glow", size = { 560, 460 }, at = { 0, 40 }, color = guns.paintOf(wings)[1], alpha = 0.5 },
      side("left", key, -1), side("right", key, 1),
      node "motes" { at = { 0, 60 }, component "ParticleChange" {}, component "ParticleSystem" { atlas = "Common_atlas", sprite = "sparkle", blend = "Additive",
        startColor = guns.paintOf(wings)[1], loop = true, rate = 7, area = { 460, 260 }, speed = { 6, 22 }, life = { 0.8, 1.6 }, size = { 14, 32 }, sizeOverLife = { 0, 1, 0 } } },
    } }
end
return files
