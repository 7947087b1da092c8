local shop = require "shop_kit"

-- The panel's items have no levels, so those labels stay unseen.
local function unseen(name) return label(name) { text = "", fontSize = 16, color = "#ffffff00" } end

local function slot(name, at, more)
  return { sprite(name .. "_bg_spr") { picture = "well", size = { 150, 150 }, at = at,
      sprite "glow" { picture = "glow", size = { 170, 170 }, color = palette.lagoon, alpha = 0.5 } },
    sprite(name .. "_spr") { atlas = "Atlas_ZQ_A_PropIcons", picture = "prop_350", mode = "Simple", size = { 108, 108 }, at = at },
    more }
end

local function material(i, at)
  return slot("item_0" .. i, at, { label(("item_0%d_name_lab"):format(i)) { style = "gold", text = "1", fontSize = 26, at = { at[1] + 52, at[2] - 52 } },
    unseen(("skill_0%d_lab"):format(i)) })
end

return panel { depth = 60, component "LuaMonoBehaviour" { code = "MergePictures_bytes" },
  backdrop {},
  dialog { size = { 860, 560 }, title = "道具合成", close = "close_btn" },
  sprite "title_spr" { picture = "rule", size = { 600, 4 }, at = { 0, 222 } },
  shop.rays(420, { at = { 226, 60 } }),
  material(1, { -300, 130 }), material(2, { -130, 130 }), material(3, { -215, -34 }),
  icon "arrow" { icon = "right", size = { 76, 76 }, at = { 26, 56 }, pulsing(1.15, 0.6) },
  slot("target_item", { 226, 56 }, { unseen "skill_target_lab",
    sprite "promise" { atlas = "Atlas_ZQ_A_PropIcons", picture = "prop_355", mode = "Simple", size = { 108, 108 }, at = { 226, 56 }, alpha = 0.35 } }),
  label "terms_lab" { style = "dim", fontSize = 20, at = { 0, -136 } },
  button "merge_btn" { text = "合 成", captionName = "merge_btn_lab", look = "orange", size = { 240, 70 }, at = { 0, -200 } },
}
