-- Each tab's page holds the lit look of its own tab, which lies between the tab and its caption.

local shop = require "shop_kit"

local TAB, TAB_Y = { 220, 62 }, 218
local SILVER_X, GOLD_X = 34, 270

-- Code puts the price button at 225 of its page, so that is the middle of the offer.
local OFFER_X, PAGE_X = 225, -63
local EMBLEM_X = -340 - PAGE_X
local DAYS_X = 40 -- of the days that are left, beside the button that renews the card

local function tabButton(name, text, x)
  return area(name) { size = TAB, hit = true, at = { x, TAB_Y }, label "lab" { style = "caption", text = text, fontSize = 28, at = { 0, 3 } } }
end
local function tabLook(name, look, x) return sprite(name) { picture = "button_" .. look, size = TAB, at = { x, TAB_Y } } end

local function emblem(gloss, crown, days, promise)
  return sprite "emblem" { atlas = "Shop", picture = "card_" .. gloss, size = { 300, 500 }, at = { EMBLEM_X, -6 },
    shop.rays(290, { at = { 0, 50 } }),
    shop.picture("crown", crown, { size = { 240, 204 }, at = { 0, 56 }, pulsing(1.05, 1.2) }),
    label "days" { style = "title", text = ("连领%d天"):format(days), at = { 0, -110 } },
    label "promise" { text = promise, fontSize = 22, at = { 0, -180 } } }
end
local function title(name, text) return label(name) { style = "gold", text = text, fontSize = 32, at = { EMBLEM_X, 213 } } end

-- Rows are {prop id, count}.
local function offer(goldAtOnce, rows, price, daysX)
  local function word(name, text, style) return label(name) { style = style, text = text, pivot = "Left" } end
  return {
    well "at_once" { size = { 650, 116 }, at = { OFFER_X, 112 },
      label "word" { style = "caption", text = "购买立得", fontSize = 30, at = { -226, 0 } },
      shop.picture("gold", "gold_3", { size = { 124, 105 }, at = { -74, 4 } }),
      label "amount" { style = "title", text = goldAtOnce .. "金币", fontSize = 50, pivot = "Left", at = { 6, 0 } } },
    label "daily" { style = "caption", text = "每日登录还可领取", fontSize = 26, at = { OFFER_X, 22 } },
    node "awards" { at = { OFFER_X, -74 }, each(rows, function(row, i)
      return well("item" .. i - 1) { size = { 116, 132 }, at = { (i - (#rows + 1) / 2) * 130, 0 },
        sprite "Sprite" { atlas = "Atlas_ZQ_A_PropIcons", picture = "prop_" .. row[1], mode = "Simple", size = { 78, 78 }, at = { 0, 16 } },
        label "lab_num" { style = "gold", text = "x" .. row[2], fontSize = 24, at = { 0, -44 } },
        node "lab_word" {} } -- which scripts may fill
    end) },
    node "lab_dayleft" { at = { daysX, -222 }, word("lab_left", "剩余", "body"), word("lab_num", "0", "gold"), word("lab_right", "天", "body") },
    button "btn_crg" { look = "orange", size = { 230, 70 }, at = { OFFER_X, -222 },
      shop.point("spr2", { at = { -32, 2 } }),
      label "lab" { style = "caption", text = price, fontSize = 32, effectColor = "#7a3404", at = { 28, 3 } },
      label "lab_zk" { text = "", fontSize = 24, color = palette.bronze, effect = "None", at = { 2, 3 }, active = false,
        sprite "stroke" { picture = "white", color = "#c21f2a", size = { 36, 3 }, rotation = 12 } } },
  }
end

local function weekOffer(goldAtOnce, goldADay, daysX)
  return {
    offer(goldAtOnce, { { 0, goldADay }, { 1, 5 }, { 310, 3 }, { 309, 2 }, { 364, 2 } }, 12, daysX),
    label "without" { style = "dim", text = "不含自动开炮（黄金贵族或VIP2可用）", fontSize = 18, at = { OFFER_X, -164 } },
  }
end

return panel { depth = 70,
  backdrop {},
  node "root" {
    dialog { size = { 1060, 610 }, title = "贵族礼包" },
    tabLook("silver_tab", "blue", SILVER_X), tabLook("gold_tab", "blue", GOLD_X),
    node "gold" { at = { PAGE_X, 0 },
      tabLook("lit", "orange", GOLD_X - PAGE_X),
      emblem("red", "crown_gold", 30, "开通即享\n自动开炮"), title("title", "黄金贵族"), title("title_zk", "黄金贵族·特惠"),
      offer("15万", { { 0, 5000 }, { 1, 10 }, { 310, 5 }, { 309, 3 } }, 28, DAYS_X),
    },
    node "silver" { at = { PAGE_X, 0 },
      tabLook("lit", "orange", SILVER_X - PAGE_X),
      node "silver_normal" { emblem("blue", "crown_silver", 7, "金币、钻石和道具\n天天都有"), title("title", "白银贵族"), weekOffer("8万", 7500, DAYS_X) },
      node "silver_newer" { emblem("violet", "crown_silver", 7, "新船长专享\n每日金币加倍，限购一次"), title("title", "新手贵族"), weekOffer("12万", "1.5万", OFFER_X) },
    },
    tabButton("btn_select_silver", "白银贵族", SILVER_X), tabButton("btn_select_gold", "黄金贵族", GOLD_X),
    closeButton "btn_close" { at = { 512, 287 } },
  },
}
