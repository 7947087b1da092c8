-- The rooms with depth. The three-camera draws the scenery, and the main camera, from the same place, the fish over it.
-- Each room's background manager aims both. The guns' camera looks straight down, as in the flat rooms.
local layers = require "layers"
local view = require("depth").forest

local POSE = { at = view.eye, rotation = view.angles }
local GUN_VIEW = 5.76

local function camera(shown, fields)
  return {
    component("Camera", merge({ fieldOfView = view.fieldOfView, farClipPlane = 3000, cullingMask = layers.mask(table.unpack(shown)) }, fields)),
    component "AdditionalCameraData" { renderType = fields and fields.clears and "Base" or "Overlay" },
  }
end

return node {
  node("FishMainCamera", merge(POSE, { tag = "MainCamera",
    camera { "BottomFish", "GameFish", "GameFishWithLight", "TopFish" },
    component "AddScreenMask" { enabled = false, maskColor = palette.night .. "a0" }, -- for the shows of bosses
  })),
  node("FishThreeCamera", merge(POSE, {
    camera({ "GameScene", "Fish3" }, { clears = true, backgroundColor = palette.night }),
    component "AddNiuQuFeature" {},
    node "FishEffectCamera" { active = false, camera { "StoryBoard" } },
  })),
  node "FishGunCamera" { at = { 0, 0.5, 0 }, rotation = { 90, 0, 0 },
    camera({ "Default", "GameGun", "GunEffect" }, { orthographic = true, orthographicSize = GUN_VIEW }) },
  node "LuaBrige" {},
  node "GameMain" { component "ZQ_GameMain" {} },
}
