-- The smelter's two currencies and the fragments of guns and wings, on a grid of 64 like `art.coin`.

local art = require "art"
local guns = require "gun_art"
local fill = art.fill

local smelting = {}

local COPPER = { "#ffe1b8", "#f09a4a", "#a8470f" }
local FLAME = [[M32 12Q35 20 42 26Q44 22 43 18Q52 29 48 40Q44 50 32 50Q19 50 17 38Q16 30 23 23Q23 29 26 30Q25 20 32 12Z]]

-- The casting coin: copper, with eight sides and a flame.
smelting.coin = art.down("copper", COPPER) .. art.down("copperFace", { COPPER[3], "#d8712b", "#ffc078" }) .. art.down("ember", { "#fff3b0", "#ffc62b", "#ff7a1f" }) .. fill([[
  <path d="M20 5H44L61 22V46L44 62H20L3 46V22Z" fill="#4d1c05"/>
  <path d="M20 2H44L61 19V43L44 60H20L3 43V19Z" fill="url(#copper)" stroke="#6b2a08" stroke-width="2" stroke-linejoin="round"/>
  <path d="M23 9H41L54 22V40L41 53H23L10 40V22Z" fill="url(#copperFace)" stroke="#8a3a0c" stroke-width="1.5" stroke-linejoin="round"/>
  <path d="$flame" fill="url(#ember)" stroke="#7a2504" stroke-width="2" stroke-linejoin="round"/>
  <path d="M32 31Q40 38 38 43Q36 48 32 48Q25 47 26 41Q27 36 32 31Z" fill="$cream"/>
  <path d="M8 25L24 7" fill="none" stroke="#fff" stroke-width="3" stroke-linecap="round" opacity="0.75"/>]], { flame = FLAME })

-- The crystal core: a cut stone that glows in a ring of gold.
smelting.core = art.goldGradient .. art.radial("core", { "#ffffff", "#9ff7ff", "#3f8dff", "#4a1fb8" }) .. art.radial("coreLight", { { "#7fe9ff", 0.9 }, { "#8f5bff", 0.45 }, { "#8f5bff", 0 } }) .. fill([[
  <circle cx="32" cy="32" r="32" fill="url(#coreLight)"/>
  <ellipse cx="32" cy="36" rx="29" ry="10" fill="none" stroke="$bronze" stroke-width="6.5" transform="rotate(-18 32 36)"/>
  <ellipse cx="32" cy="36" rx="29" ry="10" fill="none" stroke="url(#gold)" stroke-width="4" transform="rotate(-18 32 36)"/>
  <path d="M32 3L51 18V43L32 61L13 43V18Z" fill="url(#core)" stroke="#1d0f66" stroke-width="2.5" stroke-linejoin="round"/>
  <path d="M32 3L39 23L51 18M32 3L25 23L13 18M25 23H39L43 40L32 61L21 40ZM51 43L43 40M13 43L21 40" fill="none" stroke="#e6fbff" stroke-width="1.6" stroke-linejoin="round" opacity="0.85"/>
  <path d="M25 23H39L43 40L32 50L21 40Z" fill="#fff" opacity="0.35"/>
  <path d="M4.500 45Q14 49 34 44.500Q53 39 59.500 27.500" fill="none" stroke="$bronze" stroke-width="6.5"/>
  <path d="M4.500 45Q14 49 34 44.500Q53 39 59.500 27.500" fill="none" stroke="url(#gold)" stroke-width="4"/>]]) .. art.sparkle(46, 13, 9)

-- All guns and wings that come in fragments: the first gun doesn't.
smelting.fragmented = merge(guns.all, guns.wings)
table.remove(smelting.fragmented, 1)

local SHARD = "M13 5L35 2L40 10L58 14L52 27L61 41L47 46L42 61L26 54L8 58L12 41L3 28L15 20Z"

-- A broken piece of a gun or of wings, whose own portrait shows in it.
function smelting.fragment(gear)
  local isGun = gear.ornament
  local portrait = isGun and guns.portrait(gear, 96, 96) or guns.wingPortrait(gear, 96)
  local place = isGun and "translate(-4 -4) scale(0.75)" or "translate(-26 2) scale(0.8)" -- the right one of the wings
  return art.goldGradient .. art.down("shard", { "#7fd4ff", "#2b62c9", "#0d2566" }) .. fill([[<clipPath id="shard_edge"><path d="$shard"/></clipPath>
    <path d="$shard" fill="url(#shard)"/><g clip-path="url(#shard_edge)"><g transform="$place">]], { shard = SHARD, place = place })
    .. portrait .. fill([[</g><path d="M13 5L35 2L18 40L8 58L3 28Z" fill="#fff" opacity="0.16"/></g>
    <path d="$shard" fill="none" stroke="$bronze" stroke-width="5" stroke-linejoin="round"/>
    <path d="$shard" fill="none" stroke="url(#gold)" stroke-width="2.6" stroke-linejoin="round"/>]], { shard = SHARD }) .. art.sparkle(55, 12, 8)
end

return smelting
