local holdem = require "holdem"

local function countdown(y)
  return {
    label "LabCountDown" { style = "gold", fontSize = 30, pivot = "Right", at = { -66, y } },
    label "CountDownWords" { text = "秒后自动继续", fontSize = 22, pivot = "Left", at = { -58, y - 1 } },
  }
end

local function choice(name, text, look, x, y) return button(name) { text = text, look = look, size = { 160, 62 }, at = { x, y } } end

local function hand(side, who, y)
  return {
    well(side .. "Row") { size = { 600, 98 }, at = { 0, y } },
    label(side .. "Name") { style = "caption", text = who, fontSize = 26, at = { -240, y + 16 } },
    label("Lab" .. side .. "CardType") { color = palette.gold, bold = true, at = { -240, y - 20 } },
    node("Wgt" .. side .. "Area") { at = { 44, y }, scale = 1.45 },
  }
end

-- Of the two labels, the code shows one.
local function amount(name, title, x)
  local place = { size = { 190, 46 }, maxLines = 1, at = { x, -108 }, style = "gold", fontSize = 32 }
  return {
    label("Title" .. name) { style = "dim", text = title, at = { x, -72 } },
    label("LabWin" .. name, place),
    label("LabLose" .. name, merge(place, { gradientTop = "#ffffff", gradientBottom = palette.mist, effectColor = palette.night })),
  }
end

return panel { depth = holdem.depths.result, component "AlphaTween" { from = 0, to = 1, duration = 0.3 },
  node "WgtResultAlter" { at = { 0, 14 },
    sprite "Bg" { picture = "tip", size = { 550, 146 }, hit = true },
    countdown(40),
    choice("BtnAlter", "换 桌", "blue", -174, -26), choice("BtnDetail", "详 情", "orange", 0, -26), choice("BtnContinue", "继 续", "green", 174, -26),
  },
  node "WgtResult" { active = false,
    backdrop {},
    sprite "Bg" { picture = "frame", size = { 680, 510 }, at = { 0, -18 } },
    sprite "Light" { picture = "glow", size = { 520, 190 }, at = { 0, 236 }, color = palette.foam, alpha = 0.6 },
    holdem.sprite "ImgTitle" { picture = "kxdz_result_win", size = { 340, 100 }, at = { 0, 236 } },
    hand("Yinher", "庄家", 126), hand("Player", "我", 18),
    amount("Gold", "比牌", -200), amount("CaijinGold", "彩金", 0), amount("RewardGold", "合计", 200),
    countdown(-156),
    choice("BtnAlter", "换 桌", "blue", -110, -214), choice("BtnContinue", "继 续", "green", 110, -214),
  },
}
