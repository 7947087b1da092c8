local ddz = require "ddz"

-- Of the two side panels: between the left player and the own landlord's hat.
local UPGRADE_Y, DRAW_Y = 20, -50

local function stake(text, name, x, spec)
  return sprite(name .. "_plate") { picture = "pill", size = { 164, 44 }, at = { x, -46 },
    label "word" { style = "caption", text = text, fontSize = 22, at = { -44, 0 } },
    label(name, merge({ style = "gold", text = "0", size = { 88, 40 }, maxLines = 1, at = { 28, 0 } }, spec)) }
end

-- The rains of coins and rubies end on these icons.
local function purse(x, picture, iconName, name, width)
  return node(name .. "_counter") { at = { x, 31 },
    sprite "plate" { picture = "pill", size = { width, 42 }, pivot = "Left" },
    icon(iconName) { icon = picture, size = { 50, 50 } },
    label(name .. "_num_lab") { style = "caption", text = "0", fontSize = 26, size = { width - 64, 40 }, maxLines = 1, at = { width / 2, 0 } },
    iconButton(name .. "_add_btn") { icon = "plus", look = "green", size = 46, at = { width - 10, 0 } },
  }
end

-- It slides out from behind its button. While it is shut, its glow lies about that button.
local function sidePanel(name, y, items)
  return node(name) { at = { -50, y }, component "UIButton" { hoverScale = 1, pressedScale = 0.98, disabledColor = "#ffffff" },
    component "BoxCollider" { size = { 290, 68, 0 }, center = { 85, 0, 0 } },
    sprite "plate" { picture = "pill", size = { 330, 68 }, at = { 70, 0 } },
    node "eff_lineglow" { at = { 94, 0 },
      sprite "glow" { picture = "glow", size = { 140, 110 }, color = palette.gold, alpha = 0.7, pulsing(1.2),
        ddz.sparkles("glitter", { rate = 9, area = { 90, 70 } }) } },
    items,
  }
end

local function progress(name, place, ...) return progressBar(name) { class = "UISlider", width = 130, value = 0, at = place, ... } end
local function progressLabel(name, place) return label(name) { style = "caption", text = "0", fontSize = 17, size = { 96, 24 }, maxLines = 1, at = place } end

local function amount(name, picture, x)
  return {
    icon(name .. "_icon") { icon = picture, size = { 26, 26 }, at = { x, -17 } },
    label(name) { style = "gold", text = "0", fontSize = 20, size = { 76, 28 }, maxLines = 1, pivot = "Left", at = { x + 17, -17 } },
  }
end

local upgrade = sidePanel("up_point", UPGRADE_Y, {
  component "AsksFirst" { handle = "../up_point_btn", line = "up_point_panel2/text", question = "再点一次" },
  label "word" { style = "caption", text = "解锁底分", fontSize = 20, pivot = "Left", at = { -40, 17 } },
  label "up_nextpoint_lab" { style = "gold", text = "0", fontSize = 26, pivot = "Left", at = { 48, 17 } },
  label "gift" { style = "caption", text = "送", fontSize = 18, at = { -30, -17 } },
  amount("upp_award_lab", "coin", -4),
  node "up_point_panel1" { at = { 156, -17 }, progress("upp_slider_bg", { 0, 0 }) },
  sprite "up_point_panel2" { picture = "button_green", size = { 104, 36 }, at = { 170, 14 },
    label "text" { style = "caption", text = "解锁", fontSize = 20, effectColor = "#0c4d12", at = { 0, 2 } } },
  icon "ruby" { icon = "gem", size = { 28, 28 }, at = { 94, -17 } },
  progressLabel("upp_slider_lab", { 156, -17 }),  -- the price, also once it can be paid
})

local draw = sidePanel("lott_bg", DRAW_Y, {
  ddz.sprite "lottInfo" { picture = "zvddz_chouhuafei_word_0", keepAspect = true, at = { 24, 17 } },
  label "word" { style = "caption", text = "奖池", fontSize = 18, at = { -22, -17 } },
  amount("lott_poolnum_lab", "coin", 14),
  progress("lott_slider", { 156, 17 }, progressLabel("lott_slider_lab")),
})

return panel { depth = 5,
  anchor "top" { side = "Top",
    stake("底分", "betlabel", -254),
    stake("倍数", "timeslabel", 254, { text = "1", ddz.popping(2.4, true) }),
    sprite "pointbg" { picture = "pill", size = { 240, 66 }, at = { 0, -50 }, alpha = 0.8, hit = true },
    ddz.sprite "basespr" { picture = "base_cards_3", at = { 0, -50 } },
    ddz.logo(1, { 0, -48 }),
  },
  anchor "top_left" { side = "TopLeft",
    iconButton "exit_btn" { icon = "back", size = 68, at = { 46, -44 } },
    iconButton "music_btn" { icon = "music", size = 68, at = { 124, -44 } },
  },
  anchor "top_right" { side = "TopRight",
    -- As long as the button is grey, this takes its press, which would lower the raised cards.
    area "under_host_btn" { size = { 68, 86 }, at = { -46, -49 }, hit = true },
    iconButton "host_btn" { look = "violet", size = 68, text = "托管", at = { -46, -40 }, component "UISingleClick" {}, ddz.sprite "robot" { picture = "robot", times = 0.68, at = { 0, 3 } } },
  },
  anchor "bottom" { side = "Bottom", sprite "bar" { picture = "white", color = palette.night, alpha = 0.6, size = { 4000, 60 }, pivot = "Bottom" } },
  anchor "corner" { side = "BottomLeft",
    area "left_bottom" { size = { 2, 2 }, purse(28, "coin", "coinspr", "coin", 270), purse(369, "gem", "ruby_spr", "ruby", 180) },
  },
  anchor "side" { side = "Left",
    area "left_center" { size = { 2, 2 },
      upgrade, draw,
      iconButton "up_point_btn" { icon = "up", look = "green", size = 68, at = { 44, UPGRADE_Y }, component "UISingleClick" {} },
      iconButton "lott_btn" { icon = "gift", look = "red", size = 68, at = { 44, DRAW_Y }, component "UISingleClick" {} },
    },
  },
}
