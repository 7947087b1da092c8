-- The aquarium. Its camera sees 20 units from top to bottom at a distance of 30, where the pets' frame has its origin.
local layers = require "layers"

return node {
  node "FishWorldCamera" { tag = "MainCamera",
    component "Camera" { fieldOfView = math.deg(2 * math.atan(10 / 30)), clears = true, backgroundColor = palette.night,
                         cullingMask = layers.mask "Default" },
    component "AdditionalCameraData" {},
  },
  node "FishPetMain" { component "ZQ_FishPetMain" {} },
}
