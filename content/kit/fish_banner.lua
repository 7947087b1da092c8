-- The usual banner that announces a fish of the fish-coming table, and the portrait on it.

local draw = require "fish_art"

local SECONDS = 2.8

local passing = { name = "pass", length = SECONDS, tracks = {
  { property = "alpha", keys = { { 0, 0 }, { 0.25, 1 }, { SECONDS - 0.35, 1 }, { SECONDS, 0 } } },
  { path = "band", property = "scale.y", ease = "OutBack", keys = { { 0, 0.1 }, { 0.3, 1 } } },
  { path = "fish", property = "position.x", ease = "OutCubic", keys = { { 0, -620 }, { 0.6, -220 }, { SECONDS, -195 } } },
  { path = "words", property = "position.x", ease = "OutCubic", keys = { { 0, 520 }, { 0.5, 170 } } },
} }

local function bannerOf(fish, size)
  local bet = "words/bet"
  return panel { depth = 39, at = { 0, 150 }, -- over the room, and under whatever game is being played
    component "ClipPlayer" { clips = { passing } },
    component "FixedTimeFishComingPanel" { singleMaxBetGo = "words/plain", advanceMaxBetContent = bet,
      advanceMaxBetNumContent = bet .. "/digits", topLabelTrans = bet .. "/top", betLabelTrans = bet .. "/times" },
    sprite "band" { atlas = "FishComing", picture = "band", size = { 980, 140 } },
    sprite "light" { picture = "glow", size = { 520, 220 }, at = { -210, 0 }, color = palette.lagoon, alpha = 0.8 },
    texture "fish" { picture = "fish_portrait_" .. fish.id, size = size, at = { -220, 0 } },
    node "words" { at = { 170, 0 },
      label "name" { style = "title", text = fish.name .. "来袭", fontSize = 42, at = { 0, 33 } },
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

return function(fish)
  local portrait, width, height = draw.still(fish, 400, 240)
  return {
    [("fish_portrait_%d.svg"):format(fish.id)] = portrait,
    [("ZQ_%dComingPanel.prefab"):format(fish.id)] = bannerOf(fish, { width, height }),
  }
end
