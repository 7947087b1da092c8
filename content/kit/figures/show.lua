-- A show as a short text: a cast, and sections of cues. docs/figures.md has an example. The stage is the screen, with
-- the origin in the middle, a pixel to a step and y upward. A cue's time counts from the start of its section.

local fx = require "fx"
local layers = require "layers"

local show, cue = {}, {}
show.cue = cue

local PIXELS_PER_UNIT = 72
local SOUND_SECONDS = 0.5 -- long enough that no frame misses it
local EFFECT_SECONDS = 1.3
local LAYER_GAP = 1 -- between two things on the stage, since a figure has a depth of its own
local CAMERA = "/Camera" -- beside the world, whose members have paths without a slash in front

-- Cues

local function clipCue(time, seconds, track, clip, target, name) return { time = time, seconds = seconds, track = track, clip = clip, target = target, name = name } end

-- The member of the cast at that path plays a clip of its own, for as long as that lasts or to the section's end.
function cue.play(time, path, clipName, speed) return clipCue(time, math.huge, "MotionTrack", { type = "MotionClip", clipName = clipName, speed = speed }, path) end

-- Animates it: `keys` are { { seconds, value... }, ... } of one property, as in a clip.
function cue.animate(time, path, property, keys, ease)
  return clipCue(time, keys[#keys][1], "MotionTrack", { type = "MotionClip", clip = { tracks = { { property = property, keys = keys, ease = ease or "InOutSine" } } } }, path)
end

-- Takes it through { { seconds, x, y }, ... }.
function cue.move(time, path, keys, ease)
  return each({ "x", "y" }, function(axis, i) return cue.animate(time, path, "position." .. axis, each(keys, function(key) return { key[1], key[i + 1] } end), ease) end)
end

-- Shows a member of the cast that is `active = false`.
function cue.show(time, path, seconds) return clipCue(time, seconds or math.huge, "SwitchTrack", {}, path) end

-- An effect that is no member of the cast. `how` may say `at`, `rotation`, `scale`, `seconds`, and `behind` the cast.
function cue.effect(time, effect, how)
  how = how or {}
  local cued = clipCue(time, how.seconds or EFFECT_SECONDS, "SwitchTrack", {})
  cued.effect, cued.behind = with(effect, { at = how.at, rotation = how.rotation, scale = how.scale and { how.scale, how.scale } }), how.behind
  return cued
end

-- With `once`, not again when its section repeats.
function cue.sound(time, name, once)
  return clipCue(time, SOUND_SECONDS, "AudioControllerTrack", { type = "AudioControllerClip", playClip = { audioClip = name, playOnce = once } }, nil, "sounds")
end

-- A magnitude of 5 is the greatest.
function cue.shake(time, seconds, magnitude)
  return clipCue(time, seconds, "CameraShakeTrack", { type = "CameraShakeClip", easeOut = seconds * 0.7, template = { Magnitude = magnitude } }, nil, "shakes")
end

-- Takes the show's camera through { { seconds, x, y }, ... }, and the room's cameras with it. Only the sea god does so.
function cue.sway(time, keys)
  local units = each(keys, function(key) return { key[1], key[2] / PIXELS_PER_UNIT, key[3] / PIXELS_PER_UNIT } end)
  return { cue.event(time, "TimeLineFishCameraShakeStartEvent"), cue.move(time, CAMERA, units), cue.event(time + keys[#keys][1], "TimeLineFishCameraShakeEndEvent") }
end

-- Slow motion, or fast. The seconds are the show's own.
function cue.pace(time, seconds, speed) return clipCue(time, seconds, "SpeedControlTrack", { type = "SpeedControlClip", easeOut = seconds * 0.3, template = { Speed = speed } }) end

-- Raises the event of that name for the fish that performs.
function cue.event(time, name, content)
  local identity = each(3, function() return { parameter = "" } end)
  return { time = time, marker = { type = "SendEvent", EventName = name, EventParameters = merge(identity, { content and { parameter = content } }) } }
end

function cue.start(time) return cue.event(time, "TimeLineFishPerformStartEvent") end
function cue.blast(time) return cue.event(time, "TimeLineFishGoldBoomEvent") end
function cue.last(time) return cue.event(time, "TimeLineFishLastPerformEvent") end
function cue.custom(time, content) return cue.event(time, "TimeLineFishCustomEvent", content or "") end
function cue.finish(time) return cue.event(time, "TimeLineFishPerformEndEvent") end

local function flattened(cues, list)
  for _, item in ipairs(itemsOf(cues)) do
    if item and item.time then list[#list + 1] = copy(item) elseif item then flattened(item, list) end
  end
  return list
end

-- Puts cues on tracks of that name, which code can mute.
function cue.on(name, cues) return each(flattened(cues, {}), function(item) return merge(item, { name = name }) end) end

-- Timelines

-- The sections are { name, seconds, cue... }, and lie one after another. `enlist(cued)` gives the path of an effect.
local function timelineOf(sections, world, enlist)
  local jumps, tracks, start = { type = "TimeLineJumpTrack", clips = {} }, {}, 0
  local function trackFor(kind, name, target)
    local binding = target and (target == CAMERA and world:match "^[^/]+" or world .. "/") .. target
    for _, track in ipairs(tracks) do
      if track.type == kind and track.name == name and track.binding == binding then return track end
    end
    tracks[#tracks + 1] = { type = kind, name = name, binding = binding, clips = {}, markers = {} }
    return tracks[#tracks]
  end
  for _, section in ipairs(sections) do
    local name, length = section[1], section[2]
    table.insert(jumps.clips, { type = "TimeLineJumpClip", start = start, duration = length, template = { JumpName = name } })
    for _, cued in ipairs(flattened({ table.unpack(itemsOf(section), 3) }, {})) do
      assert(cued.time >= 0 and cued.time < length, ("a cue at %g lies outside the section %s"):format(cued.time, name))
      if cued.marker then
        table.insert(trackFor("TimeEventTrack", cued.name).markers, merge(cued.marker, { time = start + cued.time }))
      else
        table.insert(trackFor(cued.track, cued.name, cued.effect and enlist(cued) or cued.target).clips,
          merge(cued.clip, { start = start + cued.time, duration = math.min(cued.seconds, length - cued.time) }))
      end
    end
    start = start + length
  end
  return { duration = start, tracks = merge({ jumps }, tracks) }
end

local function usesTrack(timelines, kind)
  for _, timeline in ipairs(timelines) do
    for _, track in ipairs(timeline.tracks) do
      if track.type == kind then return true end
    end
  end
  return false
end

local function cameraOf()
  return node "Camera" { at = { 0, 0, -400 },
    component "Camera" { orthographic = true, orthographicSize = 5, cullingMask = layers.mask "StoryBoard", farClipPlane = 2000 },
    component "AdditionalCameraData" { renderType = "Overlay" }, component "ShowCamera" {} }
end

-- A stage with those nodes, and the camera that films it.
function show.stage(things, stage, world)
  return node(stage or "stage") { cameraOf(), node(world or "world") { scale = { 1 / PIXELS_PER_UNIT, 1 / PIXELS_PER_UNIT }, things } }
end

-- The template of a show, filmed by a camera of its own. Its numbered items are the sections.
--   cast        nodes, the later in front; the first stands at z = 0
--   foremost    nodes in front of the effects too
--   veil        a colour that dims the room behind it, or a node of your own
--   order       names of sections, for a show whose code gives none; without it they play as they stand
--   playsAtOnce    when it is switched on, rather than when code says so
--   others      further lists of sections, which with the first become a `PlayableAssetList`
--   stage, world    other names for the two nodes above the cast
--   onStage         components for the first of them, whose paths begin with the name of the second
function show.timeline(spec)
  local stage, world = spec.stage or "stage", spec.world or "world"
  local behind, inFront = { type(spec.veil) == "string" and fx.veil(spec.veil) or spec.veil }, {}
  local function enlist(cued)
    local list = cued.behind and behind or inFront
    list[#list + 1] = with(cued.effect, { name = cued.effect.name .. "_" .. #behind + #inFront, active = false })
    return list[#list].name
  end
  local timelines = each({ itemsOf(spec), table.unpack(spec.others or {}) }, function(sections) return timelineOf(sections, stage .. "/" .. world, enlist) end)
  local things = each(merge(behind, spec.cast, inFront, spec.foremost), function(thing, i)
    return with(thing, { at = offset(thing.position or { 0, 0 }, { 0, 0, (#behind + 1 - i) * LAYER_GAP }) })
  end)
  return node { layer = layers.StoryBoard,
    component "TimelinePlayer" { timeline = timelines[1], playOnEnable = spec.playsAtOnce },
    component "TimeLineJumpHandler" { _jumpDataList = each(spec.order or {}, function(name) return { JumpName = name } end) },
    component "TimeLineEventHandler" {},
    usesTrack(timelines, "SpeedControlTrack") and component "Z1_TimeLineSpeedController" {},
    spec.others and component "PlayableAssetList" { mPlayableAsset = timelines } or false,
    with(show.stage(things, stage, world), spec.onStage or {}),
  }
end

local MOST_SIGNS = 13 -- of a win, with its commas
local BOARD_DEPTH = 27 -- in front of all other score panels: in the same place, one may tell what a neighbour wins meanwhile

-- It belongs to the interface, where `WinShow` puts it.
local function scoreBoard(colour, place)
  local digits = each(MOST_SIGNS, function(i)
    return node("digit" .. i) { at = { 0, 0, -0.02 }, active = false, component "SpriteRenderer" { atlas = "Effects_atlas", sprite = "digit_", size = { 52, 0 } } }
  end)
  return panel "score" { depth = BOARD_DEPTH, at = place or { 0, -184 }, active = false, fx.picture("plaque", "plaque", { 470, 0 }, "#ffffff", { blend = "Alpha" }),
    with(fx.glitter(colour, 440, 90, 14), { at = { 0, 0, -0.04 } }), digits }
end

-- The template "<id>_GamePlay.prefab" of a win that the script `WinShow` pays, or one that extends it, which `script` names.
-- It takes what `show.timeline` does, and the `colour` of its score board, which may stand at `board`. Each
-- `cue.custom(time, "score")` adds a share of the win to that board.
function show.scripted(spec)
  return node {
    component "LuaFishGameplayCtrl" { code = (spec.script or "WinShow") .. "_bytes" },
    with(show.timeline(spec), { name = "show" }),
    scoreBoard(spec.colour, spec.board),
  }
end

return show
