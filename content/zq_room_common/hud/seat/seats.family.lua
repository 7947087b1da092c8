-- The panel around the guns, for tables with two sides and for those with one row, and what it makes while it runs.

local wheel = require "seat_wheel"

local UI_LAYER = 5
local GUN_X, GUN_Y = 300, 312
local PARTS = { { -GUN_X, -180 }, { GUN_X, -180 }, { GUN_X, 180 }, { -GUN_X, 180 } }

local own = named(function(name, spec) return sprite(name, merge({ atlas = "Seats", mode = "Simple" }, spec)) end)
local function popping(from, seconds) return component "ScaleTween" { from = { from, from, 1 }, duration = seconds, method = "EaseOut" } end
local function fadingIn(seconds) return component "AlphaTween" { from = 0, to = 1, duration = seconds } end
local function breathing(low, seconds, high)
  return component "AlphaTween" { from = high or 1, to = low, duration = seconds, style = "PingPong", method = "EaseInOut" }
end
local function bobbing(from, to)
  return component "PositionTween" { from = vec3(from), to = vec3(to), duration = 0.45, style = "PingPong", method = "EaseInOut" }
end
local function glitter(colour, fields)
  return component("ParticleSystem", merge({ atlas = "Common_atlas", sprite = "sparkle", blend = "Additive", startColor = colour, loop = true,
    rate = 12, radius = { 20, 50 }, speed = { 10, 40 }, life = { 0.4, 0.8 }, size = { 16, 34 }, sizeOverLife = { 0, 1, 0 } }, fields))
end
local function notice(name, text, colour, spec)
  return sprite(name, merge({ picture = "tip", size = { 60 + 24 * utf8.len(text), 44 },
    label "Label" { style = "caption", text = text, fontSize = 22, gradientBottom = colour } }, spec))
end

local function bet(name, at, currency)
  return own(name) { picture = "bet_own", size = { 108, 38 }, at = at,
    own "bet_bg_1" { picture = "bet_other", size = { 100, 32 } },
    own "gold_bg" { picture = currency or "bet_coin", size = { 24, 24 }, at = { -35, 0 }, own "Sprite" { picture = "lw_score_bg", size = { 30, 30 }, alpha = 0.4 } },
    label "bet_lab" { style = "gold", fontSize = 22, text = "0", size = { 68, 32 }, maxLines = 1, at = { 12, 1 },
      component "ScaleTween" { from = { 1.5, 1.5, 1 }, duration = 0.25, method = "EaseOut" } },
  }
end

local function skillTips(at)
  local rise = { name = "tisheng", tracks = {
    { property = "scale", ease = "OutBack", keys = { { 0, 0.2 }, { 0.3, 1 } } },
    { property = "position.y", keys = { { 0, 0 }, { 1.2, 10 }, { 1.7, 50 } } },
    { path = "eff_skill_spr", property = "alpha", keys = { { 0, 1 }, { 1.2, 1 }, { 1.7, 0 } } } } }
  local appear = { name = "eff_UI_prop_cx", tracks = { { property = "scale", ease = "OutBack", keys = { { 0, 0 }, { 0.35, 1 } } } } }
  return node "eff_skill" { at = at,
    node "eff_skill_spr_GO" { node "tisheng" { component "ClipPlayer" { clips = { rise } }, own "eff_skill_spr" { picture = "qp_effect_skillbd" } } },
    node "SupportBulletTip" { component "ClipPlayer" { clips = { appear } },
      own "bg" { picture = "bg_01", size = { 84, 84 }, at = { 0, 26 }, own "icon" { picture = "icon_01", size = { 52, 52 } } },
      own "txtBg" { picture = "txtBg_01", size = { 200, 40 }, at = { 0, -30 }, own "txt" { picture = "txt_01" } },
      each({ palette.coral, palette.foam, palette.gold, palette.lagoon }, function(colour, id)
        return area("eff_ui_" .. id) { at = { 0, 26 }, active = false, glitter(colour) }
      end),
    },
  }
end

local function lottery(at)
  local function scaling(name, from, to, ease) return { name = name, tracks = { { property = "scale", ease = ease, keys = { { 0, from }, { 0.3, to } } } } } end
  return notice("eff_cjz", "抽奖中…", palette.gold, { at = at, glitter(palette.gold),
    component "ClipPlayer" { clips = { scaling("eff_choujiang_birth", 0, 1, "OutBack"), scaling("eff_choujiang_exit", 1, 0, "InBack") } } })
end

-- `inward(distance)` is the place so far from the gun towards the middle of the screen.
local function part(number, at, inward, betAt, speechHeight, faceHeight, withWheel)
  return node("part_" .. number) { at = at,
    node "weizhi" { at = inward(0), hitArea { 110, 100 },
      own "weizhi_spr" { picture = "seat_free", size = { 96, 32 }, depth = 1, breathing(0.35, 1.4, 0.7), own "bg_spr" { picture = "seat_ring", size = { 108, 108 } } } },
    bet("bet_bg", betAt),
    sprite "rank_spr" { picture = "icon_crown", size = { 44, 44 }, at = offset(inward(50), { -70, 0 }) },
    own "pochan_spr" { picture = "broke", size = { 150, 66 }, at = inward(48), rotation = 7, popping(3, 0.25),
      label "Label" { style = "title", text = "破产啦", effectColor = "#620b14" } },
    lottery(inward(105)),
    notice("eff_jackpot_cjz", "财神转盘抽奖中…", palette.violet, { at = inward(105), glitter(palette.violet) }),
    notice("eff_zjbpz", "特殊奖励中…", palette.coral, { at = inward(105) }),
    skillTips(inward(235)), -- beyond the sum of a win
    own "chat_spr" { picture = "speech", mode = "Sliced", size = { 140, 52 }, at = inward(speechHeight),
      label "chat_lab" { color = palette.deep, effect = "None", fontSize = 22, tags = false } },
    -- Code puts the face beside its holder, which is the bubble's middle.
    node "use_expression_bg" { at = offset(inward(faceHeight), { -67.6, -33.6 }),
      node "holder" { at = { -2, 14 }, scale = 14 / 25 },
      sprite "bubble" { picture = "bubble", size = { 104, 104 }, at = { -24.4, 33.6 } } },
    withWheel and wheel("zhuanpan_" .. number, { at = { 0, 0 } }),
  }
end

local function gunButton(name, signName, picture, look, text, spec)
  return iconButton(name, merge({ look = look, size = 60,
    own(signName) { picture = picture, size = { 34, 34 }, at = { 0, 5 } },
    label "Label" { style = "caption", text = text, fontSize = 17, at = { 0, -20 } } }, spec))
end

local function ownButtons(y)
  return {
    gunButton("change_bet_btn", "change_bet_spr", "sign_bet", "orange", "炮倍", { at = { -GUN_X - 92, y }, component "UISingleClick" {} }),
    gunButton("auto_btn", "auto_spr", "sign_auto", "green", "自动", { at = { -GUN_X + 92, y },
      area "auto_eff" { active = false, glitter(palette.cream, { radius = { 26, 30 }, speed = { 0, 8 }, rate = 26 }) } }),
    node "operate_button_obj" { at = { -GUN_X, -190 }, popping(0.2, 0.2),
      gunButton("changeGun_btn", "bq_spr", "sign_gun", "violet", "换炮", { at = { -40, 0 } }),
      iconButton "chat_btn" { icon = "chat", size = 58, at = { 40, 0 } },
    },
  }
end

-- Code sizes it for its rows, from the bottom up.
local function betPicker()
  return panel "gunBetSelect" { depth = 29, at = { -GUN_X, -222 },
    sprite "gunBetBg" { picture = "frame", size = { 204, 391 }, pivot = "Bottom", at = { 0, -56 }, popping(0.6, 0.15), fadingIn(0.15),
      component "BoxCollider" {}, component "UICloseButton" {},
      list "gunBetView" { size = { 200, 342 }, at = { 0, 51 }, movement = "Vertical",
        grid "gunBetGrid" { cell = { 160, 56 },
          own "gunBetItem" { picture = "ptxz_btn_wxz", size = { 160, 52 }, hit = true, component "UIButton" {},
            label "betValueLab" { color = "#ffffff", effect = "None", bold = true, fontSize = 30, size = { 140, 46 }, maxLines = 1 } } } } },
  }
end

local function relief()
  return node "jiuJiBtn" { at = { -GUN_X, -150 }, component "UIButton" {}, hitArea { 150, 130 },
    texture "jiuJi_glow_tex" { picture = "seat_glow", size = { 260, 260 }, color = palette.gold, breathing(0.2, 0.4) },
    area "eff_gold" { glitter(palette.gold) },
    sprite "jiuJi_Gold_spr" { atlas = "Atlas_ZQ_A_PropIcons", picture = "gold_3", size = { 116, 116 }, at = { 0, 12 }, bobbing({ 0, 12 }, { 0, 26 }) },
    sprite "plate" { picture = "tip", size = { 316, 44 }, at = { 0, -48 },
      label "jiuJiLab" { color = "#ffffff", fontSize = 21, size = { 296, 36 }, maxLines = 1 } },
    sprite "gold_in_lobby" { active = false, picture = "tip", size = { 400, 44 }, at = { 0, 92 },
      label "text" { text = "大厅的邮件和福利中心还有金币可领", fontSize = 21, size = { 380, 36 }, maxLines = 1 } },
  }
end

local function skillIcon(name, picture, x, spec) return own(name, merge({ picture = picture, size = { 42, 42 }, at = { x, -36 }, hit = true }, spec)) end
local function highMark(name) return own(name) { picture = "skill_high", size = { 20, 20 }, at = { 15, -15 } } end
local function entry(name, y, spec) return label(name, merge({ fontSize = 20, pivot = "Left", at = { -58, y } }, spec)) end

local function playerInfo()
  return panel "PlayerInfoPanel" { depth = 27, fadingIn(0.2),
    sprite "playerInfo_spr" { picture = "tip", size = { 290, 148 }, hit = true },
    label "username_lab" { style = "caption", pivot = "Left", size = { 170, 32 }, maxLines = 1, tags = false, at = { -126, 46 } },
    own "vip_spr" { picture = "lw_com_VIPicon1", at = { 90, 46 } },
    sprite "rule" { picture = "rule", size = { 270, 4 }, at = { 0, 24 } },
    label "level_lab" { style = "gold", fontSize = 22, pivot = "Right", at = { 128, 3 } },
    entry("gun_title", 3, { style = "dim", text = "炮台", at = { -126, 3 } }),
    entry("skill_title", -36, { style = "dim", text = "技能", at = { -126, -36 } }),
    node "normal" {
      entry("equipmentName", 3),
      entry("noSkill_lab", -36, { text = "暂无技能" }),
      skillIcon("skill1", "skill_fury", -38, { highMark "lv_spr_1_2" }),
      skillIcon("skill2", "skill_split", 7, { highMark "lv_spr_2_2" }),
    },
    node "pve" {
      entry("pve_equipmentName", 3),
      each(3, function(i)
        return skillIcon("pve_skill" .. i, "skill_fury", 45 * i - 83,
          { highMark("pve_skill_level_" .. i), label(("skill_%d_level"):format(i)) { fontSize = 14, at = { 15, -15 } } })
      end),
    },
    sprite "prop_des_spr" { picture = "card_lit", size = { 160, 42 }, at = { 0, 10 }, label "prop_des_lab" { fontSize = 20 } },
  }
end

local function ownMarker()
  return texture "weizhi_myself" { picture = "seat_here", size = { 230, 230 },
    component "ScaleTween" { to = { 1.1, 1.1, 1 }, duration = 0.6, style = "PingPong", method = "EaseInOut" }, fadingIn(0.4),
    own "pointer" { picture = "pointer", size = { 42, 45 }, at = { 0, 118 } },
    label "Label" { style = "gold", text = "您在这里", at = { 0, 160 } },
  }
end

local function seatPanel(parts, buttonsY, spec)
  return panel(merge({ depth = 6, parts, ownMarker(), ownButtons(buttonsY),
    icon "lock_spr" { icon = "lock", size = { 46, 46 } },
    notice("shootAuto_spr", "自动开炮中", palette.kelp, { at = { -GUN_X, -266 }, scale = 0.7, breathing(0.7, 0.7) }),
    own "arrow_spr" { picture = "pointer", size = { 56, 60 }, bobbing({ 0, 0 }, { 0, -45 }),
      label "Label" { style = "caption", text = "点击炮台可换炮", fontSize = 22, at = { -110, 6 } } },
    label "m_fastMatchBetUp_eff" { style = "gold", text = "炮倍提升！", at = { -GUN_X, -240 }, active = false, pulsing(1.2, 0.3) },
    relief(), betPicker(), playerInfo(),
  }, spec))
end

local files = {}

local function betHeight(at) return at[2] < 0 and -339 or 339 end

files["ZQ_PlaneInfoPanel.prefab"] = seatPanel(each(PARTS, function(at, i)
  local side = at[2] < 0 and -1 or 1
  return part(i - 1, at, function(distance) return { 0, side * (GUN_Y - distance) - at[2] } end, { 0, betHeight(at) - at[2] }, 120, 90, true)
end), -326)

-- Here the gold counter lies under the gun, and the bet above it. Neighbours speak at two heights, as they sit close.
files["ZQ_PlaneInfoPanel_Super.prefab"] = seatPanel(each(4, function(i)
  return part(i - 1, { 0, 0 }, function(distance) return { 0, distance - GUN_Y } end, { 0, -308 }, i % 2 == 1 and 120 or 178, 130)
end), -286, { wheel "zhuanpan" })

files["ZQ_PartyPlaneInfoPanel.prefab"] = node { layer = UI_LAYER, ownButtons(-326),
  node "bet_part" { each(PARTS, function(at, i) return bet("bet_bg_" .. i - 1, { at[1], betHeight(at) }, "game_pt_jbd02") end) },
}

-- Code scales it: by 25 in a seat's bubble, and by 8 in the chooser.
local FACES = { "bbb", "bf", "pf", "dno", "gxfc", "hd", "mbdl", "pc", "rjbzd" }
files["expression.prefab"] = node { layer = UI_LAYER,
  node "face" { scale = 1 / 14,
    each(FACES, function(name) return own(name) { picture = "face_" .. name, size = { 80, 80 }, depth = 1, active = false } end),
    component "SkeletonPlayer" { loop = true, clips = each(FACES, function(shown)
      local tracks = each(FACES, function(name) return { path = name, property = "active", keys = { { 0, name == shown and 1 or 0 } } } end)
      tracks[#tracks + 1] = { path = shown, property = "rotation.z", ease = "InOutSine", keys = { { 0, -9 }, { 0.3, 9 }, { 0.6, -9 } } }
      return { name = shown, tracks = tracks }
    end) },
  },
}

files["eff_prop_huode_kuosan.prefab"] = sprite { layer = UI_LAYER, picture = "glow", size = { 170, 170 }, color = palette.gold, alpha = 0,
  component "ClipPlayer" { playOnEnable = true, clips = { { name = "spread", tracks = {
    { property = "scale", ease = "OutQuad", keys = { { 0, 0.5 }, { 0.35, 1.2 } } },
    { property = "alpha", keys = { { 0, 0.7 }, { 0.35, 0 } } } } } } },
}

local art = require "art"
files["seat_glow.svg"] = art.svg(128, 128, art.radial("g", { "#fff", { "#fff", 0.5 }, { "#fff", 0 } })
  .. ('<path d="%s" fill="url(#g)"/>'):format(art.starPath(64, 64, 64, 30, 14)))
files["seat_here.svg"] = art.svg(230, 230, art.blur("soft", 5) .. art.fill [[<g fill="none">
  <circle cx="115" cy="115" r="92" stroke="$gold" stroke-width="12" opacity="0.7" filter="url(#soft)"/>
  <circle cx="115" cy="115" r="92" stroke="$cream" stroke-width="3"/></g>]])

return files
