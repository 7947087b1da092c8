local ddz = require "ddz"
local tile = require "tile_art"

local SIZE = { 940, 560 }
local SPACING = 140 -- of the six cards, whose pile is 350 from the first

local function prize(spec)
  return {
    ddz.sprite("head", merge({ picture = "zvddz_choujiang_daojv_word_1", at = { 0, 68 } }, spec)),
    ddz.sprite "propSpr" { picture = "zvddz_iconS_2", at = { 0, 4 }, scale = 0.82 },
    label "propLab" { style = "gold", size = { 112, 36 }, maxLines = 1, at = { 0, -64 } },
  }
end

local tabs = each({ { "putongSpr", "普通" }, { "qingtongSpr", "青铜" }, { "baiyinSpr", "白银" }, { "huangjinSpr", "黄金" }, { "baijinSpr", "白金" } },
  function(tab, i)
    return sprite(tab[1]) { picture = "button_" .. ({ "blue", "green", "grey", "orange", "violet" })[i], size = { 156, 56 }, at = { (i - 3) * 168, 130 }, hit = true,
      label "text" { style = "caption", text = tab[2] .. "抽奖", at = { 0, 3 } } }
  end)

local tiers = dialog "main_panel" { size = SIZE, title = "奖池抽奖",
  label "word" { style = "caption", text = "当前奖池", fontSize = 26, at = { -130, 196 } },
  counter "pool" { width = 230, labelName = "poolNumLab", text = "", at = { 70, 196 } },
  tabs,
  ddz.sprite "clickflag" { picture = "tab_mark", at = { -336, 130 } },
  each(6, function(i) return ddz.sprite("pool" .. i - 1) { picture = "zvddz_choujiang_pai_bg_1", at = { (i - 3.5) * SPACING, -14 }, prize() } end),
  label "tipsLab" { style = "body", at = { -140, -156 } },
  progressBar "sliderbg" { class = "UISlider", width = 500, value = 0, at = { -140, -200 }, label "sliderlab" { style = "caption", fontSize = 20 } },
  icon "coinflag" { icon = "coin", size = { 44, 44 }, at = { -392, -200 } },
  button "choujiangbtn" { look = "orange", size = { 240, 80 }, at = { 290, -186 },
    ddz.sprite "pageFlagSpr" { picture = "zvddz_choujiang_btn_word_1", at = { 0, 3 } } },
}

local turningDown = component "StateAnimator" {
  states = { { name = "resting" }, { name = "turn" } },
  transitions = { { from = "resting", to = "turn", trigger = "tParm" } },
  clips = { { name = "turn", tracks = { ddz.track("", "scale.x", { { 0, 1 }, { 0.18, 0 }, { 0.36, 1 } }) },
    events = { { time = 0.18, method = "ChangeSprite" } } } },
}

-- The code finds the "pick me" sign as the fifth child of the card's fourth child. A card shows no heading.
local function card(i)
  return ddz.sprite("grid" .. i - 1) { picture = "zvddz_choujiang_pai_bg_1", at = { (i - 1) * SPACING, 0 }, hit = true,
    turningDown, component "KXDDZ_RewardAnimEvent" {},
    prize { spriteName = "" },
    ddz.sprite "eff_choujiang_glow" { picture = "halo",
      each({ { -62, 90 }, { 62, 90 }, { -62, -90 }, { 62, -90 } }, function(corner, k)
        return sprite("spark_" .. k) { picture = "sparkle", size = { 30, 30 }, at = corner, pulsing(1.6, 0.3 + k * 0.07) }
      end),
      icon "pick_me" { icon = "down", size = { 40, 40 }, tile.looping { tile.swaying("position.y", 122, 134, 0.7) } } },
    ddz.sprite "eff_choujiang_shan" { picture = "halo", ddz.sparkles("glitter", { rate = 26, area = { 150, 200 }, size = { 24, 50 } }) },
  }
end

local shuffling = node "eff_choujiang_choupai" { at = { 0, 20 },
  each(4, function(i)
    local reach = (i % 2 * 2 - 1) * (70 + 22 * i)
    return ddz.sprite("card_" .. i) { picture = "zvddz_choujiang_pai_bg_0",
      tile.looping { tile.swaying("position.x", 0, reach, 0.3 + i // 3 * 0.15), tile.swaying("rotation.z", 0, -reach / 9, 0.3 + i // 3 * 0.15) } }
  end),
}

local draw = dialog "second_panel" { size = SIZE, title = "翻牌抽奖",
  label "word" { style = "caption", text = "洗牌之后，翻开一张领取奖励", fontSize = 26, at = { 0, 200 } },
  node "cards" { at = { -350, 20 }, each(6, card) },
  shuffling,
  label "timeLab" { style = "gold", fontSize = 44, at = { 0, -126 } },
  button "nowbtn" { text = "立即开始", size = { 230, 70 }, at = { 0, -200 } },
}

return panel { depth = 60,
  ddz.mask("zhezhaoSpr", { hit = true }),
  tiers, draw,
  closeButton "closebtn" { at = { SIZE[1] / 2 - 18, SIZE[2] / 2 - 18 } },
  node "tips_panel" {
    backdrop {},
    dialog { size = { 620, 360 }, title = "提 示" },
    label "tips_text" { fontSize = 28, size = { 540, 150 }, at = { 0, 22 } },
    button "tips_cancel" { text = "继续累积", look = "blue", closes = true, at = { -116, -110 } },
    button "tips_ok" { text = "抽 奖", at = { 116, -110 } },
  },
  anchor "corner" { side = "BottomLeft",
    area "coin_pos" { size = { 2, 2 }, at = { 28, 31 } },
    area "ruby_pos" { size = { 2, 2 }, at = { 369, 31 } },
  },
}
