-- The five pigs of a chain: "pig_0_whole" and "pig_0_broken" to 4, the cracks that the hammer makes, and the hammer.

local art = require "art"
local draw = require "fish_art"
local shared = require "welfare_art"
local tile = require "tile_art"

local function picture(content) return art.svg(330, 280, '<g transform="translate(165 145)">' .. content .. "</g>") end

local CRACKS = {
  "M20 -88L2 -56L22 -38L4 -14",
  "M20 -88L2 -56L22 -38L-8 -8L14 12L-12 34M22 -38L52 -30",
  "M20 -88L2 -56L22 -38L-8 -8L14 12L-22 40L-2 66M22 -38L56 -28L70 -6M-8 -8L-52 -18L-84 4M14 12L44 34L40 66",
}

local hammer = art.svg(220, 220, art.goldGradient .. art.down("head", { "#ffab94", "#f4503f", "#a11822" }) .. art.down("wood", { "#ffcf8a", "#c98443" })
  .. '<g transform="translate(110 110) rotate(28)">' .. draw.shape("M-9 -20H9V100H-9Z", "url(#wood)", 'stroke="#5c3410" stroke-width="4"')
  .. draw.shape("M-66 -72H66V-16H-66Z", "url(#head)", 'stroke="#620b14" stroke-width="4" stroke-linejoin="round"')
  .. draw.shape("M-74 -78H-50V-10H-74ZM50 -78H74V-10H50Z", "url(#gold)", 'stroke="#6b3505" stroke-width="4" stroke-linejoin="round"')
  .. draw.line("M-40 -62H40", "#fff", 6, 0.5) .. tile.inked(art.starPath(0, -42, 18, 8, 5), "#ffd24a", "#6b3505", 2) .. "</g>")

-- Where to strike.
local aim = art.svg(140, 140, '<g fill="none" stroke-linecap="round"><g stroke="#620b14" stroke-width="13"><circle cx="70" cy="70" r="44"/><path d="M70 8V34M70 106V132M8 70H34M106 70H132"/></g>'
  .. '<g stroke="#ffd24a" stroke-width="7"><circle cx="70" cy="70" r="44"/><path d="M70 8V34M70 106V132M8 70H34M106 70H132"/></g></g>')

local pictures = { pig_hammer = hammer, pig_aim = aim }
for i = 0, 4 do
  pictures["pig_" .. i .. "_whole"] = picture(shared.whole(i + 1))
  pictures["pig_" .. i .. "_broken"] = picture(shared.broken(i + 1))
end
for stage, crack in ipairs(CRACKS) do
  pictures["pig_crack_" .. stage] = picture(draw.line(crack, "#2a1208", 8) .. draw.line(crack, "#fff3c0", 2.5, 0.8))
end
return pictures
