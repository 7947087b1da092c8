-- The pictures of ZQ_UpgradePanel.

local art = require "art"
local rays = require "rays"

local function star(x, y, size)
  return art.fill('<path d="$path" fill="url(#gold)" stroke="$bronze" stroke-width="3" stroke-linejoin="round"/>',
    { path = art.starPath(x, y, size, size * 0.5, 5) })
end
local RIBBON = [[
  <g stroke="#620b14" stroke-width="3" stroke-linejoin="round">
    <path d="M110 116H8L34 148L8 182H110ZM410 116H512L486 148L512 182H410Z" fill="#b01c28"/>
    <path d="M76 166L110 182V160ZM444 166L410 182V160Z" fill="#620b14"/>
    <path d="M76 100Q260 76 444 100V168Q260 150 76 168Z" fill="url(#red)"/></g>
  <path d="M82 107Q260 84 438 107M82 160Q260 143 438 160" fill="none" stroke="$gold" stroke-width="2.5"/>]]

return {
  ["level_rays.svg"] = art.svg(320, 320, rays.draw(160, 160, 160, 12, 38, rays.golden)),
  ["level_crest.svg"] = art.svg(520, 190, art.goldGradient .. art.down("red", { "#ff7a5c", "#e2352f", "#b01c28" })
    .. star(182, 70, 34) .. star(338, 70, 34) .. star(260, 54, 50) .. art.fill(RIBBON)),
}
