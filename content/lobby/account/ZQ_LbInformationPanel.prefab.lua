local SCENE = { 250, 380 }
local ROW_WIDTH, ROW_STEP = 540, 64
local VALUE_X = 73 -- from the start of the caption; code moves the gun's bets between here and 133

-- A line of the card. Its children count from the start of its caption.
local function row(number, caption, captionName, ...)
  return well("row_" .. number) { size = { ROW_WIDTH, ROW_STEP - 8 }, at = { 136, 198 - number * ROW_STEP + 32 },
    node "line" { at = { 20 - ROW_WIDTH / 2, 0 },
      label(captionName or "caption") { style = "dim", text = caption, fontSize = 23, pivot = "Left" },
      ...
    },
  }
end

local function value(name, more) return label(name, merge({ style = "caption", pivot = "Left", at = { VALUE_X, 0 } }, more)) end
local function action(name, text, look, more) return button(name, merge({ text = text, look = look, size = { 124, 48 }, fontSize = 22, at = { 448, -1 } }, more)) end

return panel { depth = 50, component "LuaMonoBehaviour" { code = "FirstNickname_bytes" },
  backdrop {},
  dialog "download_panel" { size = { 890, 560 }, title = "个人信息", close = "exit_go",
    texture "bg_spr" { picture = "card_reef", size = SCENE, at = { -282, 4 },
      texture "bg1" { picture = "card_pearl", size = SCENE },
      texture "bg2" { picture = "card_treasure", size = SCENE },
    },
    node "portrait" { at = { -282, 72 },
      sprite "ring" { picture = "disc_blue", size = { 160, 160 }, at = { 0, -2 } },
      sprite "ChooseImageSpr1" { atlas = "Portraits", picture = "lw_icon_man01", size = { 126, 126 }, hit = true },
      button "btn_confirm" { text = "更换头像", look = "blue", size = { 160, 52 }, at = { 0, -120 } },
    },

    row(1, "昵称：", nil, value("nameTf", { tags = false }), action("btn_setnickname", "改昵称", "green")),
    row(2, "账号ID：", nil, value("idTf", { at = { VALUE_X + 32, 0 } }), action("btnCopy", "复 制", "blue")),
    row(3, "等级：", nil, value("levTf", { style = "gold" }),
      progressBar "exp_slider" { class = "UISlider", width = 370, at = { 322, 0 } },
      label "exp_lab" { style = "caption", fontSize = 18, at = { 322, 0 } }),
    row(4, "炮台：", "gun_spr", value("gunTf", { style = "gold" })),
    row(5, "VIP：", nil, sprite "vip_spr" { atlas = "Portraits", picture = "lw_com_VIPicon0", mode = "Simple", at = { VALUE_X + 42, 0 } },
      action("btn_look_vip", "查 看", "orange")),
    row(6, "黄金贵族：", "month_spr", value("time_lab", { at = { VALUE_X + 46, 0 } }), action("btn_look_month", "查 看", "orange")),

    button "btn_bxx" { text = "保险箱", icon = "lock", look = "violet", size = { 230, 58 }, at = { 136, -224 } },
    button "btn_anquan" { text = "安全中心", icon = "shield", look = "blue", size = { 230, 58 }, at = { -282, -224 } },
  },
}
