-- A drawer, 326 wide from its left edge. The code puts it beside the screen, and its lists and their rows in place.
local pet = require "pet_widgets"
local tool = pet.tool

local MIDDLE = 159

local function hint(name, text, x)
  return pet.part(name) { picture = "note", size = { 16 * utf8.len(text) + 20, 28 }, at = { x, 12 }, depth = 5, label "text" { text = text, fontSize = 16, depth = 5 } }
end

local function row(name)
  return card(name) { size = { 290, 59 }, hit = true,
    pet.part "icon_spr" { picture = "fp_rl_icon04", size = { 40, 40 }, at = { -121, 0 } },
    label "icon_lab" { fontSize = 17, bold = true, at = { -121, 1 } },
    pet.portrait(46, { -75, 0 }),
    label "name_lab" { fontSize = 18, bold = true, pivot = "Left", at = { -46, 13 } },
    label "lv_caption" { style = "gold", fontSize = 12, text = "Lv", at = { -91, -18 } },
    label "lv_lab" { style = "gold", fontSize = 16, pivot = "Left", at = { -82, -17 } },
    tool "charm_spr" { picture = "charm", size = { 22, 22 }, at = { -35, -13 }, hit = true },
    label "charm_lab" { fontSize = 16, pivot = "Left", at = { -21, -13 } },
    tool "help_spr" { picture = "prop_291", size = { 20, 20 }, at = { 30, -13 }, hit = true },
    label "help_lab" { fontSize = 16, pivot = "Left", at = { 43, -13 } },
    button "visit_btn" { text = "拜访", size = { 70, 42 }, fontSize = 18, at = { 105, -1 } },
    hint("charm_tips_spr", "魅力值", -20),
    hint("help_tips_spr", "今天还能帮助的次数", 20),
  }
end

-- Its window begins just over its first row, once the code has shifted it.
local function rows(name)
  return node(name) { component "UIPanel" { clipping = true, clipRegion = { 0, -57, 300, 420 } }, component "UIScrollView" {} }
end

local function tab(list, text, x)
  local size = { 142, 40 }
  return {
    sprite(list .. "_rank_spr") { picture = "tab", size = size, at = { x, 176 } },
    sprite(list .. "_bg_spr") { picture = "tab_lit", size = size, at = { x, 176 } },
    node(list .. "_btn") { at = { x, 176 }, component "UIButton" {}, hitArea(size), label "Label" { style = "caption", fontSize = 22, text = text } },
  }
end

return panel { depth = 20,
  component "LuaMonoBehaviour" { code = "FP_FriendTabs_bytes" },
  button "arrow_btn" { look = "blue", size = { 76, 104 }, at = { 336, -40 }, component "UISingleClick" {},
    icon "arrow_spr" { icon = "right", size = { 30, 30 }, at = { 13, -16 } },
    icon "friends" { icon = "user", size = { 34, 34 }, at = { 13, 22 } } },
  sprite "bg01_spr" { picture = "frame", size = { 366, 554 }, at = { 143, -69 }, hit = true },
  node "rank_show" {
    tab("charm", "魅力榜", MIDDLE - 74), tab("friend", "好 友", MIDDLE + 74),
    node "lists" { rows "friendRankPanel", rows "charmRankPanel" },
    texture "loading_tex" { picture = "fp_loading", size = { 36, 36 }, at = { 40, -300 }, spinning(1.2) },
    button "tourist_btn" { text = "访客记录", look = "orange", size = { 170, 48 }, at = { MIDDLE, -301 } },
    row "single_friend", row "single_charm",
  },
}
