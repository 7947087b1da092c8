-- The mascot as a jointed figure, in its everyday cap and in that of the New Year.

local tile = require "tile_art"

local BEAT = 3.2

-- x and y of the shoulder, degrees, and 1 or -1 for the side to which the tip curls.
local arms = { { -78, -22, -62, -1 }, { 78, -14, 100, 1 }, { -56, -48, -26, -1 }, { 56, -48, 26, 1 }, { -20, -58, -4, -1 }, { 20, -58, 4, 1 } }
local WAVING_ARM = 2

local function part(name, picture, size, fields) return sprite(name, merge({ atlas = "Mascot", picture = "mascot_" .. picture, size = size }, fields)) end

local function idle()
  local tracks = each(arms, function(arm, i)
    local swing = (i == WAVING_ARM and 16 or 7) * (i % 3 == 0 and -1 or 1)
    return tile.swaying("rotation.z", arm[3] - swing, arm[3] + swing, BEAT, "body/arm_" .. i)
  end)
  return merge(tracks, {
    tile.swaying("position.y", -10, 12, BEAT, "body"),
    tile.swaying("rotation.z", 3, -3, BEAT, "body/head"),
    { path = "body/head/eyes", property = "scale.y", keys = { { 0, 1 }, { 2.2, 1 }, { 2.3, 0.1 }, { 2.4, 1 }, { BEAT, 1 } } },
  })
end

local function mascot(cap)
  return node { layer = 5, scale = 0.68,
    component "SkeletonPlayer" { animation = "idle", loop = true, clips = { { name = "idle", tracks = idle() } } },
    sprite "light" { picture = "glow", size = { 520, 560 }, color = palette.foam, alpha = 0.45 },
    node "body" {
      each(arms, function(arm, i)
        return node("arm_" .. i) { at = { arm[1], arm[2] }, rotation = arm[3],
          part("skin", "arm", { 110, 170 }, { at = { 19 * arm[4], -66 }, scale = { arm[4], 1 } }),
          i == WAVING_ARM and icon "coin" { icon = "coin", size = { 70, 70 }, at = { 74, -100 }, tile.glitter(60, 60, { rate = 3 }) },
        }
      end),
      part("head", "head", { 240, 230 }, { at = { 0, 40 },
        part("eyes", "eyes", { 140, 68 }, { at = { 4, -4 } }),
        part("cap", cap, { 240, 130 }, { at = { -6, 104 }, rotation = 7 }),
      }),
    },
  }
end

return { ["LobbyMainSkeleton.prefab"] = mascot "cap", ["LobbyNewYearSkeleton.prefab"] = mascot "festive_cap" }
