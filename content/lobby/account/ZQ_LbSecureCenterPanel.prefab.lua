local function entry(name, atlas, picture, text, note, look, y)
  return card(name .. "_card") { size = { 600, 92 }, at = { 0, y },
    sprite "ring" { picture = "disc_" .. look, size = { 66, 66 }, at = { -250, 0 }, sprite "icon" { atlas = atlas, picture = "icon_" .. picture, size = { 38, 38 } } },
    label "title" { style = "caption", text = text, pivot = "Left", at = { -200, 16 } },
    label "note" { style = "dim", fontSize = 18, text = note, pivot = "Left", at = { -200, -18 } },
    button(name) { text = "前 往", look = look, size = { 130, 54 }, at = { 212, 0 } },
  }
end

return panel { depth = 60,
  backdrop {},
  dialog { size = { 700, 480 }, title = "安全中心", close = "alert_cancel_btn" },
  label "hint_lab" { text = "", fontSize = 21, size = { 620, 60 }, alignment = "Center", at = { 0, 160 }, tags = false },
  entry("change_login_password_btn", "Account", "key", "修改登录密码", "建议定期更换，并使用字母加数字", "blue", 74),
  entry("set_second_password_btn", "Common", "shield", "设置二级密码", "赠送道具和打开保险箱时使用", "violet", -34),
  entry("change_bind_btn", "Account", "phone", "更换绑定手机", "换手机号，未成年人可改绑监护人手机", "orange", -142),
}
