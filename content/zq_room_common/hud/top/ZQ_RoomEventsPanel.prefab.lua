-- The button at the left that folds out what there is to win besides fish. RoomEvents.lua makes a union of its parts.

local function news(size, place) return sprite "news" { picture = "disc_red", size = { size, size }, at = { place, place }, active = false } end

local function small(name, iconName, look, text)
  return iconButton(name) { icon = iconName, look = look, size = 72, hit = { 88, 86 }, label "name" { style = "caption", fontSize = 19, text = text, at = { 0, -32 } }, news(25, 27) }
end

return panel { depth = 13,
  node "union" {
    node "row" { active = false, sprite "back" { picture = "tip", size = { 90, 82 } }, node "buttons" {} },
    iconButton "union_btn" { icon = "gift", look = "red", size = 64, hit = { 64, 80 }, label "name" { style = "caption", fontSize = 17, text = "活动", at = { 0, -30 } }, component "UICloseButton" { enabled = false },
      component "UISingleClick" {}, news(20, 24) },
  },
  node "spare" { active = false, small("lottery_btn", "star", "orange", "奖金鱼抽奖"), small("gifts_btn", "gift", "green", "在线奖励"), small("records_btn", "trophy", "violet", "转盘记录") },
}
