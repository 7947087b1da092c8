-- The banker as a jointed figure. She stands behind the table, and her arms lie on it.

local holdem = require "holdem"
local tile = require "tile_art"
local picture = holdem.sprite

local ARM_DEPTH = 2 -- the table has 1
local SHOULDER_Y, UPPER_ARM, FOREARM = 208, 26, -98

local function switch(path, keys) return { path = path, property = "active", keys = keys } end

-- From rest to a pose and back, within a clip of 2.4 s.
local function gesture(path, property, rest, pose) return track(path, property, { { 0, rest }, { 0.6, pose }, { 1.7, pose }, { 2.4, rest } }, "InOutSine") end
local function during(path, shown, from, to)
  local on, off = shown and 1 or 0, shown and 0 or 1
  return switch(path, { { 0, off }, { from - 0.01, off }, { from, on }, { to - 0.01, on }, { to, off } })
end
local function closing(side, from, to) return { during("head/" .. side .. "/open", false, from, to), during("head/" .. side .. "/shut", true, from, to) } end

local function floating(path, from, to, start)
  return {
    track(path, "position", { { start, from[1], from[2], 0 }, { start + 1.2, to[1], to[2], 0 } }, "InOutSine"),
    track(path, "scale", { { start, 0 }, { start + 0.4, 1 }, { start + 1, 1.2 }, { start + 1.2, 0 } }, "InOutSine"),
  }
end

local clips = {
  { name = "hg_dz_idle", length = 3.2, tracks = merge({
    tile.swaying("rotation.z", 0, 3, 3.2, "head"), tile.swaying("position.y", 236, 234, 3.2, "head"), tile.swaying("rotation.z", 0, -2.5, 3.2, "hair"),
  }, closing("left", 2.2, 2.34), closing("right", 2.2, 2.34)) },
  { name = "hg_dz_kiss", length = 2.4, tracks = merge({
    gesture("right_side/arm", "rotation.z", UPPER_ARM, -4), gesture("right_side/arm", "position.y", SHOULDER_Y, SHOULDER_Y + 8),
    track("right_side/arm/forearm", "rotation.z", { { 0, FOREARM }, { 0.6, -160 }, { 1, -160 }, { 1.4, -205 }, { 1.7, -205 }, { 2.4, FOREARM } }, "InOutSine"),
    gesture("head", "rotation.z", 0, -5), during("head/smile", false, 0.5, 1.5), during("head/lips", true, 0.5, 1.5),
  }, closing("left", 0.6, 1.2), closing("right", 0.6, 1.2), floating("heart", { 14, 244 }, { 130, 290 }, 1.1)) },
  { name = "hg_dz_makeeyes", length = 2.4, tracks = merge({ gesture("head", "rotation.z", 0, 9), gesture("hair", "rotation.z", 0, 4) },
    closing("left", 0.7, 1.4), floating("twinkle", { -30, 272 }, { -84, 300 }, 0.7)) },
  { name = "hg_dz_licensing", length = 0.8, tracks = {
    track("right_side/arm/forearm", "rotation.z", { { 0, FOREARM }, { 0.25, -110 }, { 0.5, -20 }, { 0.8, FOREARM } }, "InOutSine") } },
}

local function eye(name, side)
  return node(name) { at = { 16 * side, 33 }, scale = { side, 1 },
    picture "open" { picture = "banker_eye", size = { 28, 24 } },
    picture "shut" { picture = "banker_wink", size = { 28, 24 }, active = false },
  }
end

local function arm(name, side)
  return node(name) { scale = { side, 1 },
    node "arm" { at = { 40, SHOULDER_Y }, rotation = UPPER_ARM,
      picture "sleeve" { picture = "banker_arm", size = { 30, 76 }, at = { 0, -26 }, depth = ARM_DEPTH },
      node "forearm" { at = { 0, -52 }, rotation = FOREARM,
        picture "hand" { picture = "banker_forearm", size = { 30, 96 }, at = { 0, -36 }, depth = ARM_DEPTH } },
    },
  }
end

return node "WgtYinhActAnim" {
  component "DZPK_AniYinher" { m_skeletonAnim = "" },
  component "SkeletonPlayer" { clips = clips },
  node "hair" { at = { 0, 290 }, picture "locks" { picture = "banker_hair", size = { 170, 180 }, at = { 0, -48 } } },
  picture "body" { picture = "banker_body", size = { 110, 110 }, at = { 0, 186 } },
  node "head" { at = { 0, 236 },
    picture "face" { picture = "banker_head", size = { 116, 128 }, at = { 0, 38 } },
    eye("left", -1), eye("right", 1),
    picture "smile" { picture = "banker_smile", size = { 24, 16 }, at = { 0, 9 } },
    picture "lips" { picture = "banker_heart", size = { 13, 11 }, at = { 0, 8 }, active = false },
  },
  arm("left_side", -1), arm("right_side", 1),
  picture "heart" { picture = "banker_heart", size = { 40, 40 }, scale = 0, depth = ARM_DEPTH },
  sprite "twinkle" { picture = "sparkle", size = { 56, 56 }, color = palette.gold, scale = 0, depth = ARM_DEPTH },
}
