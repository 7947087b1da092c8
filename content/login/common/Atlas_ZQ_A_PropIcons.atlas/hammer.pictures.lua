-- The part of a hammer, of which three break the piggy bank.
local art = require "art"

local body = art.goldGradient .. art.down("steel", { "#ffffff", "#b9c8dc", "#71829c" }) .. art.fill([[
  <g stroke-width="2" stroke-linejoin="round" transform="translate(4.5 2) rotate(-24 32 32)">
    <path d="M27 34H38V60L32 56L27 61Z" fill="#c98443" stroke="#5c3410"/>
    <path d="M10 12H44L50 20L43 27L48 36H10Z" fill="url(#steel)" stroke="#333f56"/>
    <path d="M5 9H17V39H5Z" fill="url(#gold)" stroke="$bronze"/><path d="M21 17H40" stroke="#fff" stroke-width="3.500" stroke-linecap="round"/>
  </g><path d="$star" fill="#fff"/>]], { star = art.starPath(54, 12, 9, 2.2, 4) })

local function picture(size) return art.svg(size, size, ('<g transform="scale(%g)">%s</g>'):format(size / 64, body)) end
return { prop_292 = picture(96), prop_292_small = picture(48) }
