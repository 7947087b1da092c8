-- The widgets of Dou Dizhu's templates. The panels bind only what is active, so all is authored active and the code hides it.
--
-- Depths of the panels: 0 the hall, 5 the start bar, 10 the cards, 15 the base point, 25 the task, 30 effects, 40 the result,
-- 50 banners, 60 the draw, 70 the volumes, 200 bulletins, 300 the wait, 310 and 320 the message boxes.

local ddz = { pictures = merge(require "ddz_words", require "ddz_things", require "ddz_people") }

local UI_LAYER = 5

-- A sprite of the game's atlas, at its picture's size or at `times` that.
ddz.sprite = named(function(name, spec)
  local picture, times = assert(ddz.pictures[spec.picture], spec.picture), spec.times or 1
  spec = merge({ atlas = "Doudizhu", size = { picture[1] * times, picture[2] * times } }, spec)
  spec.times = nil
  return sprite(name, spec)
end)

-- The game's name, which the lobby knows.
local function gameName(spec) return label "game_name" (merge({ text = "开心斗地主", component "LuaMonoBehaviour" { code = "KXDDZ_GameName_bytes" } }, spec)) end

function ddz.logo(times, at)
  return ddz.sprite "logo" { picture = "logo", times = times, at = at,
    gameName { style = "title", fontSize = math.floor(45 * times), gradientBottom = palette.amber, effectColor = "#7a2a06" } }
end

function ddz.hall(...)
  return texture "hall" { picture = "ddz_hall", size = { 1280, 720 }, stretch = "Cover",
    gameName { fontSize = 66, bold = true, color = "#022a3a", alpha = 0.13, effect = "None", at = { 0, 42 } }, ... }
end

-- The root of a template that is no panel.
function ddz.root(spec) return node(merge({ layer = UI_LAYER }, spec)) end

-- A widget that stays at a side or corner of the screen.
function ddz.side(name, side, spec) return area(name, merge({ size = { 2, 2 }, component "UIAnchor" { side = side } }, spec)) end

-- Darkens all that is behind it.
function ddz.mask(name, spec) return texture(name, merge({ picture = "ddz_dim", size = { 6000, 3000 }, alpha = 0.6 }, spec)) end

function ddz.rays(name, size, spec) return texture(name, merge({ picture = "ddz_rays", size = { size, size }, spinning(14) }, spec)) end

function ddz.track(path, property, keys, ease) return { path = path, property = property, keys = keys, ease = ease or "InOutSine" } end

-- Lets its object land from `from` times its size: whenever it is shown, or with `byCode` when the code plays it.
function ddz.popping(from, byCode)
  return component "ClipPlayer" { playOnEnable = not byCode, clips = { { name = "pop", tracks = {
    ddz.track("", "scale", { { 0, from }, { 0.16, from > 1 and 0.92 or 1.12 }, { 0.26, 1 } }) } } } }
end

-- A tween that waits for its group.
function ddz.tween(class, fields) return component(class, merge({ enabled = false, ignoreTimeScale = false }, fields)) end

-- Of the game's atlas, unless `atlas` names another.
function ddz.particles(name, fields, spec)
  return node(name, merge({ component("ParticleSystem", merge({ atlas = "Doudizhu_atlas" }, fields)) }, spec))
end

function ddz.sparkles(name, fields, spec)
  return ddz.particles(name, merge({ atlas = "Common_atlas", sprite = "sparkle", blend = "Additive", startColor = palette.cream, loop = true,
    speed = { 4, 16 }, life = { 0.6, 1.2 }, size = { 16, 34 }, sizeOverLife = { 0, 1, 0 } }, fields), spec)
end

return ddz
