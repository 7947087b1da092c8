local parts = require "login_parts"

return panel { depth = 120,
  backdrop {},
  dialog { size = { 720, 450 }, title = "温馨提示" },
  well "paper" { size = { 650, 280 }, at = { 0, 28 },
    label "welcome" { style = "gold", text = "欢迎来到深海捕鱼！", at = { 0, 102 } },
    label "request" { size = { 590, 100 }, fontSize = 22, spacingY = 8, at = { 0, 24 }, alignment = "Left",
      text = "为了保存您的游戏进度，我们会记录您的账号和设备的基本信息。请在开始游戏前阅读以下条款，点击“同意”即表示您接受全部内容。" },
    node "terms" { at = { 0, -80 }, parts.terms() },
  },
  button "refuse_btn" { text = "拒 绝", look = "blue", closes = true, at = { -120, -160 } },
  button "agree_btn" { text = "同 意", submits = true, at = { 120, -160 } },
}
