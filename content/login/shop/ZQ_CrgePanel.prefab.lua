-- The two grids share their origin, since a row of diamonds takes the place of a row of gold.

local shop = require "shop_kit"

local ROW, FIRST_ROW = { 860, 92 }, { 0, 140 }
local BUTTON = { size = { 160, 58 }, at = { 330, 0 } }

local function picture(name, of) return shop.picture(name, of, { size = { 96, 82 }, at = { -364, 0 } }) end
local function heading(name, text) return label(name) { style = "gold", text = text, pivot = "Left", at = { -296, 16 } } end
local function line(name, text) return label(name) { text = text, fontSize = 20, pivot = "Left", at = { -296, -20 } } end

local function tabOf(kind, text, x)
  return button("btn_" .. kind) { look = "blue", size = { 170, 54 }, at = { x, 156 },
    sprite(kind .. "_selected") { picture = "button_orange", size = { 170, 54 } },
    label(kind .. "_up") { style = "caption", text = text, at = { 0, 3 } },
    label(kind .. "_down") { style = "dim", text = text, fontSize = 24, color = palette.night, at = { 0, 3 } } }
end

return panel { depth = 60,
  backdrop "collision" { depth = -1 },
  dialog { size = { 960, 640 }, title = "充 值", close = "close_btn" },
  well "vip_part" { size = { 880, 74 }, at = { 0, 228 },
    shop.picture("vip_mark_spr", "lw_com_VIPicon0", { size = { 104, 40 }, at = { -370, 0 }, hit = true }),
    progressBar "vip_slider" { width = 340, value = 0, at = { -130, -12 } },
    label "des_lab2" { style = "dim", text = "", fontSize = 18, at = { -130, 18 } },
    label "next_level_lab" { text = "下一级别", fontSize = 20, at = { 96, 0 } },
    shop.picture("max_spr", "crown_gold", { size = { 70, 60 }, at = { 196, 2 }, active = false }),
    node "vip_detail_info" {
      label "crge_lab" { style = "caption", text = "0", fontSize = 18, pivot = "Right", at = { -138, -11 } },
      label "Label" { style = "caption", text = "/", fontSize = 18, at = { -130, -11 } },
      label "next_crge_lab" { style = "caption", text = "0", fontSize = 18, pivot = "Left", at = { -122, -11 } },
      shop.picture("vip_mark_spr", "lw_com_VIPicon1", { size = { 104, 40 }, at = { 196, 0 } }) },
    button "vip_btn" { text = "VIP特权", look = "violet", size = { 160, 56 }, at = { 346, 0 } },
  },
  tabOf("gold", "金 币", -346), tabOf("gem", "钻 石", -166),
  label "maxInfull" { text = "", fontSize = 20, at = { 0, -282 } },
  node "window" { at = { 0, -70 }, list "shopShowPanel" { size = { 880, 380 },
    grid "goodsTable" { cell = { 860, 98 }, at = FIRST_ROW },
    grid "goodsTable2" { cell = { 860, 98 }, at = FIRST_ROW },
    card "goodsInfo" { size = ROW, hit = true,
      picture("money_spr", "gold_0"), picture("money_spr_gem", "Diamond_0"), heading("money_name_lab", ""), line("extra_crge_lab", ""),
      label "money_lab" { style = "dim", text = "", pivot = "Right", at = { 230, 0 } },
      label "gem_lab" { style = "dim", text = "", pivot = "Right", at = { 230, 0 } },
      button "crge_btn" (merge({ text = "0元", captionName = "cost_num_lab" }, BUTTON)) },
    card "nuanxinInfo" { size = ROW, picture("picture", "present"), heading("name", "暖心礼包"), line("note", "每天免费领取一次"),
      button "get_btn" (merge({ text = "领 取" }, BUTTON)),
      sprite "yilingqu_spr" (merge({ picture = "button_grey", active = false, label "Label" { style = "caption", text = "已领取", at = { 0, 3 } } }, BUTTON)) },
    card "cardInfo" { size = ROW, hit = true, picture("picture", "crown_gold"), heading("name", "贵族礼包"), line("note", "天天领金币和道具"),
      button "month_card_btn" (merge({ text = "0元", captionName = "month_card_lab", look = "orange" }, BUTTON)) },
  } },
}
