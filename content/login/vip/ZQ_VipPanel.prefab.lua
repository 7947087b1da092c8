-- "showView" slides sideways from the origin, and "vipInfo" is copied for its two pages.

local shop = require "shop_kit"

local GUN_X, GIFT_X = -372, 388

local function box(name, spec)
  return sprite(name)(merge({ atlas = "Vip", picture = "vip_box_1", mode = "Simple", size = { 120, 102 }, hit = true,
    component "ClipPlayer" { clips = { { name = "eff_ui_box_tx", wrap = "Loop", length = 1.6, tracks = {
      { property = "rotation.z", keys = { { 0, 0 }, { 0.1, 7 }, { 0.2, -7 }, { 0.3, 5 }, { 0.4, -3 }, { 0.5, 0 }, { 1.6, 0 } } } } } } } }, spec))
end
local function boxGlow() return node "eff_vip_box" { shop.rays(150, { alpha = 0.9 }) } end
local function promise(name, y) return label(name) { style = "gold", text = "", fontSize = 20, at = { 0, y } } end
local function stamp(name, text, at)
  return sprite(name) { picture = "button_grey", size = { 170, 52 }, at = at, label "Label" { style = "caption", text = text, at = { 0, 3 } } }
end

local page = node "vipInfo" { at = { 0, 42 },
  sprite "gun_card" { atlas = "Shop", picture = "card_violet", size = { 290, 420 }, at = { GUN_X, 0 },
    sprite "goods_name_spr" { atlas = "Vip", picture = "lw_vip_gunvip1101", mode = "Simple", size = { 180, 52 }, at = { 0, 178 } },
    shop.rays(280, { at = { 0, 4 } }),
    texture "gun_tex" { size = { 280, 260 }, at = { 0, 4 }, scale = 0.95 },
    -- The plate outlasts the lock: for a moment it says what was won.
    sprite "vip_lock_bg" { picture = "pill", size = { 230, 48 }, at = { 0, -168 } },
    sprite "lock_spr" { picture = "glow", size = { 64, 64 }, color = palette.bronze, at = { -88, -167 },
      icon "lock" { icon = "lock", size = { 44, 44 }, pulsing(1.12, 0.5) },
      label "Label" { style = "caption", text = "专属炮台未解锁", fontSize = 22, at = { 106, 0 } } },
    sprite "already_receive_spr" { picture = "pill", size = { 230, 48 }, at = { 0, -168 },
      label "Label" { style = "gold", text = "已获得" } },
  },
  node "already_receive_eff" { at = { GUN_X, 0 },
    sprite "flash" { picture = "glow", size = { 320, 320 }, color = palette.cream, alpha = 0.55, pulsing(1.25, 0.35) },
    shop.glitter("glitter", { 250, 300 }, palette.gold, 40),
    label "Label" { style = "title", text = "获得炮台", fontSize = 30, at = { 0, -167 }, pulsing(1.1, 0.35) },
  },
  well "privileges" { size = { 460, 420 }, at = { 14, 0 },
    label "word" { style = "title", text = "VIP", pivot = "Left", at = { -210, 176 } },
    label "vipLevel" { style = "title", text = "1", pivot = "Left", at = { -144, 176 } },
    label "need" { style = "dim", text = "累计消耗点券", pivot = "Right", at = { 116, 174 } },
    label "totalNeed" { style = "gold", text = "0", pivot = "Left", at = { 124, 175 } },
    sprite "rule" { picture = "rule", size = { 430, 4 }, at = { 0, 146 } },
    label "total_des_lab" { text = "", fontSize = 21, spacingY = 9, size = { 424, 334 }, pivot = "TopLeft", at = { -210, 134 } },
  },
  sprite "gift_card" { atlas = "Shop", picture = "card_red", size = { 262, 420 }, at = { GIFT_X, 0 },
    label "vipText1" { style = "gold", text = "", fontSize = 32, at = { 0, 179 } },
    label "vipText2" { style = "gold", text = "", fontSize = 32, at = { 0, 179 } },
    shop.priceButton("buy_btn", "buy_text", { size = { 186, 58 }, at = { 0, -42 }, badge "redPoint" { at = { 84, 22 } } }),
    stamp("alreadyGet", "已购买", { 0, -42 }),
  },
  sprite "privilegeGift" { picture = "round", color = "#620b14", size = { 238, 150 }, at = { GIFT_X, 68 },
    node "giftGrid" { each(4, function(i)
      return node("giftItem" .. i - 1) { at = { (i - 1) % 2 * 122 - 87, 36 - (i - 1) // 2 * 72 },
        sprite "prop" { atlas = "Atlas_ZQ_A_PropIcons", picture = "prop_0", mode = "Simple", size = { 55, 55 } },
        label "num" { style = "gold", text = "", fontSize = 20, size = { 66, 30 }, maxLines = 1, pivot = "Left", at = { 28, -6 } } }
    end) } },
  node "vip_box" { at = { GIFT_X, -128 }, boxGlow(), box("vipInfo_box_btn"), promise("vipInfo_box_award", -58) },
}

-- The gleam runs along the bar, and is unseen at both ends: one tween opens it, and another closes it.
local function bar()
  return progressBar "vip_slider" { width = 560, at = { -90, -20 },
    node "eff_vip_slider" {
      component "PositionTween" { from = { -280, 0, 0 }, to = { 280, 0, 0 }, duration = 0.7 },
      component "ScaleTween" { from = { 0, 0, 1 }, to = { 1, 1, 1 }, duration = 0.1 },
      sprite "gleam" { picture = "glow", size = { 140, 60 }, color = palette.cream, component "AlphaTween" { from = 1, to = 0, duration = 0.7, method = "EaseIn" } } },
    node "eff_shengji" { at = { 0, 10 }, shop.glitter("glitter", { 560, 50 }, palette.gold, 30) },
  }
end

return panel { depth = 70,
  backdrop {},
  node "root" {
    dialog { size = { 1200, 640 }, at = { 0, -10 }, title = "VIP特权", close = "close_btn" },
    panel "showView" { clipping = true, clipRegion = { 0, 42, 1060, 430 }, page },
    iconButton "privilege_before_btn" { icon = "left", size = 58, at = { -560, 42 } },
    iconButton "privilege_next_btn" { icon = "right", size = 58, at = { 560, 42 } },
    well "vip_bottom" { size = { 1036, 112 }, at = { 0, -240 },
      shop.picture("vipNow", "lw_com_VIPicon0", { size = { 104, 40 }, at = { -446, -18 } }),
      label "now" { style = "dim", text = "当前等级", at = { -446, 22 } },
      bar(),
      panel "vip_next_info" { at = { -90, 0 }, -- over the glitter of the bar
        label "more" { text = "再消耗", pivot = "Right", at = { -150, 22 } },
        label "cost_lab" { style = "gold", text = "0", at = { -100, 22 } },
        label "until" { text = "点券即可升级", pivot = "Left", at = { -50, 22 } },
        label "next_vip_lab" { style = "gold", text = "", pivot = "Left", at = { 104, 22 } },
        label "crge_lab" { style = "caption", text = "0", fontSize = 18, pivot = "Right", at = { -8, -19 } },
        label "slash" { style = "caption", text = "/", fontSize = 18, at = { 0, -19 } },
        label "next_crge_lab" { style = "caption", text = "0", fontSize = 18, pivot = "Left", at = { 8, -19 } },
      },
      label "vip_max_Info" { style = "gold", text = "您已是最高等级的VIP", at = { -90, 22 } },
      node "vip_box" { at = { 258, 10 }, scale = 0.85, boxGlow(), box "vip_box_btn", promise("vip_box_award", -56) },
      shop.picture("max_spr_normal", "crown_gold", { size = { 110, 94 }, at = { 258, 2 } }),
      button "crge_btn" { text = "充 值", size = { 166, 66 }, at = { 420, 0 } },
    },
    panel "VipBoxAwardPanel" { depth = 75,
      backdrop { alpha = 0.88 },
      shop.rays(620, { at = { 0, 60 } }),
      node "large" { at = { 0, 70 }, scale = 2, sprite "vip_box_spr" { atlas = "Vip", picture = "vip_box_1", mode = "Simple", size = { 120, 102 } } },
      label "reach" { style = "title", text = "升级到VIP", pivot = "Right", at = { -10, 230 } },
      label "vip_box_level_Label" { style = "title", text = "1", at = { 14, 230 } },
      label "open" { style = "title", text = "即可开启", pivot = "Left", at = { 40, 230 } },
      sprite "vip_box_label_bg" { picture = "ribbon", size = { 600, 64 }, at = { 0, -90 },
        label "most" { text = "最高可得", fontSize = 28, pivot = "Right", at = { -70, 0 } },
        icon "coin" { icon = "coin", at = { -36, 0 } },
        label "vip_box_awardLabel" { style = "gold", text = "", fontSize = 38, pivot = "Left" } },
      button "vip_box_crge_btn" { text = "去充值", look = "orange", size = { 230, 70 }, at = { 0, -200 } },
      closeButton "vip_box_close_btn" { at = { 330, 240 } },
    },
  },
}
