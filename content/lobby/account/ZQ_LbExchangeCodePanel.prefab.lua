-- Code moves the widgets of this panel when no game's accounts can move here, so they are its direct children, and the
-- places of that smaller form are in the class.
local WIDTH = 560
local LOG = { 1240, 680 }

return panel { depth = 56, at = { 0, -60 },
  backdrop { depth = -3 },
  texture "alert_bg_spr" { picture = "exchange_page", size = { WIDTH, 520 }, at = { 0, 60 }, border = { 48, 48, 48, 48 }, mode = "Sliced", hit = true, depth = -2 },
  label "title_spr" { style = "title", text = "兑换码", at = { 0, 312 },
    sprite "panelBg" { picture = "title", size = { 308, 80 }, at = { 0, -2 }, depth = -1 } },
  label "exchange_title" { style = "gold", fontSize = 24, text = "输入兑换码，领取奖励", at = { 0, 216 }, active = false },
  closeButton "close_btn" { at = { 262, 302 } },

  label "tip_title_gem" { text = "兑换码可以换到：", fontSize = 21, at = { 0, 250 } },
  label "tip_lab_20_gem" { style = "gold", fontSize = 22, text = "活动码：金币、道具", at = { -124, 213 } },
  label "tip_lab_50_gem" { style = "gold", fontSize = 22, text = "礼品码：金币、钻石", at = { 124, 213 } },

  input "exchange_code_input" { size = { 330, 56 }, placeholder = "请输入兑换码", characterLimit = 24, at = { -60, 149 }, validation = "Unspaced" },
  sprite "paste" { picture = "button_blue", size = { 110, 54 }, at = { 178, 149 }, hit = true, component "UIButton" {},
    label "text" { style = "caption", fontSize = 21, text = "粘 贴", at = { 0, 3 } } },
  button "confirm_btn" { text = "兑 换", size = { 220, 66 }, submits = true, at = { 0, 76 } },
  sprite "line" { picture = "white", size = { 460, 2 }, color = palette.lagoon, alpha = 0.5, at = { 0, 26 }, active = false },

  node "totalObj" { at = { 0, -24 },
    well "inputBg" { size = { 480, 66 } },
    label "caption" { style = "dim", text = "客服核对码", pivot = "Left", at = { -222, 0 } },
    label "bind_pwd_lab" { style = "caption", fontSize = 26, text = "", pivot = "Left", at = { -106, 0 } },
    sprite "copyBindCode" { picture = "button_blue", size = { 96, 48 }, at = { 182, 0 }, hit = true, component "UIButton" {},
      label "text" { style = "caption", fontSize = 19, text = "复 制", at = { 0, 3 } } },
  },
  node "lumiogzh" { at = { 0, -104 },
    well "back" { size = { 480, 66 } },
    label "caption" { style = "dim", text = "官方公众号", pivot = "Left", at = { -222, 0 } },
    label "lumioname" { style = "caption", fontSize = 22, text = "深海捕鱼", tags = false, size = { 230, 40 }, maxLines = 1, alignment = "Left", pivot = "Left", at = { -106, 0 } },
    sprite "copyLUMIO" { picture = "button_blue", size = { 96, 48 }, at = { 182, 0 }, hit = true, component "UIButton" {},
      label "text" { style = "caption", fontSize = 19, text = "复 制", at = { 0, 3 } } },
  },

  panel "log" { depth = 90, active = false,
    sprite "window" { picture = "white", color = "#020a18", alpha = 0.94, size = LOG, hit = true },
    sprite "titleBar" { picture = "white", color = palette.deep, size = { LOG[1], 36 }, at = { 0, LOG[2] / 2 - 18 }, hit = true,
      label "title" { text = "DebugLog", fontSize = 20 } },
    iconButton "log_close" { icon = "close", look = "red", size = 34, at = { LOG[1] / 2 - 20, LOG[2] / 2 - 18 } },
    list "list" { size = { LOG[1] - 40, LOG[2] - 60 }, at = { 0, -18 }, movement = "Vertical",
      label "text" { text = "", tags = false, fontSize = 17, color = "#ffffff", effect = "None", wrap = LOG[1] - 60, pivot = "TopLeft",
        at = { 30 - LOG[1] / 2, LOG[2] / 2 - 40 } },
    },
  },
}
