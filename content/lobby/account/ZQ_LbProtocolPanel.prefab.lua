local forms = require "account_forms"
local login = require "login_parts"

local PAPER = { 700, 300 }

-- The pages lie over each other, and code shows one of them. All bind their fields, so all are active at first.
local function page(name, ...) return node(name) { ... } end

local DELETION = "[ffd54a]注销后无法恢复[-]\n您的昵称、等级、金币、钻石、道具、炮台和 VIP 特权将全部清除，未领取的邮件奖励也会失效。\n\n"
  .. "[ffd54a]绑定关系解除[-]\n账号绑定的手机号和实名信息会被删除，该手机号可以重新绑定其他账号。\n\n"
  .. "[ffd54a]注销前请确认[-]\n您是账号的本人；账号没有未完成的充值订单；您已经知道注销后不能再用此账号登录。"

return panel { depth = 60,
  backdrop {},
  dialog { size = { 800, 540 } },
  sprite "plate" { picture = "title", size = { 560, 80 }, at = { 0, 262 }, label "tips" { style = "title", text = "用户协议与隐私政策", fontSize = 28, size = { 500, 50 }, at = { 0, 2 } } },
  closeButton "quit_btn" { at = { 382, 252 } },

  page("privacy_root",
    well "paper" { size = { PAPER[1], 270 }, at = { 0, 62 },
      label "main_content" { text = "感谢您来到深海捕鱼！您可以随时在这里查看我们的各项条款，了解我们收集哪些信息、如何使用和保护它们。"
        .. "如果您不再同意，可以拒绝条款并退出游戏。", size = { 640, 110 }, fontSize = 22, spacingY = 8, alignment = "Left", at = { 0, 66 } },
      login.link "yhxy_lab" { text = "《用户协议》", at = { -160, -30 } },
      login.link "yszc_lab" { text = "《隐私政策》", at = { 160, -30 } },
      login.link "thirdParty_lab" { text = "《第三方信息共享清单》", at = { -160, -82 } },
      login.link "info_lab" { text = "《个人信息收集清单》", at = { 160, -82 } },
    },
    checkbox "private_check" { text = "我已阅读并同意以上条款", at = { -150, -106 }, value = true },
    button "cancel_btn" { text = "拒 绝", look = "blue", at = { -120, -178 } },
    button "confirm_btn" { text = "同 意", at = { 120, -178 } },
    login.link "deleteAccount_lab" { text = "注销账号", color = "#ffb39c", at = { 330, -226 } }
  ),
  page("tip_root",
    well "paper" { size = PAPER, at = { 0, 48 },
      label "agreement" { text = DELETION, size = { 640, 270 }, fontSize = 21, spacingY = 6, alignment = "Left" },
    },
    checkbox "tip_check" { text = "我已阅读并同意账号注销协议", at = { -160, -132 }, value = true },
    button "wyzx_btn" { text = "我要注销", look = "red", size = { 220, 64 }, at = { 0, -198 } }
  ),
  page("identity_root",
    label "why" { text = "为了您的账号安全，请先确认您是账号的本人。", fontSize = 22, at = { 0, 140 } },
    login.field "name_input" { at = { 60, 60 }, caption = "姓名", placeholder = "实名认证时的姓名", characterLimit = 14 },
    login.field "id_input" { at = { 60, -10 }, caption = "身份证号", placeholder = "18位身份证号码", characterLimit = 18, validation = "Unspaced" },
    button "identityConfirm_btn" { text = "下一步", submits = true, at = { 0, -150 } }
  ),
  page("phone_root",
    label "why" { text = "您的账号已绑定手机，请用它接收验证码。", fontSize = 22, at = { 0, 150 } },
    login.field "phone_input" { at = { 60, 80 }, caption = "手机号", placeholder = "已绑定的手机号", characterLimit = 11, validation = "Unspaced" },
    forms.codeField("code_input", { 60, 14 }),
    forms.mailHint(-54),
    button "phoneConfirm_btn" { text = "下一步", submits = true, at = { 0, -150 } }
  ),
  page("delete_root",
    well "account" { size = { 560, 150 }, at = { 0, 76 },
      label "name_caption" { style = "dim", text = "账号", pivot = "Right", at = { -100, 34 } },
      label "name_lab" { style = "gold", text = "", tags = false, pivot = "Left", at = { -76, 34 } },
      label "id_caption" { style = "dim", text = "账号ID", pivot = "Right", at = { -100, -30 } },
      label "id_lab" { style = "gold", text = "", pivot = "Left", at = { -76, -30 } },
    },
    label "warning" { text = "按下按钮后，账号立即注销，且无法恢复！", color = "#ff9c8a", bold = true, at = { 0, -50 } },
    button "deleteConfirm_btn" { text = "确认注销", look = "red", size = { 240, 68 }, at = { 0, -150 } }
  ),
}
