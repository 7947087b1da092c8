-- The panel's own tweens only take time: what moves it is these clips.
local function own(name, spec) return sprite(name, merge({ atlas = "RoomCards", picture = name, mode = "Simple" }, spec)) end

local function zoom(name, ease, length, from, to)
  return { name = name, wrap = "Hold", tracks = { { path = "body", property = "scale", ease = ease, keys = { { 0, from }, { length, to } } } } }
end

return panel { depth = 34, component "UIUnasked" {},
  component "ClipPlayer" { playOnEnable = true, clips = { zoom("enter", "OutBack", 0.45, 0.3, 1), zoom("ZQ_NextRoomPanel_xs", "InBack", 0.2, 1, 0) } },
  node "body" {
    texture "rays" { picture = "level_rays", size = { 720, 720 }, at = { 0, 20 }, spinning(24) },
    dialog { size = { 460, 560 } },
    each({ "congratulation", "hongyundangtou", "paobeishangxian" }, function(line) return own(line, { size = { 300, 60 }, at = { 0, 228 } }) end),
    texture "moster_spr" { size = { 222, 308 }, at = { 0, 36 } },
    area "coins" { at = { 0, -112 }, own("heap", { picture = "coins", size = { 400, 82 } }) },
    own("roomname_spr", { picture = "nextroom_name_jinchan", size = { 162, 54 }, at = { 0, -116 } }),
    sprite "btn_spr" { picture = "button_orange", size = { 230, 66 }, at = { 0, -206 }, hit = { 244, 70 }, component "UIButtonScale" {},
      label "Label" { style = "caption", text = "立即前往", fontSize = 28, effectColor = palette.bronze, at = { 0, 3 } } },
    sprite "close_btn" { picture = "disc_red", size = { 62, 62 }, at = { 212, 262 }, hit = { 66, 66 }, component "UIButtonScale" {}, component "UICloseButton" {},
      icon "icon" { icon = "close", size = { 36, 36 }, at = { 0, 1 } } },
  },
}
