local title = require "title"

-- It has a layer to itself, so that no camera of a scene draws it and its own draws nothing of a scene.
local OVERLAY_LAYER = 30
local SCREEN = { 1280, 720 }

local function part(path) return "LoadingCamera/" .. path end

return with(title.interface { depth = 90, layer = OVERLAY_LAYER, camera = "LoadingCamera",
  area "blocker" { size = SCREEN, hit = true },
  title.view "TexLoadingBG" {},
  title.view "TexLoginBG" { active = false },
  texture "TexRoomBG" { size = SCREEN, active = false },
  title.smallPrint "LabelPublicationInfo",
  node "LoadPanel" { active = false,
    sprite "shade" { picture = "glow", color = palette.night, alpha = 0.7, size = { 1100, 240 }, at = { 0, -205 } },
    label "LabelLoadDes" { style = "caption", at = { 0, -170 } },
    progressBar "LoadProgressBar" { width = 720, value = 0, at = { 0, -210 } },
    label "LabelLoadTip" { fontSize = 20, size = { 900, 50 }, at = { 0, -254 } },
  },
  node "AlertPanel" { active = false,
    backdrop {},
    dialog { size = { 660, 380 }, at = { 0, 10 }, title = "提 示" },
    well "paper" { size = { 590, 216 }, at = { 0, 40 } },
    label "LabelAlertContent" { at = { 0, 50 }, size = { 560, 150 }, fontSize = 25 },
    label "LabelAlertCountDown" { style = "gold", at = { 0, -44 } },
    button "BtnAlertConfirm" { text = "确 定", size = { 180, 64 } },
    button "BtnAlertCancel" { text = "取 消", look = "blue", size = { 180, 64 } },
  },
}, {
  component "ZQ_LoadingRoot" {
    LoadPanel = part "LoadPanel",
    TexLoadingBG = part "TexLoadingBG",
    TexRoomBG = part "TexRoomBG",
    TexLoginBG = part "TexLoginBG",
    AlertPanel = part "AlertPanel",
    LoadProgressBar = part "LoadPanel/LoadProgressBar",
    LabelLoadTip = part "LoadPanel/LabelLoadTip",
    LabelLoadDes = part "LoadPanel/LabelLoadDes",
    LabelPublicationInfo = part "LabelPublicationInfo",
    LabelAlertContent = part "AlertPanel/LabelAlertContent",
    LabelAlertCountDown = part "AlertPanel/LabelAlertCountDown",
    BtnAlertConfirm = part "AlertPanel/BtnAlertConfirm",
    BtnAlertCancel = part "AlertPanel/BtnAlertCancel",
  },
})
