-- The pictures, effects and sounds of the two matches.

local art = require "art"
local lettering = require "lettering"

local function medal(number, light, dark)
  return art.svg(76, 76, art.down("metal", { "#ffffff", light, dark }) .. art.fill([[
    <path d="M18 2L30 34L46 34L58 2H46L38 22L30 2Z" fill="#e2352f" stroke="#620b14" stroke-width="2" stroke-linejoin="round"/>
    <circle cx="38" cy="48" r="26" fill="url(#metal)" stroke="$bronze" stroke-width="2.5"/><circle cx="38" cy="48" r="19" fill="none" stroke="#fff" stroke-opacity="0.7" stroke-width="2"/>]])
    .. art.text(38, 59, 31, number, 'fill="$bronze"'))
end

local function tab(colours, edge)
  return art.svg(96, 60, art.down("g", colours) .. art.box(96, 60, 1, 16, ('fill="url(#g)" stroke="%s" stroke-width="2"'):format(edge)), 18)
end

local function card(value, gloss)
  local light, middle, dark = table.unpack(art.glosses[gloss])
  return art.svg(120, 80, art.down("g", { light, middle, dark }) .. art.box(120, 80, 2, 12, 'fill="url(#g)" stroke="#fff" stroke-width="2"')
    .. art.text(60, 50, 31, value, 'fill="#fff"'))
end

local function sparks(fields)
  return particles("sparks", 0, merge({ startColor = palette.gold, duration = 0.4, bursts = { { 0, 26 } }, radius = { 20, 90 }, speed = { 80, 260 }, drag = 2, life = { 0.6, 1.2 },
    size = { 18, 46 }, alphaOverLife = { 1, 1, 0 } }, fields))
end

-- Over the own board, which stands at that place of its panel.
local function bonus() return node { layer = 5, node "place" { at = { 0, 192 }, sparks {} } } end

-- Gems that fly from the result down to the counter at that side.
local function flight(side)
  return node { layer = 5, each(6, function(i)
    local start = 0.06 * i
    local from, to = { i * 14 - 50, i % 2 * 16 }, { side * 520, -300 }
    return sprite("gem_" .. i) { picture = "gem", mode = "Simple", size = { 44, 44 }, at = from,
      component "PositionTween" { from = { from[1], from[2], 0 }, to = { to[1], to[2], 0 }, duration = 0.7, delay = start, method = "EaseIn" },
      component "AlphaTween" { from = 1, to = 0, duration = 0.12, delay = start + 0.64 } }
  end) }
end

local function tone(start, pitch, seconds, voice) return { start, ("synth %g %s %s fade l 0.003 %g %g"):format(seconds, voice or "triangle", pitch, seconds, seconds - 0.01), 0.3 } end
local function tune(pitches, step, seconds, voice)
  return { length = #pitches * step + seconds, effects = "reverb 20", notes = each(pitches, function(pitch, i) return tone((i - 1) * step, pitch, seconds, voice) end) }
end

return {
  ["Matches.atlas"] = {
    lw_matchMainUI_icon1 = medal(1, "#ffd24a", "#e8931c"), lw_matchMainUI_icon2 = medal(2, "#d9e4f0", "#8d9db3"), lw_matchMainUI_icon3 = medal(3, "#f0b07a", "#a85f2a"),
    lw_matchMainUI_icon4 = art.svg(128, 44, art.goldGradient .. art.box(128, 44, 2, 20, 'fill="$deep" stroke="url(#gold)" stroke-width="3"')),
    rule_tab_bg = tab({ "#1d5cb4", palette.deep }, "#4f9fe6"), rule_select_bg = tab({ "#ffe987", "#ffb22b", "#ee7412" }, palette.cream),
    qp_match_JDcard = card("100元", "red"), qp_match_JDcard1 = card("50元", "violet"), qp_match_JDcard2 = card("20元", "blue"),
    match_start = lettering.word("比赛开始", 96, "orange"),
  },
  ["eff_add_jifen_di.prefab"] = bonus(),
  ["eff_add_jifen_di_freematch.prefab"] = bonus(),
  ["eff_zuanshi_fly_R.prefab"] = flight(1),
  ["eff_zuanshi_fly_L.prefab"] = flight(-1),
  ["match_start_eff.prefab"] = node { layer = 5, with(sparks { loop = true, bursts = nil, rate = 30, area = { 700, 120 } }, { name = "star" }) },
  ["da_jiang_sai.ogg.sound"] = tune({ "G4", "C5", "E5", "G5", "E5", "G5" }, 0.12, 0.35),
  ["match_pt_jump.ogg.sound"] = tune({ "E6", "B6" }, 0.04, 0.16, "sine"),
  ["matchresult.ogg.sound"] = { length = 0.5, notes = { { 0, "synth 0.2 sine 200/90 fade l 0.002 0.2 0.19", 0.5 }, tone(0, "C5", 0.35) } },
  ["matchpoint.ogg.sound"] = { length = 0.6, notes = each(12, function(i) return tone((i - 1) * 0.05, 900 + 40 * i, 0.06, "sine") end) },
  ["readygo.ogg.sound"] = tune({ "A4", "A5" }, 0.2, 0.5),
}
