-- A player in a frame: "man" or "woman", with the animations that the play panel asks for.

local ddz = require "ddz"

local MOODS = { "calm", "blink", "smile", "cry" }
local HEAD_Y, CARDS_Y = -30, -84 -- the neck and the wrist, about which the two turn

-- Every animation sets all that any other one moves, so that none leaves something behind. `moods` are {time, mood}, and
-- the members of `moves` are values that are spread evenly over the animation.
local function animation(name, length, moods, moves)
  local function track(path, property, values, base)
    values = values or { 0, 0 }
    return ddz.track(path, property, each(values, function(value, i) return { (i - 1) / (#values - 1) * length, (base or 0) + value } end))
  end
  local faces = each(MOODS, function(mood)
    return ddz.track("neck/" .. mood, "active", each(moods, function(change) return { change[1], change[2] == mood and 1 or 0 } end))
  end)
  return { name = name, length = length, tracks = merge(faces, {
    track("neck", "position.y", moves.nod, HEAD_Y), track("neck", "rotation.z", moves.tilt),
    track("wrist", "position.y", moves.lift, CARDS_Y), track("wrist", "rotation.z", moves.fan) }) }
end

local function blinkAt(time) return { { 0, "calm" }, { time, "blink" }, { time + 0.14, "calm" } } end

local clips = {
  animation("normal", 2.6, blinkAt(1.7), { nod = { 0, -3, 0 }, fan = { 0, 4, 0 } }),
  animation("normal_1", 3, blinkAt(0.5), { tilt = { 0, 7, 7, -5, 0 }, lift = { 0, 7, 7, 2, 0 }, fan = { 0, -12, 10, -6, 0 } }),
  animation("normal_stop", 1, { { 0, "calm" } }, {}),
  animation("smile", 1.6, { { 0, "smile" } }, { nod = { 0, 7, 0, 7, 0, 7, 0 }, tilt = { 0, 7, 0, -7, 0 }, lift = { 0, 12, 12, 0 }, fan = { 0, 16, -16, 16, 0 } }),
  animation("cry", 1.6, { { 0, "cry" } }, { nod = { -4, -8, -4, -8, -4 }, tilt = { 0, 5, -5, 5, -5, 5, 0 }, fan = { 24, 28, 24 } }),
}

return function(who, place)
  return ddz.sprite(who .. "bg") { picture = who .. "_frame", at = place,
    node("rich" .. who) { component "SkeletonPlayer" { clips = clips },
      ddz.sprite "body" { picture = who .. "_body", at = { 0, -48 } },
      node "neck" { at = { 0, HEAD_Y },
        ddz.sprite "head" { picture = who .. "_head", at = { 0, 58 } },
        each(MOODS, function(mood) return ddz.sprite(mood) { picture = who .. "_" .. mood, at = { 0, 58 }, active = mood == "calm" } end),
      },
      node "wrist" { at = { place[1] < 0 and 30 or -30, CARDS_Y }, ddz.sprite "cards" { picture = "held_cards", at = { 0, 26 } } },
    },
  }
end
