-- The title of a great boss's death show. Every fish with a `title` of four letters gets its letters, emblem and fanfare.

local draw = require "fish_art"
local kinds = require "fish_kinds"
local lettering = require "lettering"

local files, letters = {}, {}

local function tone(start, seconds, recipe, gain)
  return { start, ("synth %g %s fade q 0.005 %g %g"):format(seconds, recipe, seconds, seconds * 0.8), gain }
end

local function emblem(id, size, spec)
  return node(merge({ layer = 5, texture "portrait" { picture = "boss_emblem_" .. id, size = size, pulsing(1.06, 0.4) } }, spec))
end

local embers = node "embers" { component "ParticleSystem" { atlas = "Common_atlas", sprite = "sparkle", blend = "Additive", loop = true, startColor = palette.gold,
  rate = 24, radius = { 90, 170 }, speed = { 30, 110 }, life = { 0.4, 0.8 }, size = { 24, 52 }, sizeOverLife = { 0, 1, 0 } } }

-- The horns of a fanfare, in the order in which they join in. All fit the music of the shows.
local CHORDS = { { "C4", "G4", "E5" }, { "D4", "A4", "F5" }, { "F4", "C5", "A5" }, { "G5", "D5", "G4" }, { "A3", "E4", "C5" }, { "E5", "C5", "G4" }, { "G4", "B4", "D5" } }

for id, fish in pairs(kinds) do
  if fish.title then
    assert(utf8.len(fish.title) == 4, "a title has four letters")
    for place, code in ipairs { utf8.codepoint(fish.title, 1, -1) } do
      letters[("font_%d_%d"):format(id, place)] = lettering.word(utf8.char(code), 110, "orange")
    end
    local portrait, width, height = draw.still(fish, 400, 300)
    files[("boss_emblem_%d.svg"):format(id)] = portrait
    files[("ani_%d.prefab"):format(id)] = emblem(id, { width, height }, { embers })
    files[("ani_%d_1.prefab"):format(id)] = emblem(id, { width, height })
    files[("music_panel_%d.ogg.sound"):format(id)] = { length = 2.8, effects = "reverb 45",
      notes = each(CHORDS[id % #CHORDS + 1], function(pitch, i) return tone(1.2 + i * 0.1, 1.2 - i * 0.1, "sawtooth " .. pitch .. " lowpass 2000", 0.18) end) }
  end
end

local tracks = {
  track("", "alpha", { { 0, 0 }, { 0.15, 1 }, { 2.4, 1 }, { 2.9, 0 } }),
  track("root/Icon", "scale", { { 0, 0.2 }, { 0.35, 1 } }, "OutBack"),
}
for place = 1, 4 do
  local path, lands = "root/Sprite" .. place, 0.3 * place
  tracks[#tracks + 1] = track(path, "scale", { { 0, 3 }, { lands - 0.15, 3 }, { lands, 1 } }, "InQuad")
  tracks[#tracks + 1] = track(path, "alpha", { { 0, 0 }, { lands - 0.15, 0 }, { lands, 1 } })
end

files["BossTitles.atlas"] = letters
files["ZQ_SpecialBossComePanel.prefab"] = panel { depth = 27,
  component "ClipPlayer" { playOnEnable = true, clips = { { name = "show", tracks = tracks } } },
  backdrop { alpha = 0.5, hit = false },
  node "root" { at = { 0, 100 }, -- above the score board, which some shows bring up before the title has gone
    node "Icon" { at = { 0, 40 }, texture "rays" { picture = "level_rays", size = { 620, 620 }, spinning(10) }, node "body" },
    sprite "band" { atlas = "BossBanners", picture = "band", size = { 1100, 150 }, at = { 0, -160 }, color = "#6a0c14" },
    each(4, function(place) return sprite("Sprite" .. place) { atlas = "BossTitles", mode = "Simple", size = { 165, 165 }, at = { place * 130 - 325, -160 }, depth = 10 } end),
  },
}

files["SpecialBossCom_ks.ogg.sound"] = { length = 0.8, effects = "reverb 40", notes = { tone(0, 0.4, "sawtooth 110/660 lowpass 1800", 0.16) } }
files["SpecialBossCom_xs.ogg.sound"] = { length = 1, effects = "reverb 40", notes = { { 0, "synth 0.8 pinknoise highpass 900 fade q 0.3 0.8 0.45", 0.2 } } }
for number, pitch in ipairs { 150, 175, 200 } do
  files[("SpecialBossCom_0%d.ogg.sound"):format(number)] = { length = 0.5, effects = "reverb 30",
    notes = { tone(0, 0.28, ("sine %d/50"):format(pitch), 0.5), tone(0, 0.1, "brownnoise", 0.25) } }
end

return files
