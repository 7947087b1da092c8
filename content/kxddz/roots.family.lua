-- The root of the table's interface, the loading screen, and the developers' way in.

local cardTable = require "card_table"
local ddz = require "ddz"
local tile = require "tile_art"
local title = require "title"

local LOADING_LAYER = 30

local hopping = each(5, function(i)
  local start = i * 0.08
  return ddz.sprite("card_" .. i) { picture = "card_back", at = { (i - 3) * 76, -90 },
    tile.looping { ddz.track("", "position.y", { { start, -90 }, { start + 0.2, -62 }, { start + 0.4, -90 }, { 1, -90 } }) } }
end)

return {
  -- The hand finds the card under the pointer by a ray from the main camera.
  ["KXDDZ_GameUI.prefab"] = cardTable.root { component "KXDDZ_Tools" {}, component "KXDDZ_NumScrollEffCtrl" {}, camera = { tag = "MainCamera" } },

  ["KXDDZ_UILoadRoot.prefab"] = title.interface { depth = 20, layer = LOADING_LAYER, camera = "LoadingCamera",
    ddz.hall(hitArea { 6000, 3000 }),
    ddz.logo(1.5, { 0, 50 }),
    hopping,
    progressBar "m_slider" { class = "UISlider", width = 560, value = 0, at = { 0, -190 } },
    label "percent" { style = "gold", text = "0%", at = { 0, -232 } },
  },

  ["KXDDZ_Login.prefab"] = panel { component "KXDDZ_Login" {},
    ddz.hall(hitArea { 6000, 3000 }),
    dialog { size = { 560, 300 }, title = "测试登录",
      input "user_input" { placeholder = "用户ID", characterLimit = 10, at = { 0, 24 } },
      button "start_btn" { text = "开 始", at = { 0, -72 } },
    },
  },
}
