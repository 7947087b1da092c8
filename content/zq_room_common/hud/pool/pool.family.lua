-- The award pool with the newcomer's task and the matches' buttons, and the hints for a player without gold.

local art = require "art"
local hint = require "hint"
local lettering = require "lettering"

local MIDDLE = 125 -- of the body, which grows out of the handle

local function own(name, picture, spec) return sprite(name, merge({ atlas = "AwardPool", picture = picture, mode = "Simple" }, spec)) end
local function caption(name, text, spec) return label(name, merge({ style = "caption", fontSize = 18, text = text }, spec)) end

local function fraction(doneName, neededName, x)
  return { caption(doneName, "0", { pivot = "Right", at = { x - 7, 0 } }), caption("slash", "/", { at = { x, 0 } }),
    caption(neededName, "0", { pivot = "Left", at = { x + 7, 0 } }) }
end

local function glow(name, size)
  return node(name) { sprite "halo" { picture = "glow", size = size, color = palette.gold, pulsing(1.25, 0.6) } }
end

local function pool()
  return node "awardRoot" {
    sprite "contain" { picture = "tip", size = { 214, 80 }, pivot = "Left", hit = true, scale = { 0, 1 },
      component "PassesShots" {},
      component "ScaleTween" { from = { 0, 1, 1 }, duration = 0.2, method = "EaseOut" },
      component "AlphaTween" { from = 0, duration = 0.2 },
      caption("pool", "奖池", { fontSize = 20, at = { MIDDLE - 58, 17 } }),
      icon "coin" { icon = "coin", size = { 28, 28 }, at = { MIDDLE - 22, 17 } },
      label "gold_num_lab" { style = "gold", fontSize = 24, size = { 84, 32 }, maxLines = 1, at = { MIDDLE + 36, 17 } },
      caption("award_fish_lab", "奖金鱼", { at = { MIDDLE - 54, -17 } }),
      sprite "needFishContain" { picture = "pill", size = { 104, 28 }, at = { MIDDLE + 29, -17 },
        sprite "awardFishBar" { picture = "bar", size = { 96, 18 }, pivot = "Left", at = { -48, 0 } },
        fraction("curAwardFishNum_lab", "needAwardFishNum_lab", 0) },
      label "click_lott_lab" { style = "gold", fontSize = 22, text = "点击抽奖", at = { MIDDLE, -17 }, pulsing(1.12, 0.4) },
    },
    glow("eff_Award", { 150, 150 }),
    own("control", "lw_fight_btn_lott", { size = { 68, 68 }, hit = true, component "UISingleClick" {} }),
  }
end

local function task(at)
  return sprite "newerTask" { picture = "tip", size = { 200, 72 }, at = at,
    glow("eff_newerTask", { 200, 80 }),
    caption("task_name_lab", "", { size = { 180, 26 }, maxLines = 1, at = { 0, 16 } }),
    sprite "taskContain" { picture = "pill", size = { 172, 26 }, at = { 0, -14 },
      sprite "task_progress_spr" { picture = "bar", size = { 160, 16 }, mode = "Filled" },
      fraction("cur_task_lab", "need_task_lab", 0) },
    label "click_task_lott_lab" { style = "gold", fontSize = 24, text = "任务完成" },
  }
end

local function matchButton(name, stateName, state, look, at, spec)
  return sprite(name, merge({ picture = "disc_" .. look, size = { 68, 68 }, at = at, hit = true,
    icon "icon" { icon = "trophy", size = { 40, 40 }, at = { 0, 3 } }, own(stateName, state, { size = { 60, 27 }, at = { 0, -30 } }) }, spec))
end

local function awardPool(y)
  local below = { 0, -92, 0 }
  return panel { depth = 12, at = { 46, y },
    task { 60, -92 },
    matchButton("match_spr", "curState_spr", "lw_match_djs", "red", below, {
      component "PositionTween" { from = below, to = offset(below, { 0, 8 }), duration = 0.3, style = "PingPong", method = "EaseInOut" } }),
    matchButton("free_match_spr", "free_curState_spr", "lw_match_mfs", "green", below),
    pool(),
  }
end

local pictures = {
  lw_fight_btn_lott = art.svg(68, 68, art.down("body", art.glosses.violet) .. art.coin:match "^(.-)%s*<circle" .. art.fill([[
    <circle cx="34" cy="36" r="31" fill="#000" opacity="0.3"/><circle cx="34" cy="33" r="31" fill="url(#gold)" stroke="$bronze" stroke-width="1.5"/>
    <circle cx="34" cy="33" r="27" fill="url(#body)" stroke="#351268" stroke-width="1.5"/>
    <g stroke="$bronze" stroke-width="1.5" stroke-linejoin="round" fill="url(#gold)">
      <circle cx="25" cy="27" r="7"/><circle cx="43" cy="27" r="7"/><circle cx="34" cy="21" r="8"/>
      <path d="M15 30H53Q53 46 41 49L44 53H24L27 49Q15 46 15 30Z" fill="#f4503f"/><rect x="13" y="28" width="42" height="6" rx="3"/>
      <path d="$star" stroke-width="0.8"/></g>]], { star = art.starPath(34, 42, 6, 3, 5) })),
}
for name, word in pairs { djs = "大奖赛", dwbm = "点我报名", ckpm = "查看排名", cxtz = "再次挑战", mfs = "免费赛" } do
  pictures["lw_match_" .. name] = lettering.word(word, 18, "orange")
end

return {
  ["AwardPool.atlas"] = pictures,
  ["ZQ_AwardPoolPanel.prefab"] = awardPool(-328),
  ["ZQ_AwardPoolPanel_Super.prefab"] = awardPool(-216),
  ["eff_infull_tip.prefab"] = area { layer = 5, component "ParticleSystem" { atlas = "Common_atlas", sprite = "sparkle", blend = "Additive", loop = true,
    startColor = palette.gold, rate = 7, radius = { 30, 36 }, speed = { 0, 12 }, life = { 0.5, 0.8 }, size = { 16, 30 }, sizeOverLife = { 0, 1, 0 } } },
  -- For a half width of 600; code moves the last two out to the screen's edge.
  ["ZQ_PoChanGuide.prefab"] = panel { depth = 28,
    hint("task_guild", "完成任务，领取金币", 210, nil, { at = { 0, 215 }, active = false }),
    hint("award_guild", "抽奖可以获得金币", 190, "left", { at = { -186, 56 }, active = false }),
    hint("unlock_guild", "花钻石解锁炮倍，送金币", 246, "left", { at = { -158, 146 }, active = false }),
  },
}
