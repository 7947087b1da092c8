-- The effects of the aquarium's dialogs.
local sparks = require("pet_widgets").sparks

local function fountain(colour, rate, fields) return sparks(colour, 0, merge({ loop = true, rate = rate, speed = { 10, 40 } }, fields)) end

local WHEEL_RIM = { 236, 244 }

return {
  ["eff_FPup.prefab"] = node {
    node "burst" { at = { 0, 170 }, sparks(palette.gold, 50, { speed = { 250, 750 }, life = { 0.7, 1.3 }, size = { 22, 48 } }) },
    node "glitter" { at = { 0, 170 }, fountain(palette.cream, 9, { radius = { 90, 230 } }) },
  },
  ["eff_UI_Kuorong.prefab"] = node {
    node "burst" { sparks(palette.gold, 36, { speed = { 150, 480 }, size = { 22, 46 } }) },
    node "glitter" { fountain(palette.cream, 36, { radius = { 50, 150 }, size = { 18, 40 } }) },
  },
  ["eff_FP_icon.prefab"] = node { sparks(palette.cream, 14, { radius = { 10, 34 } }) },

  -- The draw: on its rim always, about its hub while it waits, while it turns, and on the award.
  ["eff_FPzp.prefab"] = node { fountain(palette.gold, 10, { radius = WHEEL_RIM }) },
  ["eff_FPzp_wait.prefab"] = node { fountain("#ffc9dc", 6, { radius = { 66, 76 } }) },
  ["eff_FPzp_choujiang.prefab"] = node { fountain(palette.cream, 60, { radius = WHEEL_RIM, speed = { 60, 200 } }) },
  ["eff_FPzp_xuanzhong.prefab"] = node { node "top" { at = { 0, 160 }, sparks(palette.gold, 24, { loop = true, duration = 0.6, speed = { 100, 320 }, size = { 20, 44 } }) } },
}
