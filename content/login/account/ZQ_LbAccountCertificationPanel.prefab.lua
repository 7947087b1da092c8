local field = require("login_parts").field

return panel { depth = 100,
  backdrop {},
  dialog { size = { 700, 440 }, title = "实名认证", close = "btn_quit" },
  well "why" { size = { 600, 96 }, at = { 0, 106 },
    sprite "card" { atlas = "Account", picture = "icon_identity", size = { 64, 64 }, at = { -244, 0 } },
    label "reason" { text = "根据防沉迷规定，实名认证后才能充值，成年人的游戏时间也不再受限。每个账号只需认证一次。", size = { 470, 70 }, fontSize = 21,
      alignment = "Left", at = { 40, 0 } },
  },
  field "name_input" { at = { 60, 16 }, caption = "姓名", placeholder = "真实姓名", characterLimit = 14, textName = "Label02" },
  field "id_input" { at = { 60, -52 }, caption = "身份证号", placeholder = "18位身份证号码", characterLimit = 18, textName = "Label02", validation = "Unspaced" },
  button "btn_commit" { text = "提 交", size = { 220, 66 }, submits = true, at = { 0, -142 } },
}
