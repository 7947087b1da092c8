-- The fragments of guns and wings: a shard of each one's portrait.

local art = require "art"
local guns = require "gun_art"

local SHARD = "M20 14L44 6L60 16L86 12L80 40L92 62L70 70L66 90L40 82L14 88L20 60L6 42Z"
local FRAGMENT_OFFSET = 10000 -- above the id of the gun or the wings

local function fragment(portrait)
  return art.svg(96, 96, art.goldGradient .. art.radial("back", { "#7fd4ff", "#2563b8", "#0b2a64" }) .. art.fill([[
    <clipPath id="shard"><path d="$shard"/></clipPath><path d="$shard" fill="#000" opacity="0.35" transform="translate(2 4)"/>
    <g clip-path="url(#shard)"><rect width="96" height="96" fill="url(#back)"/>]], { shard = SHARD })
    .. portrait:gsub("^<svg ", '<svg x="2" y="2" ') .. '<path d="M0 30L60 -10L70 0L0 60Z" fill="#fff" opacity="0.2"/></g>'
    .. art.fill('<path d="$shard" fill="none" stroke="$bronze" stroke-width="6" stroke-linejoin="round"/><path d="$shard" fill="none" stroke="url(#gold)" stroke-width="3.5" stroke-linejoin="round"/>', { shard = SHARD }))
end

local pictures = {}
local function add(id, portrait)
  for _, ending in ipairs { "", "_small" } do pictures[("prop_%d%s"):format(id + FRAGMENT_OFFSET, ending)] = fragment(portrait) end
end
for _, gun in ipairs(guns.all) do add(gun.id, guns.portrait(gun, 92, 92)) end
for _, wings in ipairs(guns.wings) do add(wings.id, guns.wingPortrait(wings, 92)) end
return pictures
