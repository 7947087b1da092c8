-- The card of goals at the top of a room, the banners that announce them, and the road of sweets.

local art = require "art"
local lettering = require "lettering"

local function own(name, picture, spec) return sprite(name, merge({ atlas = "Missions", picture = picture, mode = "Simple" }, spec)) end
local function caption(name, spec) return label(name, merge({ style = "caption", fontSize = 20 }, spec)) end

local function fraction(doneName, neededName, at, size)
  return node "fraction" { at = at,
    caption(doneName, { text = "0", fontSize = size, pivot = "Right", at = { -6, 0 } }), caption("slash", { text = "/", fontSize = size }),
    caption(neededName, { text = "0", fontSize = size, pivot = "Left", at = { 6, 0 } }) }
end

-- The newcomer's task. The whole card is the button.
local CARD = { 370, 92 }
local BAR = 133 -- code sets its width

local newcomer = node "NewPlayerTask" {
  node "TaskPanel" { at = { 0, 460 },
    component "PositionTween" { from = { 0, 460, 0 }, to = { 0, 306, 0 }, duration = 0.45, method = "EaseOut" },
    area "newPlayer_btn" { size = CARD, hit = true },
    sprite "plate" { picture = "tip", size = CARD },
    node "eff_JL_TX" { active = false, own("halo", "claim_light", { size = { 356, 124 }, pulsing(1.03, 0.4) }) },
    sprite "click_getAward_btn" { size = CARD, hit = true }, -- without a picture
    node "award" { at = { -132, 0 },
      sprite "halo" { picture = "glow", size = { 110, 96 }, color = palette.gold, alpha = 0.55 },
      sprite "awardSpr" { atlas = "Atlas_ZQ_A_PropIcons", picture = "prop_0", mode = "Simple", size = { 92, 92 }, at = { 0, 12 }, scale = 0.6 },
      own("lottSpr", "ticket", { size = { 92, 92 }, at = { 0, 12 } }),
      label "awardNumLab" { style = "gold", fontSize = 22, size = { 96, 28 }, maxLines = 1, at = { 0, -28 } },
    },
    node "normalObj" {
      node "taskText" { label "taskNumLab" { style = "gold", fontSize = 26, size = { 250, 36 }, maxLines = 1, at = { 46, 20 } } },
      sprite "track" { picture = "bar_back", size = { BAR + 8, 26 }, at = { 46, -18 } },
      sprite "awardFishBar" { picture = "bar", size = { BAR, 18 }, pivot = "Left", at = { 46 - BAR / 2, -18 } },
      fraction("curNum_lab", "needNum_lab", { 46, -17 }, 19),
    },
    own("compelete_spr", "done", { size = { 144, 50 }, at = { 46, -18 }, depth = 3,
      caption("text", { text = "点击领取", fontSize = 26, effectColor = art.glosses.orange[4], at = { 0, 2 }, depth = 4 }),
      component "ScaleTween" { from = { 3, 3, 1 }, to = { 1, 1, 1 }, duration = 0.25, method = "EaseIn" } }),
  },
  node "prop_guide" { active = false, icon "arrow" { icon = "down", size = { 64, 64 }, at = { 0, 74 },
    component "PositionTween" { from = { 0, 74, 0 }, to = { 0, 60, 0 }, duration = 0.35, style = "PingPong", method = "EaseInOut" } } },
}

local function target(row)
  return node("mission_" .. row) { at = { (row - 1) * 124, -6 },
    sprite "back" { picture = "well", size = { 118, 74 } },
    sprite "fish_spr" { mode = "Simple", at = { 0, 11 } },
    node "holder" {},
    caption("cur_fish_lab", { text = "0", pivot = "Right", at = { -8, -24 } }), caption("slash", { text = "/", at = { 0, -24 } }),
    caption("need_fish_lab", { text = "0", pivot = "Left", at = { 8, -24 } }),
  }
end

-- Its place is below the screen's edge; what it shows hangs higher.
local mission = node "Task" {
  component "PositionTween" { from = { 0, 330, 0 }, to = { 0, 145, 0 }, duration = 0.5, method = "BounceOut" },
  node "card" { at = { 0, 148 },
    sprite "plate" { picture = "tip", size = { 392, 132 } },
    label "title" { style = "gold", fontSize = 22, text = "限时任务", pivot = "Left", at = { -180, 48 } },
    caption("time_lab", { text = "00:00", fontSize = 22, at = { 0, 48 } }),
    own("points", "points", { size = { 26, 26 }, at = { 112, 48 } }),
    label "award_point_lab" { style = "gold", fontSize = 22, text = "+0", pivot = "Left", at = { 128, 48 } },
    each(3, function(i) return target(i - 1) end),
  },
}

local function banner(kind, picture, light)
  return node("start_all_" .. kind) { active = false,
    sprite "light" { picture = "glow", size = { 620, 260 }, color = light, alpha = 0.7 },
    sprite "band" { picture = "ribbon", size = { 900, 130 } },
    own("word", picture, { size = { 440, 150 } }),
  }
end

local announcement = panel { depth = 34, at = { 0, 60 },
  component "ClipPlayer" { clips = {
    { name = "ZQ_game_renwu", length = 2, tracks = { track("start_all", "scale", { { 0, 0.4, 0.4 }, { 0.35, 1, 1 }, { 2, 1, 1 } }, "OutBack") } },
    { name = "ZQ_Taskstart", length = 2, tracks = {
      track("start_all", "position.x", { { 0, -900 }, { 0.35, 0 }, { 1.7, 0 }, { 2, 900 } }, "OutCubic"), track("start_all", "scale", { { 0, 0.8, 0.8 } }) } },
  } },
  banner(0, "word_failed", "#8d9db3"), banner(1, "word_done", palette.gold), banner(2, "word_start", palette.lagoon),
}

-- The road of sweets: from the left to the right, and back below. Places count in the road's own units.
local ROAD, FIRST_Y, SECOND_Y = 1.1, -33, -60
local BUTTONS = { { -4, FIRST_Y }, { 156, FIRST_Y }, { 64, SECOND_Y }, { -46, SECOND_Y }, { -156, SECOND_Y } }

-- Code knows so many sweets before each button. They are large, so only a few show; the rest lie unseen below the last.
local SWEETS = { { 7, { -124, -86, -48 } }, { 7, { 36, 76, 116 } }, { 5, { 130, 96 } }, { 5, { 30, -6 } }, { 4, { -82, -118 } } }

local function sweets()
  local all = {}
  for stretch, row in ipairs(SWEETS) do
    local count, places = table.unpack(row)
    for i = 1, count do
      all[#all + 1] = sprite("candy_" .. #all) { atlas = "Missions", picture = "lw_newplayer_fishpic01", mode = "Simple", keepAspect = true, size = { 37, 27 }, depth = 1,
        alpha = places[i] and 1 or 0, at = { places[math.min(i, #places)], stretch <= 2 and FIRST_Y or SECOND_Y } }
    end
  end
  return all
end

local function slot(i)
  return { own("gray_" .. i, "slot_done", { size = { 34, 34 }, at = BUTTONS[i + 1], depth = 1 }),
    own("prop_" .. i, "slot", { size = { 34, 34 }, hit = { 40, 40 }, at = BUTTONS[i + 1], depth = 2, component "UIButton" {},
      sprite("awardspr_" .. i) { atlas = "Atlas_ZQ_A_PropIcons", picture = "prop_0_small", mode = "Simple", size = { 27, 27 }, depth = 3,
        component "ClipPlayer" { clips = { { name = "beckon", wrap = "Loop", length = 1, tracks = { track("", "scale", { { 0, 1, 1 }, { 0.5, 1.25, 1.25 }, { 1, 1, 1 } }, "InOutSine") } } } } } }) }
end

local road = panel { depth = 15,
  node "GuideTask" { at = { -20, 560 }, -- between a seat and the button that changes places
    component "ClipPlayer" { clips = {
      { name = "eff_xsrw_cx 1", tracks = { track("", "position.y", { { 0, 560 }, { 0.55, 362 } }, "OutBack") } },
      { name = "eff_xsrw_xs 1", tracks = { track("", "position.y", { { 0, 362 }, { 0.55, 560 } }, "InBack") } },
    } },
    node "bg" { scale = ROAD,
      sprite "plate" { picture = "tip", size = { 386, 66 }, at = { -13, -46 }, alpha = 0.8 },
      own("gray", "crumb", { size = { 10, 10 } }),
      sweets(),
      each(5, function(i) return slot(i - 1) end),
      own("fish", "road_fish_0", { size = { 42, 28 }, pivot = "Right", at = { -160, FIRST_Y }, depth = 4,
        component "UISpriteAnimation" { namePrefix = "road_fish_", framesPerSecond = 8 } }),
      own("tips", "road_tip", { size = { 230, 34 }, pivot = "TopLeft", depth = 6,
        label "taskinfolab" { fontSize = 16, size = { 216, 26 }, maxLines = 1, at = { 115, -17 }, depth = 7 } }),
    },
  },
}

local clownfish = require "clownfish.fish"
local function roadFish(swing) return art.svg(84, 56, '<g transform="translate(44 28) scale(0.37 -0.37)">' .. clownfish.picture(swing, 0) .. "</g>") end

local function word(text, gloss) return (lettering.word(text, 96, gloss)) end

local pictures = {
  word_start = word("任务开始", "blue"), word_done = word("任务完成", "orange"), word_failed = word("任务失败", "grey"),
  done = art.svg(144, 50, art.down("body", art.glosses.orange) .. art.box(144, 50, 2, 22, 'fill="url(#body)" stroke="$cream" stroke-width="3"')),
  claim_light = art.svg(356, 124, art.blur("soft", 6) .. art.fill [[<rect x="24" y="24" width="308" height="76" rx="18" fill="none" stroke="$gold" stroke-width="16" filter="url(#soft)"/>
    <rect x="24" y="24" width="308" height="76" rx="18" fill="none" stroke="$cream" stroke-width="3"/>]]),
  ticket = art.svg(92, 92, art.goldGradient .. art.fill([[<path d="M8 26H84V40A7 7 0 0 0 84 54V68H8V54A7 7 0 0 0 8 40Z" fill="url(#gold)" stroke="$bronze" stroke-width="3" stroke-linejoin="round"/>
    <path d="M28 28V66" stroke="$bronze" stroke-width="2.5" stroke-dasharray="4 4"/><path d="$star" fill="$coral"/>]], { star = art.starPath(56, 47, 15, 7, 5) })),
  points = art.svg(52, 52, art.fill('<path d="$star" fill="$violet" stroke="#fff" stroke-width="3" stroke-linejoin="round"/>', { star = art.starPath(26, 28, 24, 11, 5) })),
  slot = art.svg(60, 60, art.goldGradient .. art.fill '<circle cx="30" cy="30" r="28" fill="url(#gold)" stroke="$bronze" stroke-width="2"/><circle cx="30" cy="30" r="23" fill="$deep"/>'),
  slot_done = art.svg(60, 60, art.fill([[<circle cx="30" cy="30" r="27" fill="$deep" stroke="#4f9fe6" stroke-width="3"/>
    <path d="M17 31L26 40L43 20" fill="none" stroke="$kelp" stroke-width="7" stroke-linecap="round" stroke-linejoin="round"/>]])),
  crumb = art.svg(16, 16, art.fill '<circle cx="8" cy="8" r="6" fill="$mist" opacity="0.5"/>'),
  lw_newplayer_fishpic01 = art.svg(64, 52, art.across("sweet", { "#ff9ad0", "#ff5a9d" }) .. [[<g stroke="#fff" stroke-width="2" stroke-linejoin="round">
    <path d="M18 26L3 12V40ZM46 26L61 12V40Z" fill="#ffd24a"/><circle cx="32" cy="26" r="17" fill="url(#sweet)"/></g>
    <path d="M22 17Q32 26 42 35M24 34Q32 26 40 17" stroke="#fff" stroke-width="4" fill="none" opacity="0.8"/>]]),
  qp_newer_task2 = art.svg(64, 52, art.down("barrel", art.glosses.orange) .. art.goldGradient .. [[<g stroke="#6b3505" stroke-width="2.5" stroke-linejoin="round">
    <path d="M12 40L38 10L54 22L26 46Z" fill="url(#barrel)"/><circle cx="18" cy="40" r="11" fill="url(#gold)"/></g>]]),
  road_fish_0 = roadFish(-0.8), road_fish_1 = roadFish(0), road_fish_2 = roadFish(0.8), road_fish_3 = roadFish(0.1),
  road_tip = art.svg(230, 34, art.box(230, 34, 1, 9, 'fill="$night" fill-opacity="0.95" stroke="$gold" stroke-width="1.5"')),
}

local function tune(pitches, step, wave, seconds, gain)
  return { length = #pitches * step + seconds, effects = "reverb 35", notes = each(pitches, function(pitch, i)
    return { (i - 1) * step, ("synth %g %s %s fade l 0.004 %g %g"):format(seconds, wave, pitch, seconds, seconds * 0.85), gain or 0.14 }
  end) }
end

return {
  ["ZQ_TaskPanel.prefab"] = panel { depth = 14, mission, newcomer },
  ["ZQ_TaskStartPanel.prefab"] = announcement,
  ["ZQ_NewGuideTaskPanel.prefab"] = road,
  ["eff_task_show.prefab"] = node { layer = 5,
    texture "glow1" { picture = "mission_light", size = { 460, 170 }, at = { 0, 292 }, component "AlphaTween" { from = 0.9, to = 0, duration = 0.9 } } },
  ["eff_add_jifen.prefab"] = node { layer = 5, at = { -22, 0, 0 },
    node "sparks" { at = { 60, 250 }, component "UIWidget" {}, component "ParticleSystem" { atlas = "Missions_atlas", sprite = "points", bursts = { { 0, 14 } }, duration = 1,
      radius = { 10, 60 }, speed = { 140, 320 }, drag = 2, life = { 0.7, 1.1 }, size = { 18, 34 }, alphaOverLife = { 1, 1, 0 } } } },
  ["mission_light.svg"] = art.svg(460, 170, art.radial("light", { { "#fff2b8", 0.9 }, { "#ffd24a", 0.35 }, { "#ffd24a", 0 } }) .. '<ellipse cx="230" cy="85" rx="228" ry="84" fill="url(#light)"/>'),
  ["Missions.atlas"] = pictures,
  ["mission_start.ogg.sound"] = tune({ "G4", "C5", "G4", "C5", "E5" }, 0.1, "triangle", 0.35),
  ["mission_end.ogg.sound"] = tune({ "C5", "E5", "G5", "C6", "E6" }, 0.09, "triangle", 0.5),
  ["mission_fail.ogg.sound"] = tune({ "E4", "D#4", "D4", "C#4" }, 0.16, "triangle", 0.4),
  ["mission_addpoint.ogg.sound"] = tune({ "C6", "E6", "G6", "C7" }, 0.05, "sine", 0.3),
  ["newer_task_comp.ogg.sound"] = tune({ "G5", "C6", "E6" }, 0.08, "triangle", 0.4),
  ["Roller_bet_fly.ogg.sound"] = { length = 0.6, notes = { { 0, "synth 0.55 pinknoise bandpass 1400 900 fade q 0.2 0.55 0.3", 0.5 } } },
  ["ql_fall4.ogg.sound"] = { length = 0.5, notes = { { 0, "synth 0.12 brownnoise lowpass 900 fade l 0.002 0.12 0.11", 0.6 }, { 0.02, "synth 0.4 sine 320/180 fade l 0.002 0.4 0.38", 0.25 } } },
}
