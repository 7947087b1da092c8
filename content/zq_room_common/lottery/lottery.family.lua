-- The award-fish lottery: the panel with the pool and the levels, and the six cards of a draw.

local art = require "art"
local lettering = require "lettering"

local function own(name, picture, spec) return sprite(name, merge({ atlas = "Lottery", picture = picture, mode = "Simple" }, spec)) end

local PRIZE_STEP, PRIZE = 197.6, { 184, 196 }
local TAB = { 152, 56 }

local function levelTab(k)
  return own("LottSpr_" .. k, "MFCJ_btn_tab2", { size = TAB, hit = true, at = { (k - 2.5) * (TAB[1] + 4), 140 },
    label "lott_title" { text = "普通", fontSize = 26, bold = true, effect = "Outline", effectDistance = { 2, 2 }, at = { 0, 1 }, depth = 2 } })
end

local function prize(k)
  return sprite("awardPropBg" .. k) { picture = "card", size = PRIZE, hit = true, at = { (k - 2.5) * PRIZE_STEP, 0 },
    sprite "light" { picture = "glow", size = { 180, 170 }, at = { 0, 14 }, color = palette.gold, alpha = 0.4 },
    sprite("awardProp_spr_" .. k) { atlas = "Atlas_ZQ_A_PropIcons", picture = "prop_0", mode = "Simple", size = { 96, 96 }, at = { 0, 20 } },
    label("prop_num_lab_" .. k) { style = "gold", fontSize = 26, size = { 168, 38 }, maxLines = 1, at = { 0, -68 } },
  }
end

local BAR = 238 -- code sets its width

local lottery = panel { depth = 60,
  backdrop "mask" {},
  dialog { size = { 1234, 612 }, title = "奖金鱼抽奖", close = "closeMark" },
  own("cancel_btn", "empty", { size = { 84, 84 }, hit = true, at = { 599, 288 }, component "UICloseButton" {} }),
  node "root" {
    node "top" { at = { 0, 58 },
      each(6, function(i) return levelTab(i - 1) end),
      texture "select_eff" { picture = "lott_light", size = { 190, 90 }, at = { 0, 140 }, depth = 1 },
    },
    node "center" { at = { 0, 42 },
      each(6, function(i) return prize(i - 1) end),
      sprite "PropDesTip" { picture = "tip", size = { 262, 128 }, depth = 5,
        label "PropTitle" { style = "gold", fontSize = 22, size = { 230, 30 }, maxLines = 1, at = { 0, 38 }, depth = 6 },
        label "PropDes" { fontSize = 18, size = { 232, 74 }, at = { 0, -16 }, depth = 6 },
      },
    },
    node "bottom" { at = { 0, -176 },
      well "pool" { size = { 300, 124 }, at = { -436, 0 },
        label "caption" { style = "caption", text = "我的奖池", at = { 0, 32 } },
        icon "coin" { icon = "coin", size = { 46, 46 }, at = { -92, -16 } },
        label "curGoldNum_lab" { style = "gold", fontSize = 34, text = "0", size = { 172, 50 }, maxLines = 1, at = { 30, -16 } },
      },
      node "award_content" { at = { -16, 0 },
        label "confirmLottLev_lab" { style = "gold", fontSize = 28, text = "奖金鱼", at = { 0, 34 } },
        sprite "awardProgressBg_spr" { picture = "bar_back", size = { BAR + 10, 32 }, at = { 0, -8 } },
        sprite "progress_spr" { picture = "bar", size = { BAR, 24 }, pivot = "Left", at = { -BAR / 2, -8 } },
        label "curProgressNum_lab" { style = "caption", fontSize = 20, text = "0", pivot = "Right", at = { -9, -7 } },
        label "slash" { style = "caption", fontSize = 20, text = "/", at = { 0, -7 } },
        label "needProgressNum_lab" { style = "caption", fontSize = 20, text = "0", pivot = "Left", at = { 9, -7 } },
      },
      label "confirmTip_lab2" { text = "奖池已超过这一级，去抽更好的奖", fontSize = 24, color = palette.gold, size = { 400, 64 }, at = { -16, 0 } },
      own("confirm_btn", "MFCJ_btn_check", { size = { 250, 84 }, hit = true, at = { 440, 20 } }),
      label "confirmTip_lab" { style = "dim", fontSize = 20, size = { 330, 30 }, maxLines = 1, at = { 440, -46 } },
    },
  },
}

local CARD, CARD_STEP = { 176, 246 }, 192
local function home(k) return (k - 3.5) * CARD_STEP end

-- The card is edge-on in the middle of either clip, where face and back change places.
local function turning(name, showsFace)
  local before, after = showsFace and 0 or 1, showsFace and 1 or 0
  return { name = name, length = 0.3, tracks = {
    track("", "scale", { { 0, 1, 1 }, { 0.12, 0.02, 1.08 }, { 0.3, 1, 1 } }, "InOutSine"),
    track("Award", "active", { { 0, before }, { 0.12, after } }),
    track("back", "active", { { 0, 1 - before }, { 0.12, 1 - after } }),
  } }
end

-- All cards meet in the middle, and end up where each began; the eye has lost them by then.
local function shuffling()
  local tracks = {}
  for k = 1, 6 do
    local x, other = home(k), home(7 - k)
    tracks[#tracks + 1] = track("pai_" .. k, "position.x", { { 0, x }, { 0.3, 0 }, { 0.55, other }, { 0.8, 0 }, { 1.02, x * 0.8 }, { 1.2, 0 }, { 1.42, x }, { 1.5, x } }, "InOutSine")
    tracks[#tracks + 1] = track("pai_" .. k, "rotation.z", { { 0, 0 }, { 0.3, (k - 3.5) * 8 }, { 0.55, 0 }, { 0.8, (3.5 - k) * 8 }, { 1.2, (k - 3.5) * 6 }, { 1.42, 0 }, { 1.5, 0 } }, "InOutSine")
  end
  return { name = "xipai", length = 1.5, tracks = tracks }
end

local function sparkles(rate, size)
  return component "ParticleSystem" { atlas = "Common_atlas", sprite = "sparkle", blend = "Additive", loop = true, rate = rate, area = size,
    speed = { 10, 60 }, life = { 0.4, 0.8 }, size = { 16, 44 }, sizeOverLife = { 0, 1, 0 }, startColor = palette.gold }
end

local function card(k)
  return node("pai_" .. k) { at = { home(k), 12 },
    area "pai" { size = CARD, hit = true,
      component "ClipPlayer" { clips = { turning("eff_fanpai_2", true), turning("eff_lott_panel_fanpai", false) } },
      own("back", "card_back", { size = CARD, active = false }),
      node "Award" {
        own("face", "card_face", { size = CARD }),
        sprite "light" { picture = "glow", size = { 170, 170 }, at = { 0, 22 }, color = "#ffffff", alpha = 0.8 },
        sprite "1" { atlas = "Atlas_ZQ_A_PropIcons", picture = "prop_0", mode = "Simple", size = { 96, 96 }, at = { 0, 22 } },
        label "zi" { style = "caption", fontSize = 34, size = { 150, 44 }, maxLines = 1, at = { 0, -78 } },
      },
    },
    own("eff_zhipai_xuanze", "card_light", { size = { CARD[1] + 40, CARD[2] + 40 }, active = false, pulsing(1.05, 0.5) }),
  }
end

local cards = panel { depth = 62,
  backdrop { depth = -5, alpha = 0.93 },
  texture "rays" { picture = "level_rays", size = { 1400, 1400 }, depth = -4, color = palette.lagoon, alpha = 0.3, spinning(40) },
  sprite "plate" { picture = "title", size = { 360, 86 }, at = { 0, 268 }, label "title" { style = "title", text = "幸运翻牌", at = { 0, 2 } } },
  label "confirmButton_lab" { style = "caption", text = "六份奖品，翻开哪张就得哪份", at = { 0, 200 } },
  node "pai_all" { component "ClipPlayer" { clips = { shuffling() } }, each(6, card) },
  node "eff_xipai" { at = { 0, 12 }, active = false, component "UIWidget" {}, sparkles(60, { 1100, 220 }) },
  node "eff_zhipai_fankai" { active = false,
    texture "halo" { picture = "level_rays", size = { 460, 460 }, depth = -1, spinning(8) },
    own("frame", "card_light", { size = { CARD[1] + 40, CARD[2] + 40 }, depth = 1 }),
    node "sparks" { component "UIWidget" { depth = 1 }, sparkles(30, { 190, 250 }) },
  },
  node "count" { at = { 0, -172 },
    label "time_count_lab" { style = "title", fontSize = 58, text = "9",
      component "ClipPlayer" { clips = { { name = "pulse", length = 0.8, tracks = {
        track("", "scale", { { 0, 1.7, 1.7 }, { 0.3, 1, 1 } }, "OutQuad"), track("", "alpha", { { 0, 0.4 }, { 0.15, 1 }, { 0.8, 1 } }) } } } } },
  },
  sprite "confirm_btn" { picture = "button_orange", size = { 250, 80 }, hit = true, at = { 0, -262 },
    label "confirm_lab" { style = "caption", fontSize = 34, text = "点击抽奖", effectColor = art.glosses.orange[4], at = { 0, 3 } } },
}

-- A tab is square where it meets its neighbours, and round at the ends of the row.
local function tabPicture(place, colours)
  local width, height, r = TAB[1], TAB[2], 22
  local left, right = place == 1 and r or 5, place == 6 and r or 5
  local path = ("M%d 2H%dQ%d 2 %d %dV%dQ%d %d %d %dH%dQ2 %d 2 %dV%dQ2 2 %d 2Z"):format(
    2 + left, width - 2 - right, width - 2, width - 2, 2 + right, height - 2 - right, width - 2, height - 2, width - 2 - right, height - 2,
    2 + left, height - 2, height - 2 - left, 2 + left, 2 + left)
  return art.svg(width, height, art.down("body", { colours[1], colours[2] }) .. ([[<path d="%s" fill="url(#body)" stroke="%s" stroke-width="2.5"/>
    <rect x="14" y="7" width="%d" height="14" rx="7" fill="#fff" opacity="0.16"/>]]):format(path, colours[3], width - 28))
end

-- The word's own picture brings its gradients along under their own names.
local function buttonPicture(text, gloss)
  local light, middle, dark, edge = table.unpack(art.glosses[gloss])
  local function word(paint, thickness, drop)
    return art.text(125, 51 + drop, 35, text, ('fill="%s" stroke="%s" stroke-width="%g" stroke-linejoin="round"'):format(paint, paint, thickness))
  end
  return art.svg(250, 84, art.down("body", { light, middle, dark }) .. art.down("shine", { { "#fff", 0.6 }, { "#fff", 0.05 } }) .. art.fill([[
    <rect x="2" y="7" width="246" height="76" rx="30" fill="#000" opacity="0.3"/><rect x="2" y="2" width="246" height="76" rx="30" fill="$edge"/>
    <rect x="5" y="4" width="240" height="69" rx="27" fill="url(#body)"/><rect x="18" y="8" width="214" height="26" rx="13" fill="url(#shine)"/>]],
    { edge = edge }) .. word(edge, 6, 2) .. word("#ffffff", 0, 0))
end

local star = art.starPath(88, 123, 34, 15, 5)
local function cardPicture(edge, middle, outer, body)
  return art.svg(176, 246, art.goldGradient .. art.radial("ground", { middle, outer }) .. art.fill([[
    <rect x="4" y="6" width="170" height="238" rx="20" fill="#000" opacity="0.35"/>
    <rect x="2" y="2" width="170" height="238" rx="20" fill="url(#gold)" stroke="$bronze" stroke-width="2"/>
    <rect x="11" y="11" width="152" height="220" rx="13" fill="url(#ground)" stroke="$edge" stroke-width="2"/>]], { edge = edge }) .. body)
end

local waves = each(9, function(i)
  return ('<path d="M12 %d q9.5 -12 19 0 t19 0 t19 0 t19 0 t19 0 t19 0 t19 0 t19 0"/>'):format(8 + i * 25)
end)

local pictures = {
  empty = art.svg(8, 8, ""),
  card_face = cardPicture("#b8741a", "#fffdf0", "#ffd98a", ""),
  card_back = cardPicture("#082c75", "#2d9cf2", "#0a2558", art.fill([[<g fill="none" stroke="$foam" stroke-width="2" opacity="0.22">]] .. table.concat(waves)
    .. [[</g><circle cx="88" cy="121" r="50" fill="$deep" stroke="url(#gold)" stroke-width="5"/><path d="$star" fill="url(#gold)" stroke="$bronze" stroke-width="2" stroke-linejoin="round"/>]],
    { star = star })),
  card_light = art.svg(216, 286, art.blur("soft", 6) .. art.fill([[<rect x="18" y="18" width="180" height="250" rx="24" fill="none" stroke="$gold" stroke-width="14" filter="url(#soft)"/>
    <rect x="18" y="18" width="180" height="250" rx="24" fill="none" stroke="$cream" stroke-width="4"/>]])),
  MFCJ_btn_check = buttonPicture("查看奖金鱼", "blue"),
  MFCJ_btn_click = buttonPicture("立即抽奖", "orange"),
  MFCJ_btn_gray = buttonPicture("立即抽奖", "grey"),
  MFCJ_btn_tab6_special = tabPicture(6, { "#12b8b0", "#045a6a", "#9ffff0" }),
}
for _, place in ipairs { 1, 2, 6 } do
  pictures["MFCJ_btn_tab" .. place] = tabPicture(place, { "#164a9e", "#0a2558", "#2a7fd0" })
  pictures["MFCJ_btn_tab_sel" .. place] = tabPicture(place, { "#ffc24a", "#d8641a", palette.cream })
end

local function ringing(pitches, step, wave, seconds)
  return { length = #pitches * step + seconds, effects = "reverb 35", notes = each(pitches, function(pitch, i)
    return { (i - 1) * step, ("synth %g %s %s fade l 0.004 %g %g"):format(seconds, wave, pitch, seconds, seconds * 0.85), 0.14 }
  end) }
end

return {
  ["ZQ_LottPanel.prefab"] = lottery,
  ["ZQ_ChooseLottPanel.prefab"] = cards,
  ["Lottery.atlas"] = pictures,
  ["lott_light.svg"] = art.svg(190, 90, art.radial("light", { { "#fff2b8", 0.75 }, { "#ffd24a", 0.25 }, { "#ffd24a", 0 } }) .. '<ellipse cx="95" cy="45" rx="95" ry="45" fill="url(#light)"/>'),
  ["lott_count_6_9.ogg.sound"] = ringing({ "A5" }, 0.1, "sine", 0.12),
  ["lott_count_1_5.ogg.sound"] = ringing({ "E6", "E6" }, 0.08, "triangle", 0.16),
  ["lott_come_out.ogg.sound"] = ringing({ "C5", "D5", "E5", "G5", "A5", "C6" }, 0.1, "triangle", 0.2),
  ["congratulate.ogg.sound"] = ringing({ "G5", "C6", "E6", "G6", "E6", "G6", "C7" }, 0.08, "triangle", 0.5),
}
