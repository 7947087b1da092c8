-- Fish that are made of other fish: several on golden discs, which are hit and die as one.

local art = require "art"
local body = require "fish_body"
local draw = require "fish_art"

local groups = {}

-- A disc of `radius` about the origin, for a fish to swim on.
function groups.disc(radius, colour, turn)
  return draw.placed(0, 0, math.deg(turn or 0) / 12, draw.inked(art.starPath(0, 0, radius, radius * 0.84, 12), "#ffd24a", "#8a4404", radius / 40))
    .. draw.spot(0, 0, radius * 0.82, radius * 0.82, "#fff3b0") .. draw.spot(0, 0, radius * 0.76, radius * 0.76, colour)
    .. draw.glow(0, 0, radius * 0.76, "#fff3b0")
end

local function placesOf(count, gap)
  if count == 2 then return { { gap / 2, 0 }, { -gap / 2, 0 } } end
  local radius = gap / 2 / math.sin(math.pi / count)
  return each(count, function(i) return { radius * math.cos(2 * math.pi * (i - 1) / count), radius * math.sin(2 * math.pi * (i - 1) / count) } end)
end

-- Completes `fish` as a group of `members`, which are what their own files return. It pays what they do together.
function groups.of(members, colour, fish)
  local longest, score = 0, 0
  for _, member in ipairs(members) do longest, score = math.max(longest, member.length), score + member.score end
  local gap = longest * 1.12 -- in pixels, like the places
  local places = placesOf(#members, gap)
  local length = 2 * places[1][1] + gap
  local onGrid = draw.LENGTH / length

  local function discs(_, turn)
    return table.concat(each(places, function(place) return draw.placed(place[1] * onGrid, place[2] * onGrid, 0, groups.disc(gap / 2 * onGrid, colour, turn)) end))
  end
  local function picture(swing, turn)
    return discs(swing, turn) .. table.concat(each(places, function(place, i)
      return draw.placed(place[1] * onGrid, place[2] * onGrid, 0, draw.scaled(members[i].length / length, members[i].picture(swing, turn)))
    end))
  end
  -- The members are the children that are named by their types. The game gives each a depth of its own, which may be
  -- below the group's, so the discs are drawn before all fish.
  local function template(group)
    local unit, discPicture = body.unit(group) * onGrid, body.picture(group)
    discPicture.sortingOrder = -1
    return node {
      node "discs" { discPicture, component "ClipPlayer" { playOnEnable = true, clips = { body.swimming(group) } } },
      each(places, function(place, i) return node(members[i].id) { at = { -place[2] * unit, 0, place[1] * unit } } end),
      body.effects(group),
      body.outline(group),
    }
  end
  local half = #members == 2 and 55 or 100
  return merge(fish, { score = score, row = { IsGroup = true }, length = math.floor(length), height = #members == 2 and 116 or 220, wave = 0,
    hit = { 104, -104, half }, picture = picture, sheet = discs, template = template })
end

return groups
