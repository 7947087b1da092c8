-- The panel's code counts along a slider: its track begins at 50.
local function volumeSlider(name, caption, y)
  return node(name) { at = { -148, y },
    icon "icon" { icon = name, size = { 44, 44 }, at = { -52, 0 } },
    label "caption" { style = "caption", text = caption, fontSize = 26, at = { 6, 0 } },
    sprite(name .. "bar_spr") { picture = "bar_back", size = { 286, 26 }, at = { 190, 0 }, hit = { 286, 60 } },
    sprite(name .. "_bar") { picture = "bar", size = { 250, 20 }, pivot = "Left", at = { 50, 0 } },
    iconButton(name .. "_btn") { look = "orange", size = 52, at = { 300, 0 } },
  }
end

return panel { depth = 190,
  backdrop {},
  dialog { size = { 580, 380 }, title = "声音设置",
    well "paper" { size = { 500, 200 }, at = { 0, 32 } },
    volumeSlider("music", "音乐", 76),
    volumeSlider("sound", "音效", -12),
    button "confirm_btn" { text = "确 认", at = { 0, -122 }, closes = true, submits = true },
  },
}
