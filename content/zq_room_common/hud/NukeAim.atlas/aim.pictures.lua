local art = require "art"

-- As lines on a grid of 64.
local digits = {
  "M24 18L34 10V54",
  "M19 21C20 6 45 6 45 22C45 34 24 40 19 54H46",
  "M20 15C30 5 45 10 44 20C43 28 36 30 30 30C52 30 50 55 31 55C26 55 21 53 18 49",
  "M39 54V10L16 41H49",
  "M44 10H23L21 30C34 23 46 30 46 41C46 56 26 58 19 49",
  "M42 12C24 6 18 24 19 40C20 60 46 58 46 41C46 26 24 24 19 39",
  "M18 10H46C37 23 31 37 29 54",
  "M32 30C16 27 17 10 32 10C47 10 48 27 32 30C13 34 15 55 32 55C49 55 51 34 32 30",
  "M22 52C40 58 46 40 45 24C44 4 18 6 18 23C18 38 40 40 45 25",
}

local pictures = {}
for digit, path in ipairs(digits) do pictures["lw_game_font_" .. digit] = art.icon(path, 9) end

pictures.sight = art.svg(256, 256, art.radial("heat", { { "#ff3a2a", 0 }, { "#ff3a2a", 0.08 }, { "#ff3a2a", 0.4 } }) .. art.fill [[
  <circle cx="128" cy="128" r="108" fill="url(#heat)"/>
  <g fill="none" stroke-linecap="round">
    <circle cx="128" cy="128" r="108" stroke="#620b14" stroke-width="10"/><circle cx="128" cy="128" r="108" stroke="$coral" stroke-width="6"/>
    <circle cx="128" cy="128" r="66" stroke="$gold" stroke-width="3" stroke-dasharray="14 12"/>
    <path d="M128 6V78M128 178V250M6 128H78M178 128H250" stroke="#620b14" stroke-width="10"/>
    <path d="M128 6V78M128 178V250M6 128H78M178 128H250" stroke="$cream" stroke-width="5"/>
  </g>
  <circle cx="128" cy="128" r="9" fill="$coral" stroke="$cream" stroke-width="3"/>]])

pictures.nuke = art.svg(200, 110, art.down("hull", { "#a9bcd4", "#4a5d7c", "#1b2540" }) .. art.down("fin", { "#ff8a6e", "#b41a26" }) .. art.fill [[
  <g stroke="$night" stroke-width="3" stroke-linejoin="round">
    <path d="M62 55L36 14H8L20 55L8 96H36Z" fill="url(#fin)"/>
    <path d="M22 47L70 24C130 6 194 26 194 55S130 104 70 86L22 63Z" fill="url(#hull)"/>
    <path d="M164 26C183 33 194 44 194 55S183 77 164 84Q174 55 164 26Z" fill="url(#fin)"/>
    <circle cx="114" cy="55" r="25" fill="$gold"/>
  </g>
  <circle cx="114" cy="55" r="13" fill="none" stroke="$night" stroke-width="13" stroke-dasharray="13.6"/><circle cx="114" cy="55" r="3.5" fill="$night"/>
  <path d="M66 33Q110 16 154 28" fill="none" stroke="#fff" stroke-width="4" stroke-linecap="round" opacity="0.5"/>]])

return pictures
