-- The mussel's game: in a grotto, it throws five pearls into three shells. The script `PearlGame` moves them.

local figure = require "figure"
local fx = require "fx"
local grotto = require "grotto"
local ink = require "ink"
local lettering = require "lettering"
local pearls = require "pearl_counts"
local rig = require "rig"
local shell = require "shell"
local show = require "show"
local cue = show.cue

local FIRST, EVERY, OPENS = 1.9, 1.5, 0.45
local MIDDLE, GAP, STAGE_Y, SHELL_Y = { 96, -14 }, 280, -112, -22
local SIZE = 0.88 -- of the whole, so that it stands between the counters above and the guns below

local KINDS = {
  { lobes = 7, colour = "#ff7f8e", band = "#ffd0c8", rim = "#ffe9dc" },
  { lobes = 9, colour = "#22b8a8", band = "#b8fff0", rim = "#e8fffa", studs = { 4, "#eaf4ff" } },
  { lobes = 9, colour = "#f2a31c", band = "#ffe28a", rim = "#fff6cf", studs = { 5, ink.RUBY } },
}

local function pearl(radius, colour) return ink.glow(0, 0, radius * 2.1, colour) .. shell.pearl(radius, "#fff4fc") end

local function puppetOf(kind, colour)
  local function lying(name, x, z) return { name = name, at = { x, -14 }, z = z, hidden = true, art = pearl(23, colour) } end
  return rig.figure {
    motions = {
      rest = { seconds = 3, loops = true, rig.sway("whole", 2) },
      catch = { seconds = 0.5, rig.poses { { 0, {} }, { 0.2, { whole = { stretch = -0.2 } } }, { 0.5, { whole = { stretch = 0.12 } } }, { 1, {} } } },
      knock = { seconds = 0.4, rig.poses { { 0, {} }, { 0.2, { whole = { stretch = -0.1, y = 8 } } }, { 0.5, { lid = { y = -12 } } }, { 1, {} } } },
      cheer = { seconds = 1, loops = true, rig.sway("whole", 9, { channel = "y", pace = 2 }), rig.sway("whole", 0.05, { channel = "grow", pace = 2 }) },
    },
    { name = "inside", at = { 0, -2 }, z = -3, art = shell.inside(kind) },
    { name = "mouth", z = -2, art = shell.mouth },
    lying("pearl1", -28, -1), lying("pearl2", 28, -0.5),
    { name = "bowl", z = 1, art = shell.bowl(kind) },
    { name = "lid", z = 2, hidden = true, art = shell.lid(kind) },
  }
end

-- Each touch rings higher than the last.
local TONES = { "C5", "D5", "E5", "G5", "A5", "C6", "D6", "E6" }
local function tones()
  local sounds = {}
  for i, tone in ipairs(TONES) do
    sounds[("pearl_%d.ogg.sound"):format(i)] = { length = 1, effects = "reverb 40", notes = { { 0, ("synth 0.9 sine %s fade l 0.003 0.9 0.85"):format(tone), 0.3 }, { 0, ("synth 0.5 triangle %s fade l 0.002 0.5 0.45"):format(tone), 0.12 } } }
  end
  return sounds
end

local function atlasOf(i) return "pearl_shell_" .. i end
local function inFront(thing, steps) return with(thing, { at = offset(thing.position or { 0, 0 }, { 0, 0, -0.15 * steps }) }) end

return function(id, mussel, colour)
  local puppets = each(KINDS, function(kind) return puppetOf(kind, colour) end)
  local function stage(i)
    local x = MIDDLE[1] + (i - 2) * GAP
    return {
      inFront(node("stage" .. i) { at = { x, STAGE_Y }, component "SpriteRenderer" { texture = "pearl_stage_png", size = { 220, 0 } } }, 1),
      inFront(node("shell" .. i) { at = { x, SHELL_Y }, component "ClipPlayer" { clips = rig.clips(puppets[i], { "rest", "catch", "knock", "cheer" }) }, (rig.nodes(puppets[i], { atlas = atlasOf(i) })),
        fx.moment("touch", fx.burst(KINDS[i].band, 300), { 0, 70, -0.2 }), fx.moment("gold", fx.goldBurst(380), { 0, 10, -0.2 }) }, 2),
    }
  end
  local reef = node "reef" { at = { 0, 22 }, scale = { SIZE, SIZE },
    node "grotto" { at = MIDDLE, component "SpriteRenderer" { texture = "pearl_grotto_png", size = { 980, 0 } } },
    inFront(node "bubbles" { at = { MIDDLE[1], -80 }, fx.bubbles(820, 300) }, 1),
    each(pearls.SHELLS, stage),
    inFront(figure.actor("mussel", id, mussel, { "swim0", "strike", "cheer" }, { at = { -452, -44 }, scale = { 1.25, 1.25 } }), 4),
    each(pearls.THROWN, function(i)
      return inFront(node("pearl" .. i) { active = false, component "SpriteRenderer" { texture = "pearl_thrown_png", size = { 100, 0 } },
        fx.particles("trail", "star", { palette = { "#ffffff", colour }, worldSpace = true, loop = true, rate = 40, speed = { 5, 40 }, life = { 0.3, 0.6 }, size = { 18, 40 }, sizeOverLife = { 1, 0.6, 0 } }) }, 6 + i)
    end),
  }
  local finale = FIRST + pearls.THROWN * EVERY + 0.6
  local gone = finale + 2.4
  return merge(tones(), {
    ["PearlCounts.bytes"] = ("return { THROWN = %d, SHELLS = %d, ROOM = %d }"):format(pearls.THROWN, pearls.SHELLS, pearls.ROOM), -- for `PearlGame`
    ["pearl_mussel_title.svg"] = lettering.word("珠光宝气", 100, "violet"),
    ["pearl_grotto.svg"] = ink.framed(grotto.scene(), 980, 590), ["pearl_stage.svg"] = ink.framed(grotto.stage, 220, 104), ["pearl_thrown.svg"] = ink.framed(pearl(24, colour), 104, 104),
    [atlasOf(1) .. ".atlas"] = rig.atlas(puppets[1], 1.3), [atlasOf(2) .. ".atlas"] = rig.atlas(puppets[2], 1.3), [atlasOf(3) .. ".atlas"] = rig.atlas(puppets[3], 1.3),
    [id .. "_GamePlay.prefab"] = show.scripted { script = "PearlGame", colour = colour, board = { MIDDLE[1] * SIZE, -184 }, veil = "#1c0a30e0", cast = { reef },
      { "all", gone + 0.7, cue.animate(0, "reef", "scale", { { 0, 0, 0, 1 }, { 0.5, SIZE, SIZE, 1 } }, "OutBack"), cue.play(0, "reef/mussel", "swim0"), cue.sound(0, "show_gong"),
        cue.effect(0.5, fx.stamp("pearl_mussel_title", 400), { at = { MIDDLE[1] * SIZE, 222 }, seconds = gone - 0.5 }),
        each(pearls.THROWN, function(i)
          local time = FIRST + (i - 1) * EVERY
          return { cue.play(time, "reef/mussel", "strike"), cue.sound(time + 0.2, "show_whoosh"), cue.custom(time + OPENS, "launch") }
        end),
        cue.play(finale, "reef/mussel", "cheer"), cue.sound(finale, "show_boom"), cue.effect(finale, fx.sunburst(colour, 1300), { behind = true, seconds = 2.4 }), cue.effect(finale, fx.coinRain(), { seconds = 2.4 }),
        cue.custom(finale + 0.3, "score"), cue.animate(gone, "reef", "scale", { { 0, SIZE, SIZE, 1 }, { 0.35, 0, 0, 1 } }, "InBack"), cue.finish(gone + 0.6) },
    },
  })
end
