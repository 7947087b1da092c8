-- The pictures and sounds of the award pop-up.

local art = require "art"
local rays = require "rays"
local shop = require "shop_kit"
local fill = art.fill

-- A heap of treasure behind a ribbon.
local HEAP = {
  { 150, 92, 50, -25, art.coin }, { 410, 92, 50, 25, art.coin }, { 232, 50, 56, -12, art.coin }, { 328, 50, 56, 14, art.coin },
  { 192, 76, 58, -20, art.gem }, { 368, 76, 58, 20, art.gem }, { 244, 88, 52, 10, art.coin }, { 316, 88, 52, -8, art.coin },
  { 280, 48, 84, 0, art.gem },
}
local heap = table.concat(each(HEAP, function(piece) return shop.placed(table.unpack(piece)) end))
local RIBBON = [[
  <g stroke="#620b14" stroke-width="3" stroke-linejoin="round">
    <path d="M116 114H8L36 148L8 184H116ZM444 114H552L524 148L552 184H444Z" fill="#b01c28"/>
    <path d="M80 168L116 184V160ZM480 168L444 184V160Z" fill="#620b14"/>
    <path d="M80 98Q280 74 480 98V170Q280 152 80 170Z" fill="url(#red)"/></g>
  <path d="M87 105Q280 82 473 105M87 162Q280 145 473 162" fill="none" stroke="$gold" stroke-width="2.5"/>]]

local MEDAL = [[
  <path d="$petals" fill="url(#gold)" stroke="$bronze" stroke-width="2" stroke-linejoin="round"/>
  <circle cx="80" cy="80" r="69" fill="url(#gold)" stroke="$bronze" stroke-width="2"/>
  <circle cx="80" cy="80" r="62" fill="url(#water)" stroke="$bronze" stroke-width="2"/>
  <ellipse cx="80" cy="44" rx="40" ry="20" fill="#fff" opacity="0.14"/>]]

local function chime(start, pitch, seconds)
  return { start, ("synth %g triangle %s fade l 0.004 %g %g"):format(seconds, pitch, seconds, seconds - 0.01), 0.3 }
end

return {
  ["award_rays.svg"] = art.svg(320, 320, rays.draw(160, 160, 160, 16, 26, rays.golden)),
  ["award_crest.svg"] = art.svg(560, 190, art.down("red", { "#ff7a5c", "#e2352f", "#b01c28" }) .. heap .. fill(RIBBON)),
  ["award_medal.svg"] = art.svg(160, 160, art.goldGradient .. art.radial("water", { palette.lagoon, palette.sea, palette.deep })
    .. fill(MEDAL, { petals = art.starPath(80, 80, 78, 68, 20) })),
  ["award_edge.svg"] = art.svg(256, 10, art.across("edge", { { palette.amber, 0 }, palette.gold, palette.cream, palette.gold, { palette.amber, 0 } })
    .. '<rect y="3" width="256" height="4" fill="url(#edge)"/>'),
  ["award_fanfare.ogg.sound"] = { length = 1.5, effects = "reverb 35", notes = {
    chime(0, "C5", 0.4), chime(0.08, "E5", 0.4), chime(0.16, "G5", 0.4), chime(0.24, "C6", 0.5),
    chime(0.42, "G5", 0.9), chime(0.42, "C6", 0.9), chime(0.42, "E6", 0.9) } },
  ["UI_Swoosh.ogg.sound"] = { length = 0.7, effects = "reverb 20", notes = {
    { 0, "synth 0.45 pinknoise bandpass 1800 1200 fade q 0.25 0.45 0.2", 0.5 }, { 0.1, "synth 0.35 sine 500-1600 fade q 0.1 0.35 0.2", 0.15 } } },
}
