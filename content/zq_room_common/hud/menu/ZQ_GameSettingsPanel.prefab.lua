local LEFT = -270

local function row(name, iconName, text, y, controls)
  return icon(name) { icon = iconName, size = { 42, 42 }, at = { LEFT, y },
    label "name" { style = "caption", text = text, pivot = "Left", at = { 34, 0 } }, controls }
end

local function volume(name, iconName, text, y) return row(name .. "_row", iconName, text, y, slider(name) { width = 370, at = { 365, 0 } }) end

local function switch(name, iconName, text, y)
  local function choice(state, word, x)
    return pictureButton(("%s_%s_btn"):format(name, state)) { picture = "tab", size = { 170, 48 }, at = { x, 0 },
      sprite(("%s_%s_spr"):format(name, state)) { picture = "tab_lit", size = { 170, 48 } },
      label "Label" { style = "caption", text = word },
    }
  end
  return row(name .. "_icon", iconName, text, y, { choice("open", "开", 265), choice("close", "关", 465) })
end

return panel { depth = 60, component "UIGivesWay" {},
  backdrop {},
  dialog { size = { 700, 500 }, title = "设 置", close = "close_btn",
    well "volumes" { size = { 630, 150 }, at = { 0, 112 } },
    volume("Slider_Sound", "sound", "音效", 146),
    volume("Slider_Music", "music", "音乐", 78),
    well "switches" { size = { 630, 230 }, at = { 0, -94 } },
    switch("eff", "star", "华丽特效", -24),
    switch("bull", "horn", "广播消息", -94),
    switch("chat", "chat", "聊天功能", -164),
  },
}
