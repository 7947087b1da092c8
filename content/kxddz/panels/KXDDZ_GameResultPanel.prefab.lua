local ddz = require "ddz"
local track = ddz.track

local TITLES = { win = "title_win", prefect = "title_perfect", lose = "title_lose" }
local TITLE_Y = 168

local function titleClip(name)
  local tracks = each({ "win", "prefect", "lose" }, function(title) return track(title, "active", { { 0, title == name and 1 or 0 } }) end)
  return { name = name, length = 0.8, tracks = merge(tracks, {
    track(name, "scale", { { 0, 2.4 }, { 0.25, 0.92 }, { 0.4, 1 } }),
    name == "lose" and track(name, "rotation.z", { { 0.4, 0 }, { 0.6, -5 }, { 0.8, -3 } }) or nil }) }
end

-- A word, with its figure to the right of it.
local function item(name, picture, labelName, place, spec)
  return ddz.sprite(name, merge({ picture = picture, at = place, ddz.popping(2, true),
    labelName and label(labelName) { style = "gold", text = "x0", fontSize = 26, pivot = "Left", at = { 32, 0 } } }, spec))
end

local function money(name, spec)
  return label(name, merge({ style = "gold", text = "0", fontSize = 56, size = { 300, 76 }, maxLines = 1, at = { 190, 0 } }, spec))
end

return panel { depth = 40,
  backdrop "heidi" { alpha = 0.35, component "UICloseButton" {} },
  ddz.rays("bigwin_bg", 900, { at = { 0, TITLE_Y } }),
  node "win_bg_ani" { at = { 0, TITLE_Y },
    component "SkeletonPlayer" { clips = { { name = "win_xzg", tracks = { track("rays", "rotation.z", { { 0, 0 }, { 14, -360 } }, "Linear") } } } },
    ddz.sprite "rays" { picture = "rays", times = 2.2 } },
  -- No wider, or it would cover the cards that the right player has left.
  sprite "frame" { picture = "frame", size = { 496, 320 }, at = { 0, -6 } },
  well "factors" { size = { 456, 112 }, at = { 0, 36 } },
  node "result_type_spin" { at = { 0, TITLE_Y },
    component "SkeletonPlayer" { clips = each({ "win", "prefect", "lose" }, titleClip) },
    each({ "win", "prefect", "lose" }, function(name) return ddz.sprite(name) { picture = TITLES[name], times = 0.95 } end) },

  item("rocketSpr", "rocket_word", "rocketNumLab", { -170, 62 }),
  item("boomSpr", "bomb_word", "boomNumLab", { -24, 62 }),
  item("springSpr", "spring_word", "springNumLab", { 130, 62 }, { spriteName = "",
    ddz.sprite "springWord" { picture = "spring_word" }, ddz.sprite "fanspringWord" { picture = "antispring_word" } }),
  item("BetSpr", "base_word", "BetLabel", { 0, 10 }),
  item("PointSpr", "bid_word", "PointLabel", { 0, 10 }),
  item("LandSpr", "landlord_word", nil, { 0, 10 }),
  item("moneyspr", "zvddz_iconS_2", nil, { -150, -76 }, { times = 0.7,
    money "winLab", money("loselab", { gradientTop = "#ffffff", gradientBottom = palette.mist, effectColor = palette.night }) }),
  label "fengding" { style = "caption", text = "封顶", color = palette.coral, fontSize = 28, at = { 194, -52 }, rotation = -14, ddz.popping(2.4) },
  label "hint" { style = "dim", text = "点击屏幕继续", at = { 0, -132 },
    playing { track("", "alpha", { { 0, 0 }, { 3.1, 0 }, { 3.3, 1 } }) } },  -- the game has ended by then

  ddz.particles("chenggong", { atlas = "Common_atlas", sprite = "coin", duration = 1.4, rate = 30, spread = 130, speed = { 320, 620 }, gravity = { 0, -900 },
    life = { 1.4, 1.8 }, size = { 26, 46 }, spin = { -300, 300 }, alphaOverLife = { 1, 1, 1, 0 } }, { at = { 0, TITLE_Y } }),
  ddz.particles("shibai", { atlas = "Common_atlas", sprite = "white", startColor = "#a8d0ff", loop = true, rate = 60, area = { 1400, 10 }, direction = 258, spread = 0,
    speed = { 800, 1000 }, life = { 0.8, 0.9 }, size = { 2, 2 }, stretch = 20, alignToMotion = true, alphaOverLife = { 0.5, 0.2 } }, { at = { 60, 380 } }),
}
