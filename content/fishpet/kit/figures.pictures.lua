-- The dolphin who guides newcomers, the turtle who sails the ship, and the large plain pictures of the dialogs.
local art, drawPet = require "art", require "pet_art"
local svg, fill = art.svg, art.fill

local DOLPHIN, TURTLE, GOLDFISH = 162, 164, 156
local BEAMING = { flap = 1, happy = true }

local function cap(x, y, turn, scale)
  return fill([[<g transform="translate($x $y) rotate($turn) scale($scale)" stroke="$deep" stroke-width="2.5" stroke-linejoin="round">
    <path d="M-24 -6Q-40 -30 0 -32Q42 -32 26 -6Z" fill="#fff"/><path d="M-24 -8H26V2H-24Z" fill="$sea"/><path d="M-6 2H26Q44 4 42 10Q16 12 -6 2Z" fill="$night"/>
    <circle cx="8" cy="-17" r="6" fill="$gold" stroke="$bronze" stroke-width="1.5"/></g>]], { x = x, y = y, turn = turn, scale = scale })
end

return {
  fp_guide = svg(260, 220, '<g transform="rotate(-18 130 120)">' .. drawPet(DOLPHIN, 128, 122, 1.2, { flap = 1 }) .. "</g>"),
  fp_captain = svg(320, 280, drawPet(TURTLE, 156, 160, 1.45, { flap = 1 }) .. cap(256, 116, 6, 1.1)),
  fp_nobody = svg(220, 180, drawPet(GOLDFISH, 110, 90, 1, BEAMING)),
  fp_loading = svg(96, 96, table.concat(each(8, function(i)
    return ('<circle cx="48" cy="13" r="%g" fill="#d9f5ff" opacity="%g" transform="rotate(%d 48 48)"/>'):format(3 + i * 0.8, i / 8, i * 45)
  end))),
}
