-- The tabs make their strips of commodities under "ShopItem_Content", which must stay at its parent's origin.

local shop = require "shop_kit"

local TABS = {
  { "Item_GoldCoin", "金币", "gold_1" }, { "Item_Diamond", "钻石", "Diamond_0" }, { "Item_QuibPoint", "点券", "QuibPoint_0" },
  { "Item_Artillery", "炮台", "prop_1302" }, { "Item_Barbette", "翅膀", "prop_617" },
}
local TAB, TAB_X = { 176, 78 }, -504
local function heightOf(i) return 214 - (i - 1) * 92 end

local function tabIcon(row, i)
  local at = { TAB_X - 48, heightOf(i) + 2 }
  if i <= 3 then return shop.picture("icon_" .. i, row[3], { size = { 70, 60 }, at = offset(at, { 0, 6 }) }) end
  return sprite("icon_" .. i) { atlas = "Atlas_ZQ_A_PropIcons", picture = row[3], mode = "Simple", size = { 52, 52 }, at = at }
end

local function clip(name, alpha, scale)
  return { name = name, tracks = { { property = "alpha", keys = alpha }, { path = "root", property = "scale", ease = "OutQuad", keys = scale } } }
end

return panel { depth = 60,
  component "ClipPlayer" { clips = {
    clip("eff_ui_cx", { { 0, 0 }, { 0.15, 1 } }, { { 0, 0.85 }, { 0.18, 1.02 }, { 0.26, 1 } }),
    clip("eff_ui_xs", { { 0, 1 }, { 0.18, 0 } }, { { 0, 1 }, { 0.18, 0.9 } }),
  } },
  backdrop {},
  node "root" {
    dialog { size = { 1236, 630 }, at = { 0, -12 }, title = "商 城" },
    node "ShopKindList" { each(TABS, function(row, i)
      return button(row[1]) { look = "blue", size = TAB, at = { TAB_X, heightOf(i) },
        label "Label" { style = "caption", text = row[2], fontSize = 30, at = { 26, 3 } },
        badge "red_point" { at = { 76, 30 } } }
    end) },
    sprite "Choose_Obj" { picture = "button_orange", size = TAB, at = { TAB_X, heightOf(1) },
      label "Choose_Label" { style = "caption", text = "金币", fontSize = 30, effectColor = "#7a3404", at = { 26, 3 } } },
    each(TABS, tabIcon),
    node "Shop_Content" { at = { 94, 0 },
      well "vip_part" { size = { 992, 88 }, at = { 0, 208 },
        node "Vip_Info_Widget" {
          shop.picture("CurrentLevel_Spr", "lw_com_VIPicon0", { size = { 130, 50 }, at = { -410, 0 } }),
          progressBar "Vip_Slider" { width = 560, at = { -40, -18 } },
          label "Vip_Tips" { style = "gold", text = "", fontSize = 24, pivot = "Left", at = { -316, 16 } },
        },
        node "Vip_Detail_Info" { at = { -40, -17 },
          label "CurrentLevel_Count_Label" { style = "caption", text = "0", fontSize = 18, pivot = "Right", at = { -8, 0 } },
          label "slash" { style = "caption", text = "/", fontSize = 18 },
          label "NextLevel_Count_Label" { style = "caption", text = "0", fontSize = 18, pivot = "Left", at = { 8, 0 } },
        },
        button "Vip_Btn" { text = "VIP特权", look = "violet", icon = "crown", size = { 200, 62 }, at = { 378, 0 } },
      },
      node "ShopItem" { at = { 0, -50 }, list "ShopItem_Content" { size = { 992, 400 }, movement = "Horizontal", contentPivot = "Left" } },
    },
    label "PayTip_Label" { text = "", fontSize = 20, at = { 94, -280 } },
    closeButton "Close_Btn" { at = { 598, 284 } },
    shop.picture("celebrity", "crown_gold", { at = { 620, -240 }, active = false }),
  },
}
