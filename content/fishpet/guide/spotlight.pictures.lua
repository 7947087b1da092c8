-- The guide's round spotlight: a piece of its shade with a soft hole, and a ring around that.
local art = require "art"

return {
  fp_spotlight = art.svg(200, 200, art.fill [[<radialGradient id="hole"><stop offset="0.68" stop-color="#010816" stop-opacity="0"/>
    <stop offset="0.86" stop-color="#010816" stop-opacity="0.55"/></radialGradient><rect width="200" height="200" fill="url(#hole)"/>
    <circle cx="100" cy="100" r="72" fill="none" stroke="$gold" stroke-width="4"/>]]),
}
