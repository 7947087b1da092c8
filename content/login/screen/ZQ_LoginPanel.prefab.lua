local link = require("login_parts").link

local SAVED_ACCOUNTS = 5
local WAY_SIZE = { 220, 66 }

return panel { depth = 10,
  node "saved" {
    pictureButton "account_btn" { picture = "field", size = { 400, 54 }, at = { 0, -40 },
      icon "user" { icon = "user", size = { 36, 36 }, at = { -168, 0 } },
      label "account_lab" { style = "caption", tags = false, size = { 280, 44 }, maxLines = 1 },
      icon "arrow" { icon = "down", size = { 32, 32 }, at = { 168, 0 } },
    },
    node "breath" { at = { 0, -118 }, pulsing(1.04), button "login_btn" { text = "开始游戏", look = "orange", size = { 300, 82 }, submits = true } },
  },
  area "ways" { at = { 0, -204 },
    button "guest_btn" { text = "游客登录", icon = "fish", size = WAY_SIZE, submits = true, at = { -240, 0 } },
    button "password_btn" { text = "账号登录", icon = "user", look = "blue", size = WAY_SIZE },
    button "register_btn" { text = "注册账号", icon = "plus", look = "violet", size = WAY_SIZE, at = { 240, 0 } },
  },
  node "terms" { at = { 0, -268 },
    checkbox "agree_box" { text = "我已阅读并同意", at = { -226, 0 } },
    link "yhxy_lab" { text = "《用户协议》", at = { 22, 0 } },
    label "and" { text = "和", fontSize = 22, at = { 99, 0 } },
    link "yszc_lab" { text = "《隐私政策》", at = { 176, 0 } },
  },
  node "accounts" { active = false, at = { 0, -68 },
    area "outside" { size = { 3000, 3000 }, hit = true, component "UICloseButton" {} },
    sprite "sheet" { picture = "tip", size = { 400, 100 }, pivot = "Top" },
    each(SAVED_ACCOUNTS, function(i)
      return node("row_" .. i) { at = { 0, 20 - 52 * i },
        pictureButton("choose_" .. i) { picture = "card", size = { 328, 48 }, at = { -26, 0 },
          label("name_" .. i) { tags = false, size = { 300, 44 }, maxLines = 1 } },
        closeButton("forget_" .. i) { closes = false, size = 44, at = { 168, 0 } },
      }
    end),
  },
}
