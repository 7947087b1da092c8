-- The show of a chest that falls, rocks and bursts open.

local show = {}

local SIZE = { 500, 425 }
local OPEN_SIZE = { 500, 460 }

-- The chest of `place` opens after so many seconds.
function show.clip(name, place, opensAt)
  local rocking = { { 0.55, 0 } }
  for i = 1, 6 do rocking[#rocking + 1] = { 0.55 + (opensAt - 0.55) * i / 7, (i % 2 * 2 - 1) * (2 + i) } end
  rocking[#rocking + 1] = { opensAt, 0 }
  local tracks = {
    track("chests", "position.y", { { 0, 620 }, { 0.12, 520 }, { 0.3, 0 }, { 0.38, 46 }, { 0.47, 0 } }),
    track("chests", "rotation.z", rocking, "InOutSine"),
    track("chests", "scale", { { 0, 1 }, { 0.3, 1.08, 0.86 }, { 0.4, 1, 1 }, { opensAt, 0.86, 0.86 }, { opensAt + 0.25, 1.06, 1.06 }, { opensAt + 0.4, 1, 1 } }, "OutBack"),
    track("light", "alpha", { { 0, 0 }, { opensAt, 0 }, { opensAt + 0.15, 1 } }),
    track("light", "scale", { { 0, 0.2 }, { opensAt, 0.2 }, { opensAt + 0.5, 1 } }, "OutCubic"),
    track("flash", "alpha", { { 0, 0 }, { opensAt, 0 }, { opensAt + 0.05, 1 }, { opensAt + 0.5, 0 } }),
  }
  for i = 1, 3 do
    tracks[#tracks + 1] = track("chests/shut_" .. i, "alpha", { { 0, i == place and 1 or 0 }, { opensAt, i == place and 1 or 0 }, { opensAt + 0.02, 0 } })
    tracks[#tracks + 1] = track("chests/open_" .. i, "alpha", { { 0, 0 }, { opensAt, 0 }, { opensAt + 0.02, i == place and 1 or 0 } })
  end
  return { name = name, tracks = tracks }
end

-- What the clips move; `player` is the component that plays them.
function show.chest(player)
  return node "bx" { at = { 0, 30 }, node "baoxiang" { player,
    area "light" { size = { 900, 900 }, alpha = 0, at = { 0, 40 },
      texture "rays" { picture = "award_rays", size = { 900, 900 }, spinning(20) },
      sprite "glow" { picture = "glow", size = { 760, 640 }, color = palette.gold, alpha = 0.7 } },
    node "chests" { each(3, function(i)
      return { texture("shut_" .. i) { picture = "chest_shut_" .. i, size = SIZE, alpha = 0 },
               texture("open_" .. i) { picture = "chest_open_" .. i, size = OPEN_SIZE, alpha = 0 } }
    end) },
    sprite "flash" { picture = "glow", size = { 1300, 1100 }, color = palette.cream, alpha = 0 },
  } }
end

-- A fountain of coins that starts whenever it is switched on.
function show.burst(name, count, speed)
  return node(name) { active = false, at = { 0, 60 }, component "ParticleChange" {},
    component "ParticleSystem" { atlas = "Common_atlas", sprite = "coin", bursts = { { 0, count } }, duration = 0.1, direction = 90, spread = 110,
      speed = { speed * 0.5, speed }, gravity = { 0, -1300 }, life = { 1.2, 1.9 }, size = { 34, 74 }, spin = { -400, 400 }, alphaOverLife = { 1, 1, 1, 0 } },
    node "sparks" { component "ParticleChange" {}, component "ParticleSystem" { atlas = "Common_atlas", sprite = "sparkle", blend = "Additive", startColor = palette.cream,
      bursts = { { 0, count } }, duration = 0.1, speed = { speed * 0.2, speed }, drag = 2, life = { 0.5, 1.1 }, size = { 20, 60 }, sizeOverLife = { 1, 0.6, 0 } } } }
end

-- The sum on its plate, with a coin that keeps to its left as it grows.
function show.sum(name)
  return sprite "plate" { picture = "ribbon", size = { 760, 96 } },
    icon "coin" { icon = "coin", size = { 76, 76 }, component "UIAnchor" { container = "../" .. name, side = "Left", pixelOffset = { -48, 0 }, runOnlyOnce = false } },
    label(name) { style = "gold", text = "0", fontSize = 64, at = { 30, 0 } }
end

return show
