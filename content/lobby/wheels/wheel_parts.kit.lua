-- What the two wheels are built of. Their discs turn clockwise, so the sectors follow one another counter-clockwise.

local parts = {}

local SPIN = 9.7 -- seconds; the result is shown after ten
local STEP = 36

local function at(radius, degrees) return { -radius * math.sin(math.rad(degrees)), radius * math.cos(math.rad(degrees)) } end

-- The last sectors creep past the hand.
local slowing = { keys = each(41, function(i)
  local time = (i - 1) / 40
  return { time, 1 - (1 - time) ^ 3 }
end) }

-- `content(i, place)` gives what sector i shows, of which `place(radius)` gives the place and turn. first: the degrees
-- from the top to sector 0.
function parts.disc(picture, first, content)
  return texture "award_table_tex" { picture = picture, size = { 560, 560 },
    component "RotationTween" { duration = SPIN, enabled = false, curve = slowing },
    each(10, function(i)
      local degrees = first + STEP * (i - 1)
      return content(i - 1, function(radius) return at(radius, degrees), degrees end)
    end) }
end

function parts.prop(name, picture, size, place)
  local where, turn = place(186)
  return sprite(name) { atlas = "Atlas_ZQ_A_PropIcons", picture = picture, mode = "Simple", size = { size, size }, at = where, rotation = turn }
end
function parts.count(i, place)
  local where, turn = place(120)
  return label("award_lab_" .. i) { style = "gold", text = "", fontSize = 22, size = { 86, 30 }, maxLines = 1, at = where, rotation = turn }
end

-- The bulbs of the rim.
function parts.lights(make)
  return each(25, function(i)
    return make(i, { picture = "wheel_light", size = { 40, 40 }, at = at(291, -(i - 1) * 360 / 25) })
  end)
end

function parts.mask() return backdrop "mask" { alpha = 0.92, component "AlphaTween" { from = 0, to = 0.92, duration = 0.3 } } end
function parts.hand() return texture "hand" { picture = "wheel_hand", size = { 84, 112 }, at = { 0, 284 } } end

-- Effects around the button, on the whole wheel while it turns, and on the sector that it has stopped at.
function parts.waiting() return sprite "ring" { picture = "glow", size = { 250, 250 }, color = palette.gold, alpha = 0.8, pulsing(1.25, 0.6) } end
function parts.turning()
  return { sprite "ring" { picture = "glow", size = { 330, 330 }, color = palette.cream, alpha = 0.7, pulsing(1.3, 0.16) },
    node "sparks" { component "ParticleChange" {}, component "ParticleSystem" { atlas = "Common_atlas", sprite = "sparkle", blend = "Additive", startColor = palette.cream,
      loop = true, rate = 60, radius = { 250, 275 }, speed = { 40, 160 }, life = { 0.4, 0.9 }, size = { 18, 46 }, sizeOverLife = { 1, 0.6, 0 } } } }
end
function parts.chosen()
  return { texture "ray" { picture = "wheel_ray", size = { 200, 280 }, at = { 0, 132 },
      component "AlphaTween" { from = 0.2, to = 0.62, duration = 0.22, style = "PingPong" } },
    node "sparks" { at = { 0, 190 }, component "ParticleChange" {}, component "ParticleSystem" { atlas = "Common_atlas", sprite = "sparkle", blend = "Additive",
      startColor = palette.gold, bursts = { { 0, 50 } }, speed = { 80, 420 }, drag = 1.5, life = { 0.6, 1.4 }, size = { 20, 60 }, sizeOverLife = { 1, 0.7, 0 } } } }
end

-- Fades and shrinks the panel.
function parts.closing(name, seconds)
  return component "ClipPlayer" { clips = { { name = name, tracks = {
    { property = "alpha", keys = { { 0, 1 }, { seconds, 0 } } }, { property = "scale", ease = "InBack", keys = { { 0, 1 }, { seconds, 0.7 } } } } } } }
end

return parts
