-- The cards of the shop's strips, the pictures of its guns and wings, and its sounds.

local art = require "art"
local guns = require "gun_art"
local shop = require "shop_kit"

local BUTTON_AT = { 0, -146 }
local IN_FRONT = 10 -- of the neighbouring cards

local function card(gloss, width, parts)
  return node { layer = 5, hitArea { width, 380 },
    sprite "back" { atlas = "Shop", picture = "card_" .. gloss, size = { width, 380 } },
    shop.rays(240, { at = { 0, 26 } }),
    parts,
  }
end

local function title(name, text) return node "Title" { at = { 0, 158 }, label(name) { style = "gold", text = text or "", fontSize = 32 } } end
local function goods(name, picture) return shop.picture(name, picture, { at = { 0, 32 } }) end
local function note(text) return label "note" { text = text, fontSize = 20, at = { 0, -84 } } end

local function seal(name, textName, text)
  return sprite(name) { picture = "button_red", size = { 112, 42 }, at = { 62, 188 }, rotation = -8,
    label(textName) { style = "caption", text = text, fontSize = 21, effectColor = art.glosses.red[4], at = { 0, 2 } } }
end

local function discounts(currency, hasFirstCharge)
  return sprite "Discounts" { picture = "pill", size = { 216, 38 }, at = { 0, -84 },
    label "word" { style = "caption", text = "赠", fontSize = 22, at = { -84, 1 } },
    icon "currency" { icon = currency, size = { 28, 28 }, at = { 86, 0 } },
    label "DiscountsCount_Label" { style = "gold", text = "", fontSize = 23, size = { 136, 36 }, maxLines = 1, at = { 0, 1 } },
    hasFirstCharge and seal("Restriction", "Label", "首充双倍"),
    seal("PresentPercent", "PresentPercentRate_Label", ""),
  }
end

local function gear(gloss, width, pictures)
  return card(gloss, width, {
    pictures,
    node "Title" { at = { 0, 158 }, shop.picture("Title_Sprite", "", { size = { 180, 52 } }) },
    sprite "Functional_Sprite" { picture = "pill", size = { width - 26, 34 }, at = { 0, -64 } },
    label "Brief_Label" { style = "gold", text = "", fontSize = 20, at = { 0, -63 } },
    node "ValidPeriod" { at = { 0, -98 }, label "ValidPeriod_Label" { text = "", fontSize = 19 } },
    shop.priceButton("Shop_Button_Artillery", "Button_Label", { at = BUTTON_AT }),
    label "Owned_Label" { style = "gold", text = "已永久拥有", fontSize = 26, at = BUTTON_AT }, -- in place of the button
    iconButton "Describe_Btn" { icon = "help", size = 44, at = { width / 2 - 32, 100 }, component "UISingleClick" {} },
    node "Describe" { at = { 84, -14 }, -- between the picture and the price
      sprite "Describe_Background" { picture = "tip", size = { 230, 98 }, pivot = "TopRight", at = { 33, 0 }, depth = IN_FRONT,
        label "Describe_Content" { text = "", fontSize = 20, size = { 206, 78 }, alignment = "Left", at = { -115, -49 }, depth = IN_FRONT } } },
  })
end

local files = {
  ["Shop_Commodity_GoldCoin.prefab"] = card("blue", 250, {
    title "GoldCoinCount_Label", goods("GoldCoin_Sprite", "gold_0"), discounts("coin", true),
    shop.priceButton("Shop_Button", "Button_Label", { at = BUTTON_AT }) }),
  ["Shop_Commodity_Diamond.prefab"] = card("blue", 250, {
    title "DiamondCount_Label", goods("Diamond_Sprite", "Diamond_0"), discounts "gem",
    shop.priceButton("Shop_Button", "Button_Label", { at = BUTTON_AT }) }),
  ["Shop_Commodity_QuibPoint.prefab"] = card("blue", 250, {
    title "QuibPointCount_Label", goods("QuibPoint_Sprite", "QuibPoint_0"), note "点券可购买商城所有商品",
    button "Shop_Button" { text = "0元", captionName = "Button_Label", size = { 196, 62 }, fontSize = 30, at = BUTTON_AT } }),
  ["Shop_Commodity_HeartwarmingGift.prefab"] = card("red", 250, {
    title("Label", "暖心礼包"), goods("picture", "present"), note "每天免费领取一次",
    button "Shop_Button_NoPointCount" { text = "领取", captionName = "Button_Label", backgroundName = "Button_Front", size = { 196, 62 }, at = BUTTON_AT, component "UISingleClick" {} } }),
  ["Shop_Commodity_VipGift.prefab"] = card("violet", 250, {
    title("Label", "贵族礼包"), goods("picture", "crown_gold"), note "天天领金币和道具",
    button "Shop_Button" { text = "查 看", look = "orange", size = { 196, 62 }, at = BUTTON_AT } }),
  ["Shop_Commodity_Artillery.prefab"] = gear("violet", 250, {
    texture "Artillery_BG_Sprite" { size = { 230, 180 }, at = { 0, 40 } },
    texture "Artillery_Sprite" { size = { 190, 176 }, at = { 0, 40 }, pulsing(1.05, 1.2) },
    node "Artillery_Eff" { at = { 0, 40 } } }),
  ["Shop_Commodity_Barbette.prefab"] = gear("blue", 290, {
    texture "Barbette_Sprite" { size = { 200, 200 }, at = { 0, 36 }, pulsing(1.05, 1.2) },
    sprite "TicketExtraZs" { atlas = "Atlas_ZQ_A_PropIcons", picture = "prop_312", mode = "Simple", size = { 56, 56 }, at = { -104, 96 } } }),

  ["shang_chen.ogg.sound"] = shop.chimes({ "E6", "C6", "G5", "C6", "E6", "G6" }, 0.09),
  ["change_tab.ogg.sound"] = { length = 0.15, notes = { { 0, "synth 0.09 sine 700-1100 fade q 0.005 0.09 0.07", 0.35 } } },
}

for _, gun in ipairs(guns.all) do
  if gun.id > 1300 then
    files[("kz_gun_%d.svg"):format(gun.id)] = guns.portrait(gun, 280, 260)
    files[("kz_shop_show%d.svg"):format(gun.id)] = art.svg(230, 180, art.radial("aura", { { gun.flame, 0.9 }, { gun.flame, 0.4 }, { gun.flame, 0 } })
      .. '<ellipse cx="115" cy="90" rx="115" ry="90" fill="url(#aura)"/>')
    files[("eff_shop_gun_%d.prefab"):format(gun.id)] = with(shop.glitter("glitter", { 160, 130 }, gun.flame, 5), { layer = 5 })
  end
end
for _, wings in ipairs(guns.wings) do files[("kz_shop_show%d.svg"):format(wings.id)] = guns.wingPortrait(wings, 256) end

return files
