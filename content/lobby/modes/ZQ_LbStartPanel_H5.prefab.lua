local tile = require "tile_art"

local TALL, SMALL = { 280, 420 }, { 250, 202 }

local modes = {
  { name = "经典捕鱼", size = TALL, at = { -62, -16 }, figure = { tile.swimmer("shark", "mode_shark", 270, { 0, 50 }, 32), node "glitter" { tile.glitter(220, 320) } } },
  { name = "超级场", at = { 218, 93 }, lock = "m_labSuper" },
  { name = "大奖赛", at = { 482, 93 }, lock = "m_labArena",
    figure = sprite "cup" { atlas = "Modes", picture = "trophy", size = { 124, 130 }, at = { 0, 26 }, pulsing(1.07, 1.1), tile.glitter(120, 100, { rate = 3 }) } },
  { name = "能量场", at = { 218, -125 }, lock = "m_labEnergy", figure = tile.swimmer("jellyfish", "mode_jellyfish", 130, { 0, 22 }, 70) },
  { name = "休闲游戏", at = { 482, -125 }, lock = "m_labRpg" },
}

local function modeTile(mode, i)
  local size = mode.size or SMALL
  local foot = { 0, (mode.size and 46 or 34) - size[2] / 2 }
  return sprite("room_" .. i) { atlas = "Modes", picture = "mode_" .. i, size = size, at = mode.at, hit = true, component "UIButton" { hoverScale = 1.03 },
    node "room" { mode.figure },
    sprite "name_spr" { picture = "title", size = mode.size and { 270, 70 } or { 226, 52 }, at = foot,
      label "name" { style = "title", text = mode.name, fontSize = mode.size and 32 or 25, at = { 0, 1 } } },
    node "lock_spr" {
      component "ClipPlayer" { clips = { { name = "unlock", tracks = { tile.swaying("rotation.z", 0, 18, 0.4, "lock") } } } },
      icon "lock" { icon = "lock", size = { 76, 76 }, at = { 0, 38 } },
      mode.lock and label(mode.lock) { style = "gold", fontSize = 26, at = { 0, -20 } },
      label "name" { style = "caption", text = mode.name, at = foot },
    },
    node "eff_lock_spr" { tile.glitter(size[1], size[2], { loop = false, duration = 0.6, rate = 60 }) },
  }
end

local function arrival(mode, i)
  local start = 0.05 * i
  return { path = "room_" .. i, property = "scale", ease = "OutBack", keys = { { 0, 0.01 }, { start, 0.01 }, { start + 0.3, 1 } } }
end

return panel { depth = 3,
  component "ClipPlayer" { playOnEnable = true, clips = { { name = "appear", tracks = each(modes, arrival) } } },
  each(modes, modeTile),
  sprite "jc_bg" { picture = "pill", size = { 300, 44 }, at = { 440, 236 },
    icon "icon" { icon = "coin", at = { -138, 0 } },
    label "caption" { style = "caption", text = "总奖池", fontSize = 20, at = { -74, 0 } },
    label "jc_num" { style = "gold", size = { 172, 40 }, maxLines = 1, at = { 48, 0 } } },
  label "aquarium_tip" { style = "caption", fontSize = 18, at = { 482, -240 } },
}
