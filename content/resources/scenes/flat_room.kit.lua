-- The scene of the flat rooms. All cameras look straight down from one place, 98 above the plane of the guns.
local layers = require "layers"

local ABOVE = { at = { 0, 0.5, 0 }, rotation = { 90, 0, 0 } }
local REACH = 30000 -- each live fish lies 10 deeper than the one above it
local GUN_VIEW = 5.76 -- 62.5 interface units to one of the world, so that the guns stand under their seats' widgets

-- For the shows of bosses. The one of the sea floor lies over that, the other behind the top fish.
local function mask(pass) return component "AddScreenMask" { enabled = false, maskColor = palette.night .. "a0", RenderPassEvent = pass } end

local function camera(shown, fields)
  return {
    component("Camera", merge({ orthographic = true, orthographicSize = 5, farClipPlane = REACH,
                                cullingMask = layers.mask(table.unpack(shown)) }, fields)),
    component "AdditionalCameraData" { renderType = fields and fields.clears and "Base" or "Overlay" },
  }
end

return node {
  node("FishMainCamera", merge(ABOVE, { tag = "MainCamera", component "CameraTimeLineShakeSyn" {}, mask "AfterRenderingTransparents",
    camera({ "GameScene" }, { clears = true, backgroundColor = palette.night }) })),
  node("FishThreeCamera", merge(ABOVE, {
    component "CameraTimeLineShakeSyn" {},
    node "Bottom" { camera { "BottomFish" } },
    node "Middle" { camera { "GameFish", "GameFishWithLight", "Fish3" } },
    node "Top" { camera { "TopFish" }, mask "BeforeRenderingOpaques" },
    node "StoryBoardEffectCamera" { camera { "StoryBoard" } },
  })),
  node("FishGunCamera", merge(ABOVE, { camera({ "Default", "GameGun", "GunEffect" }, { orthographicSize = GUN_VIEW }) })),
  node "LuaBrige" {},
  node "GameMain" { component "ZQ_GameMain" {} },
}
