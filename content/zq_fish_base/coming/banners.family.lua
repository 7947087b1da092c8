-- The banners that announce the fish of fishComing.family.lua.

local art = require "art"
local kinds = require "fish_kinds"

local NAMES = { [50] = "虎鲸", [51] = "金龙" }
local SECONDS = 2.8
local DRAWN_LENGTH, SHOWN_LENGTH = 220, 400

local function portraitOf(kind)
  local scale = SHOWN_LENGTH / DRAWN_LENGTH
  local height = math.ceil(kind.height * scale)
  return art.svg(SHOWN_LENGTH, height, ('<g transform="translate(%g %g) scale(%g)">%s</g>'):format(
    SHOWN_LENGTH / 2, height / 2, scale * 0.97, kind.picture(0, 0))), height
end

local passing = { name = "pass", length = SECONDS, tracks = {
  { property = "alpha", keys = { { 0, 0 }, { 0.25, 1 }, { SECONDS - 0.35, 1 }, { SECONDS, 0 } } },
  { path = "band", property = "scale.y", ease = "OutBack", keys = { { 0, 0.1 }, { 0.3, 1 } } },
  { path = "fish", property = "position.x", ease = "OutCubic", keys = { { 0, -620 }, { 0.6, -220 }, { SECONDS, -195 } } },
  { path = "words", property = "position.x", ease = "OutCubic", keys = { { 0, 520 }, { 0.5, 170 } } },
} }

local function bannerOf(id, height)
  local bet = "words/bet"
  return panel { depth = 200, at = { 0, 150 },
    component "ClipPlayer" { clips = { passing } },
    component "FixedTimeFishComingPanel" { singleMaxBetGo = "words/plain", advanceMaxBetContent = bet,
      advanceMaxBetNumContent = bet .. "/digits", topLabelTrans = bet .. "/top", betLabelTrans = bet .. "/times" },
    sprite "band" { atlas = "FishComing", picture = "band", size = { 980, 140 } },
    sprite "light" { picture = "glow", size = { 520, 220 }, at = { -210, 0 }, color = palette.lagoon, alpha = 0.8 },
    texture "fish" { picture = "fish_portrait_" .. id, size = { SHOWN_LENGTH, height }, at = { -220, 0 } },
    node "words" { at = { 170, 0 },
      label "name" { style = "title", text = NAMES[id] .. "来袭", fontSize = 42, at = { 0, 33 } },
      label "plain" { style = "gold", text = "丰厚奖励", at = { 0, -28 } },
      node "bet" { at = { 16, -26 },
        node "digits" { component "UITable" { pivot = "Center" },
          sprite "digit" { atlas = "FishComing", picture = "0", size = { 42, 62 } } },
        node "top" { label "text" { style = "caption", text = "最高", fontSize = 30, at = { 54, 18 } } },
        node "times" { label "text" { style = "caption", text = "倍", fontSize = 30, at = { -40, -7 } } },
      },
    },
  }
end

local files = {}
for id in pairs(NAMES) do
  local portrait, height = portraitOf(kinds[id])
  files["fish_portrait_" .. id .. ".svg"] = portrait
  files["ZQ_" .. id .. "ComingPanel.prefab"] = bannerOf(id, height)
end
return files
