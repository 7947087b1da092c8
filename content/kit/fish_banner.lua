-- The usual banners that announce a fish of the fish-coming table, and the portrait on them.

local draw = require "fish_art"

local SECONDS = 2.8

-- `fishX` and `wordsX` are where the portrait and the words stand.
local function passing(fishX, wordsX)
  return component "ClipPlayer" { clips = { { name = "pass", length = SECONDS, tracks = {
    { property = "alpha", keys = { { 0, 0 }, { 0.25, 1 }, { SECONDS - 0.35, 1 }, { SECONDS, 0 } } },
    { path = "band", property = "scale.y", ease = "OutBack", keys = { { 0, 0.1 }, { 0.3, 1 } } },
    { path = "fish", property = "position.x", ease = "OutCubic", keys = { { 0, fishX - 400 }, { 0.6, fishX }, { SECONDS, fishX + 25 } } },
    { path = "words", property = "position.x", ease = "OutCubic", keys = { { 0, wordsX + 350 }, { 0.5, wordsX } } },
  } } } }
end

local function portrait(fish, size) return texture "fish" { picture = "fish_portrait_" .. fish.id, size = size } end

-- Over the room, and under the titles of shows and whatever game is being played.
local function banner(behaviour, content)
  return panel { depth = 24, at = { 0, 95 }, behaviour, component "ClearOfShows" {}, area "banner"(content) }
end

-- What a boss pays is only known when it has been caught.
local function bossBanner(fish, size)
  local bet = "banner/words/bet"
  local behaviour = component "FixedTimeFishComingPanel" { singleMaxBetGo = "banner/words/plain", advanceMaxBetContent = bet,
    advanceMaxBetNumContent = bet .. "/digits", topLabelTrans = bet .. "/top", betLabelTrans = bet .. "/times" }
  return banner(behaviour, {
    passing(-220, 170),
    sprite "band" { atlas = "FishComing", picture = "band", size = { 980, 140 } },
    sprite "light" { picture = "glow", size = { 520, 220 }, at = { -210, 0 }, color = palette.lagoon, alpha = 0.8 },
    portrait(fish, size),
    node "words" {
      label "name" { style = "title", text = fish.name .. "现身", fontSize = 42, at = { 0, 33 } },
      label "plain" { style = "gold", text = "丰厚奖励", at = { 0, -28 } },
      node "bet" { at = { 16, -26 },
        node "digits" { component "UITable" { pivot = "Center" },
          sprite "digit" { atlas = "FishComing", picture = "0", size = { 42, 62 } } },
        node "top" { label "text" { style = "caption", text = "最高", fontSize = 30, at = { 54, 18 } } },
        node "times" { label "text" { style = "caption", text = "倍", fontSize = 30, at = { -40, -7 } } },
      },
    },
  })
end

-- The others come far more often, and so take less of the screen.
local function smallBanner(fish, size)
  return banner(component "FixedTimeSmallFishComingPanel" { MaxBetLabel = "banner/words/bet" }, {
    passing(-130, 110),
    sprite "band" { atlas = "FishComing", picture = "band", size = { 720, 96 } },
    sprite "light" { picture = "glow", size = { 340, 150 }, at = { -125, 0 }, color = palette.lagoon, alpha = 0.8 },
    portrait(fish, { size[1] * 0.6 // 1, size[2] * 0.6 // 1 }),
    node "words" {
      label "name" { style = "title", text = fish.name .. "现身", fontSize = 30, at = { 0, 20 } },
      label "bet" { style = "gold", text = "", fontSize = 34, pivot = "Right", at = { 14, -20 } },
      label "times" { style = "caption", text = "倍", fontSize = 24, pivot = "Left", at = { 20, -21 } },
    },
  })
end

return function(fish)
  local picture, width, height = draw.still(fish, 400, 240)
  return {
    [("fish_portrait_%d.svg"):format(fish.id)] = picture,
    [("ZQ_%dComingPanel.prefab"):format(fish.id)] = (fish.maxScore and bossBanner or smallBanner)(fish, { width, height }),
  }
end
